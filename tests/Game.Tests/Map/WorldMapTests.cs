/*
 * Checks how the player moves between maps: through the world map panel, the panel of maps and a
 * portal. The tests tap scene paths through the driver of a running HomeGame, let game time pass,
 * then look at the scene, the loading state and the current map. xUnit builds a new instance for
 * each test, so no test inherits another's map or tasks.
 */
using static Game.Tests.Map.HomeGame;

namespace Game.Tests.Map;

public sealed class WorldMapTests : IDisposable
{
    private const string ToChart = "MapUINormal/Content/WorldMap/Content";

    private const string Sign = "WorldMap/Content/News/newMapSign";

    private readonly HomeGame _game = new();

    private WorldDriver Driver => _game.Driver;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Nothing_can_be_clicked_during_the_intro_and_a_shut_map_only_says_why()
    {
        Driver.Tap(ToChart);
        Driver.Wait(1);
        // These two taps fall in the intro and must do nothing. The Island tap a second later can
        // only show its tip if the panel is still open.
        Driver.Tap("House/animParent");
        Driver.Tap("MapUIWorldMap/Frame/Content/CloseButton");
        Driver.Wait(1);
        Driver.Tap("Island/animParent");
        Assert.True(Driver.IsThere("Island/Tip/Plate/lockTips"));
        Assert.False(LoadingTips.IsLoading);
        Driver.Wait(3.1);
        Assert.False(Driver.IsThere("Island/Tip/Plate/lockTips"));

        Driver.Tap("House/animParent");
        Assert.False(LoadingTips.IsLoading);
        Assert.True(Driver.Until(ToChart));
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void A_map_that_has_opened_shows_it_once_and_the_chart_goes_on_arrival()
    {
        User.GetTaskInfo(AreaConfig.Current.mapEntrance["Island"].activeTask).SetStatus(orvel.game.TaskStatus.Active, true);
        Home.Status = BrumeEnvStatus.Task;
        Home.Status = BrumeEnvStatus.Normal;
        // The first round expects the sign and the opening clip, the second neither. The target is
        // whichever map the player is not on, so the rounds go there and back.
        foreach (var clip in (string[])["still_1_A", "still_1"])
        {
            var before = User.CurrentMap;
            Assert.Equal(clip == "still_1_A", Driver.IsThere(Sign));
            PopupPanelManager.Current!.ShowWorldMap();
            Driver.Wait(3);
            Assert.Equal(clip, Driver.Find("Island/animParent/Picture").GetComponent<SkeletonRenderer>()!.CurrentAnimation);
            var target = before == MapType.House ? MapType.Island : MapType.House;
            Driver.Tap($"{target}/animParent");
            Assert.True(Driver.Until(() => !Driver.IsThere("MapUIWorldMap")));
            Assert.Equal(target, User.CurrentMap);
            Driver.Wait(2);
        }

        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void The_panel_of_maps_asks_for_no_key()
    {
        new SceneObject("Maps").AddComponent(new MapUIMaps(BrumeEnvStatus.Normal)).OnClickMapBtn("Island");
        Assert.True(Driver.Until(() => MapManager.Current?.MapKey == "Island" && !LoadingTips.IsLoading));
    }

    [Fact]
    public void A_portal_waits_for_its_task()
    {
        Home.ChangeMap("Island", null);
        Driver.Wait(1);
        var portal =
            new SceneObject("Portal")
                .AddComponent(new MapPortal { targetMapName = "House", TaskId = "T_EntranceSweep" });
        // The same click is tried twice, and only the task's status changes in between.
        portal.OnClick(portal.Object);
        Assert.False(LoadingTips.IsLoading);
        User.GetTaskInfo(portal.TaskId).SetStatus(orvel.game.TaskStatus.Finish, false);
        portal.OnClick(portal.Object);
        Assert.True(Driver.Until(() => User.CurrentMap == MapType.House));
    }
}
