namespace orvel.game;

/// <summary>The view of an alarm clock.</summary>
public interface IClockView : IElementView
{
    /// <summary>Its face turns to a number of moves.</summary>
    void SetNumber(int number);
}
