/*
 * Checks how AssetBundleManager reads its two manifests and then finds, loads and releases
 * bundles. The shipped manifests lie encrypted in the content folder under comp, while fetched
 * files lie in the folder that GetCurrentAssetFile points to. A test writes both manifests with
 * Write and then calls Init, which runs the world until the one result arrives. Loading also goes
 * on in the world's frames, so asynchronous results appear only after a Run. Logged messages
 * gather in _errors.
 */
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
        // The folder for fetched files must exist before tests write into it. Its path is asked
        // for only after Content has been set.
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
        // Each file contains its own name, so big-new.ab is 10 bytes long, the size given in the
        // manifest. big-old.ab has that size too but a different hash, and the 12 bytes of
        // big-truck.ab don't match its size of 5.
        foreach (var name in (string[])["big-new.ab", "big-old.ab", "big-truck.ab"])
            File.WriteAllText(Bundles.GetCurrentAssetFile(name), name);
        var hash = RIZavozidu.Md5File(Bundles.GetCurrentAssetFile("big-new.ab"));
        Write("bigmap.dat", $$"""
            {"assets":[{"name":"big-new.ab","size":10,"hash":"{{hash}}"},{"name":"big-old.ab","size":10,"hash":"{{hash}}"},
            {"name":"big-truck.ab","size":5,"hash":"{{hash}}","pack":true},
            {"name":"../out.ab","size":1,"hash":""},{"name":"big-part.ab","size":4,"hash":""}]}
            """);
        Write("bigitem.dat", $$"""
            {"bundles":{"big-truck.ab":["big-part.ab","big-new.ab"]},"scenes":{"Addon/Beach":"big-new.ab"},
            "assets":{"{{Sound}}":"big-truck.ab"} }
            """);
        Assert.Equal(AssetBundleManager.Ready, Init());

        Assert.Equal((true, false), (Bundles.GetAssetInfo(true, "new.ab")!.exists, Bundles.GetAssetInfo(true, "old.ab")!.exists));
        // The fetched copy has the wrong size, but this bundle is marked as packed, so the shipped
        // one is used.
        Assert.Equal(Bundles.GetPackAssetFile("big-truck.ab"), Bundles.GetLocalAssetFile("big-truck.ab"));
        // A name that leads out of the folder is left out of the list and is the only error
        // logged.
        Assert.Null(Bundles.GetAssetInfo(true, "../out.ab"));
        Assert.Contains("../out.ab", Assert.Single(_errors));

        // Callers leave out both the leading Other/Addon/ and the extension; the lookup gives back
        // the full path.
        Assert.Equal(
            (Sound, "big-truck.ab"), (Bundles.GetBundleAssetFullPath("Truck/Drop"), Bundles.GetAssetBundleName("Truck/Drop")));
        Assert.Equal(("Addon/Beach", "big-new.ab"), (Bundles.GetBundleScenePath("Beach"), Bundles.GetSceneBundleName("Beach")));
        // The bundle itself is packed and big-new.ab is present, so of everything the sound needs
        // only big-part.ab has to be fetched.
        Assert.Equal(["big-part.ab"], Bundles.GetMissingAssets(false, ["Truck/Drop"]).Select(asset => asset.name));
        Assert.Equal("/production/Android/big-new.HASH.ab", Bundles.GetServerAssetFile("big-new.ab", "HASH"));
    }

    [Fact]
    public void A_missing_file_knows_its_address_and_how_much_of_it_is_here()
    {
        // A fetched file carries its hash before the extension. These 1000 of 4000 bytes count as
        // a download in progress, 0.25, and not as an existing file.
        File.WriteAllBytes(Bundles.GetCurrentAssetFile("big-film.H.mp4"), new byte[1000]);
        Write("bigmap.dat", """
            {"assets":[{"name":"big-film.mp4","size":4000,"hash":"H"},{"name":"big-a","size":1,"hash":"/../x"},
            {"name":"big-b","size":3000000000,"hash":""},{"name":"big-film.mp4","size":1,"hash":""}]}
            """);
        Write("bigitem.dat", """{"bundles":{},"scenes":{},"assets":{}}""");
        Assert.Equal(AssetBundleManager.Ready, Init());

        var film = Bundles.GetAssetInfo(true, "film.mp4")!;
        Assert.Equal((false, 0.25f, "/production/Android/big-film.H.mp4"), (film.exists, film.DownloadProgress, film.serverFile));
        // One error each for the hash with a path in it, the size of 3,000,000,000, which is
        // beyond an int, and the second big-film.mp4. The first entry for the film stays in force,
        // as the 0.25 above shows.
        Assert.Equal(3, _errors.Count);
    }

    [Fact]
    public void A_bundle_stays_with_those_it_needs_until_its_last_user_lets_go()
    {
        OfferBundles();
        Assert.NotNull(Bundles.LoadAsset<Camera>("Truck/Box"));
        var truck = Bundles.LoadAssetBundle("big-truck", "shop");
        var common = Bundles.LoadAssetBundle("big-common");

        // The tag shop still holds big-truck, and through it big-common, so neither this call nor
        // the one for an unknown tag drops them.
        Bundles.UnloadAssetsByTag("Truck/Box");
        Bundles.UnloadAssetsByTag("nobody", true);
        Assert.Equal((truck, common), (Bundles.LoadAssetBundle("big-truck"), Bundles.LoadAssetBundle("big-common")));
        Bundles.UnloadAssetsByTag("shop", true);
        // With shop gone big-truck goes, and big-common with it, so loading it again gives a new
        // object. The loads made without a tag don't keep it.
        Assert.NotSame(common, Bundles.LoadAssetBundle("big-common"));

        Assert.Null(Bundles.LoadAsset<SceneObject>("Far/Box"));
        Assert.Equal("[ABM] Load asset failed!\nbig-far(False) : Other/Addon/Far/Box.prefab", Assert.Single(_errors));
    }

    [Fact]
    public void All_who_wait_for_a_thing_are_called_once_in_their_order()
    {
        OfferBundles();
        var calls = new List<string>();
        // The same delegate is handed in twice below but may be called only once per load.
        Action<SceneObject?> first = box => calls.Add("first " + box!.Name);
        Bundles.LoadAssetAsync("Truck/Box", first);
        // Asks for the asset again from inside its own callback, which must start a new wait and
        // not get lost while the waiting list is being worked through.
        Bundles.LoadAssetAsync<SceneObject>(
            "Truck/Box", _ => Bundles.LoadAssetAsync<SceneObject>("Truck/Box", _ => calls.Add("again")));
        Bundles.LoadAssetAsync("Truck/Box", first);
        Assert.Empty(calls);
        _world.Run(0.1);
        Assert.Equal(["first Box", "again"], calls);

        SceneLoad? held = null;
        Bundles.LoadSceneAsync("Nowhere", true, (worked, _) => calls.Add($"{worked}"));
        // Passing false holds the loaded scene back: Empty stays active until AllowActivation is
        // set and another frame has run.
        Bundles.LoadSceneAsync("Beach", false, (_, load) => held = load);
        _world.Run(0.1);
        Assert.Equal(("False", "Empty"), (calls[^1], _world.Scenes.Active.Name));
        held!.AllowActivation = true;
        _world.Run(0.1);
        Assert.Equal("Addon/Beach", _world.Scenes.Active.Name);
    }

    /// <summary>
    /// In the first row both manifests are empty, and the missing asset list is what gets reported.
    /// In the second, the lack of scenes and assets makes the dependencies unusable.
    /// </summary>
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

    [Fact]
    public void A_fetched_manifest_holds_unless_it_is_damaged()
    {
        Write("bigmap.dat", """{"assets":[{"name":"big-packed","size":1,"hash":"","pack":true}]}""");
        Write("bigitem.dat", """{"bundles":{},"scenes":{},"assets":{}}""");
        var fetched = Bundles.GetCurrentAssetFile("bigmap.dat");
        const string Newer = """{"assets":[{"name":"big-new","size":1,"hash":""}]}""";
        File.WriteAllText(fetched, Crypter.EncryptToBase64String(Newer, BuildKeys.Manifest));
        // Tuple members are evaluated from left to right, so Init has finished before Knows asks.
        // The fetched manifest replaces the shipped one as a whole: packed is unknown while it
        // holds.
        Assert.Equal((AssetBundleManager.Ready, true, false), (Init(), Knows("new"), Knows("packed")));
        // This text can't be decrypted, so the next Init goes back to the shipped manifest.
        File.WriteAllText(fetched, "half a fi");
        Assert.Equal((AssetBundleManager.Ready, false, true), (Init(), Knows("new"), Knows("packed")));

        bool Knows(string name) => Bundles.GetAssetInfo(true, name) != null;
    }

    [Fact]
    public void A_local_file_has_an_escaped_address_and_its_bytes_come_a_frame_later()
    {
        Assert.Equal("file:///a%20b/%C3%A4.dat", AssetManager.GetFileURL("/a b/ä.dat"));
        // An address that already has a scheme is passed through unchanged.
        Assert.Equal("jar:file:///a!/b", AssetManager.GetFileURL("jar:file:///a!/b"));

        var green = AssetManager.GetSmallTexture(new(0, 1, 0, 1));
        Assert.Same(green, AssetManager.GetSmallTexture(new(0, 1, 0, 1)));
        File.WriteAllBytes(Bundles.GetCurrentAssetFile("green"), green.Pixels.Span);
        var read = new List<byte[]?>();
        foreach (var name in (string[])["green", "lost"])
        {
            Bundles.StartRoutine(AssetBundleManager.LoadLocalFile(Bundles.GetCurrentAssetFile(name), read.Add));
        }

        Assert.Empty(read);
        _world.Run(0.1);
        // The texture has 64 bytes, so from 60 on comes its last pixel: green at full opacity. The
        // file that doesn't exist answers with null and not with an error.
        Assert.Equal([[0, 255, 0, 255], null], read.Select(bytes => bytes?[60..]));
    }

    /// <summary>
    /// Offers two bundles that count as present because they are packed, with big-truck depending
    /// on big-common, and big-far, which has neither a pack nor a file and so can't be loaded.
    /// Templates and scenes stand in for the bundles' contents and are registered under their paths
    /// without extension.
    /// </summary>
    private void OfferBundles()
    {
        AssetStore.Use(FileAssetStore.Find());
        _world.Templates.Register("Other/Addon/Truck/Box", root => root.AddComponent<Camera>());
        _world.Scenes.Register("Addon/Beach", static () => { });
        Write("bigmap.dat", """
            {"assets":[{"name":"big-truck","size":0,"hash":"","pack":true},{"name":"big-common","size":0,"hash":"","pack":true},
            {"name":"big-far","size":9,"hash":""}]}
            """);
        Write("bigitem.dat", """
            {"bundles":{"big-truck":["big-common"]},"scenes":{"Addon/Beach":"big-common"},
            "assets":{"Other/Addon/Truck/Box.prefab":"big-truck","Other/Addon/Far/Box.prefab":"big-far"}}
            """);
        Init();
    }

    /// <summary>
    /// Single makes every caller also check that the callback came exactly once within the 0.2
    /// seconds.
    /// </summary>
    private int Init()
    {
        var results = new List<int>();
        Bundles.Init("big", "big", GameConfig.ServerAssetsUrl, "", results.Add);
        _world.Run(0.2);
        return Assert.Single(results);
    }

    private void Write(string file, string json) =>
        File.WriteAllText(Path.Combine(_content, "comp", file), Crypter.EncryptToBase64String(json, BuildKeys.Manifest));
}
