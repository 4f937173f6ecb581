namespace Stage;

/// <summary>A sound or a piece of music that the content build made. The device reads it when it needs it.</summary>
public sealed class AudioClip(string path, Func<Stream> open)
{
    private const int WaveHead = 44;

    private double? _length;

    /// <summary>Without folder and ending.</summary>
    public string Name { get; } = System.IO.Path.GetFileNameWithoutExtension(path);

    /// <summary>Below the content folder, such as "music/Defeat.ogg".</summary>
    public string Path { get; } = path;

    /// <summary>True for a file that <see cref="OggMusic"/> reads; the others are WAVE files.</summary>
    public bool IsPacked => Path.EndsWith(OggMusic.Ending, StringComparison.Ordinal);

    /// <summary>In seconds; 0 where the file can't be read.</summary>
    public double Length => _length ??= ReadLength();

    /// <summary>Opens the file. May be called from any thread.</summary>
    public Stream Open() => open();

    private double ReadLength()
    {
        try
        {
            using var file = open();
            if (IsPacked) return OggMusic.Seconds(file);
            Span<byte> head = stackalloc byte[WaveHead];
            file.ReadExactly(head);
            int bytesASecond = BitConverter.ToInt32(head[28..]), bytes = BitConverter.ToInt32(head[40..]);
            return head.StartsWith("RIFF"u8) && bytesASecond > 0 && bytes == file.Length - WaveHead
                ? bytes / (double)bytesASecond
                : throw new InvalidDataException("It is no whole WAVE file.");
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            Log.Error($"The sound {Path} can't be read: {fault.Message}");
            return 0;
        }
    }
}
