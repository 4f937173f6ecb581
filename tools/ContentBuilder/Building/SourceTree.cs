namespace ContentBuilder.Building;

/// <summary>All sources of this run.</summary>
public sealed class SourceTree(IReadOnlyList<SourceFile> files)
{
    public IReadOnlyList<SourceFile> Files { get; } = files;

    /// <summary>The files below a folder such as "art", in order of their paths.</summary>
    public IEnumerable<SourceFile> Below(string folder) =>
        Files.Where(file => file.Path.StartsWith(folder + "/", StringComparison.Ordinal));
}
