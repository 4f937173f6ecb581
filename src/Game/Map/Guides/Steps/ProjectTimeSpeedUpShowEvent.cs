namespace orvel.game;

/// <summary>Opens the box of a running build.</summary>
public sealed class ProjectTimeSpeedUpShowEvent : ProjectBaseEvent
{
    public string id { get; init; } = "";

    public override void Execute() => PopupPanelManager.Current?.ShowTimeSpeedUpBox(id, PopupPanelWayType.Normal);
}
