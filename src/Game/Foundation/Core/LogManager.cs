using System.Globalization;

namespace OrvelCore;

/// <summary>The window framework's way to the log.</summary>
public static class LogManager
{
    public static void Log(string log) => Stage.Log.Info(log);

    public static void Log(string format, params object?[] args) =>
        Stage.Log.Info(string.Format(CultureInfo.InvariantCulture, format, args));
}
