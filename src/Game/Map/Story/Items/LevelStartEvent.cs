namespace orvel.game;

/// <summary>Offers the level that the Play button would.</summary>
public sealed class LevelStartEvent : BoxItem
{
    protected override void Open(PopupPanelManager boxes, Action<PopupPanel> opened, Action failed) =>
        boxes.ShowStartBox(
            MapUINormal.GetPlayLevelID(), PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton, opened, failed);
}
