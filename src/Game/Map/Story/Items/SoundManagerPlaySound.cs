namespace orvel.game;

/// <summary>Plays a sound, unless the scene is passed over.</summary>
public sealed class SoundManagerPlaySound : TimelineItem
{
    public string name { get; set; } = "";

    public override void Trigger()
    {
        if (Timeline.State is TimelineState.Playing or TimelineState.Paused) SoundManager.Instance?.PlaySound(name);
    }
}
