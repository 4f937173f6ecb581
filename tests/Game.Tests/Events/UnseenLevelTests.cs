/*
 * Ends the program before or after the loading curtain lifts, by quitting or by a plain restart,
 * and compares the streak and energy that are left.
 */
namespace Game.Tests.Events;

/// <summary>Nothing is at stake in a level before its board was seen.</summary>
public sealed class UnseenLevelTests
{
    [Theory]
    [InlineData(false, true, 3)]
    [InlineData(false, false, 3)]
    [InlineData(true, false, 0)]
    public void A_program_that_ends_behind_the_curtain_loses_no_streak(bool isSeen, bool isClosed, int streak)
    {
        using var player = new EventPlayer(LuckyStreakEvent.Kind);
        LuckyStreakEvent.Controller!.State.streakCount = 3;
        player.Tap("MapUINormal/Content/Play/Content");
        player.Tap("buttonPlay");
        // A seen level also has to wait for the curtain to go; otherwise it is enough that the
        // level exists.
        player.Await(() => LevelController.Current != null && (!isSeen || !LoadingTips.IsInSight));
        Assert.Equal(!isSeen, player.World.MayQuit());
        if (isClosed) player.World.Quit();
        player.Restart(saves: false);
        Assert.Equal(
            (streak, streak == 0 ? 4 : 5),
            (LuckyStreakEvent.Controller!.State.streakCount, EventPlayer.User.EnergyStatus.RealEnegy));
    }
}
