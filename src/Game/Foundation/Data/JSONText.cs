using System.Collections;
using System.Globalization;

namespace Velkit.Utils;

/// <summary>The plain text of single values, the same on every machine.</summary>
internal static class JSONText
{
    /// <summary>Null for maps and lists.</summary>
    public static string? Of(object? value) => value switch
    {
        null => "",
        string text => text,
        JSONMap or IDictionary or IList => null,
        double number => number.ToString("G15", CultureInfo.InvariantCulture),
        float number => number.ToString("G7", CultureInfo.InvariantCulture),
        Enum member => member.ToString(),
        IFormattable other => other.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString() ?? "",
    };
}
