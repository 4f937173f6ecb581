/*
 * Builds small sources in a temporary folder and checks what comes out, what is skipped and what
 * is refused. Tests that build put sources below content with Write, run Build or Builder, and
 * look into out through Built or a FileAssetStore. xUnit makes a new object for each test case, so
 * each has its own folder, which Dispose deletes. Within one test the folder stays, and later
 * builds meet what earlier ones left.
 */
using ContentBuilder.Art;
using ContentBuilder.Building;
using ContentBuilder.Curves;
using ContentBuilder.Particles;
using ContentBuilder.Skeletons;
using SkiaSharp;
using Stage;

namespace ContentBuilder.Tests;

public sealed class ContentBuildTests : IDisposable
{
    /// <summary>
    /// A drawing of 40 by 30 with a red block of 20 by 10, which starts 10 from the left and 5 from
    /// the top. The sizes and pixels asserted below rest on these numbers, and so do the
    /// replacements in Box.
    /// </summary>
    private const string Square =
        """<svg xmlns="http://www.w3.org/2000/svg" width="40" height="30"><rect x="10" y="5" width="20" height="10" """
            + """fill="#f00"/></svg>""";

    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    private string Target => Path.Combine(_folder, "out");

    public void Dispose() => Directory.Delete(_folder, true);

    /// <summary>
    /// What is counted are steps, here one for each art folder and one for the curve: 3 at first, 0
    /// when nothing changed. Then the curve changes and art/two loses its only drawing. That runs 1
    /// step, because an output without sources is only removed.
    /// </summary>
    [Fact]
    public void Only_what_changed_is_built_and_what_is_gone_vanishes()
    {
        Write("art/one/a.svg", Square);
        Write("art/two/b.svg", Square);
        Write("curves/toBar.json", """{ "rotation": [[0, 0], [1, 1]] }""");
        Assert.Equal(3, Build());
        Assert.Equal(0, Build());

        Write("curves/toBar.json", """{ "rotation": 2 }""");
        File.Delete(Path.Combine(_folder, "content/art/two/b.svg"));
        Assert.Equal(1, Build());
        Assert.Equal(["art/one.atlas", "curves/toBar.json"], Built());
        // A missing output is made again though its source is as before, so 1 step runs and both
        // files are back.
        File.Delete(Path.Combine(Target, "art/one.atlas"));
        Assert.Equal(1, Build());
        Assert.Equal(2, Built().Count());
    }

    [Fact]
    public void What_was_damaged_since_it_was_built_is_built_again()
    {
        Write("curves/toBar.json", """{ "rotation": [[0, 0], [1, 1]] }""");
        Build();
        var curve = Path.Combine(Target, "curves/toBar.json");
        var whole = File.ReadAllBytes(curve);
        // Zeros of the same length leave the file's size as it was, so the size alone can't show
        // the damage.
        File.WriteAllBytes(curve, new byte[whole.Length]);
        Assert.Equal(1, Build());
        Assert.Equal(whole, File.ReadAllBytes(curve));
    }

    [Fact]
    public void A_cache_that_was_cut_short_or_is_closed_costs_only_time()
    {
        byte[] picture = [.. Enumerable.Range(0, 999).Select(i => (byte)(i * i))];
        var cache = new ResultCache(_folder);
        cache.GetOrMake("picture", () => picture);
        var kept = Path.Combine(_folder, "pi/picture.z");
        // The kept file needs at least 99 bytes, or the slice throws before the cache is asked.
        File.WriteAllBytes(kept, File.ReadAllBytes(kept)[..^99]);
        Assert.Equal(picture, cache.GetOrMake("picture", () => picture));

        // The system refuses to read a folder just as it refuses another user's file.
        File.Delete(kept);
        // The file has to go first, as no folder can be made where a file of that name stands.
        Directory.CreateDirectory(kept);
        Assert.Equal(picture, cache.GetOrMake("picture", () => picture));
    }

    [Fact]
    public void A_build_tells_how_far_it_is_up_to_its_end()
    {
        Write("art/one/a.svg", Square);
        Write("art/two/b.svg", Square);
        var build = Builder();
        var told = new List<(int Done, int All, bool NamesNext)>();
        // Only whether a next step is named gets noted, not its name: after the first of two steps
        // there is one, after the last there is none.
        build.Progressed += (done, all, next) => told.Add((done, all, next.Length > 0));
        Assert.Empty(build.Run());
        Assert.Equal([(1, 2, true), (2, 2, false)], told);
    }

