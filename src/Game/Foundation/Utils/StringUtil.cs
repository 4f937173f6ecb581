using System.Globalization;

namespace Velkit.Utils;

/// <summary>Texts for counters and timers.</summary>
public static class StringUtil
{
    public static int TryParseString(string? value, int def) =>
        int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : def;

    public static string FormatXNum(int num) => $"X{FormatNum(num)}";

    /// <summary>
    /// Every number that the player reads, its thousands divided as his language does it. One of more digits than the limit shows
    /// as nines and a plus: 999+.
    /// </summary>
    public static string FormatNum(int num, int figureLimit = 10)
    {
        var plain = num.ToString(CultureInfo.InvariantCulture);
        if (num < 0 || figureLimit < 1) return plain;
        if (plain.Length > figureLimit) return new string('9', figureLimit) + "+";
        var (sign, least) = LangConfig.Current.Thousands;
        if (plain.Length < least) return plain;
        for (var i = plain.Length - 3; i > 0; i -= 3) plain = plain.Insert(i, sign);
        return plain;
    }

    public static string FormatString(string value, int figureLimit)
    {
        if (figureLimit >= value.Length) return value;
        return figureLimit > 3 ? $"{value[..(figureLimit - 3)]}..." : "...";
    }

    public static string ProgressString(float progress) => $"{(int)(progress * 100)}%";

    /// <summary>Whole seconds as mm:ss, from one hour on as hh:mm:ss.</summary>
    public static string FormatTime(long time)
    {
        var hours = time / 3600;
        var rest = $"{time / 60 % 60:00}:{time % 60:00}";
        return hours > 0 ? $"{hours:00}:{rest}" : rest;
    }

    public static string? GetRandomValue(IReadOnlyList<string>? values) =>
        values is { Count: > 0 } ? values[World.Current.Chance.Int(0, values.Count)] : null;

    /// <summary>The parsed value, or null for a text that can't be read at all.</summary>
    public static CustomJSONObject? DeserializeFromStringToQKJson(string? value)
    {
        try
        {
            return CustomJSON.Deserialize(value, true);
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
