namespace orvel.game;

/// <summary>The main box of an event. The back key closes it, and so does the event's end.</summary>
public abstract class ActivityBox(ActivityType type) : PopupPanel
{
    public virtual void ClosePanel() => Hide();

    protected void Hide() => HidePopupPanel(PopupPanelManager.CreateDefaultPopupPanelAnimInfo(GetType()));

    /// <summary>Makes way for the start box of the player's next level.</summary>
    protected void PlayLevel(ShowStartBoxReason reason)
    {
        if (IsHiding()) return;
        Hide();
        TutorManager.Instance.TutoDone();
        SoundManager.Instance?.MapLevelButtonOn();
        PopupPanelManager.Current?.ShowStartBox(MapUINormal.GetPlayLevelID(), PopupPanelWayType.Normal, reason);
    }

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
