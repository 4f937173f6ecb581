namespace orvel.game;

/// <summary>The wall clock and the time that the game has been in the foreground, in seconds.</summary>
public static class Timmer
{
    private static Clock Clock => World.Current.Clock;

    /// <summary>Game seconds since the start, without pauses.</summary>
    public static float gameForegroundTime => (float)Clock.Now;

    /// <summary>UTC seconds with their fraction.</summary>
    public static double localTimeStamp => TimeUtil.GetUTCTimestamp();

    /// <summary>The same for the local wall clock.</summary>
    public static double localTimeStampLocal => (Clock.LocalNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>What <see cref="GetServerTime"/> was told, run on since; -1 without an answer.</summary>
    public static double realtimeSeconds =>
        World.Current.Single<Told>() is { Seconds: { } seconds } told ? seconds + Clock.Now - told.At : -1;

    public static void GetServerTime() => GameServerHelper.Instance.GetRealTime(answer =>
    {
        var told = World.Current.Single<Told>();
        told.Seconds = int.TryParse(answer.Text, out var seconds) ? seconds : null;
        told.At = Clock.Now;
    });

    private sealed class Told
    {
        public int? Seconds { get; set; }

        public double At { get; set; }
    }
}
