namespace Stage;

/// <summary>A sound or a piece of music that the content build made. The device reads it when it needs it.</summary>
public sealed class AudioClip(string path, Func<Stream> open)
{
    private double? _length;

    /// <summary>Without folder and ending.</summary>
    public string Name { get; } = System.IO.Path.GetFileNameWithoutExtension(path);

    /// <summary>Below the content folder, such as "music/Defeat.ogg".</summary>
    public string Path { get; } = path;

    /// <summary>Nobody minds when music comes a little late.</summary>
    public bool IsMusic => Path.StartsWith("music/", StringComparison.Ordinal);

    /// <summary>In seconds; 0 where the file can't be read.</summary>
    public double Length => _length ??= ReadLength();

    /// <summary>Opens the file. May be called from any thread.</summary>
    public Stream Open() => open();

    private double ReadLength()
    {
        try
        {
            using var file = open();
            return OggReader.SecondsOf(file);
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            Log.Error($"The sound {Path} can't be read: {fault.Message}");
            return 0;
        }
    }
}
