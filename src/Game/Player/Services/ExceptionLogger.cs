using System.Globalization;
using System.Text;

namespace orvel.game;

/// <summary>Copies the errors of this run into a file in the player's folder.</summary>
public sealed class ExceptionLogger : Singleton<ExceptionLogger>
{
    public const string LogFileName = "exceptionLog.txt";

    private StreamWriter? _writer;

    protected override void OnCreated()
    {
        var path = Path.Combine(World.Folders.Data, LogFileName);
        Quietly(() => _writer = Open(path));
        World.Log.Written += OnWritten;
    }

    protected override void OnDestroyed()
    {
        World.Log.Written -= OnWritten;
        Quietly(() => _writer?.Dispose());
        base.OnDestroyed();
    }

    /// <summary>Its encoding also writes half a sign, as a text from a server may have it. The usual one throws.</summary>
    private static StreamWriter Open(string path) => new(path, false, new UTF8Encoding(false)) { AutoFlush = true };

    /// <summary>A failure of the log has nowhere to go. It ends the file.</summary>
    private void Quietly(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _writer = null;
        }
    }

    private void OnWritten(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Write(text);
    }

    /// <summary>An exception comes as one text, with its trace behind the message.</summary>
    private void Write(string text)
    {
        var at = text.IndexOf("\n   at ", StringComparison.Ordinal);
        var (message, trace, type) = at < 0 ? (text, "", "Error") : (text[..at].TrimEnd(), text[(at + 1)..], "Exception");
        var time = World.Clock.LocalNow.ToString(CultureInfo.CurrentCulture);
        Quietly(() => _writer?.WriteLine($"Logged at: {time} - Log Desc: {message} -Trace: {trace} - Type: {type}"));
    }
}
