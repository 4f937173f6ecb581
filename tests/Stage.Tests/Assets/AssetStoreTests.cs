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

        var atlas = Atlas.Write([new(1, 1, new byte[4])], [new("nothing", 0, new(0, 0, 1, 1), default, default, default, 100)]);
        atlas[11] = 0x7F; // The page is suddenly two thousand million pixels wide.
        File.WriteAllBytes(Path.Combine(_folder, "art/wide.atlas"), atlas);
        File.WriteAllBytes(Path.Combine(_folder, "skeletons/odd.json"), [.. "{\n\n\"b"u8, 0xFF, .. "\": 3 }"u8]);

        AssetStore.Use(new FileAssetStore(_folder));
        Assert.False(AssetStore.Current.HasSkeleton("odd"));
        Assert.Equal(
            0, new AudioClip("cut.wav", () => new MemoryStream([.. "RIFF"u8, .. Enumerable.Repeat((byte)1, 60)])).Length);
        new SceneObject("camera").AddComponent(new Camera());
        var thing = new SceneObject("thing");
        thing.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("nothing")));
        var skeleton = thing.AddComponent(new SkeletonRenderer { Skeleton = "torn" });
        var hasEnded = false;
        skeleton.Play("idle").Completed += _ => hasEnded = true;
        thing.AddComponent(new ParticleSystem { Effect = "none" });
        Assert.Equal(1, AssetStore.Current.Curves("none")["x"].At(1));
        for (var i = 0; i < 3; i++) _world.Step(0.1);
        _world.Drawing.Collect();

        Assert.True(hasEnded);
        Assert.Equal((1 + 1 + 3) * 4, _world.Drawing.Vertices.Count);
        string[] named =
        [
            "torn.atlas", "wide.atlas", "\"nothing\"", "torn.json(2)", "odd.json(3)", "\"torn\"", "\"idle\"", "cut.wav",
            "effect is called \"none\"", "curves is called \"none\"",
        ];
        foreach (var part in named)
            Assert.Single(log, line => line.Contains(part, StringComparison.Ordinal));
    }
}
