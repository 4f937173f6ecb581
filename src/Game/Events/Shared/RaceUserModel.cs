namespace orvel.game;

/// <summary>The saved state of a race against rivals who are worked out from the clock.</summary>
public abstract class RaceUserModel : ActivityUserModel
{
    /// <summary>The definition of its run; none in a copy of an old record.</summary>
    public ActivityConfig? config { get; init; }

    /// <summary>How far the rivals have come. They stop at the finish, however late the player comes to see the result.</summary>
    protected long RaceClock => Math.Min(lastRefreshTime > 0 ? lastRefreshTime : TimeUtil.GetUTCTimestamp(true), config switch
    {
        { Duration: < 0 } => config.CloseTime,
        not null when startTime > 0 => startTime + (config.Duration * 60L),
        _ => long.MaxValue,
    });

    /// <summary>The player's wins on the last earlier day that had any. The rivals are picked to match.</summary>
    protected static int RecentDailyWins => GameManager.Instance.User?.GetDataModel<DailyPassLevelCountUserModel>()?.DailyPassLevelCount ?? 0;

    /// <summary>A race that still owes its closing scene is kept as open. It closes again at its next tick.</summary>
    public override CustomJSONObject SerializeToJson()
    {
        if (isClosed && isOpenCutsceneTriggered && startTime > 0 && !isCloseCutsceneFinished) isClosed = false;
        return base.SerializeToJson();
    }

    /// <summary>A whole number by chance; both ends can come.</summary>
    protected static int Draw(int least, int most) => World.Current.Chance.Int(least, most + 1);

    protected static DateTime Local(long stamp) => TimeZoneInfo.ConvertTimeFromUtc(TimeUtil.FromUTCTimestamp(stamp), World.Current.Clock.Zone);
}
