/*
 * Tests what depends on the calendar: the start of a day, daily wins, the daily bonus, unlimited
 * lives and the wait before videos. Most tests replace World.Clock.Calendar with a lambda over a
 * local variable, so assigning that variable moves the game's clock. Several then set the clock
 * wrong and right again, because stamps written under a wrong clock must neither block the player
 * nor cost them anything. Where a test takes a restarts flag, the same must hold after saving and
 * loading.
 */
namespace Game.Tests.Player;

public sealed class DayTests : UserTestBase
{
    [Theory]
    [InlineData("2026-05-01 02:59", "2026-05-01 03:00", true)]
    [InlineData("2026-05-01 03:00", "2026-05-02 02:59", false)]
    [InlineData("2024-12-31 02:00", "2025-01-01 02:00", true)]
    [InlineData("2026-05-03 12:00", "2026-05-01 12:00", false)]
    public void A_day_begins_at_three_in_the_morning(string last, string now, bool isNew)
    {
        static DateTime Time(string text) => DateTime.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
        // With false as the last argument, a clock that went backwards is no new day. With true it
        // is, as in the fourth case, where now lies two days before last.
        Assert.Equal(isNew, TimeManager.IsCrossDay(Time(now), Time(last), false));
        Assert.Equal(isNew || Time(now) < Time(last), TimeManager.IsCrossDay(Time(now), Time(last), true));
    }

    [Fact]
    public void The_last_day_with_wins_is_remembered()
    {
        var now = new DateTime(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);
        World.Clock.Calendar = () => now;
        var days = 0;
        EventManager.RegisterEvent(TimeManager.LocalCrossDayEvent, () => days++);
        TimeManager.Instance.Init();
        var wins = User.GetDataModel<DailyPassLevelCountUserModel>()!;
        for (var i = 0; i < 4; i++) wins.OnPassLevel();
        // The property gives the wins of the last day that had some, not today's. It is 0 while
        // the four are being won, 4 the next day, and still 4 after a day without wins.
        Assert.Equal(0, wins.DailyPassLevelCount);
        now = now.AddDays(1);
        Assert.Equal(4, wins.DailyPassLevelCount);
        now = now.AddDays(1);
        Assert.Equal(4, wins.DailyPassLevelCount);
        // The calendar has moved two days by now, yet the event must be raised once only.
        World.Run(12);
        Assert.Equal(1, days);
    }

    [Fact]
    public void The_daily_bonus_is_due_once_a_day_by_the_servers_time_alone()
    {
        var bonus = User.dailybonus;
        Assert.False(bonus.Check());

        TimeManager.Instance.SetServerTime(User.InstallTime + 60);
        Assert.True(bonus.Check());
        bonus.Claim([new(SysteItemType.Diamond, 0, 5)]);
        Assert.Equal((false, 2), (bonus.Check(), bonus.dayIndex));

        // This is 86340 seconds after the claim, less than 24 hours, so the bonus follows the day
        // and not a full day's wait.
        TimeManager.Instance.SetServerTime(User.InstallTime + 86400);
        Assert.True(bonus.Check());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clock_that_was_ahead_keeps_nothing_back_once_it_is_right(bool restarts)
    {
        var right = World.Clock.UtcNow;
        World.Clock.Calendar = () => right.AddDays(30);
        LocalServer.Instance.Init();
        // The user is created while the clock is 30 days ahead, so the install time and the stamps
        // below lie in the future once it is put right.
        var user = GameManager.Instance.User = UserModel.Create(true);
        var painting = user.GetTaskInfo("T_Paint");
        painting.SetStatus(TaskStatus.Build, false);
        painting.SBuildTime = TimeUtil.GetUTCTimestamp(true);
        user.dailybonus.Claim([new(SysteItemType.Diamond, 0, 5)]);
        user.GetDataModel<DailyPassLevelCountUserModel>()!.OnPassLevel();
        user.EnergyStatus.UpdateLastFreeVideoStatus();
        MailManager.current.UpdateLastOpenMailBoxTime();
        World.Step(0.02);
        GameManager.Instance.SaveData();

        World.Clock.Calendar = () => right;
        if (restarts) GameManager.Instance.InitUser();
        World.Step(0.02);
        user = GameManager.Instance.User!;
        // The painting has 60 seconds to go instead of 30 days more, and the bonus claimed under
        // the wrong clock still counts as today's.
        Assert.Equal((60, false), (user.GetTaskInfo("T_Paint").SecondsLeft, user.dailybonus.Check()));
        Assert.InRange(user.EnergyStatus.LastFreeVideoTime, 0, TimeUtil.GetUTCTimestamp());
        Assert.InRange(user.InstallTime, 0, TimeUtil.GetUTCTimestamp());

        // The lambda reads this variable, so the clock moves on one day. What was used up must now
        // be due again.
        right = right.AddDays(1);
        World.Step(0.02);
        Assert.True(user.dailybonus.Check() && MailManager.current.IsNewDay());
        Assert.Equal(1, user.GetDataModel<DailyPassLevelCountUserModel>()!.DailyPassLevelCount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clock_that_was_behind_takes_no_unlimited_time_once_it_is_right(bool restarts)
    {
        var time = World.Clock.UtcNow;
        World.Clock.Calendar = () => time;
        GameManager.Instance.User = UserModel.Create(true);
        GameManager.Instance.User.EnergyStatus.AddUnLimitTime(7200);
        GameManager.Instance.User.EnergyStatus.UpdateUnlimitedEnergyTime();
        // Each pair is a clock step in days and the seconds that must be left. Three days back
        // take nothing, so 7200 stay. Three days and a minute forward take only the minute,
        // leaving 7140, and one more minute leaves 7080.
        foreach (var (days, left) in (ReadOnlySpan<(int, int)>)[(-3, 7200), (3, 7140), (0, 7080)])
        {
            time = time.AddDays(days).AddMinutes(days < 0 ? 0 : 1);
            if (restarts)
            {
                GameManager.Instance.SaveData();
                GameManager.Instance.InitUser();
            }

            GameManager.Instance.User!.EnergyStatus.RecoverLife(restarts);
            Assert.Equal(left, GameManager.Instance.User.EnergyStatus.UnLimitEnergyRemainTime);
        }
    }

    [Theory]
    [InlineData("1a", 1)]
    [InlineData("30", 0)]
    [InlineData("2b", 2)]
    public void New_players_are_put_into_groups_for_videos_and_see_none_at_first(string id, int group)
    {
        CommonConfig.InitCommonValue("VideoAdsNewPlayerGroups", Json("[1, 2, 3]"));
        User.devId = id;
        var videos = User.videoAdsModel;
        videos.RandomAdsConfigIndex();
        Assert.Equal(group, videos.adsConfigIndex);

        var now = World.Clock.UtcNow;
        World.Clock.Calendar = () => now;
        Assert.True(videos.CheckUnlockLimit());
        // True means that videos are still locked. Going back 30 days must not add 30 days to the
        // wait: 7.5 days later they unlock, though the clock is still 22.5 days short of where it
        // began.
        now = now.AddDays(-30);
        Assert.True(videos.CheckUnlockLimit());
        now = now.AddDays(7.5);
        Assert.False(videos.CheckUnlockLimit());
        // Only half a day after the set-back time again, but an unlock that has happened is not
        // taken back.
        now = now.AddDays(-7);
        Assert.False(videos.CheckUnlockLimit());
    }
}
