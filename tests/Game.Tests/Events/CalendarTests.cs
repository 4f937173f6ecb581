/*
 * Checks when the events of the calendar begin, run and end, also when the clock jumps or is
 * wrong. Some tests ask EventCalendar which runs are due at a given moment; the others move time
 * with Pass or Restart, let the game settle, and look at the status ActivityManager gives the
 * event. The number given to Restart is in hours and may be negative, which turns the clock back
 * while the game is off. Each test disposes its own EventPlayer.
 */
using System.Globalization;
using Game.Tests.Map;

namespace Game.Tests.Events;

public sealed class CalendarTests
{
    /// <summary>
    /// Walks through two whole rotas day by day at level 50, using the calendar as shipped.
    /// </summary>
    [Fact]
    public void There_is_always_an_event_and_each_run_has_its_own_id()
    {
        using var player = new EventPlayer(ActivityType.DailyEvent_SaveMoney, false, asShipped: true);
        var ids = new HashSet<int>();
        for (var day = 0; day < 2 * EventCalendar.RotaDays; day++, player.Pass(24))
        {
            var running = EventCalendar.Current.RunningFor(50).ToList();
            // An event for everybody needs no store, and the stars for all tasks leading to its
            // task must not exceed its level.
            Assert.True(
                running.Exists(run => !run.GetBool("needsStore", false)
                    && StrangersTests.NeededFor(run.GetString("task", ""))
                        .Sum(task => TaskConfig.Current.GetItem(task)!.starCost) <= run.GetInt("level", 0)),
                $"On day {EventCalendar.Today % EventCalendar.RotaDays} of EventCalendar.json nothing runs for everybody.");
            // Finding a run by the id computed from it must give the same run, so no two runs due
            // on a day can answer to one id.
            Assert.All(running,
                run => Assert.Equal(run.ToString(), EventCalendar.Current.Find(ActivityConfig.IdOf(run))?.ToString()));
            ids.UnionWith(running.Select(ActivityConfig.IdOf));
        }

        // Every row open at level 50 and not tied to Easter has to give a new id in each of the
        // two rotas. Easter rows may add more, hence at least.
        Assert.True(ids.Count >= 2 * EventCalendar.Current.Rows.Count(row => row.Level <= 50 && row.BeforeEaster == 0));
        Assert.Empty(EventCalendar.Current.RunningFor(EventCalendar.Current.Rows.Min(row => row.Level) - 1));
    }

    [Fact]
    public void The_days_to_the_next_party_run_down_to_its_first_day()
    {
        const ActivityType Party = ActivityType.Summer_Event_A;
        using var player = new EventPlayer(Party, false);
        var user = GameManager.Instance.User!;
        var days = EventCalendar.Current.DaysTo(Party, user)!.Value;
        // Goes to the day before the party: one day must be left and nothing running yet. One more
        // day has to start it.
        player.Pass((days - 1) * 24);
        Assert.Equal(1, EventCalendar.Current.DaysTo(Party, user));
        Assert.DoesNotContain(EventCalendar.Current.RunningFor(50), run => ActivityConfig.TypeOf(run) == Party);
        player.Pass(24);
        Assert.Contains(EventCalendar.Current.RunningFor(50), run => ActivityConfig.TypeOf(run) == Party);
        // Back at level 2 the party is out of reach, and the answer is null instead of a number.
        user.LevelStatus.Reset(2);
        Assert.Null(EventCalendar.Current.DaysTo(Party, user));
    }

    [Fact]
    public void A_run_that_ends_while_the_program_is_off_still_gets_its_closing_and_only_one()
    {
        const ActivityType Type = ActivityType.DailyEvent_LuckyStreak;
        using var player = new EventPlayer(Type);
        var id = ActivityManager.Instance.GetController(Type)!.GetConfig()!.Id;

        // The run ends during the five days the game is off, so its closing scene must come after
        // the next start.
        player.Restart(5 * 24);
        player.Tap("Btn_Play");
        player.Await(() => CutsceneManager.Current?.Has("E_LuckyStreak_End") == true);
        player.Settle();

        // Turns the clock back into the run. It must not come to life again, and its stored data
        // must still say closed.
        player.Restart(-5 * 24);
        player.Settle();
        Assert.Null(ActivityManager.Instance.GetController(Type));
        Assert.True(ActivityManager.Instance.GetActivityUserModel()!.GetActivityData(id)!.GetBool("isClosed", false));
    }

