namespace orvel.game;

/// <summary>When Easter Sunday is.</summary>
internal static class Easter
{
    /// <summary>The first Sunday after the full moon of spring, by the rules of the Gregorian calendar.</summary>
    public static DateTime SundayOf(int year)
    {
        var century = year / 100;
        var leapDaysLeftOut = century - (century / 4);
        var moonDrift = ((8 * century) + 13) / 25;
        var moonAge = ((19 * (year % 19)) + leapDaysLeftOut - moonDrift + 15) % 30;

        // The moon's month is a day shorter at the late end.
        if (moonAge == 29 || (moonAge == 28 && year % 19 > 10)) moonAge--;
        var fullMoon = new DateTime(year, 3, 21).AddDays(moonAge);
        return fullMoon.AddDays(7 - (int)fullMoon.DayOfWeek);
    }
}
