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
    public void A_player_in_an_event_can_win_lose_and_come_back()
    {
        using var player = new EventPlayer(ActivityType.DailyEvent_LuckyStreak);
        player.WinLevel();
        player.LoseLevel();
        player.Restart();
        player.Settle();
        Assert.Equal(12, EventPlayer.User.CurrMaxLevel);
        Assert.NotEmpty(ActivityManager.Instance.GetActivityConfigDataModel().Definitions);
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
