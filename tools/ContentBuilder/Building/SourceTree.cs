using Stage;

namespace ContentBuilder.Building;

/// <summary>All sources of this run.</summary>
public sealed class SourceTree(IReadOnlyList<SourceFile> files)
{
    public IReadOnlyList<SourceFile> Files { get; } = files;

    /// <summary>The files below a folder such as "art", in order of their paths.</summary>
    public IEnumerable<SourceFile> Below(string folder) =>
        Files.Where(file => file.Path.StartsWith(folder + "/", StringComparison.Ordinal));

    /// <summary>The rows of a table such as "TaskConfig"; none where there is no such table.</summary>
    public IEnumerable<KeyValuePair<string, DataNode>> Rows(string table) =>
        Files.Where(file => file.Path == $"tables/{table}.json").SelectMany(file => file.Parse()["rows"]?.Members ?? []);
}
