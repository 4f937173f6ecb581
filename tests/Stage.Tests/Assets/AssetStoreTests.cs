/*
 * Checks that a FileAssetStore survives bad files and that pixels outlive their release while they
 * are pinned. Each test writes its files into a temporary folder of its own and reads them through
 * a store on that folder. The first test gathers the log of the world, asks for broken and missing
 * things, runs some frames, and then looks for one message per fault.
 */
namespace Stage.Tests.Assets;

public sealed class AssetStoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("assets").FullName;
    private readonly World _world = new() { Log = { Rethrows = true } };

    public void Dispose()
    {
        _world.Dispose();
        Directory.Delete(_folder, true);
    }

    [Fact]
    public void Missing_and_broken_things_are_named_once_and_something_shows_in_their_place()
    {
        var log = new List<string>();
        _world.Log.Written += (_, text) => log.Add(text);
        foreach (var (path, text) in new[] { ("art/torn.atlas", "no atlas"), ("skeletons/torn.json", "{\n\"bones\": 3 }") })
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(_folder, path))!);
            File.WriteAllText(Path.Combine(_folder, path), text);
        }

        // Without its last four bytes the atlas lacks the only point of its picture, while the
        // sprite's name can still be found.
        File.WriteAllBytes(Path.Combine(_folder, "art/cut.atlas"), Paint("leftover", 0)[..^4]);
        var atlas = Paint("nothing", 0);
        atlas[11] = 0x7F; // The page is suddenly two thousand million pixels wide.
        File.WriteAllBytes(Path.Combine(_folder, "art/wide.atlas"), atlas);
        // 0xFF can't occur in UTF-8. It stands on the third line, which is the line the message
        // has to name.
        File.WriteAllBytes(Path.Combine(_folder, "skeletons/odd.json"), [.. "{\n\n\"b"u8, 0xFF, .. "\": 3 }"u8]);

        AssetStore.Use(new FileAssetStore(_folder));
        // The point was written as four zeros, so this magenta can only be the substitute.
        Assert.Equal([255, 0, 255, 255], AssetStore.Current.Sprite("leftover").Texture.Pixels[..4].ToArray());
        Assert.False(AssetStore.Current.HasSkeleton("odd"));
        Assert.Equal(
            0, new AudioClip("cut.ogg", () => new MemoryStream([.. "OggS"u8, .. Enumerable.Repeat((byte)1, 60)])).Length);
        new SceneObject("camera").AddComponent(new Camera());
        var thing = new SceneObject("thing");
        thing.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("nothing")));
        var skeleton = thing.AddComponent(new SkeletonRenderer { Skeleton = "torn" });
        var hasEnded = false;
        // An animation that doesn't exist must still complete, or whoever waits for its end would
        // wait forever.
        skeleton.Play("idle").Completed += _ => hasEnded = true;
        thing.AddComponent(new ParticleSystem { Effect = "none" });
        Assert.Equal(1, AssetStore.Current.Curves("none")["x"].At(1));
        // Several frames ask for the same missing things again, which gives a repeated message the
        // chance to show up.
        for (var i = 0; i < 3; i++) _world.Step(0.1);
        _world.Drawing.Collect();

        Assert.True(hasEnded);
        // Five quads of four corners, 20 in all: even missing things are drawn.
        Assert.Equal((1 + 1 + 3) * 4, _world.Drawing.Vertices.Count);
        string[] named =
        [
            "torn.atlas", "picture cut 1", "wide.atlas", "\"nothing\"", "torn.json(2)", "odd.json(3)", "\"torn\"", "\"idle\"",
            "cut.ogg", "effect is called \"none\"", "curves is called \"none\"",
        ];
        // Single fails both when a fault was not named and when it was named twice.
        foreach (var part in named)
            Assert.Single(log, line => line.Contains(part, StringComparison.Ordinal));
    }

    [Fact]
    public void Pixels_stay_until_everybody_has_read_them()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "art"));
        File.WriteAllBytes(Path.Combine(_folder, "art/patch.atlas"), Paint("patch", 7));
        var texture = new FileAssetStore(_folder).Sprite("patch").Texture;
        var pixels = texture.Pixels;
        using (pixels.Pin())
        {
            // The release comes while the pixels are pinned, so they must stay readable until the
            // using block ends. Only then does the old handle throw, and asking the texture again
            // brings the pixels back.
            texture.Release();
            Assert.Equal(7, pixels.Span[^1]);
        }

        Assert.Throws<ObjectDisposedException>(() => pixels.Span.Length);
        Assert.Equal(7, texture.Pixels.Span[^1]);
    }

    /// <summary>An atlas with one sprite of a single point.</summary>
    private static byte[] Paint(string name, byte value) =>
        Atlas.Write([new(1, 1, [value, value, value, value])], [new(name, 0, new(0, 0, 1, 1), default, default, default, 100)]);
}
