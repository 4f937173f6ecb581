namespace orvel.game;

/// <summary>In a scene: the lucky wagon comes or goes.</summary>
public sealed class CarriageDrivesEvent : TimelineItem
{
    public bool isComing { get; set; }

    public override void Trigger() => LuckyStreakCarriage.instance?.Drive(isComing);
}
