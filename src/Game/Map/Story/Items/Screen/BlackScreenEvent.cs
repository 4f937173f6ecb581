namespace orvel.game;

/// <summary>Opens or closes a round hole in a black screen.</summary>
public sealed class BlackScreenEvent : TimelineItem
{
    public enum Behaviour
    {
        ZoomOut,
        ZoomIn,
        ZoomInOUt,
    }

    public Behaviour _behaviour { get; set; }

    public override void Trigger()
    {
        if (!Timeline.IsWatched || BlackScreen.Current is not { } screen) return;
        if (_behaviour == Behaviour.ZoomOut) screen.ZoomOut();
        else if (_behaviour == Behaviour.ZoomIn) screen.ZoomIn();
        else screen.ZoomInOut();
    }

    /// <summary>Whoever skips the scene sees at once what comes after it, such as a photograph.</summary>
    public override void EndSpan()
    {
        if (!Timeline.IsWatched) BlackScreen.Current?.Hide();
    }
}
