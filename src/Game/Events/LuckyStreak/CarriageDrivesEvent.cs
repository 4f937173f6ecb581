namespace orvel.game;

/// <summary>In a scene: the lucky wagon comes or goes.</summary>
public sealed class CarriageDrivesEvent : VehicleDrivesEvent
{
    protected override Vehicle? Vehicle => LuckyStreakCarriage.instance;
}
