namespace Velkit.Utils;

/// <summary>Unix time and day boundaries, on the clock of this world.</summary>
public static class TimeUtil
{
    public static readonly DateTime UTC_BASE = DateTime.UnixEpoch;

    private static Clock Clock => World.Current.Clock;

    /// <summary>Seconds since 1970, with fraction.</summary>
    public static double GetUTCTimestamp() => (Clock.UtcNow - UTC_BASE).TotalSeconds;

    /// <summary>Whole seconds since 1970, or milliseconds where second is false.</summary>
    public static long GetUTCTimestamp(bool second)
    {
        var passed = Clock.UtcNow - UTC_BASE;
        return (long)Math.Round(second ? passed.TotalSeconds : passed.TotalMilliseconds);
    }

    public static double GetUTCTimestamp(DateTime dateTime)
    {
        // An hour that summer time skips has no conversion, but it has an offset: the one of standard time.
        var utc = dateTime.Kind == DateTimeKind.Utc
            ? dateTime
            : dateTime - Clock.Zone.GetUtcOffset(DateTime.SpecifyKind(dateTime, DateTimeKind.Unspecified));
        return (utc - UTC_BASE).TotalSeconds;
    }

    public static DateTime FromUTCTimestamp(double timestamp) => UTC_BASE.AddMilliseconds(Math.Round(timestamp * 1000));

    public static DateTime GetDayStart(DateTime dateTime) => dateTime.Date;

    public static DateTime GetDayEnd(DateTime dateTime) => dateTime.Date.AddSeconds(86399);

    public static bool IsDayEnd(DateTime dateTime) => dateTime is { Hour: 23, Minute: 59, Second: 59 };

    /// <summary>Whole hours from UTC, towards zero.</summary>
    public static int GetLocalTimeZone() => (int)Clock.Zone.GetUtcOffset(Clock.UtcNow).TotalHours;

    public static int GetLocalTimeZoneSeconds() => GetLocalTimeZone() * 3600;

    /// <summary>A stored time, pulled back to now where it lies in the future.</summary>
    public static long GetFixUTCTimestamp(long checkTime, bool second) => Math.Min(GetUTCTimestamp(second), checkTime);
}
