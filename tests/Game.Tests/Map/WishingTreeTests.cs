/*
 * Checks how visits show on the wishing tree in the bedroom and on the island's sand castle, which
 * share one class. CurrentSkinIndex gives the stage, or -1 before the task is done, and the active
 * ribbons give the progress within it. Visit numbers come in through ExecRefresh or as a server's
 * result handed to the model.
 */
using static orvel.game.WishingTreeModel;

namespace Game.Tests.Map;

public sealed class WishingTreeTests : IDisposable
{
    private readonly HomeGame _game = new("T_EntranceMeettheNeighbors", "T_BedroomCleanWishtree");

    private static MapWishingTree Tree => (MapWishingTree)HomeGame.Map.GetMapEnviromentObject("BedroomTree")!;

    private static WishingTreeModel Visits => HomeGame.User.GetDataModel<WishingTreeModel>()!;

    private static int Ribbons => Tree.CurTree!.ribbons.Count(ribbon => ribbon.ActiveSelf);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void It_grows_with_the_visits_and_is_bare_before_its_task()
    {
        // The ribbons start again with each stage: 19 visits fill stage 1 with ten, and the 20th
        // opens stage 2 with one.
        foreach (var (visits, stage, ribbons) in ((int, int, int)[])[
            (0, 1, 1), (19, 1, 10), (20, 2, 1), (36, 2, 4), (5000, 3, 16)])
        {
            Tree.ExecRefresh(visits);
            // The visits stand on both sides so that a failure names its case.
            Assert.Equal((visits, stage, ribbons), (visits, Tree.CurrentSkinIndex, Ribbons));
        }

        HomeGame.User.GetTaskInfo("T_BedroomCleanWishtree").SetStatus(orvel.game.TaskStatus.Active, false);
        Tree.Refresh();
        Assert.Equal(-1, Tree.CurrentSkinIndex);
    }

    [Fact]
    public void The_sand_castle_is_a_heap_before_its_task_and_grows_with_the_visits_to_the_island()
    {
        HomeGame.Home.ChangeMap(nameof(MapType.Island), null);
        Assert.True(_game.Driver.Until(() => !HomeGame.Home.IsChangingMap));
        HomeGame.User.GetTaskInfo("T_IMEntranceSweepSand").SetStatus(orvel.game.TaskStatus.Finish, false);
        HomeGame.Map.UpdateViews();
        _game.Driver.Wait(1);
        var castle = (MapWishingTree)HomeGame.Map.GetMapEnviromentObject("IMEntranceSandCastle")!;
        Assert.Equal(-1, castle.CurrentSkinIndex);

        HomeGame.User.GetTaskInfo("T_IMEntranceExamineSandCastle").SetStatus(orvel.game.TaskStatus.Finish, false);
        castle.Refresh();
        // The castle must be in view before the numbers arrive, since the newest ribbon waits to
        // be seen.
        HomeGame.Map.mapCamera.ViewPosition(castle.Middle, 0);
        Visits.GetVisitsInfoResult(
            CustomJSON.Deserialize("""{"visitsInfo":[{"type":1,"visits":7},{"type":2,"visits":5000}]}""", false)!);
        _game.Driver.Wait(3);
        Assert.Equal((3, 16), (castle.CurrentSkinIndex, castle.CurTree!.ribbons.Count(flag => flag.ActiveSelf)));
    }

    [Fact]
    public void The_newest_ribbon_waits_until_the_whole_tree_is_seen_whatever_the_other_tree_hears()
    {
        HomeGame.Map.mapCamera.ViewPosition(Tree.Middle + new System.Numerics.Vector3(0, -9, 0), 0);
        _game.Driver.Wait(0.2);
        Visits.GetVisitsInfoResult(
            CustomJSON.Deserialize("""{"visitsInfo":[{"type":1,"visits":7},{"type":2,"visits":90}]}""", false)!);
        _game.Driver.Wait(2);
        // Seven visits are worth four ribbons. Three hang, and the seven stay noted as new until
        // the tree is seen; the 90 of the other type must not touch this.
        Assert.Equal((1, 3, 7), (Tree.CurrentSkinIndex, Ribbons, Visits.GetVisitsAddNum(WishTreeType.House)));

        HomeGame.Map.mapCamera.ViewPosition(Tree.Object.Position, 0);
        _game.Driver.Wait(2);
        Assert.Equal((4, 0), (Ribbons, Visits.GetVisitsAddNum(WishTreeType.House)));
    }
}