    /// <summary>
    /// From half a day to forty days behind, the run has to stay started.
    /// </summary>
    [Theory]
    [InlineData(-12)]
    [InlineData(-24 * 3)]
    [InlineData(-24 * 40)]
    public void A_clock_that_is_behind_does_not_end_a_run(int hours)
    {
        using var player = new EventPlayer(ActivityType.DailyEvent_Ducks);
        player.Restart(hours);
        player.Settle();
        Assert.Equal(ActivityStatus.Started, ActivityManager.Instance.GetActivityStatus(ActivityType.DailyEvent_Ducks));
    }

    [Theory]
    [InlineData(ActivityType.DailyEvent_Ducks)]
    [InlineData(ActivityType.DailyEvent_FoodTruck_A)]
    [InlineData(ActivityType.EasterDay)]
    public void A_run_that_a_clock_of_years_ago_has_ended_goes_on_once_it_is_right(ActivityType type)
    {
        // On these days another event began, which ended them, and there was no other egg hunt.
        const int NineYears = ((9 * 365) + 2) * 24;
        // The eggs are counted for all three types, so the same comparison serves the hunt and the
        // others.
        using var player = new EventPlayer(type);
        var eggs = HuntScriptSteps.Hidden().Count;
        player.Restart(-NineYears);
        player.Settle();
        player.ComeHome();
        Assert.NotEqual(ActivityStatus.Started, ActivityManager.Instance.GetActivityStatus(type));
        // Adds the same hours that were taken away, which puts the clock right. The run has to be
        // started again with as many eggs hidden as before.
        player.Restart(NineYears);
        player.Settle();
        Assert.Equal(
            (ActivityStatus.Started, eggs), (ActivityManager.Instance.GetActivityStatus(type), HuntScriptSteps.Hidden().Count));
    }

    [Fact]
    public void A_run_that_a_clock_a_year_ahead_has_begun_keeps_back_no_other_and_comes_again()
    {
        const ActivityType Type = ActivityType.DailyEvent_Balloon_A;
        const int Rota = EventCalendar.RotaDays * 24;
        using var player = new EventPlayer(Type);
        var first = Id();

        // Ahead, right again, at the next run, and when it really is a year later.
        foreach (var (hours, rotas) in (ReadOnlySpan<(int, int)>)[(13 * Rota, 13), (-12 * Rota, 1), (Rota, 2), (11 * Rota, 13)])
        {
            // Each jump starts from where the last one ended: 13 rotas ahead, 13 - 12 = 1, then 2,
            // then 2 + 11 = 13. The second value of each pair is this sum.
            player.Restart(hours);
            player.Settle();
            player.ComeHome();
            // Ids grow by 100 a day, so the distance from the first id tells which run was taken
            // up.
            Assert.Equal(first + (rotas * EventCalendar.RotaDays * 100), Id());
            Assert.Equal(ActivityStatus.Started, ActivityManager.Instance.GetActivityStatus(Type));
        }

        // The first run and the next have sent their letters meanwhile; that of the third comes tomorrow.
        Assert.Equal(["again1.mail.balloon", "mail.balloon"],
            MailManager.current.MailDatas.Where(mail => mail.ID == "Localmail_Balloon").Select(mail => mail.contentLangKey));

        static int Id() => ActivityManager.Instance.GetController(Type)!.GetConfig()!.Id;
    }

    [Fact]
    public void A_run_goes_on_after_a_restart_although_a_wrong_clock_has_shown_a_later_one()
    {
        using var player = new EventPlayer(LuckyStreakEvent.Kind);
        // The player begins in one run and goes back a whole rota into the one before, so the
        // later run is already known when the earlier one is played.
        player.Restart(-EventCalendar.RotaDays * 24);
        player.Settle();
        LuckyStreakEvent.Controller!.State.streakCount = 2;
        // This restart leaves the clock alone; the streak of 2 shows that the run was resumed and
        // not begun anew.
        player.Restart();
        player.Settle();
        Assert.True(LuckyStreakEvent.Controller?.State is { streakCount: 2, isClosed: false });
    }

