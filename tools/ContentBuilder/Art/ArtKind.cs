using ContentBuilder.Building;
using Stage;
using Svg.Skia;

namespace ContentBuilder.Art;

/// <summary>
/// Paints the drawings of content/art into atlases: one for each folder with an art.json, and one for each other top folder.
/// </summary>
public sealed class ArtKind : SourceKind
{
    /// <summary>What lies here is used by other drawings and becomes no sprite of its own.</summary>
    public const string PartsFolder = "art/parts";

    /// <summary>Pixels round each picture that repeat its edge, so that smaller mipmaps don't mix neighbours.</summary>
    private const int Rim = 4;

    /// <summary>The home is seen at a slant, and has the most pixels to save.</summary>
    private const string HomeArt = "home/";

    /// <summary>
    /// Pixels of a floor, a wall or a large thing. Each has a page of its own, so that only the style that is shown takes memory.
    /// </summary>
    private const int LargeAtHome = 60_000;

    private const int PagesOfAnArea = 2;

    /// <summary>For each atlas. A picture in work takes up to 100 MB, and its own parts already keep all cores busy.</summary>
    private const int PicturesAtOnce = 2;

    public override string Folder => "art";

    /// <summary>Raise the number when packing, outlines or the atlas file give other results.</summary>
    public override string Code => $"atlas 6 {PaintCode}";

    /// <summary>
    /// Painting takes long and its code rests, so it does not begin anew whenever some code changes: raise the number when
    /// it gives other results.
    /// </summary>
    private static string PaintCode => $"art 2 {typeof(SKSvg).Assembly.GetName().Version}";

    /// <summary>The names that drawings get as sprites.</summary>
    public static HashSet<string> SpriteNames(SourceTree sources) =>
        [.. sources.Below("art").Except(sources.Below(PartsFolder)).Where(file => file.Ends(".svg")).Select(file => file.Name)];

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        var parts = sources.Below(PartsFolder).ToList();
        var files = sources.Below(Folder).Except(parts).ToList();
        if (files.Find(file => !file.Ends(".svg") && !file.Ends("/" + ArtSettings.FileName)) is { } stray)
            throw new ContentException(
                stray.FullPath, 1, $"Art is made of .svg files, with an {ArtSettings.FileName} for settings.");

