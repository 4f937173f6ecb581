namespace orvel.game;

/// <summary>All source files of a folder as one file of the built content, for what the game reads as it was written.</summary>
public static class SourceBundle
{
    public static string PathOf(string folder) => folder + ".bundle";

    public static byte[] Write(IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        var all = files.ToList();
        writer.Write(all.Count);
        foreach (var (name, bytes) in all)
        {
            writer.Write(name);
            writer.Write(bytes.Length);
            writer.Write(bytes);
        }

        return stream.ToArray();
    }

    /// <summary>Nothing where the content has no such folder. Throws where the bundle is not whole.</summary>
    public static IReadOnlyList<(string Name, byte[] Bytes)> ReadBundle(this AssetStore assets, string folder)
    {
        if (assets.Read(PathOf(folder)) is not { } bundle) return [];
        var files = new List<(string, byte[])>();
        using var reader = new BinaryReader(new MemoryStream(bundle));
        try
        {
            for (var left = reader.ReadInt32(); left > 0; left--)
            {
                var name = reader.ReadString();
                var bytes = new byte[reader.ReadInt32()];
                reader.BaseStream.ReadExactly(bytes);
                files.Add((name, bytes));
            }
        }
        catch (Exception error) when (error is IOException or FormatException or ArgumentException or OverflowException)
        {
            throw new InvalidDataException($"The game's file {PathOf(folder)} is damaged. Please install the game again.", error);
        }

        return files;
    }
}
