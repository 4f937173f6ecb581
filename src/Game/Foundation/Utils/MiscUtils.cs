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

    /// <summary>The size of the scene's interface in its own units, as it is now: a window may change.</summary>
    public static Vector2 ScreenResolution() => World.Current.Scenes.Find("UI")?.UiRect?.Size ?? Screen.Design;

    /// <summary>Divides a list so that the front part is the longer one. One of two or fewer gives two empty ones.</summary>
    public static void SplitListByTow<T>(IReadOnlyList<T>? list, out List<T> front, out List<T> back) =>
        (front, back) = list is { Count: > 2 }
            ? (list.Take((list.Count / 2) + 1).ToList(), list.Skip((list.Count / 2) + 1).ToList())
            : ([], []);

    [GeneratedRegex(@"\\U(?<Value>[a-zA-Z0-9]{8})")]
    private static partial Regex Escaped();
}
