namespace Stage;

/// <summary>Keeps a folder to one running program. The system lets go of it when that program ends, however it ends.</summary>
public sealed class FolderLock : IDisposable
{
    private readonly FileStream? _held;

    private FolderLock(FileStream? held) => _held = held;

    /// <summary>
    /// Null while another one holds it. A folder in which no lock can be made is left open: saving there fails too.
    /// </summary>
    public static FolderLock? TryTake(string folder)
    {
        var path = Path.Combine(folder, "in-use.lock");
        try
        {
            return new(new(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error is IOException && File.Exists(path) ? null : new(null);
        }
    }

    public void Dispose() => _held?.Dispose();
}
