using System.Globalization;
using System.Text.RegularExpressions;

namespace orvel.game;

/// <summary>What several screens share and no other class is for.</summary>
public static partial class MiscUtils
{
    /// <summary>Turns characters written as \U0001F600 into themselves. A number that is no character is an error.</summary>
    public static string DecodeUTF16(string text) => Escaped().Replace(text, static found =>
        char.ConvertFromUtf32(
            int.Parse(found.Groups["Value"].ValueSpan, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture)));

    [GeneratedRegex(@"\\U(?<Value>[a-zA-Z0-9]{8})")]
    private static partial Regex Escaped();
}
