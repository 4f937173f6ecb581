namespace orvel.game;

/// <summary>Holds the scene while the box of a running build is open.</summary>
public sealed class TimeSpeedUpBoxEvent : BoxItem
{
    /// <summary>The task.</summary>
    public string MapBuildInfoId { get; set; } = "";

    protected override bool CanTrigger() => Timeline.IsWatched;

    protected override void Open(PopupPanelManager boxes, Action<PopupPanel> opened, Action failed) =>
        boxes.ShowTimeSpeedUpBox(MapBuildInfoId, PopupPanelWayType.Normal, opened, failed);

    protected override void EndAction()
    {
        if (Panel.OrNull() is { Object.ActiveSelf: true } box && GameManager.GameIsActive)
        {
            PopupPanelManager.Current?.HideTimeSpeedUpBox(box, PopupPanelCloseType.Close);
        }
    }
}
