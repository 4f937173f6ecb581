/*
 * Plays a won level as far as its bonus, lets something go wrong there and checks that prizes,
 * coins and points are neither lost nor paid twice. PlayToTheBonus returns while the bonus is
 * still going off, which is the moment for a mishap. A kill is a Restart that saves nothing, so
 * whatever is there afterwards must have been stored earlier or be made good at the start.
 * Expected values are therefore taken before the restart, and balances are read again from
 * EventPlayer.User after it.
 */
namespace Game.Tests.Events;

/// <summary>A level that is really played brings the last step to a prize, and then things go wrong.</summary>
public sealed class PaidOnceTests
{
    private const ActivityType Truck = ActivityType.DailyEvent_FoodTruck_A, Ducks = ActivityType.DailyEvent_Ducks;

    /// <summary>What happens while the won level's bonus is going off.</summary>
    public enum Mishap
    {
        None,
        ProgramIsKilled,
        RunEnds,
    }

    /// <summary>
    /// Rounds seconds up to full hours, so the time that play takes off a fresh gift does not
    /// matter: 3601 to 7200 seconds count as 2, and 0 stays 0.
    /// </summary>
    private static int Hours => (EventPlayer.User.EnergyStatus.UnLimitEnergyRemainTime + 3599) / 3600;

    [Theory]
    [InlineData(Truck, false, Mishap.None)]
    [InlineData(Truck, false, Mishap.RunEnds)]
    [InlineData(Truck, true, Mishap.ProgramIsKilled)]
    [InlineData(Ducks, false, Mishap.ProgramIsKilled)]
    [InlineData(Ducks, false, Mishap.RunEnds)]
    [InlineData(Ducks, true, Mishap.None)]
    public void The_prize_comes_once_and_no_restart_or_clock_brings_it_again(ActivityType type, bool fromSelect, Mishap mishap)
    {
        using var player = new EventPlayer(type);
        // A controller that is not running is skipped by the null check, so both lines can stand
        // here for either event. The counts leave the prize to the level that is played next.
        FoodTruckActivityController.Current?.GetUserModel().foodCount = 14;
        FindDucksActivityController.Current?.GetUserModel().ducksCount = 4;
        // Taken before the level, as the boosters are compared with what the player had: the truck
        // brings two hours and one colour bomb, the ducks one hour and no bomb.
        var (hours, boosters) = type == Truck ? (2, Boosters() + 1) : (1, Boosters());

        // Half an hour before the run ends, at the change of the day.
        player.Pass((ActivityManager.Instance.GetTimeLeft(type) / 3600) - 0.5);
        player.PlayToTheBonus(player.PressIntoLevel(fromSelect));
        if (mishap == Mishap.ProgramIsKilled) player.Restart(saves: false);
        if (mishap == Mishap.RunEnds) player.Pass(0.5);
        player.Settle();
        Assert.Equal((hours, boosters), (Hours, Boosters()));
        Assert.True(UserInfo.Current is { goldPropertyView.DelayInfo.Count: 0, energyPropertyView.DelayInfo.Count: 0 });

        // A clock set back by three hours must not lengthen the unlimited energy. That is checked
        // before Settle, and again after it, when the event has had the chance to pay once more.
        player.Restart(-3, saves: false);
        Assert.Equal(hours, Hours);
        player.Settle();
        Assert.Equal((hours, boosters), (Hours, Boosters()));

        // Three hours back and eight forward make five, beyond the end of the run and beyond the
        // two hours that the larger prize lasts.
        player.Pass(8);
        player.ComeHome();
        Assert.Equal((0, boosters, ActivityStatus.Closed), (Hours, Boosters(), ActivityManager.Instance.GetActivityStatus(type)));

        static int Boosters() => EventPlayer.User.GetStartProp(StartPropType.ColorBomb);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_events_hear_once_that_a_level_can_be_seen(bool fromSelect)
    {
        using var player = new EventPlayer(Ducks);
        // Listening has to begin before the level is entered. Single then fails on silence as well
        // as on a repeated message.
        var heard = Map.HomeGame.Listen(ProgressScene.LEVEL_SCENE_WALLPAPER_HIDED);
        player.PressIntoLevel(fromSelect);
        Assert.Single(heard);
    }

    [Fact]
    public void A_program_killed_right_after_a_win_owes_its_coins_and_points_until_the_next_start()
    {
        using var player = new EventPlayer(SaveMoneyEvent.Kind);
        var coins = EventPlayer.User.Cash;
        var level = player.PressIntoLevel(false);
        player.PlayToTheBonus(level);
        var worth = Engine.Instance.WorthOfBonus();
        var left = level.level.moves;
        Assert.True(worth > left);
        // The first two starts save nothing beforehand, so the debt has to be settled anew each
        // time; the third comes after a save and must not pay on top. With 100 coins and a bonus
        // worth 30, all three must show 130 coins and 300 in the pot.
        for (var start = 0; start < 3; start++)
        {
            player.Restart(saves: start == 2);
            Assert.Equal((coins + worth, 10 * worth), (EventPlayer.User.Cash, SaveMoneyEvent.Controller!.State.money));
        }
    }

    [Theory]
    [InlineData(ActivityType.DailyEvent_Balloon_A)]
    [InlineData(ActivityType.ToyCarEvent)]
    public void A_race_keeps_the_points_of_a_bonus_that_was_cut_short(ActivityType type)
    {
        using var player = new EventPlayer(type);
        if (ToyCarRacingActivityController.Current is { } cars)
        {
            cars.GetUserModel().period = 1;
            cars.GetUserModel().carId = 1;
        }

        var level = player.PressIntoLevel(false);
        player.PlayToTheBonus(level);
        var pieces = level.levelLog.bombGenerateCountForEventC;
        var sweets = level.levelLog.redElementCountForCarEvent;
        // Long enough for the bonus to earn something, yet not to finish, as the next assertion
        // makes sure. The counts taken above are those from before the bonus, so the saved race
        // has to exceed them.
        player.Driver.Wait(9);
        Assert.Equal(LevelPlayStep.JammingTime, level.PlayStep);
        player.Restart(saves: false);
        player.Settle();
        if (type == ActivityType.ToyCarEvent)
        {
            Assert.InRange(ToyCarRacingActivityController.Current!.GetUserModel().score, sweets + 1, int.MaxValue);
        }
        else
        {
            Assert.True(BalloonActivityController.Current!.GetUserModel().bombCount > pieces + 20);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_played_win_adds_one_to_the_streak_and_ten_times_its_coins_to_the_pot(bool fromSelect)
    {
        using var player = new EventPlayer(SaveMoneyEvent.Kind);
        player.ComeHome();
        LuckyStreakEvent.Controller!.State.streakCount = 3;
        var coins = EventPlayer.User.Cash;
        player.PlayToTheBonus(player.PressIntoLevel(fromSelect));
        player.Settle();
        player.Restart(saves: false);
        // Without this check a win that paid nothing would pass below, since ten times zero equals
        // an empty pot.
        Assert.True(EventPlayer.User.Cash > coins);
        Assert.Equal((4, 10 * (EventPlayer.User.Cash - coins)),
            (LuckyStreakEvent.Controller.State.streakCount, SaveMoneyEvent.Controller!.State.money));
    }
}
