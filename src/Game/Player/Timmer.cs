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
}
