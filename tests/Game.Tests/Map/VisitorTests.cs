/*
 * Turns the clock on and back and counts the neighbours' calls, both in the user's visit count and
 * in the number that the house's wishing tree keeps. Look asks for the count and waits a moment
 * for the result, while GetVisitInfo is what brings the tree up to date.
 */
using static Game.Tests.Map.HomeGame;
using static orvel.game.WishingTreeModel;

namespace Game.Tests.Map;

public sealed class VisitorTests
{
    [Fact]
    public void A_few_neighbours_call_every_day_however_often_one_looks_and_whatever_the_clock_does()
    {
        using var game = new HomeGame(GetUnlockTask(WishTreeType.House));
        var tree = User.GetDataModel<WishingTreeModel>()!;
        Look();
        GameServerHelper.Instance.GetVisitInfo();
        for (var day = 1; day <= 10; day++)
        {
            game.World.Clock.UtcNow += TimeSpan.FromDays(1);
            Look();
        }

        GameServerHelper.Instance.GetVisitInfo();
        game.Driver.Wait(0.1);
        Assert.InRange(User.currentVisitCount, 27, 60);
        Assert.Equal(User.currentVisitCount, tree.GetVisitsNum(WishTreeType.House));

        var before = User.currentVisitCount;
        // The clock goes back five days and then on by two, so it still stands three days before
        // the latest day seen. Calls must resume all the same.
        game.World.Clock.UtcNow -= TimeSpan.FromDays(5);
        Look();
        Assert.Equal(before, User.currentVisitCount);
        game.World.Clock.UtcNow += TimeSpan.FromDays(2);
        Look();
        Assert.InRange(User.currentVisitCount, before + 1, before + 12);

        // The clock's battery was empty.
        before = User.currentVisitCount;
        var today = game.World.Clock.UtcNow;
        foreach (var time in (DateTime[])[DateTime.UnixEpoch, today])
        {
            game.World.Clock.UtcNow = time;
            Look();
        }

        Assert.Equal(before, User.currentVisitCount);

        // The preferences are gone, as after a damaged file. The trees keep what grew.
        before = User.currentVisitCount;
        Preferences.Current.Flush();
        File.Delete(Path.Combine(game.World.Folders.Data, "preferences.json"));
        game.World.SetSingle(new Preferences());
        Look();
        GameServerHelper.Instance.GetVisitInfo();
        game.Driver.Wait(0.1);
        Assert.Equal(before, User.currentVisitCount);
        // The tree may lag behind the count, as it was last brought up to date after the first ten
        // days; hence the range from 27.
        Assert.InRange(tree.GetVisitsNum(WishTreeType.House), 27, before);

        void Look()
        {
            GameServerHelper.Instance.GetVisitCount();
            game.Driver.Wait(0.1);
        }
    }
}
