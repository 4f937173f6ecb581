namespace orvel.game;

/// <summary>The rota of the live events, which repeats for ever. The local server answers from it.</summary>
public sealed class EventCalendar
{
    public const int RotaDays = 28;

    /// <summary>A run's id is its first day times this, and its type.</summary>
    private const int IdsADay = 100;

    /// <summary>A Monday, at the hour at which the game's days change.</summary>
    private static readonly DateTime FirstDay = new(2001, 1, 1, 3, 0, 0);

    public static EventCalendar Current => World.Current.Single<EventCalendar>();

    /// <summary>
    /// The program sets it for players. Tests and scripts, which must not depend on today's date, ask for events.
    /// </summary>
    public bool IsFollowed { get; set; }

    public IReadOnlyList<CalendarRow> Rows { get; private set; } = [];

    public IReadOnlyList<string> RivalNames { get; private set; } = [];

    /// <summary>The number of the day by the device's clock.</summary>
    public static int Today => DayOf(World.Current.Clock.LocalNow.AddHours(-FirstDay.Hour));

    /// <summary>The number of a date's day, which begins at that date's third hour.</summary>
    internal static int DayOf(DateTime date) => (date.Date - FirstDay.Date).Days;

    internal static DateTime DateOf(int day) => FirstDay.Date.AddDays(day);

    public void Init()
    {
        Read(ConfigSheet.Rows("EventCalendar", "EventCalendar::Init: Config"));
        RivalNames =
            [.. ConfigSheet.Rows("EventRivals", "EventCalendar::Init: Rivals")
                .SelectMany(row => row.Row.GetString("names", "").Split(' '))];
    }

    /// <summary>A bad row is logged and left out. The content build fails on what is logged.</summary>
    public void Read(IEnumerable<(string Id, CustomJSONObject Row)> rows)
    {
        var good = new List<CalendarRow>();
        foreach (var (id, json) in rows)
        {
            var row = new CalendarRow(json);
            if (row.Fault(good) is { } fault) GameDebug.LogError($"EventCalendar, row {id}: {fault}.");
            else good.Add(row);
        }

        Rows = good;
    }

    /// <summary>The definitions of today's runs, for a player who has passed a level.</summary>
    public IEnumerable<CustomJSONObject> RunningFor(int level) => RunsOn(Today, level);

    /// <summary>
    /// What is not listed is closed for good. So tomorrow's are as well, since a journey west may set the clock back to a run's
    /// eve, and those that the player has begun, since a clock may be wrong by days.
    /// </summary>
    public IEnumerable<CustomJSONObject> ListedFor(int level, IEnumerable<int> begun)
    {
        var running = OneNewAtATime(RunningFor(level)).ToList();

        // A clock that was ahead may have begun a run whose time is years away. It must not keep back those until then.
        var open = running.Where(run => !IsOver(run)).Select(ActivityConfig.TypeOf).ToList();
        var others = StillOpen(begun).Where(run => !open.Contains(ActivityConfig.TypeOf(run)));
        var tomorrow = RunsOn(Today + 1, level).Where(run => RecordOf(run) != null);
        return running.UnionBy(tomorrow.Concat(others), ActivityConfig.IdOf);
    }

    public CustomJSONObject? Find(int id) =>
        Rows.FirstOrDefault(row => (int)row.Type == id % IdsADay && row.DaysSinceStart(id / IdsADay) == 0) is { } row
            ? Definition(row, id / IdsADay)
            : null;

    /// <summary>When a row's next run after today begins, in local time.</summary>
    public static DateTime NextStart(CalendarRow row)
    {
        var day = Today + 1;
        while (row.DaysSinceStart(day) > 0) day++;
        return FirstDay.AddDays(day);
    }

    /// <summary>In how many days the next run of an event begins; none for a player who may not join it yet.</summary>
    public int? DaysTo(ActivityType type, UserModel user) => Rows
        .Where(row => IsFollowed && row.Type == type && user.CurrMaxLevel >= row.Level && user.IsActive(row.Task))
        .Min(row => (int?)DayOf(NextStart(row)) - Today);

    private static CustomJSONObject Definition(CalendarRow row, int firstDay)
    {
        var json = row.Json.Clone()!;
        json.Set("activityID", (firstDay * IdsADay) + (int)row.Type);
        json.Set("startAt", StartOf(firstDay));
        json.Set("endAt", StartOf(firstDay + row.Days));
        json.Set("duration", -1);
        return json;
    }

    /// <summary>
    /// Whoever comes home meets one new event, the latest first, and none while another still has to open or to say goodbye.
    /// </summary>
    private IEnumerable<CustomJSONObject> OneNewAtATime(IEnumerable<CustomJSONObject> running)
    {
        var runs = running.ToLookup(run => RecordOf(run) != null);
        var isSceneDue = ActivityManager.Instance.Controllers.Values.Any(OwesScene);
        return runs[true].Concat(
            runs[false].Where(run => !isSceneDue && IsMet(run.GetString("task", "")))
                .OrderByDescending(run => run.GetLong("startAt", 0)).Take(1));
    }

    /// <summary>It has begun and was not opened yet, or it was opened and is over.</summary>
    private static bool OwesScene(IActivityController controller)
    {
        if (!controller.IsResReady || controller.GetUserModel() is not { startTime: > 0, isCloseCutsceneFinished: false } run)
            return false;
        var isOver = run.isClosed || controller.GetConfig()?.CloseTime <= TimeUtil.GetUTCTimestamp(true);
        return isOver ? run.isOpenCutsceneFinished && controller.HasClosingScene : !run.isOpenCutsceneFinished;
    }

    private static CustomJSONObject? RecordOf(CustomJSONObject run) =>
        ActivityManager.Instance.GetActivityUserModel()?.GetActivityData(ActivityConfig.IdOf(run));

    private static bool IsOver(CustomJSONObject run) => RecordOf(run)?.GetBool("isClosed", false) == true;

    private IEnumerable<CustomJSONObject> StillOpen(IEnumerable<int> ids)
    {
        var now = TimeUtil.GetUTCTimestamp(true);
        return ids.Where(_ => IsFollowed).Select(Find).OfType<CustomJSONObject>().Where(run => run.GetLong("endAt", 0) > now);
    }

    private IEnumerable<CustomJSONObject> RunsOn(int day, int level)
    {
        var hasStore = IPublisherServices.Current != null;
        var open =
            Rows.Where(row => IsFollowed && level >= row.Level && row.IsOn(day) && (hasStore || !row.NeedsStore)).ToList();
        return open.Where(row => !open.Exists(other => IsMet(other.Task) && other.TakesThePlaceOf(row, day)))
            .Select(row => Definition(row, day - row.DaysSinceStart(day)));
    }

    private static bool IsMet(string task) => GameManager.Instance.User?.IsActive(task) == true;

    private static long StartOf(int day)
    {
        var local = FirstDay.AddDays(day);
        return new DateTimeOffset(local, World.Current.Clock.Zone.GetUtcOffset(local)).ToUnixTimeSeconds();
    }
}
