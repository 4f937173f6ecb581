/*
 * Checks all skeletons in a single step, because they can inherit from each other, and passes
 * their files on unchanged. Build first reads every skeleton, where Find fetches inherited ones on
 * demand and keeps each result. Only then does it check that each picture shown by a slot occurs
 * in a skin of that skeleton or of its heirs, which needs all of them read.
 */
using ContentBuilder.Art;
using ContentBuilder.Building;
using ContentBuilder.Names;
using Stage;

namespace ContentBuilder.Skeletons;

/// <summary>Checks the skeletons against each other and the art, and passes them on.</summary>
public sealed class SkeletonKind : SourceKind
{
    public override string Folder => "skeletons";

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        var files = sources.Below(Folder).ToList();
        // Without files there is no step, and the sprite names aren't gathered either.
        if (files.Count == 0) yield break;
        var sprites = ArtKind.SpriteNames(sources);
        yield return new(Folder, files, results => Build(files, sprites, results))
        {
            Depends = string.Join('\n', sprites.Order()),
        };
    }

    private static void Build(List<SourceFile> files, HashSet<string> sprites, StepResults results)
    {
        var byName = files.ToDictionary(file => file.Name, file => file.Parse());
        var read = new Dictionary<string, SkeletonData?>();

        // Handed to SkeletonReader as well, which can thus ask for other skeletons while it reads
        // one. An unknown name gives null.
        SkeletonData? Find(string name)
        {
            if (read.TryGetValue(name, out var found)) return found;
            if (!byName.TryGetValue(name, out var source)) return null;
            // Marks the skeleton as being read. If inheritance leads in a circle, the inner call
            // finds this null and returns, where it would otherwise recurse without end.
            read[name] = null;
            return read[name] = SkeletonReader.Read(name, source, Find, sprite => sprites.Contains(sprite) ? Sprite.Blank : null);
        }

        foreach (var file in files)
        {
            Find(file.Name);
            results.Write(file.Path, file.Read());
        }

        // Goes over the sources again, since the pictures are reported at their own place in the
        // file.
        foreach (var (name, source) in byName)
        {
            // Only its heirs may have what a model shows.
            var family = read.Where(other => IsHeir(other.Key, name)).Select(other => other.Value!).ToList();
            foreach (var (slot, picture) in ShownBy(source))
            {
                // Gathers the pictures for this slot from all skins of the whole family, so one
                // heir that has the picture is enough.
                var known = family.SelectMany(heir => heir.Skins.SelectMany(skin => skin.For(heir.FindSlot(slot))))
                    .Select(each => each.Name).ToHashSet();
                if (!known.Contains(picture.Text))
                    throw picture.Error(
                        $"No skin has {picture.Text} for the slot {slot}. {KnownNames.HelpWith(picture.Text, known, "")}");
            }
        }

        // Climbs from a skeleton through "inherits" until it meets the model or one that inherits
        // nothing. A skeleton is its own heir, so its own skins count. Every name on the way must
        // be in byName.
        bool IsHeir(string name, string model) =>
            name == model || (byName[name]["inherits"] is { } other && IsHeir(other.Text, model));
    }

    /// <summary>The pictures that slots show at rest or in an animation.</summary>
    private static IEnumerable<(string Slot, DataNode Picture)> ShownBy(DataNode skeleton) =>
        (skeleton["animations"]?.Members ?? []).Select(animation => animation.Value).Where(animation => animation.IsObject)
            .Append(skeleton["slots"]).OfType<DataNode>().SelectMany(part => part.Members).Where(line => line.Value.IsObject)
            .SelectMany(line => line.Value["shows"] switch
            {
                null => [],
                { IsList: true } keys => keys.Items.Select(key => (line.Key, key.Items[1])),
                var picture => [(line.Key, picture)],
            })
            .Where(shown => !shown.Item2.IsNothing);
}
