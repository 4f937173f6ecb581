namespace orvel.game;

/// <summary>The view of a lawnmower.</summary>
public interface ILawnmowerView : IElementView
{
    /// <summary>It drives off, and clippings fly.</summary>
    void ShowRunEffect();
}