    [Fact]
    public void Sprites_keep_their_place_without_their_empty_rims()
    {
        Write("art/ui/art.json", """{ "scale": 2, "pivot": [0, 0], "sprites": { "deep/frame": { "border": [1, 2, 3, 4] } } }""");
        Write("art/ui/box.svg", Square);
        Write("art/ui/deep/frame.svg", Square);
        Build();

        var store = new FileAssetStore(Target);
        Assert.Equal(["ui/box", "ui/deep/frame"], store.SpritesBelow("ui").Select(sprite => sprite.Name));
        using var world = new World();
        var box = store.Sprite("ui/box");
        // 100 units of the drawing make 1 in the world, so 40 by 30 gives 0.4 by 0.3. The scale of
        // 2 adds pixels, not size.
        Assert.Equal(new(0, 0, 0.4f, 0.3f), box.Bounds);
        var inner = box.Inner(box.Bounds);
        // The block starts 10 from the left and 15 from below (30 - 5 - 10), which is 0.1 and
        // 0.15. At scale 2 a pixel is 0.005 wide, and a rim of one pixel on each side gives 0.095,
        // 0.145, 0.2 + 0.01 and 0.1 + 0.01.
        Assert.Equal((0.095f, 0.145f, 0.21f, 0.11f), (inner.X, inner.Y, inner.Width, inner.Height));
        var frame = store.Sprite("ui/deep/frame");
        // The border grows with the scale, from 1, 2, 3, 4 to 2, 4, 6, 8. The frame keeps all its
        // 80 by 60 pixels, empty rim included.
        Assert.Equal((new(2, 4, 6, 8), new(80, 60)), (frame.Border, frame.Pixels.Size));
        Assert.Same(frame.Texture, box.Texture);

        // The middle is red, and so is what lies just outside it for the mipmaps' sake; y counts from below.
        uint At(Sprite sprite, int x, int y)
        {
            // The texture's rows are stored from the top, while the sprite's place and y count
            // from below, so the row has to be turned round.
            var row = sprite.Texture.Height - 1 - (int)sprite.Pixels.Y - y;
            var at = (row * sprite.Texture.Width) + (int)sprite.Pixels.X + x;
            return BitConverter.ToUInt32(sprite.Texture.Pixels.Span[(at * 4)..]);
        }

        // Red reads as 0xFF0000FF, its first byte being the lowest. In the frame the block covers
        // x 20 to 59 and y 30 to 49, so y 45 hits it and y 25 misses; counted from the top it
        // would be the other way round.
        Assert.Equal<uint[]>(
            [0xFF0000FF, 0, 0xFF0000FF, 0], [At(box, 20, 10), At(box, 0, 0), At(frame, 25, 45), At(frame, 25, 25)]);
    }

