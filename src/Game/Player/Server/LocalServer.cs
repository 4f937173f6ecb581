namespace orvel.game;

/// <summary>
/// Stands in for the game's server, in the process. It tells the time from the device's clock and the live events from
/// <see cref="EventCalendar"/>, and of a few visits a day, but knows nobody to visit. The game stays "not connected".
/// </summary>
public sealed class LocalServer : Singleton<LocalServer>, IGameServer
{
    /// <summary>The preference that switches it off with a 0, from the next start on.</summary>
    public const string Setting = "localServer";

    private readonly Queue<Action> _answers = new();

    public bool IsOn { get; private set; }

    private static EventCalendar Calendar => EventCalendar.Current;

    private static UserModel Player => GameManager.Instance.User!;

    public void Init()
    {
        IsOn = Preferences.Current.GetInt(Setting, 1) != 0;
        if (IsOn && !World.TryGetSingle<IGameServer>(out _)) World.SetSingle<IGameServer>(this);
        OnUpdate(0);
    }

    /// <summary>As from a real server, the answer never comes within the call.</summary>
    public void Send(string url, string message, Action<int, CustomJSONObject?> answered)
    {
        if (CustomJSON.Deserialize(message, true) is not { isDict: true } request) return;
        var (key, answer) = request.GetString("cmd", "") switch
        {
            nameof(GameServerRequestCmd.getVaildActivityIDs) =>
                ("activityIDs", List(Calendar.ListedFor(request.GetInt("level", 0), Ids(request, "clientActivityIDs")))),
            nameof(GameServerRequestCmd.getActivityInfo) =>
                ("activities", List(Ids(request, "activityIDs").Select(Calendar.Find).OfType<CustomJSONObject>().Select(Admit))),
            nameof(GameServerRequestCmd.getEventCRobotsInfo) => ("users", List(Rivals(request.GetInt("num", 0)))),
            nameof(GameServerRequestCmd.getVisits) => ("visits", LocalVisitors.CountFor(Player, 0)),
            nameof(GameServerRequestCmd.getVisitsInfo) => ("visitsInfo", List([VisitsTo(request.GetInt("type", 0))])),

            // It knows nobody's home, so the game makes one up, and needn't wait for that.
            nameof(GameServerRequestCmd.visit) when request.GetString("vid", "").Length == 0 => ("vid", ""),
            _ => ("", (object?)null),
        };
        if (answer == null) return;

        // The request names the player, as its answer must.
        request.Set(key, answer);
        request.Set("serverTime", TimeUtil.GetUTCTimestamp(true));
        _answers.Enqueue(() => answered(0, request));
    }

    /// <summary>Every frame, since the device's clock runs on while the game stands still.</summary>
    protected override void OnUpdate(float delta)
    {
        if (IsOn) TimeManager.Instance.SetServerTime(TimeUtil.GetUTCTimestamp(true));
        while (_answers.TryDequeue(out var answer)) answer();
    }

    private static CustomJSONObject List(IEnumerable<CustomJSONObject> items) => items.WriteList(item => item);

    private static CustomJSONObject VisitsTo(int tree)
    {
        var visits = CustomJSONObject.CreateDict();
        visits.Set("type", tree);
        visits.Set("visits", LocalVisitors.CountFor(Player, tree));
        return visits;
    }

    private static CustomJSONObject Admit(CustomJSONObject run)
    {
        ActivityManager.Instance.Admit(ActivityConfig.TypeOf(run)!.Value);
        return run;
    }

    private static IEnumerable<int> Ids(CustomJSONObject request, string key) =>
        (request.Get(key)?.list ?? []).Select(id => id?.i ?? 0);

    private IEnumerable<CustomJSONObject> Rivals(int count) =>
        Calendar.RivalNames.OrderBy(_ => World.Chance.Int(0, int.MaxValue)).Take(count).Select((name, i) =>
        {
            var rival = CustomJSONObject.CreateDict();
            rival.Set("fbId", i < ActivityController.PORTRAIT_COUNT ? $"Pilot{i + 1}" : "");
            rival.Set("name", name);
            return rival;
        });
}
