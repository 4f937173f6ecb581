namespace Game.Tests.Events;

public sealed class CalendarTests
{
    [Fact]
    public void There_is_always_an_event_never_more_than_two_and_each_run_has_its_own_id()
    {
        using var player = new EventPlayer(ActivityType.DailyEvent_SaveMoney, false);
        var ids = new HashSet<int>();
        for (var day = 0; day < 2 * EventCalendar.RotaDays; day++, player.Pass(24))
        {
            var running = EventCalendar.Current.RunningFor(50).ToList();
            Assert.InRange(running.Count, 1, 2);
            Assert.Contains(running, run => !run.GetBool("needsStore", false));
            Assert.All(running, run => Assert.Equal(run.ToString(), EventCalendar.Current.Find(ActivityConfig.IdOf(run))?.ToString()));
            ids.UnionWith(running.Select(ActivityConfig.IdOf));
        }

        Assert.InRange(ids.Count, 2 * EventCalendar.Current.Rows.Count, (2 * EventCalendar.Current.Rows.Count) + 2);
        Assert.Empty(EventCalendar.Current.RunningFor(10));
    }

    [Fact]
    public void A_run_that_ends_while_the_program_is_off_still_gets_its_closing_and_only_one()
    {
        const ActivityType Type = ActivityType.DailyEvent_LuckyStreak;
        using var player = new EventPlayer(Type);
        var id = ActivityManager.Instance.GetController(Type)!.GetConfig()!.Id;

        player.Restart(5 * 24);
        player.Tap("Btn_Play");
        player.Await(() => CutsceneManager.Current?.Has("E_LuckyStreak_End") == true);
        player.Settle();

        player.Restart(-5 * 24);
        player.Settle();
        Assert.Null(ActivityManager.Instance.GetController(Type));
        Assert.True(ActivityManager.Instance.GetActivityUserModel()!.GetActivityData(id)!.GetBool("isClosed", false));
    }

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
            player.Restart(hours);
            player.Settle();
            Assert.Equal(first + (rotas * EventCalendar.RotaDays * 100), Id());
            Assert.Equal(ActivityStatus.Started, ActivityManager.Instance.GetActivityStatus(Type));
        }

        // The first run and the next have sent their letters meanwhile; that of the third comes tomorrow.
        Assert.Equal(2, MailManager.current.MailDatas.Count(mail => mail.ID == "Localmail_Balloon"));

        static int Id() => ActivityManager.Instance.GetController(Type)!.GetConfig()!.Id;
    }

    [Fact]
    public void A_run_goes_on_after_a_restart_although_a_wrong_clock_has_shown_a_later_one()
    {
        using var player = new EventPlayer(LuckyStreakEvent.Kind);
        player.Restart(-EventCalendar.RotaDays * 24);
        player.Settle();
        LuckyStreakEvent.Controller!.State.streakCount = 2;
        player.Restart();
        player.Settle();
        Assert.True(LuckyStreakEvent.Controller?.State is { streakCount: 2, isClosed: false });
    }

    [Theory]
    [InlineData("""{"type":"Ducks","day":9,"days":2}""")]
    [InlineData("""{"type":"EasterDay","day":9,"days":2}""")]
    [InlineData("""{"type":"ToyCarEvent","day":28,"days":2}""")]
    [InlineData("""{"type":"ToyCarEvent","day":9,"days":0}""")]
    [InlineData("""{"type":"DailyEvent_Ducks","day":26,"days":3}""")]
    public void A_bad_row_is_a_fault(string row) => Assert.NotNull(new CalendarRow(CustomJSON.Deserialize(row, false)!).Fault(
        [new(CustomJSON.Deserialize("""{"type":"DailyEvent_Ducks","day":1,"days":3}""", false)!)]));
}
