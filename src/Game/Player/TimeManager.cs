namespace orvel.game;

/// <summary>Knows when a game day begins: at three in the morning, local time.</summary>
public sealed class TimeManager : Singleton<TimeManager>
{
    public const string LocalCrossDayEvent = "TimeManagerLocalCrossDayEvent";
    public const int HourOfCossDay = 3;

    private const float CheckInterval = 5;

    private float _sinceCheck;
    private long _lastCheck;

    /// <summary>UTC seconds as a server told them; -1 without one.</summary>
    public long ServerTime => -1;

    public bool ServerTimeValid => false;

    public bool IsConnectActive => false;

    /// <summary>Whether a day has begun between two local times. A clock that went back counts only if asked.</summary>
    public static bool IsCrossDay(DateTime currDate, DateTime lastDate, int hourOfCossDay, bool couldBackCross)
    {
        var days = Day(currDate, hourOfCossDay).DayNumber - Day(lastDate, hourOfCossDay).DayNumber;
        return couldBackCross ? days != 0 : days > 0;
    }

    public static bool IsCrossDay(DateTime currDate, DateTime lastDate, bool couldBackCross) =>
        IsCrossDay(currDate, lastDate, HourOfCossDay, couldBackCross);

    /// <summary>The same for two UTC stamps in seconds.</summary>
    public static bool IsCrossDay(long currStamp, long lastStamp, bool couldBackCross) =>
        IsCrossDay(Local(currStamp), Local(lastStamp), HourOfCossDay, couldBackCross);

    public void Init()
    {
    }

    /// <summary>Whether a day has begun since a UTC stamp.</summary>
    public bool IsCrossDayLocal(long lastTime, bool couldBackCross) => IsCrossDay(World.Clock.LocalNow, Local(lastTime), couldBackCross);

    /// <summary>The same by the server's time: never without one.</summary>
    public bool IsCrossDayServer(long lastTime, bool couldBackCross) => ServerTimeValid && IsCrossDay(ServerTime, lastTime, couldBackCross);

    protected override void OnCreated() => _lastCheck = TimeUtil.GetUTCTimestamp(true);

    protected override void OnUpdate(float delta)
    {
        _sinceCheck += delta;
        if (_sinceCheck <= CheckInterval) return;
        if (IsCrossDayLocal(_lastCheck, false)) EventManager.ExecuteEvent(LocalCrossDayEvent);
        _sinceCheck = 0;
        _lastCheck = TimeUtil.GetUTCTimestamp(true);
    }

    private static DateOnly Day(DateTime time, int firstHour) =>
        DateOnly.FromDateTime(time.Ticks > TimeSpan.FromHours(firstHour).Ticks ? time.AddHours(-firstHour) : time);

    private static DateTime Local(long stamp) => TimeZoneInfo.ConvertTimeFromUtc(TimeUtil.FromUTCTimestamp(stamp), World.Current.Clock.Zone);
}
