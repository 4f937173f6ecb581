namespace Stage;

/// <summary>How grave a line of the log is.</summary>
public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The log of a world. The static calls write to the world of this thread.</summary>
public sealed class Log
{
    private readonly HashSet<string> _said = [];

    /// <summary>Receives every line. Nothing is printed unless somebody listens.</summary>
    public event Action<LogLevel, string>? Written;

    /// <summary>True in tests: an error inside a component then reaches the test instead of the log.</summary>
    public bool Rethrows { get; set; }

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>For faults that would come back every frame: writes each text only the first time.</summary>
    public static void ErrorOnce(string text)
    {
        if (World.CurrentOrNull is { } world && world.Log._said.Add(text)) Error(text);
    }

    public static void Write(LogLevel level, string text)
    {
        if (World.CurrentOrNull is { } world) world.Log.Written?.Invoke(level, text);
        else Console.Error.WriteLine(text);
    }
}
