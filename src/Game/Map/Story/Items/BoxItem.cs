namespace orvel.game;

/// <summary>An item that opens a box and holds the scene until that has gone, or has failed to come.</summary>
public abstract class BoxItem : PausingItem
{
    protected override bool CanTrigger() => Timeline.State is TimelineState.Playing or TimelineState.Paused;

    protected sealed override void StartAction() => Open(PopupPanelManager.Current!, box => box.OnHideDone += End, End);

    protected abstract void Open(PopupPanelManager boxes, Action<PopupPanel> opened, Action failed);
}
