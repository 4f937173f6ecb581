using System.Globalization;

namespace ContentBuilder.Building;

/// <summary>
/// What the last run saw and made, kept in the target folder. Sizes and times tell at a glance that no source changed; only
/// those that look different are read and hashed. Results are always read: a disk or a power cut may have damaged them.
/// </summary>
internal sealed class BuildState
{
    private const string FileName = ".state";

    private readonly Dictionary<string, (string Stamp, string Hash)> _sources = [];

    /// <summary>Target files with the key of the step that made them, and the hash of what it wrote.</summary>
    public Dictionary<string, (string Key, string Hash)> Results { get; } = [];

    /// <summary>The code that made them. Empty when the last run failed.</summary>
    public string Code { get; set; } = "";

    public static BuildState Load(string target)
    {
        var state = new BuildState();
        var path = Path.Combine(target, FileName);
        if (!File.Exists(path)) return state;
        foreach (var line in File.ReadLines(path))
        {
            var parts = line.Split('\t');
            if (parts is ["code", var code]) state.Code = code;
            if (parts is ["source", var source, var stamp, var hash]) state._sources[source] = (stamp, hash);
            if (parts is ["result", var result, var key, var made]) state.Results[result] = (key, made);
        }

        return state;
    }

    public void Save(string target)
    {
        using var stream = new MemoryStream();
        using (var writer = new StreamWriter(stream))
        {
            writer.Write($"code\t{Code}\n");
            foreach (var (path, (stamp, hash)) in _sources) writer.Write($"source\t{path}\t{stamp}\t{hash}\n");
            foreach (var (path, (key, hash)) in Results) writer.Write($"result\t{path}\t{key}\t{hash}\n");
        }

        Files.Replace(Path.Combine(target, FileName), stream.ToArray());
    }

    /// <summary>All source files with their hashes, and whether anything differs from the last run.</summary>
    public (SourceTree Tree, bool Changed) Look(string root)
    {
        var changed = false;
        var files = new List<SourceFile>();
        foreach (var file in new DirectoryInfo(root).EnumerateFiles("*", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(root, file.FullName).Replace('\\', '/');
            if (file.Name.StartsWith('.') || file.Name.EndsWith('~') || file.Extension == ".md") continue;
            var stamp = string.Create(CultureInfo.InvariantCulture, $"{file.Length}-{file.LastWriteTimeUtc.Ticks}");
            if (!_sources.TryGetValue(path, out var known) || known.Stamp != stamp)
            {
                var hash = Files.HashOf(file.FullName);
                changed |= known.Hash != hash;
                _sources[path] = known = (stamp, hash);
            }

            files.Add(new(path, file.FullName, known.Hash));
        }

        foreach (var gone in _sources.Keys.Except(files.Select(file => file.Path)).ToList())
        {
            _sources.Remove(gone);
            changed = true;
        }

        files.Sort((one, other) => string.CompareOrdinal(one.Path, other.Path));
        return (new(files), changed);
    }
}
