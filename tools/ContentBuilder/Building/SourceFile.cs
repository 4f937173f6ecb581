using Stage;

namespace ContentBuilder.Building;

/// <summary>A file below the source folder. Its hash comes from its content alone.</summary>
/// <param name="Path">Below the source folder, with slashes, such as "art/pieces/red.svg".</param>
/// <param name="FullPath">Where it lies on the disk; also how complaints name it.</param>
/// <param name="Hash">Of its content.</param>
public sealed record SourceFile(string Path, string FullPath, string Hash)
{
    public string Folder => Path[..Math.Max(0, Path.LastIndexOf('/'))];

    /// <summary>The path without its first folder and its ending: "pieces/red".</summary>
    public string Name => Path[(Path.IndexOf('/') + 1)..^System.IO.Path.GetExtension(Path).Length];

    public bool Ends(string ending) => Path.EndsWith(ending, StringComparison.OrdinalIgnoreCase);

    public byte[] Read() => File.ReadAllBytes(FullPath);

    /// <summary>What a JSON file holds. Its nodes name their lines.</summary>
    public DataNode Parse() => DataNode.Parse(Read(), FullPath);
}