    /// <summary>
    /// Easter Sundays: 5 April 2026, 28 March 2027, 25 April 2038, 18 April 2049, 19 April 2076. Days begin at three.
    /// </summary>
    [Theory]
    [InlineData("2026-03-22T03:00", "2026-04-05T02:59")]
    [InlineData("2027-03-14T03:00", "2027-03-28T02:59")]
    [InlineData("2038-04-11T03:00", "2038-04-25T02:59")]
    [InlineData("2049-04-04T03:00", "2049-04-18T02:59")]
    [InlineData("2076-04-05T03:00", "2076-04-19T02:59")]
    public void Eggs_are_hunted_in_the_two_weeks_before_Easter_and_no_ducks_hide_beside_them(string first, string last)
    {
        using var player = new EventPlayer(ActivityType.DailyEvent_Ducks, false);
        var start = DateTime.Parse(first, CultureInfo.InvariantCulture);
        var end = DateTime.Parse(last, CultureInfo.InvariantCulture);
        // The hunt starts with the game's day at three: a minute earlier it is off. At its end,
        // 02:59 on Easter Sunday still belongs to it and 03:00 does not.
        Assert.Equal((false, true), (IsOn(ActivityType.EasterDay, start.AddMinutes(-1)), IsOn(ActivityType.EasterDay, start)));
        Assert.Equal((true, false), (IsOn(ActivityType.EasterDay, end), IsOn(ActivityType.EasterDay, end.AddMinutes(1))));
        // Looks at three o'clock on each of the fourteen days.
        for (var day = start; day < end; day = day.AddDays(1)) Assert.False(IsOn(ActivityType.DailyEvent_Ducks, day));

        bool IsOn(ActivityType type, DateTime local)
        {
            // The dates are local times, so they are converted with the zone of the game's clock
            // before it is set. The calendar is asked directly, without a restart.
            player.World.Clock.UtcNow = TimeZoneInfo.ConvertTimeToUtc(local, player.World.Clock.Zone);
            return EventCalendar.Current.RunningFor(50).Any(run => ActivityConfig.TypeOf(run) == type);
        }
    }

    [Fact]
    public void The_saving_pot_has_no_goodbye_that_others_would_wait_for()
    {
        using var player = new EventPlayer(SaveMoneyEvent.Kind);
        // Two weeks on, the pot's run is over and the lucky streak is due. It has to start at this
        // arrival; a closing scene of the pot would have put it off.
        player.Restart(14 * 24);
        player.Settle();
        Assert.Equal(ActivityStatus.Started, ActivityManager.Instance.GetActivityStatus(LuckyStreakEvent.Kind));
    }

    [Fact]
    public void The_truck_waits_until_the_player_has_met_its_driver()
    {
        using var player = new EventPlayer(ActivityType.DailyEvent_FoodTruck_A);
        Assert.Equal(ActivityStatus.Started, ActivityManager.Instance.GetActivityStatus(ActivityType.DailyEvent_FoodTruck_A));
        // Makes sure that this task is the one that brings in C5; otherwise undoing it below would
        // prove nothing.
        Assert.Contains(TaskConfig.Current.GetItem("T_EntranceMendFloor")!.UnLockCharactors, id => id == "C5");
        // The present run is removed and the task set back to Build. A rota later the truck is due
        // again but must not start.
        ActivityManager.Instance.GetController(ActivityType.DailyEvent_FoodTruck_A)!.Kill();
        EventPlayer.User.GetTaskInfo("T_EntranceMendFloor").SetStatus(orvel.game.TaskStatus.Build, false);
        player.Restart(EventCalendar.RotaDays * 24);
        player.Settle();
        Assert.NotEqual(ActivityStatus.Started, ActivityManager.Instance.GetActivityStatus(ActivityType.DailyEvent_FoodTruck_A));
    }

    [Fact]
    public void The_egg_hunt_waits_until_the_player_has_met_who_hunts_with_him()
    {
        using var player = new EventPlayer(ActivityType.EasterDay);
        var hunt = EasterDayActivityController.Current!;
        var task = EventPlayer.User.GetTaskInfo(hunt.config.Tasks[0]);
        // Puts the hunt back to its beginning and its first task to Active, as if the meeting had
        // not yet happened.
        hunt.userModel.Reset();
        task.SetStatus(orvel.game.TaskStatus.Active, false);
        player.Restart();
        player.Settle();
        // Opened but not Started: the hunt is due, yet waits for the task.
        Assert.Equal(ActivityStatus.Opened, ActivityManager.Instance.GetActivityStatus(ActivityType.EasterDay));
        Assert.False(EasterDayActivityController.Current!.userModel.isCloseCutsceneFinished);

        // The task is looked up again by its id, since a restart lies between this and the first
        // lookup.
        EventPlayer.User.GetTaskInfo(task.Id).SetStatus(orvel.game.TaskStatus.Finish, false);
        player.Restart();
        player.Settle();
        Assert.True(EasterDayActivityController.Current is { userModel: { isOpenCutsceneFinished: true, timeLeft: > 0 } });
    }

