namespace orvel.game;

/// <summary>The view of a marked jelly.</summary>
public interface IMarkedJellyView : IElementView
{
    /// <summary>It counted as a plain one too: one flies to that target.</summary>
    void ShowCollectAnimOriginal(int targetIndex);
}
