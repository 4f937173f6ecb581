/*
 * Turns messages into text and passes them to the stage's log as information, warnings or errors.
 * Values are written in the invariant culture, so a log reads the same under any system language.
 * The coloured forms wrap the finished text in a colour tag.
 */
using System.Diagnostics;
using System.Globalization;

namespace orvel.game;

/// <summary>
/// The game's log. Errors are always written; information and warnings, with the work of putting them together, only in
/// builds with the switch DEBUG_LOG, as Debug ones have it.
/// </summary>
public static class GameDebug
{
    /// <summary>
    /// The compiler looks for this symbol where the call is made, and without it drops the call
    /// together with its arguments. Nothing the game depends on may therefore happen inside an
    /// argument.
    /// </summary>
    private const string Switch = "DEBUG_LOG";

    [Conditional(Switch)]
    public static void Log(object? message) => Stage.Log.Info(Text(message));

    [Conditional(Switch)]
    public static void Log(Color color, string message) => Stage.Log.Info(ColorMessage(color, message));

    [Conditional(Switch)]
    public static void LogFormat(string format, params object?[] args) => Stage.Log.Info(Fill(format, args));

    [Conditional(Switch)]
    public static void LogFormat(Color color, string format, params object?[] args) =>
        Stage.Log.Info(ColorMessage(color, Fill(format, args)));

    [Conditional(Switch)]
    public static void LogWarning(object? message) => Stage.Log.Warning(Text(message));

    [Conditional(Switch)]
    public static void LogWarning(Color color, string message) => Stage.Log.Warning(ColorMessage(color, message));

    [Conditional(Switch)]
    public static void LogWarningFormat(string format, params object?[] args) => Stage.Log.Warning(Fill(format, args));

    [Conditional(Switch)]
    public static void LogWarningFormat(Color color, string format, params object?[] args) =>
        Stage.Log.Warning(ColorMessage(color, Fill(format, args)));

    /// <summary>
    /// Not conditional, so its arguments are worked out in every build.
    /// </summary>
    public static void LogError(object? message) => Stage.Log.Error(Text(message));

    public static void LogError(Color color, string message) => Stage.Log.Error(ColorMessage(color, message));

    public static void LogErrorFormat(string format, params object?[] args) => Stage.Log.Error(Fill(format, args));

    public static void LogErrorFormat(Color color, string format, params object?[] args) =>
        Stage.Log.Error(ColorMessage(color, Fill(format, args)));

    private static string Text(object? message) => Convert.ToString(message, CultureInfo.InvariantCulture) ?? "";

    /// <summary>
    /// Braces in the format are placeholders, and a stray one throws a FormatException. Finished
    /// text belongs in the methods without Format.
    /// </summary>
    private static string Fill(string format, object?[] args) => string.Format(CultureInfo.InvariantCulture, format, args);

    private static string ColorMessage(Color color, string message)
    {
        // Expects 0 to 1 and cuts off the fraction: 0.5 gives 127.5, then 127, written 7F. Values
        // outside that range wrap round instead of stopping at the ends.
        static byte Channel(float part) => unchecked((byte)(int)(part * 255));
        // Red 1, green 0.5 and blue 0 become #FF7F00; alpha is left out.
        return $"<color=#{Channel(color.R):X2}{Channel(color.G):X2}{Channel(color.B):X2}>{message}</color>";
    }
}
