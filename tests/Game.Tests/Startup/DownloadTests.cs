/*
 * Runs the downloaders and the bundle and resource managers against a real FileServer on loopback.
 * The first tests drive a single AssetDownloader by hand, calling Update until it reports an error
 * or completion, and check the part file, the final file and the offsets the server was asked for.
 * The later ones go through AssetBundleManager: Offer writes the manifests, calls Init and
 * collects the events in a list, whose contents are then compared. The managers are singletons,
 * but the World and its folders are made anew for each test.
 */
using static orvel.game.AssetDownloader;

namespace Game.Tests.Startup;

public sealed class DownloadTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };
    /// <summary>
    /// The pattern repeats every 251 bytes, so a piece written at a wrong offset does not match:
    /// byte 1000 holds 247 where byte 0 holds 0.
    /// </summary>
    private readonly byte[] _file = [.. Enumerable.Range(0, 20000).Select(i => (byte)(i % 251))];
    private readonly string _hash;

    public DownloadTests()
    {
        File.WriteAllBytes(In("sample"), _file);
        _hash = RIZavozidu.Md5File(In("sample"));
    }

    /// <summary>
    /// The matrix pairs both kinds of downloader with each of the seven names, which makes 14
    /// cases.
    /// </summary>
    public static MatrixTheoryData<bool, string> Faults =>
        new([true, false], ["cut", "stall", "whole", "wrong", "empty", "missing", "page"]);

    public void Dispose() => _world.Dispose();

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_fault_leaves_the_older_file_alone_and_the_next_attempt_brings_the_whole_new_one(bool isThreaded, string fault)
    {
        using var server = new FileServer(_file, fault);
        var asset = Sample(server);
        File.WriteAllText(asset.localFile, "old");
        // A part file of 1000 good bytes is already there, so the first request has to ask for
        // byte 1000 onwards.
        File.WriteAllBytes(asset.downloadFile, _file[..1000]);
        AssetDownloader loader = isThreaded ? new ThreadAssetDownloader() : new WebRequestAssetDownloader();
        loader.StartNew(asset, fault == "stall" ? 3 : 0);
        Until(HasEnded);
        // These two answers arrive in full but do not make up the right file, so they count as
        // Disk errors and not as Network errors.
        var isSpoilt = fault is "whole" or "wrong";
        Assert.Equal((isSpoilt ? ErrorType.Disk : ErrorType.Network, "old"), (loader.Error, File.ReadAllText(asset.localFile)));

        // This is where the second request must begin. Spoilt data is thrown away, so it starts at
        // 0; a cut answer added 2000 bytes to the 1000 and goes on at 3000; an empty or missing
        // one added nothing. For a stall the count has to be read here, before the second attempt
        // moves it on.
        var rest = fault switch
        {
            "whole" or "wrong" => 0,
            "stall" => asset.bytesDownloaded,
            "cut" => 3000,
            _ => 1000,
        };
        if (fault == "stall")
        {
            // Only the stalled attempt has a limit: a busy machine may take longer than that over the good one.
            loader.Reset();
            // The server handles one connection at a time and holds the stalled one until the
            // client hangs up, so the loader must have let go before it can be answered again.
            Until(() => loader.IsIdle);
            loader.StartNew(asset, 0);
        }
        else
        {
            loader.Start();
        }

        Until(HasEnded);
        Assert.Equal(_file, File.ReadAllBytes(asset.localFile));
        Assert.Equal([1000, rest], server.Starts);
        // The loader is brought to rest before the server and the world's folders are disposed of.
        loader.Quit();
        Until(() => loader.IsIdle);

        bool HasEnded()
        {
            loader.Update();
            return loader.IsError || loader.IsComplete;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_last_room_on_the_disk_is_left_to_the_players_progress(bool isThreaded)
    {
        using var server = new FileServer(_file, "");
        // No disk has this much room to spare, so the check for free space must fail on any
        // machine.
        AssetDownloader loader = isThreaded
            ? new ThreadAssetDownloader { RoomToLeave = long.MaxValue }
            : new WebRequestAssetDownloader { RoomToLeave = long.MaxValue };
        loader.StartNew(Sample(server), 0);
        Until(() =>
        {
            loader.Update();
            return loader.IsError || loader.IsComplete;
        });
        // Length throws for a file that does not exist, so this also shows that the part file was
        // created and left empty.
        Assert.Equal((ErrorType.Disk, 0), (loader.Error, new FileInfo(In("part")).Length));
        loader.Quit();
    }

    [Fact]
    public void A_server_that_sends_only_crumbs_is_not_asked_for_the_next_at_once()
    {
        // The server has 100 bytes while Sample lists 20000, so the answer ends well before the
        // file is complete.
        using var server = new FileServer(_file[..100], "");
        // With an endless pause, a second request can come only if the pause is skipped; it would
        // show up in Starts as 100. Quit must still be able to end the wait.
        var loader = new ThreadAssetDownloader { MillisecondsAfterCrumbs = Timeout.Infinite };
        loader.StartNew(Sample(server), 0);
        Until(() => loader.BytesDownloaded == 100);
        loader.Quit();
        Until(() => loader.IsIdle);
        Assert.Equal([0], server.Starts);
    }

    [Fact]
    public void A_run_fetches_what_was_asked_for_by_priority_and_can_be_started_again_after_a_failure()
    {
        using var server = new FileServer(_file, "missing");
        var bundles = AssetBundleManager.Instance;
        var heard = Offer(server);
        bundles.maxAssetDownloaders = 1;
        // With one downloader the order is fixed. Asset c has the highest priority but is not
        // asked for, so it is not fetched; b goes before a, and the doubled a is fetched once.
        bundles.SetMissingAssetsHighestPriority(true, ["c", "b"]);
        Assert.True(bundles.DownloadMissingAssets(true, ["a", "b", "a"]));
        Until(() => !bundles.isDownloadingMissingAssets);
        bundles.StartDownloadMissingAssets(true);
        Until(() => !bundles.isDownloadingMissingAssets);
        Assert.Equal(["Network", "big-b", "big-a", "all"], heard);
        // The file is on disk by now, so there is nothing left to start.
        Assert.False(bundles.DownloadMissingAssets(true, ["a"]));
    }

    [Fact]
    public void Of_two_downloaders_one_that_has_failed_tries_again_once_the_other_gets_further()
    {
        using var server = new FileServer(_file, "missing") { Pace = new(0) };
        var bundles = AssetBundleManager.Instance;
        var heard = Offer(server);
        var hasFailed = false;
        EventManager.RegisterEvent<ErrorType, AssetInfo?, string>(
            AssetBundleManager.AssetFailedEvent, (_, _, _) => hasFailed = true);

        bundles.StartDownloadMissingAssets(false);
        Until(() =>
        {
            // Pace is released only after a failure has been heard, so the failed downloader has
            // something to wait for: the progress of the other.
            if (hasFailed) server.Pace.Release();
            return !bundles.isDownloadingMissingAssets;
        });

        // Two downloaders may finish in any order, hence the sorting. The list holds no Network
        // entry, so one failed attempt did not fail the run.
        Assert.Equal(["all", "big-a", "big-b", "big-c"], heard.Order());
    }

    [Fact]
    public void After_a_minute_without_progress_the_other_kind_of_downloader_has_its_turn()
    {
        using var server = new FileServer(_file, "");
        var (bundles, _) = (AssetBundleManager.Instance, Offer(server));
        // Offer has to read the address while the listener is running, because its real port is
        // known only then. From here on connections find nobody listening.
        server.Dispose();
        var kinds = new List<string>();
        // The first five characters of the message tell which kind of downloader failed, so a
        // message must be at least that long.
        EventManager.RegisterEvent<ErrorType, AssetInfo?, string>(
            AssetBundleManager.AssetFailedEvent, (_, _, message) => kinds.Add(message[..5]));
        bundles.maxAssetDownloaders = 1;

        // A run ends when its attempts fail, so it is asked for again at each check until the
        // second kind has been heard.
        RealTime.Until(_world, () => !bundles.DownloadMissingAssets(true, ["a"]) || kinds.Contains("[UAD]"), 0.25);
        Assert.Equal(["[TAD]", "[UAD]"], kinds.Distinct());
        Assert.True(_world.Clock.Real > 60);
    }

    [Fact]
    public void Loose_files_are_loaded_in_turn_and_one_that_fails_holds_up_no_other()
    {
        using var server = new FileServer(_file, "");
        _world.Folders.Content = _world.Folders.Data;
        File.WriteAllBytes(Path.Combine(Directory.CreateDirectory(In("config")).FullName, "a.conf"),
            Crypter.Encrypt("""{"n":3}""", BuildKeys.Config));
        var files = ResourceManagerSingleton.Instance;
        var heard = new List<string>();
        files.ItemLoadComplete += item => heard.Add(item.name);
        files.AllLoadComplete += () => heard.Add("all");
        // Only a.conf exists. The lost one is still reported as an item, in its turn, and b
        // follows it.
        files.LoadConfigs(["a", "lost"]);
        files.LoadResources([new("b", ResourceType.Bin, server.Url)]);
        Until(() => heard.Contains("all"));
        Assert.Equal(["a", "lost", "b", "all"], heard);
        Assert.Equal(_file, files.GetBytes("b", false));
        Assert.Equal(3, files.GetConfig("a", true)!.GetInt("n", 0));
        // Reading a with true took it out of the loaded ones, and lost was never among them.
        Assert.False(files.IsConfigLoaded("a") || files.IsConfigLoaded("lost"));
    }

    /// <summary>
    /// Bytes gather in part, and a appears under its final name only when the size and hash given
    /// here are met.
    /// </summary>
    private AssetInfo Sample(FileServer server) => new("a", _file.Length, _hash)
    {
        serverFile = server.Url,
        downloadFile = In("part"),
        localFile = In("a"),
    };

    /// <summary>Lists three missing files, a to c, and returns what will be heard of them.</summary>
    private List<string> Offer(FileServer server)
    {
        var bundles = AssetBundleManager.Instance;
        _world.Folders.Content = _world.Folders.Data;
        var listed = "abc".Select(name => $$"""{"name":"big-{{name}}","size":{{_file.Length}},"hash":"{{_hash}}"}""");
        // Both manifests are written before Init is called; the second lists no bundles, scenes or
        // assets of its own.
        Manifest("bigmap.dat", $$"""{"assets":[{{string.Join(',', listed)}}]}""");
        Manifest("bigitem.dat", """{"bundles":{},"scenes":{},"assets":{}}""");
        bundles.Init("big", "big", server.Url, "", null);
        _world.Run(0.2);

        // The listeners are added after Init and its first steps, so the list holds only what the
        // test itself sets going.
        var heard = new List<string>();
        EventManager.RegisterEvent<AssetInfo>(AssetBundleManager.AssetCompleteEvent, asset => heard.Add(asset.name));
        EventManager.RegisterEvent<ErrorType>(AssetBundleManager.RunFailedEvent, error => heard.Add(error.ToString()));
        EventManager.RegisterEvent<bool>(AssetBundleManager.RunCompleteEvent, _ => heard.Add("all"));
        return heard;
    }

    private string In(string name) => Path.Combine(_world.Folders.Data, name);

    private void Manifest(string name, string json) => File.WriteAllText(
        Path.Combine(Directory.CreateDirectory(In("comp")).FullName, name),
        Crypter.EncryptToBase64String(json, BuildKeys.Manifest));

    private void Until(Func<bool> isDone) => RealTime.Until(_world, isDone);
}
