using ContentBuilder.Art;
using ContentBuilder.Building;
using Stage;

namespace ContentBuilder.Skeletons;

/// <summary>Checks the skeletons against each other and the art, and passes them on.</summary>
public sealed class SkeletonKind : SourceKind
{
    public override string Folder => "skeletons";

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        var files = sources.Below(Folder).ToList();
        if (files.Count == 0) yield break;
        var sprites = ArtKind.SpriteNames(sources);
        yield return new(Folder, files, results => Build(files, sprites, results))
        {
            Depends = string.Join('\n', sprites.Order()),
        };
    }

    private static void Build(List<SourceFile> files, HashSet<string> sprites, StepResults results)
    {
        var byName = files.ToDictionary(file => file.Name);
        var read = new Dictionary<string, SkeletonData?>();

        SkeletonData? Find(string name)
        {
            if (read.TryGetValue(name, out var found)) return found;
            if (!byName.TryGetValue(name, out var file)) return null;
            read[name] = null;
            var source = file.Parse();
            return read[name] = SkeletonReader.Read(name, source, Find, sprite => sprites.Contains(sprite) ? Sprite.Blank : null);
        }

        foreach (var file in files)
        {
            Find(file.Name);
            results.Write(file.Path, file.Read());
        }
    }
}
