namespace orvel.game;

/// <summary>
/// Stands in for the game's server, in the process. It tells the time from the device's clock and the live events from
/// <see cref="EventCalendar"/>, and of a few visits a day. It answers nothing else, and the game stays "not connected".
/// </summary>
public sealed class LocalServer : Singleton<LocalServer>, IGameServer
{
    /// <summary>The preference that switches it off with a 0, from the next start on.</summary>
    public const string Setting = "localServer";

    private readonly Queue<Action> _answers = new();

    public bool IsOn { get; private set; }

    private static EventCalendar Calendar => EventCalendar.Current;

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
        if (Visits(request) is { } visits)
        {
            _answers.Enqueue(() => answered(0, visits));
            return;
        }

        var (key, items) = request.GetString("cmd", "") switch
        {
            nameof(GameServerRequestCmd.getVaildActivityIDs) =>
                ("activityIDs", Calendar.ListedFor(request.GetInt("level", 0), Ids(request, "clientActivityIDs"))),
            nameof(GameServerRequestCmd.getActivityInfo) =>
                ("activities", Ids(request, "activityIDs").Select(Calendar.Find).OfType<CustomJSONObject>().Select(Admit)),
            nameof(GameServerRequestCmd.getEventCRobotsInfo) => ("users", Rivals(request.GetInt("num", 0))),
            _ => ("", null),
        };
        if (items == null) return;

        // The request names the player, as its answer must.
        request.Set(key, items.WriteList(item => item));
        request.Set("serverTime", TimeUtil.GetUTCTimestamp(true));
        _answers.Enqueue(() => answered(0, request));
    }

    /// <summary>Every frame, since the device's clock runs on while the game stands still.</summary>
    protected override void OnUpdate(float delta)
    {
        if (IsOn) TimeManager.Instance.SetServerTime(TimeUtil.GetUTCTimestamp(true));
        while (_answers.TryDequeue(out var answer)) answer();
    }

    private static CustomJSONObject? Visits(CustomJSONObject request)
    {
        var cmd = request.GetString("cmd", "");
        if (cmd is not (nameof(GameServerRequestCmd.getVisits) or nameof(GameServerRequestCmd.getVisitsInfo))) return null;
        if (GameManager.Instance.User is not { } player) return null;
        var tree = request.GetInt("type", 0);
        request.Set("visits", LocalVisitors.CountFor(player, tree));
        if (tree == 0) return request;
        var answer = CustomJSONObject.CreateDict();
        answer.Set("visitsInfo", ((CustomJSONObject[])[request]).WriteList(item => item));
        return answer;
    }

    private static CustomJSONObject Admit(CustomJSONObject run)
    {
        ActivityManager.Instance.Admit(ActivityConfig.TypeOf(run)!.Value);
        return run;
    }

    private static IEnumerable<int> Ids(CustomJSONObject request, string key) => (request.Get(key)?.list ?? []).Select(id => id?.i ?? 0);

    private IEnumerable<CustomJSONObject> Rivals(int count) => Calendar.RivalNames.OrderBy(_ => World.Chance.Int(0, int.MaxValue)).Take(count).Select(name =>
    {
        var rival = CustomJSONObject.CreateDict();
        rival.Set("fbId", "");
        rival.Set("name", name);
        return rival;
    });
}
