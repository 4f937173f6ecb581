namespace Stage;

/// <summary>A fault in a content file, with the place where it stands.</summary>
public sealed class ContentException(string file, int line, string message) : Exception($"{file}({line}): {message}")
{
    public string File { get; } = file;

    /// <summary>Counted from 1.</summary>
    public int Line { get; } = line;

    public string Problem { get; } = message;
}
