using System.Numerics;
using System.Xml.Linq;
using ContentBuilder.Art;
using ContentBuilder.Building;
using Stage;

namespace ContentBuilder.Names;

/// <summary>
/// What screens do with pictures and skeletons. A panel without its border is pulled out of shape with all its corners, and a
/// skeleton without its animation stands still.
/// </summary>
internal static class AskedLooks
{
    /// <summary>Soft light is pulled nearly as far, and plates further.</summary>
    private const float MostPulled = 5;

    /// <summary>What the looks depend on, beside the names of files.</summary>
    public static IEnumerable<SourceFile> Sources(SourceTree sources) =>
        sources.Below("skeletons").Concat(sources.Below("art").Where(file => file.Ends("/" + ArtSettings.FileName)));

    public static void Check(SourceTree sources, Faults faults)
    {
        var looks = ScreenNames.Looks.ToLookup(shown => shown.Art);
        foreach (var picture in sources.Below("art").Where(file => file.Ends(".svg") && looks.Contains($"art/{file.Name}")))
        {
            var shape = ShapeOf(picture);
            var worst = looks[$"art/{picture.Name}"].MaxBy(shown => Pull(shown.Size, shape))!;
            if (Pull(worst.Size, shape) > MostPulled && !HasBorder(sources, picture))
                faults.Add(new(picture.FullPath, 1, $"{worst.Template} pulls this out of its shape, with its corners."
                    + $" Give it a \"border\" in {ArtSettings.FileName}."));
        }

        var names = new KnownNames(sources);
        foreach (var skeleton in sources.Below("skeletons"))
        {
            foreach (var shown in looks[$"skeletons/{skeleton.Name}"])
            {
                var fault = names.FaultOf("animation", skeleton.Name, shown.Animation)
                    ?? names.FaultOf("skin", skeleton.Name, shown.Skin);
                if (fault != null) faults.Add(new(skeleton.FullPath, 1, $"{shown.Template} asks for another. {fault}"));
            }
        }
    }

    private static Vector2 ShapeOf(SourceFile picture)
    {
        using var drawing = new MemoryStream(picture.Read());
        var root = XDocument.Load(drawing).Root!;
        return new((float?)root.Attribute("width") ?? 0, (float?)root.Attribute("height") ?? 0);
    }

    /// <summary>How many times as wide as high it becomes, or the other way round.</summary>
    private static float Pull(Vector2 size, Vector2 shape)
    {
        var pull = size.X * shape.Y / (size.Y * shape.X);
        return float.IsFinite(pull) && pull > 0 ? Math.Max(pull, 1 / pull) : 1;
    }

    private static bool HasBorder(SourceTree sources, SourceFile picture)
    {
        var homes = sources.Below("art").Where(file => file.Ends("/" + ArtSettings.FileName)).ToDictionary(file => file.Folder);
        return homes.TryGetValue(ArtKind.HomeOf(picture, homes), out var settings)
            && new ArtSettings(settings, ArtKind.SpriteNames(sources)).Border(picture.Name) != default;
    }
}
