/*
 * Plays the shipped calendar day by day for two full rounds, noting the runs it offers, and then
 * checks the saved records. Each day wins one level with extra points, plays another that is lost
 * or won in turn, and goes through one of five nights. Every night moves the clock on by 24 hours
 * in total, so the loop's day number keeps step with the calendar. The records are judged only
 * after the loop, once runs still going have been left out.
 */
namespace Game.Tests.Events;

/// <summary>Two rounds of the calendar, with whatever events it has, by a player who does not behave.</summary>
public sealed class EightWeeksTests
{
    private const int Days = 2 * EventCalendar.RotaDays;

    [Fact]
    public void Every_run_opens_and_closes_without_an_error_and_no_counter_stays_behind()
    {
        using var player = new EventPlayer(BeachPartyEvent.Kind, asShipped: true);
        // The store stays on through the nights that restart the program, because Restart reads
        // its state and sets it again.
        TestPublisher.Switch(true);
        EventPlayer.User.LevelStatus.Reset(20);
        var listed = new Dictionary<int, ActivityType>();
        for (var day = 0; day < Days; day++)
        {
            foreach (var run in EventCalendar.Current.RunningFor(EventPlayer.User.CurrMaxLevel))
            {
                // Keyed by id, so a run that lasts several days is listed once.
                listed[ActivityConfig.IdOf(run)] = ActivityConfig.TypeOf(run)!.Value;
            }

            if (EventPlayer.User.CurrMaxLevel > 60) EventPlayer.User.LevelStatus.Reset(20);
            WinWithPointsForTheRaces(player);
            if (day % 2 == 0) player.LoseLevel();
            else player.WinLevel();
            Assert.True(UserInfo.Current is { goldPropertyView.DelayInfo.Count: 0, energyPropertyView.DelayInfo.Count: 0 },
                $"Day {day}: a gain is held back.");
            SpendTheNight(player, day);
        }

        var records = ActivityManager.Instance.GetActivityUserModel()!;
        records.RefreshRecords();

        // What comes once a year may still be on.
        var now = TimeUtil.GetUTCTimestamp(true);
        foreach (var id in listed.Keys.Where(id => EventCalendar.Current.Find(id)!.GetLong("endAt", 0) > now).ToList())
        {
            listed.Remove(id);
        }

        // They are kept and saved for ever.
        Assert.InRange(records.Data.ToString().Length / listed.Count, 0, 500);
        // Types without a LiveEvent entry are passed over.
        Assert.All(listed.Where(run => LiveEvent.All.Any(each => each.Type == run.Value)), run =>
        {
            var record = records.GetActivityData(run.Key)!;
            string[] marks = ["isOpenCutsceneFinished", "isClosed", "isCloseCutsceneFinished"];
            Assert.All(marks, mark => Assert.True(record.GetBool(mark, false), $"{run.Value} {run.Key} lacks {mark}."));
            if (run.Value == ActivityType.ToyCarEvent) Assert.Equal(2, record.GetInt("awards3GotLog", 0));
            if (run.Value == ActivityType.DailyEvent_Balloon_A) Assert.True(record.GetBool("hasGotRankAwards", false));
            if (LiveEvent.All.Single(each => each.Type == run.Value).ClosingMail.Length > 0)
            {
                Assert.True(record.GetBool("hasSentMail", false));
            }
        });
    }

    /// <summary>
    /// The counts go into the level log before CheatWin, so that they belong to the level being
    /// won.
    /// </summary>
    private static void WinWithPointsForTheRaces(EventPlayer player)
    {
        if (ToyCarRacingActivityController.Current?.GetUserModel() is { } race)
        {
            race.period = 1;
            race.carId = 1;
        }

        var level = player.StartLevel();
        level.levelLog.AddRedElementElimCount(400);
        for (var piece = 0; piece < 25; piece++) level.levelLog.AddOneBombForEventC();
        level.CheatWin();
        player.Settle();
    }

    /// <summary>
    /// Five ways into the next day; since 28 is no multiple of five, each run ends in another way the second time.
    /// </summary>
    private static void SpendTheNight(EventPlayer player, int day)
    {
        // Day 3 takes case 3, and day 31, the same day of the next round, takes case 1.
        switch (day % 5)
        {
            case 0:
                player.Restart(24);
                break;
            case 1:
                // The day changes in the middle of a level, which is won only afterwards.
                var level = player.StartLevel();
                player.Pass(24);
                player.Driver.Wait(1.5);
                level.CheatWin();
                break;
            case 2:
                player.Pass(24);
                player.Driver.Wait(1.5);
                player.Restart();
                break;
            case 3:
                // Three hours back and 27 forward make 24, with a visit home while the clock is
                // behind.
                player.Pass(-3);
                player.ComeHome();
                player.Pass(27);
                player.ComeHome();
                break;
            default:
                player.Pass(24);
                player.Settle();
                player.ComeHome();
                break;
        }

        // Restart stops at the title and a won level is still open, so both need this to get home.
        player.Settle();
    }
}
