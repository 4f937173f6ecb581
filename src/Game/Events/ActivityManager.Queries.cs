/*
 * Answers questions about an event from its controller, and gives a fixed value where there is
 * none: Closed, false, null, 0, -1 or long.MaxValue. It also keeps one LevelStatus for each level
 * group, which callers add, look up and remove by group.
 */
namespace orvel.game;

/// <content>What the rest of the game asks about an event, whether it runs or not.</content>
public sealed partial class ActivityManager
{
    private readonly Dictionary<LevelGroupType, LevelStatus> _levelStatuses = [];

    /// <summary>
    /// Also null where the controller is not a T.
    /// </summary>
    public T? GetController<T>(ActivityType type, bool autoCreate = false)
        where T : class => GetController(type, autoCreate) as T;

    public ActivityUserModel? GetUserModel(ActivityType type) => GetController(type)?.GetUserModel();

    public T? GetUserModel<T>(ActivityType type) where T : ActivityUserModel => GetUserModel(type) as T;

    public ActivityStatus GetActivityStatus(ActivityType type) =>
        GetController(type)?.GetActivityStatus() ?? ActivityStatus.Closed;

    public bool GetIsShowMapEntry(ActivityType type) => GetController(type)?.GetIsCanShowMapEntry() == true;

    public bool GetIsResReady(ActivityType type) => GetController(type)?.IsResReady == true;

    /// <summary>
    /// Without a config the time lies at the end of the range, so a comparison with the present
    /// reads as not yet open.
    /// </summary>
    public long GetConfigOpenTime(ActivityType type) => GetController(type)?.GetConfig()?.OpenTime ?? long.MaxValue;

    public long GetStartTime(ActivityType type) => GetUserModel(type)?.startTime ?? long.MaxValue;

    public double GetTimeLeft(ActivityType type) => GetUserModel(type)?.timeLeft ?? 0;

    /// <summary>
    /// The Play button has room for one event: the one that began last, and then the one whose window is later.
    /// </summary>
    public bool GetIsShowLvBtnDeco(ActivityType type)
    {
        // Stays Undefined if no event qualifies, and then the answer is false for each real event.
        var best = ActivityType.Undefined;
        var latest = (0L, 0L);
        foreach (var (candidate, controller) in Controllers)
        {
            if (!controller.HasLvBtnDeco || !controller.GetIsCanShowLvBtnDeco()) continue;
            var times = (GetStartTime(candidate), GetConfigOpenTime(candidate));
            // Tuples compare the start first and the open time only on a tie: (600, 50) beats
            // (500, 200), which beats (500, 100). On a full tie the one met first stays.
            if (times.CompareTo(latest) > 0)
            {
                best = candidate;
                latest = times;
            }
        }

        return type == best;
    }

    /// <summary>
    /// Replaces the status that the group had before.
    /// </summary>
    public void AddLevelStatus(LevelGroupType type, int level) =>
        _levelStatuses[type] = new(GameManager.Instance.User!, level, type);

    public void RemoveLevelStatus(LevelGroupType type) => _levelStatuses.Remove(type);

    public LevelStatus? GetLevelStatus(LevelGroupType type) => _levelStatuses.GetValueOrDefault(type);

    /// <summary>
    /// Only the beach group has a level here; other groups, or no running event, give -1.
    /// </summary>
    public int GetLevelId(LevelGroupType type) =>
        type == LevelGroupType.BeachActivity ? GetController(ActivityType.Summer_Event_A)?.GetLevelId() ?? -1 : -1;
}
