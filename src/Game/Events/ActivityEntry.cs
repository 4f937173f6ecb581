namespace orvel.game;

/// <summary>
/// An event's button in the side bar. While it shows a gain its row stays open, and the events' last screens wait.
/// </summary>
public abstract class ActivityEntry : MapButtonEntry
{
    private const int Rows = 5;

    public static bool hasAnimatingEntry => Array.Exists(Bar.AnimatingGroups, static count => count > 0);

    /// <summary>The player is shown a gain: on a button, and perhaps on a card beside its row.</summary>
    public static bool ShowsGain => hasAnimatingEntry || GainTrip.IsShowing;

    public bool isPlayingAnim
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) OnAnimStart();
            else OnAnimFinish();
        }
    }

    /// <summary>A gain is to be shown as soon as the row has come, and shows all its buttons.</summary>
    protected bool AwaitsRow { get; set; }

    protected bool IsRowClosed =>
        entryGroup.contentState != MapButtonEntryGroupContent.State.Expanded
            && (entryGroup.IsAway || entryGroup.GetActiveEntriesCount() > 1);

    private static Shared Bar => World.Current.Single<Shared>();

    private int Row => entryGroup.Object.SiblingIndex;

    /// <summary>The button of an event; none away from home.</summary>
    public static ActivityEntry? Of(ActivityType type) => Bar.Entries.GetValueOrDefault(type).OrNull();

    public abstract ActivityType GetActivityType();

    /// <summary>
    /// Shows the button while its event runs and wants it. Every controller calls this by itself, as the run begins and ends and
    /// whenever the player comes home.
    /// </summary>
    public virtual void UpdateView()
    {
        var runs = ActivityManager.Instance.GetActivityStatus(GetActivityType())
            is not (ActivityStatus.Closed or ActivityStatus.Opened);
        if (runs && ActivityManager.Instance.GetIsShowMapEntry(GetActivityType())) Show();
        else Hide();
    }

    public override void OnContentStateChanged(
        MapButtonEntryGroupContent.State fromState, MapButtonEntryGroupContent.State toState)
    {
        base.OnContentStateChanged(fromState, toState);
        if (toState == MapButtonEntryGroupContent.State.Collapsed) CountDown();
        if (AwaitsRow && toState is MapButtonEntryGroupContent.State.Expanded or MapButtonEntryGroupContent.State.Collapsed)
            OnRowSettled(toState == MapButtonEntryGroupContent.State.Expanded);
    }

    /// <summary>A row that was out of the window when the animation began opens when it is back.</summary>
    public override void OnGroupStateChanged(MapButtonEntryGroup.State fromState, MapButtonEntryGroup.State toState)
    {
        if (isPlayingAnim && toState == MapButtonEntryGroup.State.Stay) entryGroup.UnFold();
    }

    /// <summary>The event that began last stands first.</summary>
    public override int CompareTo(MapButtonEntry? comparePart)
    {
        var order = base.CompareTo(comparePart);
        return order == 0 && comparePart is ActivityEntry other
            ? Age(other.GetActivityType()).CompareTo(Age(GetActivityType()))
            : order;

        static (long, long, ActivityType) Age(ActivityType type) =>
            (ActivityManager.Instance.GetStartTime(type), ActivityManager.Instance.GetConfigOpenTime(type), type);
    }

    /// <summary>The gain is shown now. A row that has closed again before it was open must not keep it waiting either.</summary>
    protected virtual void OnRowSettled(bool isOpen)
    {
    }

    /// <summary>Puts a card beside the row, which clips what lies in it.</summary>
    protected GainTrip? AddGainTrip(string template)
    {
        if (entryGroup.Object.AddCopy(template) is not { } card) return null;
        var row = IsRowClosed ? 1 : Math.Max(1, entryGroup.GetActiveEntriesCount());
        card.LocalPosition = new((entryGroup.itemWidth * row) + (row > 1 ? 60 : 10), 0, 0);
        return card.GetComponent<GainTrip>();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Bar.Entries[GetActivityType()] = this;
    }

    /// <summary>A home that is left in the middle of an animation must not hold the next one up.</summary>
    protected override void OnDestroyed() => Array.Clear(World.Single<Shared>().AnimatingGroups);

    private void OnAnimStart()
    {
        if (Row >= Rows) return;
        Bar.AnimatingGroups[Row]++;
        entryGroup.UnFold();
    }

    private void OnAnimFinish()
    {
        if (CountDown()) entryGroup.Collapse();
    }

    /// <summary>True where that was the row's last animation.</summary>
    private bool CountDown() => Row < Rows && Bar.AnimatingGroups[Row] > 0 && --Bar.AnimatingGroups[Row] == 0;

    private sealed class Shared
    {
        public int[] AnimatingGroups { get; } = new int[Rows];

        public Dictionary<ActivityType, ActivityEntry> Entries { get; } = [];
    }
}
