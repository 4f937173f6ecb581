/*
 * Plays the download flow in a whole home game: the question on a metered network, the covered
 * room, the event that waits for its files and the box that closes itself. Each test gets a fresh
 * HomeGame, which Dispose ends. Where a file is to be fetched, Miss comes first: it sets the
 * network, writes a manifest with one file that is not on disk and points the bundles at the
 * FileServer. The test then asks for the bundle, steps the game with the driver, and waits through
 * Until for what depends on the server's thread.
 */
using Game.Tests.Map;

namespace Game.Tests.Startup;

public sealed class DownloadBoxTests : IDisposable
{
    private readonly HomeGame _game = new();

    private static AssetBundleManager Bundles => AssetBundleManager.Instance;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void On_a_metered_network_a_file_waits_for_the_players_word_and_box_and_button_go_when_it_is_there()
    {
        using var server = new FileServer(new byte[5000], "missing");
        Miss("a", server, NetworkStatusConnectType.CarrierData);
        TimeManager.Instance.IsConnectActive = true;
        GameManager.Instance.HasDownloadSmallNecessaryAssetBundle = true;
        Bundles.DownloadMissingAssets(true, ["a"]);
        _game.Driver.Wait(2);
        _game.Driver.Tap("buttonDownload");
        _game.Driver.Wait(1);
        // Two seconds and a tap on the download button have gone by, yet no request may reach the
        // server before the start button is tapped.
        Assert.Empty(server.Starts);

        // The first request fails, and the second follows after a pause.
        _game.Driver.Tap("downloadStartButton");
        var started = _game.World.Clock.Now;
        Until(() => !_game.Driver.IsThere("ResourcesDownloadBox"));

        // The 404 and its repeat make two requests, and the pause shows in more than one second
        // passing on the game's clock.
        Assert.True(
            server.Starts.Count == 2 && _game.World.Clock.Now - started > 1 && File.Exists(Bundles.GetCurrentAssetFile("big-a")));
        _game.Driver.Wait(2);
        Assert.False(_game.Driver.IsThere("buttonDownload"));
    }

    [Fact]
    public void A_room_stays_covered_until_its_files_are_here_and_the_map_is_loaded_anew()
    {
        using var server = new FileServer(new byte[5000], "");
        Miss("bedroom_taskicons.ab", server);
        var opens = AreaConfig.Current.GetItem("Bedroom")!.activeTask;
        HomeGame.User.GetTaskInfo(opens).SetStatus(orvel.game.TaskStatus.Active, false);
        Bundles.DownloadMissingAssets(true, ["bedroom_taskicons.ab"]);
        var map = HomeGame.Map;
        map.UpdateViews();
        var spinner = map.Object.Find("BedroomLock")!.GetComponentInChildren<UIRotateLoading>()!;
        Assert.True(spinner.loadingView.IsActive);
        Until(() => spinner.finishedView.IsActive);
        // The files are here now, but this map was built without them, so the area stays locked
        // until another map takes its place.
        Assert.False(map.mapArea["Bedroom"].IsUnlock);

        spinner.OnClick();
        _game.Driver.Wait(1);
        _game.World.Scenes.FindComponent<AreaResourcesReadyBox>()!.OnOk();
        // The old map may stay current for a while, so the wait asks for a different one whose
        // progress has passed 1.
        Assert.True(_game.Driver.Until(() => MapManager.Current is { LoadResouceProgress: > 1 } next && next != map));
        Assert.True(HomeGame.Map.mapArea["Bedroom"].IsUnlock);
    }

    [Fact]
    public void An_event_begins_when_its_files_are_here()
    {
        using var server = new FileServer(new byte[5000], "") { Pace = new(0) };
        Miss("dailyeventfindingducks.ab", server);
        var now = TimeUtil.GetUTCTimestamp(true);
        // The activity starts at the present timestamp, so it counts as opened at once, while its
        // start cutscene is awaited only after the files.
        var run = $$"""{"type":"DailyEvent_Ducks","activityID":7,"startAt":{{now}},"endAt":{{now + 86400}},"duration":-1}""";
        ActivityManager.Instance.UpdateActivitiesInfo([CustomJSON.Deserialize(run, false)], 0);
        _game.Driver.Wait(2);
        Assert.Equal(ActivityStatus.Opened, ActivityManager.Instance.GetActivityStatus(ActivityType.DailyEvent_Ducks));
        server.Pace.Release(20);
        Until(() => CutsceneManager.Current!.Has("E_DailyEvent_FoundDucks_Start"));
    }

    [Fact]
    public void The_box_closes_by_itself_with_nothing_to_fetch()
    {
        PopupPanelManager.Current!.ShowResourcesDownloadBox();
        _game.Driver.Wait(1.5);
        Assert.False(UIBoxOverlay.HasBox());
    }

    [Fact]
    public void The_walk_goes_to_the_first_closed_area_and_so_many_further()
    {
        var areas = AreaConfig.Current.items;
        // The closed area has index 1, so one further gives indexes 0 to 2. A negative count takes
        // nothing away: -4 still gives two areas. If no area is closed, the whole list comes back.
        Assert.Equal(areas.Take(3), GameManager.AreasUpTo(area => area == areas[1], 1));
        Assert.Equal(areas.Take(2), GameManager.AreasUpTo(area => area == areas[1], -4));
        Assert.Equal(areas, GameManager.AreasUpTo(_ => false, 0));
    }

    /// <summary>A bundle is listed that only the server has.</summary>
    private void Miss(string bundle, FileServer server, NetworkStatusConnectType network = NetworkStatusConnectType.Wifi)
    {
        NetworkStatus.Instance.Reachability = () => network;
        NetworkStatus.Instance.UpdateConnectType();
        var manifest = Bundles.GetCurrentAssetFile("bigmap.dat");
        Directory.CreateDirectory(Path.GetDirectoryName(manifest)!);
        // The size equals the 5000 bytes that the tests give their server. The asset is listed as
        // big-a where a test asks for a; the prefix is the one passed to Init.
        var list = $$"""{"assets":[{"name":"big-{{bundle}}","size":5000,"hash":"","pack":"?"}]}""";
        File.WriteAllText(manifest, Crypter.EncryptToBase64String(list, BuildKeys.Manifest));
        Bundles.Host = server.Url;
        Bundles.Init("big", "big", server.Url, "", null);
        _game.Driver.Wait(0.1);
    }

    private void Until(Func<bool> isSo) => RealTime.Until(_game.World, isSo);
}