        var check = new SizeCheck(sources);
        var homes = files.Where(file => !file.Ends(".svg")).ToDictionary(file => file.Folder);
        foreach (var atlas in files.Where(file => file.Ends(".svg")).GroupBy(file => HomeOf(file, homes)))
        {
            var settings = homes.GetValueOrDefault(atlas.Key);
            var drawings = atlas.ToList();
            List<SourceFile> inputs = settings == null ? [.. drawings, .. parts] : [settings, .. drawings, .. parts];
            yield return new(atlas.Key, inputs, results => Build(atlas.Key, settings, drawings, parts, check, results))
            {
                Depends = check.MeasuresOf(atlas.Key),
            };
        }
    }

    /// <summary>The folder whose atlas holds a drawing.</summary>
    public static string HomeOf(SourceFile file, Dictionary<string, SourceFile> homes)
    {
        for (var at = file.Folder; at.Contains('/'); at = at[..at.LastIndexOf('/')])
        {
            if (homes.ContainsKey(at)) return at;
        }

        return string.Join('/', file.Folder.Split('/').Take(2));
    }

    private void Build(
        string atlas, SourceFile? settingsFile, List<SourceFile> drawings, List<SourceFile> parts, SizeCheck check,
        StepResults results)
    {
        var settings = settingsFile == null
            ? new ArtSettings()
            : new ArtSettings(settingsFile, drawings.Select(file => file.Name));
        var keys = new string?[drawings.Count];
        var pictures = new Picture[drawings.Count];
        Parallel.For(0, drawings.Count, new() { MaxDegreeOfParallelism = PicturesAtOnce },
            i =>
            {
                var picture = Paint(i);
                SizeCheck.RefuseEmpty(drawings[i], picture);
                pictures[i] = picture with { Pixels = [] };
            });
        check.Check([.. drawings.Zip(pictures, (drawing, picture) =>
            (drawing, picture.KeptWidth / settings.Scale(drawing.Name), picture.KeptHeight / settings.Scale(drawing.Name)))]);

        var isHome = drawings[0].Name.StartsWith(HomeArt, StringComparison.Ordinal);
        var (places, sizes) = AtlasPacker.Pack(
            [.. pictures.Select(picture => (picture.KeptWidth + (2 * Rim), picture.KeptHeight + (2 * Rim)))],
            settings.AloneFrom ?? (isHome ? LargeAtHome : int.MaxValue));
        if (isHome && places.CountBy(place => place.Page).Count(page => page.Value > 1) > PagesOfAnArea)
            throw new ContentException((settingsFile ?? drawings[0]).FullPath, 1,
                $"Beside its floors and walls, an area may fill {PagesOfAnArea} pages. Draw less, or smaller.");

        var pages =
            sizes.Select(size => new Atlas.Page(size.Width, size.Height, new byte[size.Width * size.Height * 4])).ToList();
        var entries = new List<Atlas.Entry>();
        for (var i = 0; i < pictures.Length; i++)
        {
            var (page, x, y) = places[i];
            var picture = Paint(i);
            Copy(picture, pages[page], x + Rim, y + Rim);
            var fromBelow = pages[page].Height - y - Rim - picture.KeptHeight;
            entries.Add(Describe(drawings[i].Name, picture, settings, page, x + Rim, fromBelow));
        }

        foreach (var page in pages) RoundColors(page.Pixels);
        results.Write($"art/{atlas[(atlas.IndexOf('/') + 1)..].Replace('/', '.')}.atlas", Atlas.Write(pages, entries));

        // Once painted, a picture comes from the cache. Kept here, those of all atlases would fill the memory.
        Picture Paint(int i)
        {
            var file = drawings[i];
            float scale = settings.Scale(file.Name);
            var trims = settings.Trims(file.Name);
            var key = keys[i] ??= ResultCache.Key(
                PaintCode, "picture", file.Hash,
                $"{scale} {trims}{string.Concat(Drawing.PartsOf(file, parts).Select(part => part.Hash))}");
            return Picture.Unpack(results.Cache.GetOrMake(key, () => SvgPainter.Paint(file, parts, scale, trims).Pack()));
        }
    }

    /// <summary>
    /// Odd shades go to their even neighbour, which nobody sees: a quarter less to store and to hand on. Black and white stay.
    /// </summary>
    private static void RoundColors(byte[] pixels)
    {
        for (var i = 0; i < pixels.Length; i++) pixels[i] = (byte)((pixels[i] & 0xFE) | (pixels[i] >> 7));
    }

    private static Atlas.Entry Describe(string name, Picture picture, ArtSettings settings, int page, int x, int y)
    {
        var scale = settings.Scale(name);
        return new(
            name,
            page,
            new(x, y, picture.KeptWidth, picture.KeptHeight),
            new(picture.X, picture.Height - picture.Y - picture.KeptHeight,
                picture.Width - picture.X - picture.KeptWidth, picture.Y),
            settings.Border(name) * scale,
            settings.Pivot(name, picture.Origin),
            settings.PixelsPerUnit(name) * scale,
            name.StartsWith(HomeArt, StringComparison.Ordinal) ? Outliner.Of(picture) : null);
    }

    /// <summary>Copies a picture to a page and repeats its outermost pixels round it.</summary>
    private static void Copy(Picture picture, Atlas.Page page, int x, int y)
    {
        for (var row = -Rim; row < picture.KeptHeight + Rim; row++)
        {
            var from = picture.Pixels.AsSpan(
                Math.Clamp(row, 0, picture.KeptHeight - 1) * picture.KeptWidth * 4, picture.KeptWidth * 4);
            var to = page.Pixels.AsSpan((((y + row) * page.Width) + x - Rim) * 4, (picture.KeptWidth + (2 * Rim)) * 4);
            from.CopyTo(to[(Rim * 4)..]);
            for (var i = 0; i < Rim; i++)
            {
                from[..4].CopyTo(to[(i * 4)..]);
                from[^4..].CopyTo(to[^((i + 1) * 4)..]);
            }
        }
    }
}
