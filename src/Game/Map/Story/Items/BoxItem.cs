namespace orvel.game;

/// <summary>
/// An item that opens a box and holds the scene until that has gone, or has failed to come. A skip opens it too, but does not
/// wait.
/// </summary>
public abstract class BoxItem : PausingItem
{
    protected PopupPanel? Panel { get; private set; }

    protected override bool CanTrigger() => Timeline.State != TimelineState.Replaying;

    protected sealed override void StartAction() => Open(PopupPanelManager.Current!, Hold, End);

    protected abstract void Open(PopupPanelManager boxes, Action<PopupPanel> opened, Action failed);

    private void Hold(PopupPanel box)
    {
        Panel = box;
        box.OnHideDone += End;
    }
}
