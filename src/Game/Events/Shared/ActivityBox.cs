namespace orvel.game;

/// <summary>The main box of an event. The back key closes it, and so does the event's end.</summary>
public abstract class ActivityBox(ActivityType type) : PopupPanel
{
    public virtual void ClosePanel() => Hide();

    protected void Hide() => HidePopupPanel(PopupPanelManager.CreateDefaultPopupPanelAnimInfo(GetType()));

    protected override void OnEscape() => ClosePanel();

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this).On<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, OnActivityClosed);
    }

    protected virtual void OnActivityClosed(ActivityType closed)
    {
        if (closed == type && Object.IsActive) Hide();
    }
}
