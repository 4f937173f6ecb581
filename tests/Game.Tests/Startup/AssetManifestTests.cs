namespace Game.Tests.Startup;

public sealed class AssetManifestTests : IDisposable
{
    private const string Sound = "Other/Addon/Truck/Drop.wav";

    private readonly World _world = new();
    private readonly List<string> _errors = [];
    private readonly string _content = Directory.CreateTempSubdirectory("kestrand-manifests-").FullName;

    public AssetManifestTests()
    {
        _world.Log.Written += (_, text) => _errors.Add(text);
        _world.Folders.Content = _content;
        Directory.CreateDirectory(Path.Combine(_content, "comp"));
        Directory.CreateDirectory(Path.GetDirectoryName(Bundles.GetCurrentAssetFile("x"))!);
    }

    public void Dispose()
    {
        _world.Dispose();
        Directory.Delete(_content, true);
    }

    private static AssetBundleManager Bundles => AssetBundleManager.Instance;

    [Fact]
    public void Files_are_known_by_name_and_a_fetched_copy_counts_only_while_it_fits()
    {
        foreach (var name in (string[])["big-new.ab", "big-old.ab", "big-truck.ab"]) File.WriteAllText(Bundles.GetCurrentAssetFile(name), name);
        var hash = RIZavozidu.Md5File(Bundles.GetCurrentAssetFile("big-new.ab"));
        Write("bigmap.dat", $$"""
            {"assets":[{"name":"big-new.ab","size":10,"hash":"{{hash}}"},{"name":"big-old.ab","size":10,"hash":"{{hash}}"},
            {"name":"big-truck.ab","size":5,"hash":"{{hash}}","pack":true},{"name":"../out.ab","size":1,"hash":""},{"name":"big-part.ab","size":4,"hash":""}]}
            """);
        Write("bigitem.dat", $$"""
            {"bundles":{"big-truck.ab":["big-part.ab","big-new.ab"]},"scenes":{"Addon/Beach":"big-new.ab"},"assets":{"{{Sound}}":"big-truck.ab"} }
            """);
        Assert.Equal(AssetBundleManager.Ready, Init());

        Assert.Equal((true, false), (Bundles.GetAssetInfo(true, "new.ab")!.exists, Bundles.GetAssetInfo(true, "old.ab")!.exists));
        Assert.Equal(Bundles.GetPackAssetFile("big-truck.ab"), Bundles.GetLocalAssetFile("big-truck.ab"));
        Assert.Null(Bundles.GetAssetInfo(true, "../out.ab"));
        Assert.Contains("../out.ab", Assert.Single(_errors));

        Assert.Equal((Sound, "big-truck.ab"), (Bundles.GetBundleAssetFullPath("Truck/Drop"), Bundles.GetAssetBundleName("Truck/Drop")));
        Assert.Equal(("Addon/Beach", "big-new.ab"), (Bundles.GetBundleScenePath("Beach"), Bundles.GetSceneBundleName("Beach")));
        Assert.Equal(["big-part.ab"], Bundles.GetMissingAssets(false, ["Truck/Drop"]).Select(asset => asset.name));
        Assert.Equal("/production/Android/big-new.HASH.ab", Bundles.GetServerAssetFile("big-new.ab", "HASH"));
    }

    [Theory]
    [InlineData("", "", AssetBundleManager.NoAssets)]
    [InlineData("{\"assets\":[]}", "{\"bundles\":{}}", AssetBundleManager.NoDependencies)]
    [InlineData("{\"assets\":[]}", "{\"bundles\":{},\"scenes\":{},\"assets\":{}}", AssetBundleManager.Ready)]
    public void Reading_tells_once_what_is_wrong(string files, string needs, int result)
    {
        Write("bigmap.dat", files);
        Write("bigitem.dat", needs);
        Assert.Equal(result, Init());
    }

    private int Init()
    {
        var results = new List<int>();
        Bundles.Init("big", "big", GameConfig.ServerAssetsUrl, results.Add);
        _world.Run(0.2);
        return Assert.Single(results);
    }

    private void Write(string file, string json) =>
        File.WriteAllText(Path.Combine(_content, "comp", file), Crypter.EncryptToBase64String(json, BuildKeys.Manifest));
}
