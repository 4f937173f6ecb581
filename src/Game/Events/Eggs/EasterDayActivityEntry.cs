/*
 * Shows or hides the side button of the egg hunt and keeps its egg counter up to date. The
 * controller calls UpdateView about once a second on the map and whenever the status changes. A
 * click opens the main box unless another box is open.
 */
namespace orvel.game;

/// <summary>The side button of the egg hunt.</summary>
public sealed class EasterDayActivityEntry : ActivityEntry
{
    public static EasterDayActivityEntry? Instance => Of(ActivityType.EasterDay) as EasterDayActivityEntry;

    /// <summary>None until the button has shown.</summary>
    public EasterDayActivityEntryEggCounter? counter { get; private set; }

    public override ActivityType GetActivityType() => ActivityType.EasterDay;

    public override void UpdateView()
    {
        if (ActivityManager.Instance.GetIsShowMapEntry(ActivityType.EasterDay))
        {
            Show();
            // Looked up after Show, since the counter is part of the content; once found it is
            // kept.
            counter ??= GetContent()?.GetComponent<EasterDayActivityEntryEggCounter>();
        }
        else
        {
            Hide();
        }

        counter?.UpdateProgressBar();
    }

    public override void OnClick()
    {
        base.OnClick();
        if (!UIBoxOverlay.HasBox()) PopupPanelManager.Current?.ShowEasterDayActivityMainUI(false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this).On<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, OnActivityClosed);
    }

    private void OnActivityClosed(ActivityType type)
    {
        if (type != ActivityType.EasterDay) return;
        // Drops the steps of eggs still in flight, so that they are not taken off the count if the
        // hunt opens again.
        counter?.ClearDelayValues();
        counter?.UpdateProgressBar();
    }
}
