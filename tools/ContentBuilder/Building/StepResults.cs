namespace ContentBuilder.Building;

/// <summary>The files that a step makes, with their paths below the target folder.</summary>
public sealed class StepResults(ResultCache cache)
{
    private readonly List<(string Path, byte[] Bytes)> _files = [];

    /// <summary>For parts of the work that are worth keeping on their own.</summary>
    public ResultCache Cache { get; } = cache;

    public IReadOnlyList<(string Path, byte[] Bytes)> Files => _files;

    public void Write(string path, byte[] bytes) => _files.Add((path, bytes));

    internal byte[] Pack()
    {
        using var stream = new MemoryStream(_files.Sum(file => file.Bytes.Length + 300));
        using var writer = new BinaryWriter(stream);
        writer.Write(_files.Count);
        foreach (var (path, bytes) in _files)
        {
            writer.Write(path);
            writer.Write(bytes.Length);
            writer.Write(bytes);
        }

        return stream.ToArray();
    }

    internal void Unpack(byte[] packed)
    {
        using var reader = new BinaryReader(new MemoryStream(packed));
        for (var count = reader.ReadInt32(); count > 0; count--)
        {
            var path = reader.ReadString();
            _files.Add((path, reader.ReadBytes(reader.ReadInt32())));
        }
    }
}
