namespace orvel.game;

/// <summary>The view of an alarm clock.</summary>
public interface IClockView : IElementView
{
    /// <summary>Its face shows a number of moves.</summary>
    void SetNumber(int number);

    /// <summary>The digits of its face turn from one number to the one below it.</summary>
    void PlayCountDownAnim(int fromNumber, int toNumber);
}
