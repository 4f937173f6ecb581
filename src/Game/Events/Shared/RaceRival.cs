namespace orvel.game;

/// <summary>
/// Somebody whom the player races. Nothing runs for a rival: it catches up with the clock when it is looked at, and wins a level
/// at every step until it has had enough for the day.
/// </summary>
public abstract class RaceRival
{
    private CustomJSONObject _record = CustomJSONObject.CreateDict();
    private string _groupId = "";
    private int _maxLevelPerDay;
    private int _levelPassedCurDay;

    /// <summary>The end of its last step; 0 before the first.</summary>
    public long lastRefreshTime { get; protected set; }

    public abstract int GetMaxLevelPerDay();

    public CustomJSONObject SerializeToJson()
    {
        KeepFields(new(_record, true));
        return _record;
    }

    public void DeserializeFromJson(CustomJSONObject? data)
    {
        _record = data is { isDict: true } ? data : CustomJSONObject.CreateDict();
        KeepFields(new(_record, false));
    }

    /// <summary>Each line both writes and reads.</summary>
    protected virtual void KeepFields(SavedFields saved)
    {
        lastRefreshTime = saved.Keep("lastRefreshTime", lastRefreshTime);
        _maxLevelPerDay = saved.Keep("maxLevelPerDay", _maxLevelPerDay);
        _levelPassedCurDay = saved.Keep("levelPassedCurDay", _levelPassedCurDay);
    }

    /// <summary>A rival of another group begins its day anew.</summary>
    protected void JoinGroup(string groupId)
    {
        if (groupId == _groupId) return;
        PlanDay();
        _groupId = groupId;
    }

    protected virtual void PlanDay() => _maxLevelPerDay = GetMaxLevelPerDay();

    /// <summary>Plays all steps that are over by now.</summary>
    /// <param name="minutes">How long a step takes.</param>
    /// <param name="dayBegins">The hour at which its day does.</param>
    /// <param name="wins">Takes the end of a step in which it may win a level. False where it does not play at that time.</param>
    protected void PlaySteps(long now, int minutes, int dayBegins, Func<long, bool> wins)
    {
        for (var step = minutes * 60L; step > 0 && now - lastRefreshTime >= step; lastRefreshTime += step)
        {
            var time = lastRefreshTime + step;
            if (TimeManager.IsCrossDay(time, lastRefreshTime, dayBegins, false))
            {
                PlanDay();
                _levelPassedCurDay = 0;
            }

            if (_levelPassedCurDay < _maxLevelPerDay && wins(time)) _levelPassedCurDay++;
        }
    }

    /// <summary>A whole number by chance; both ends can come.</summary>
    protected static int Draw(int least, int most) => World.Current.Chance.Int(least, most + 1);

    protected static DateTime Local(long stamp) =>
        TimeZoneInfo.ConvertTimeFromUtc(TimeUtil.FromUTCTimestamp(stamp), World.Current.Clock.Zone);
}
