namespace orvel.game;

/// <summary>All source files of a folder as one file of the built content, for what the game reads as it was written.</summary>
public static class SourceBundle
{
    public static string PathOf(string folder) => folder + ".bundle";

    public static byte[] Write(IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (var (name, bytes) in files)
        {
            writer.Write(name);
            writer.Write(bytes.Length);
            writer.Write(bytes);
        }

        return stream.ToArray();
    }

    /// <summary>Nothing where the content has no such folder.</summary>
    public static IEnumerable<(string Name, byte[] Bytes)> ReadBundle(this AssetStore assets, string folder)
    {
        using var reader = new BinaryReader(new MemoryStream(assets.Read(PathOf(folder)) ?? []));
        while (reader.BaseStream.Position < reader.BaseStream.Length) yield return (reader.ReadString(), reader.ReadBytes(reader.ReadInt32()));
    }
}