    /// <summary>
    /// With the last meeting finished the party runs alone. While it is still Active the calendar
    /// lists the truck as well, so there is something to play meanwhile.
    /// </summary>
    [Theory]
    [InlineData(orvel.game.TaskStatus.Finish, "Summer_Event_A")]
    [InlineData(orvel.game.TaskStatus.Active, "Summer_Event_A DailyEvent_FoodTruck_A")]
    public void The_truck_comes_while_the_beach_party_has_to_wait(orvel.game.TaskStatus lastMeeting, string running)
    {
        using var player = new EventPlayer(ActivityType.Summer_Event_A, false);
        TestPublisher.Switch(false);
        EventPlayer.User.GetTaskInfo("T_GardenLibraryCutIvy").SetStatus(lastMeeting, false);
        Assert.Equal(running, string.Join(' ', EventCalendar.Current.RunningFor(50).Select(run => ActivityConfig.TypeOf(run))));
    }

    [Fact]
    public void The_egg_hunt_opens_by_itself_outlives_a_restart_and_is_closed_after_a_long_absence()
    {
        using var player = new EventPlayer(ActivityType.EasterDay);
        Assert.Equal(7, HuntScriptSteps.Hidden().Count);
        EasterDayActivityController.Current!.AddOneAgg();
        // One day later the hunt goes on with the egg already found.
        player.Restart(24);
        player.Settle();
        Assert.True(EasterDayActivityController.Current is { userModel.eggsCount: 1 }
            && EasterDayActivityEntry.Instance is { Object.IsActive: true });

        // Twenty days are longer than the two weeks of the hunt, so the next start has to show its
        // end and leave no egg hidden.
        player.Restart(20 * 24);
        player.Tap("Btn_Play");
        player.Await(() => CutsceneManager.Current?.Has("E_EasterEnd") == true);
        player.Settle();
        Assert.Empty(HuntScriptSteps.Hidden());
    }

    [Fact]
    public void Of_several_new_events_one_comes_at_each_arrival_and_none_beside_a_goodbye()
    {
        using var player = new EventPlayer(ActivityType.DailyEvent_Ducks);
        player.Restart(24);
        player.Settle();
        Assert.Equal("DailyEvent_LuckyStreak DailyEvent_Ducks", Started());

        // Three days later both events are over. This arrival belongs to their goodbyes, so
        // nothing new has started; the toy car comes at the next one.
        player.Restart(3 * 24);
        player.Settle();
        Assert.Equal("", Started());
        player.ComeHome();
        Assert.Equal("ToyCarEvent", Started());

        // Sorts by the value of the enum and not by name, which is why the lucky streak stands
        // before the ducks in the expected text.
        static string Started() => string.Join(' ', ActivityManager.Instance.Controllers.Keys
            .Where(type => ActivityManager.Instance.GetActivityStatus(type) == ActivityStatus.Started).Order());
    }

    /// <summary>
    /// Every row is judged beside one for ducks on days 1 to 3. The faults are a type that does not
    /// exist, Easter on a fixed day, a start on day 28, a length of 0, a run from 26 that would
    /// reach day 28, and ducks that follow directly on ducks.
    /// </summary>
    [Theory]
    [InlineData("""{"type":"Ducks","day":9,"days":2}""")]
    [InlineData("""{"type":"EasterDay","day":9,"days":2}""")]
    [InlineData("""{"type":"ToyCarEvent","day":28,"days":2}""")]
    [InlineData("""{"type":"ToyCarEvent","day":9,"days":0}""")]
    [InlineData("""{"type":"ToyCarEvent","day":26,"days":3}""")]
    [InlineData("""{"type":"DailyEvent_Ducks","day":4,"days":3}""")]
    public void A_bad_row_is_a_fault(string row) => Assert.NotNull(new CalendarRow(CustomJSON.Deserialize(row, false)!).Fault(
        [new(CustomJSON.Deserialize("""{"type":"DailyEvent_Ducks","day":1,"days":3}""", false)!)]));
}