    /// <summary>
    /// wall.svg uses row.svg, which uses brick.svg, and only the last one changes, yet the atlas
    /// must be built again. All three define the id paint, the outer two in green, so a green pixel
    /// would mean that one drawing's id had reached into another. The parts folder gives no atlas
    /// of its own.
    /// </summary>
    [Fact]
    public void A_drawing_follows_the_parts_it_uses_and_their_ids_stay_their_own()
    {
        static string Svg(string color, string body) => $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="8" height="8">
            <linearGradient id="paint"><stop stop-color="{color}"/><stop offset="1" stop-color="{color}"/></linearGradient>
            {body}</svg>
            """;
        using var world = new World();
        Write("art/ui/wall.svg", Svg("#0f0", """<use href="../parts/row.svg"/>"""));
        Write("art/parts/row.svg", Svg("#0f0", """<use href="brick.svg"/>"""));
        foreach (var (color, pixel) in new[] { ("#f00", 0xFF0000FF), ("#00f", 0xFFFF0000) })
        {
            Write("art/parts/brick.svg", Svg(color, """<rect width="8" height="8" fill="url(#paint)"/>"""));
            Build();
            Assert.Equal(["art/ui.atlas"], Built());
            Assert.Equal(pixel, BitConverter.ToUInt32(new FileAssetStore(Target).Sprite("ui/wall").Texture.Pixels.Span));
            Assert.Equal(pixel, FirstPixelOfIcon("ui/wall"));
        }

        // Now row and brick use each other, a circle that must end in one fault and not in endless
        // reading.
        Write("art/parts/brick.svg", Svg("#f00", """<use href="row.svg"/>"""));
        Assert.Contains("part of itself", Assert.Single(Builder().Run()).Problem);
    }

    [Theory]
    [InlineData("art/a.svg", "<svg>\n<use href=\"../../oak.svg\"/></svg>", 2, "oak.svg")]
    [InlineData("art/a.svg", "<svg>\n<g>\n</svg>", 3, "g")]
    [InlineData("art/a.svg",
        "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"9\" height=\"9\">\n<rect fill=\"url(#sky)\"/></svg>", 2, "sky")]
    [InlineData("art/x/art.json", "{\n\"sprites\": {\n\"b\": {} } }", 3, "b.svg")]
    [InlineData("skeletons/s.json", "{\n\"bones\": { \"root\": {} },\n\"slots\": { \"hat\": \"head\" } }", 3, "head")]
    [InlineData("skeletons/s.json", "{\n\"inherits\": \"nobody\" }", 2, "nobody")]
    [InlineData("skeletons/s.json", "{ \"bones\": {\n\"root\": {},\n} \"slots\": {} }", 3, "A comma is missing")]
    [InlineData("skeletons/s.json",
        "{ \"bones\": { \"b\": {} }, \"slots\": { \"s\": \"b\" },"
            + "\n\"animations\": { \"a\": { \"s\": { \"shows\": [[0, \"hat\"]] } } } }",
        2, "No skin has hat for the slot s")]
    [InlineData("particles/p.json", "{\n\"sprite\": \"dust\" }", 2, "dust")]
    [InlineData("curves/toBar.json", "{ \"x\": [\n[1, 0],\n[0, 0] ] }", 3, "order")]
    [InlineData("curves/toBar.json", "{\n\"scalX\": 1 }", 2, "scalX")]
    [InlineData("curves/shared/KeyCurve.json", "{ \"x\": [[0, 0], [1, 10]], \"y\": 1 }", 1, "with 1 for x and y")]
    [InlineData("particles/p.json", "{ \"sprite\": [],\n\"life\": 600 }", 2, "60 at most")]
    [InlineData("curves/toBar.json", "{ \"x\": 1, \"path\": [[0, 0], [1, 1]] }", 1, "over at 0, before path")]
    [InlineData("curves/flights/PropFlies.json", "{}", 1, "flights/PropFly1, ")]
    [InlineData("curves/toBar.json", "{ \"x\": 1 }\n{ \"x\": 1 }", 2, "pasted twice")]
    [InlineData("art/a.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"9\" height=\"9\"></svg>", 1, "Nothing of this")]
    [InlineData("art/a.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\"><solids/></svg>", 1, "Nothing of this")]
    [InlineData("poems/p.txt", "Roses", 1, "poems")]
    [InlineData("102.json", "{}", 1, "Nothing builds")]
    [InlineData("curves/toBar.jsn", "{ \"rotation\": [[0, 0], [1, 1]] }", 1, "Names end in")]
    public void A_broken_source_is_named_with_its_line(string path, string text, int line, string part)
    {
        Write(path, text);
        // With a.svg beside it the folder has a drawing, and the missing b.svg is the single fault
        // left.
        if (path.EndsWith("art.json", StringComparison.Ordinal)) Write("art/x/a.svg", Square);
        var fault = Assert.Single(Builder().Run());
        Assert.EndsWith(path, fault.File);
        Assert.Equal(line, fault.Line);
        Assert.True(fault.Message.Contains(part, StringComparison.Ordinal), fault.Message);
        // A second run must tell the fault again: a refused source may not pass for built.
        Assert.Single(Builder().Run());
    }

    [Theory]
    [InlineData("tasks/Hall/Mend.svg", 20, "and others of its kind")]
    [InlineData("home/Hall/Couch_2.svg", 20, "and others of its kind")]
    [InlineData("home/Hall/Couch_2.svg", 1000, "Another style has the same drawing")]
    public void A_drawing_is_as_large_as_its_like_and_none_is_sold_twice(string path, int others, string problem)
    {
        // The block becomes size - 10 by size - 5 and so ends at the right and lower edges: 10 by
        // 15 in a drawing of 20, 990 by 995 in one of 1000.
        static string Box(int size) => Square.Replace("40", $"{size}").Replace("30", $"{size}")
            .Replace("\"20\" height=\"10\"", $"\"{size - 10}\" height=\"{size - 5}\"");
        var folder = path[..path.LastIndexOf('/')];
        foreach (var other in (string[])["Couch_-1", "Couch_1", "Sweep"]) Write($"art/{folder}/{other}.svg", Box(others));
        // Among others of 20 this drawing stands out by its size; among others of 1000 it equals
        // Couch_1 byte for byte.
        Write("art/" + path, Box(1000));
        Assert.Contains(Builder().Run(), fault => fault.Problem.Contains(problem) && fault.File.EndsWith(path));
    }

    [Fact]
    public void A_curve_that_the_game_moves_by_may_not_vanish()
    {
        Write("curves/toBar.json", "{}");
        // Needed stays as CurveKind sets it. Builder empties it, so that the other tests needn't
        // write those curves.
        var build = new ContentBuild(Path.Combine(_folder, "content"), Target, new ResultCache(_folder), [new CurveKind()]);
        Assert.Contains("can't without", Assert.Single(build.Run()).Problem);
    }

    [Fact]
    public void Packed_pictures_never_overlap()
    {
        var chance = new Chance(5);
        var sizes = Enumerable.Range(0, 300).Select(_ => (chance.Int(8, 400), chance.Int(8, 400))).Append((3000, 20)).ToList();
        var (places, pages) = AtlasPacker.Pack(sizes);
        var free = pages.ConvertAll(page => new bool[page.Width, page.Height]);
        for (var i = 0; i < sizes.Count; i++)
        {
            for (var x = 0; x < sizes[i].Item1; x++)
            {
                for (var y = 0; y < sizes[i].Item2; y++)
                {
                    // The ref lets one lookup both check and mark the pixel. A place that leaves
                    // its page throws here, as its index is out of range.
                    ref var taken = ref free[places[i].Page][places[i].X + x, places[i].Y + y];
                    Assert.False(taken);
                    taken = true;
                }
            }
        }

        // Without this a packer could pass by wasting space: the pictures must fill more than 80
        // percent of the pages.
        Assert.True(sizes.Sum(size => size.Item1 * size.Item2) > 0.8 * pages.Sum(page => page.Width * page.Height));
    }

    private uint FirstPixelOfIcon(string sprite)
    {
        var file = Path.Combine(_folder, "program.ico");
        IconFile.Write(Path.Combine(_folder, "content"), sprite, file);
        // Rgba8888 gives the byte order of the atlas pixels, so the same number fits both.
        using var icon = SKBitmap.Decode(file, new SKImageInfo(16, 16, SKColorType.Rgba8888));
        return BitConverter.ToUInt32(icon.GetPixelSpan());
    }

    /// <summary>
    /// Only for sources without faults, since it asserts that there are none; tests of broken
    /// sources run Builder themselves.
    /// </summary>
    private int Build()
    {
        var build = Builder();
        Assert.Empty(build.Run());
        return build.StepsRun;
    }

    /// <summary>
    /// Each call makes a new build and a new cache object over the same folders, so what one build
    /// hands to the next lies on disk.
    /// </summary>
    private ContentBuild Builder() => new(
        Path.Combine(_folder, "content"),
        Target,
        new ResultCache(Path.Combine(_folder, "cache")),
        [new ArtKind(), new SkeletonKind(), new ParticleKind(), new CurveKind { Needed = [] }]);

    /// <summary>
    /// Paths get / on every system and are sorted, as GetFiles promises no order. Those that start
    /// with a dot, at the top of out, are left out.
    /// </summary>
    private IEnumerable<string> Built() => Directory.GetFiles(Target, "*", SearchOption.AllDirectories)
        .Select(path => Path.GetRelativePath(Target, path).Replace('\\', '/')).Where(path => !path.StartsWith('.')).Order();

    private void Write(string path, string text)
    {
        var full = Path.Combine(_folder, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        File.WriteAllText(full, text);
    }
}
