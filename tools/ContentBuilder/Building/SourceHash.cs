using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;

namespace ContentBuilder.Building;

/// <summary>
/// Stands for the code of an assembly, the same in every clone: the compiler notes a hash of each source file beside it,
/// for debuggers.
/// </summary>
internal static class SourceHash
{
    private static readonly ConcurrentDictionary<Assembly, string> Known = new();

    public static string Of(Assembly assembly) => Known.GetOrAdd(assembly, Read);

    private static string Read(Assembly assembly)
    {
        using var notes =
            MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(assembly.Location, ".pdb")));
        var reader = notes.GetMetadataReader();

        // What the compiler writes by itself tells of the clone's folder and its last commit.
        return ResultCache.Key(reader.Documents.Select(reader.GetDocument)
            .Where(file => !IsMade(reader.GetString(file.Name)))
            .Select(file => Convert.ToHexString(reader.GetBlobBytes(file.Hash))).Order(StringComparer.Ordinal));
    }

    private static bool IsMade(string path) => path.Replace('\\', '/').Contains("/obj/", StringComparison.Ordinal);
}
