namespace orvel.game;

/// <summary>The view of a key or a ticket: once hit, it brings something to another piece.</summary>
public interface ICourierView : IElementView
{
    /// <summary>It flies there in so many seconds and is gone.</summary>
    void FlyTo(ElementModel target, float seconds);

    /// <summary>Nobody needs it: it breaks where it is.</summary>
    void ShowWasted();
}
