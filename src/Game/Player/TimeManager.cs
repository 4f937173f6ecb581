namespace orvel.game;

/// <summary>Knows when a game day begins: at three in the morning, local time.</summary>
public sealed class TimeManager : Singleton<TimeManager>
{
    public const string LocalCrossDayEvent = "TimeManagerLocalCrossDayEvent";
    public const int HourOfCossDay = 3;

    private const float CheckInterval = 5;

    private float _lastTime;
    private long _lastLocalRefreshTime;
    private long _latest;
    private long _serverTime = -1;
    private double _serverTimeUpdateTime;

    /// <summary>UTC seconds as a server told them; -1 without one.</summary>
    public long ServerTime => ServerTimeValid ? _serverTime + (long)(World.Clock.Real - _serverTimeUpdateTime) : -1;

    public DateTime ServerDateTime => Local(ServerTime);

    public bool ServerTimeValid => _serverTime >= 0;

    /// <summary>A real server answers. Knowing the time does not mean that.</summary>
    public bool IsConnectActive { get; set; }

    /// <summary>Whether a day has begun between two local times. A clock that went back counts only if asked.</summary>
    public static bool IsCrossDay(DateTime currDate, DateTime lastDate, int hourOfCossDay, bool couldBackCross)
    {
        var days = Day(currDate, hourOfCossDay).DayNumber - Day(lastDate, hourOfCossDay).DayNumber;
        return couldBackCross ? days != 0 : days > 0;
    }

    public static bool IsCrossDay(DateTime currDate, DateTime lastDate, bool couldBackCross) =>
        IsCrossDay(currDate, lastDate, HourOfCossDay, couldBackCross);

    /// <summary>The same for two UTC stamps in seconds.</summary>
    public static bool IsCrossDay(long currStamp, long lastStamp, int hourOfCossDay, bool couldBackCross) =>
        IsCrossDay(Local(currStamp), Local(lastStamp), hourOfCossDay, couldBackCross);

    public static bool IsCrossDay(long currStamp, long lastStamp, bool couldBackCross) =>
        IsCrossDay(currStamp, lastStamp, HourOfCossDay, couldBackCross);

    /// <summary>Asking for the manager is all it takes to start it.</summary>
    public void Init()
    {
    }

    /// <summary>A server has told its time in UTC seconds; it runs on from there.</summary>
    public void SetServerTime(long seconds)
    {
        _serverTime = seconds;
        _serverTimeUpdateTime = World.Clock.Real;
    }

    /// <summary>Whether a day has begun since a UTC stamp.</summary>
    public bool IsCrossDayLocal(long lastTime, bool couldBackCross) =>
        IsCrossDay(World.Clock.LocalNow, Local(lastTime), couldBackCross);

    /// <summary>The same by the server's time: never without one.</summary>
    public bool IsCrossDayServer(long lastTime, bool couldBackCross) =>
        ServerTimeValid && IsCrossDay(ServerTime, lastTime, couldBackCross);

    protected override void OnCreated() => _lastLocalRefreshTime = TimeUtil.GetUTCTimestamp(true);

    protected override void OnUpdate(float delta)
    {
        var now = TimeUtil.GetUTCTimestamp(true);
        if (now < _latest) GameManager.Instance.User?.ForgetFuture();
        _latest = now;
        _lastTime += delta;
        if (_lastTime <= CheckInterval) return;
        if (IsCrossDayLocal(_lastLocalRefreshTime, false)) EventManager.ExecuteEvent(LocalCrossDayEvent);
        _lastTime = 0;
        _lastLocalRefreshTime = TimeUtil.GetUTCTimestamp(true);
    }

    private static DateOnly Day(DateTime time, int firstHour) =>
        DateOnly.FromDateTime(time.Ticks > TimeSpan.FromHours(firstHour).Ticks ? time.AddHours(-firstHour) : time);

    private static DateTime Local(long stamp) =>
        TimeZoneInfo.ConvertTimeFromUtc(TimeUtil.FromUTCTimestamp(stamp), World.Current.Clock.Zone);
}
