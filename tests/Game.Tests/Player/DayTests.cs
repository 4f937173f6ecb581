namespace orvel.game.Tests.Player;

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
        Assert.Equal(0, wins.DailyPassLevelCount);
        now = now.AddDays(1);
        Assert.Equal(4, wins.DailyPassLevelCount);
        now = now.AddDays(1);
        Assert.Equal(4, wins.DailyPassLevelCount);
        World.Run(12);
        Assert.Equal(1, days);
    }

    [Fact]
    public void Statistics_are_posted_only_to_a_host()
    {
        var posts = new List<string>();
        var statistics = StatisticsManager.Instance;
        statistics.Post = (address, form) =>
        {
            posts.Add($"{address} {string.Join('&', form.Select(field => $"{field.Key}={field.Value}"))}");
            return Task.FromResult("ok");
        };
        User.ReduceProp(PropsType.Spoon, 3, TrackGotSource.none);
        Assert.Empty(posts);
        statistics.Host = "http://stats";
        statistics.AppId = 5;
        User.ReduceStartProp(StartPropType.Stripe, 3, TrackGotSource.none);
        statistics.startUploadStartLevelVer(12);
        Assert.Equal(
            ["http://stats//api/Dot/LevelPopCountVer appid=5&uid=&level_id=1&version=&pop_name=Stripe&pop_num=3",
             "http://stats//api/Dot/StartLevelVer appid=5&uid=&level_id=12&level_name=level_12&version="], posts);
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
        now = now.AddDays(-30);
        Assert.True(videos.CheckUnlockLimit());
        now = now.AddDays(7.5);
        Assert.False(videos.CheckUnlockLimit());
        now = now.AddDays(-7);
        Assert.False(videos.CheckUnlockLimit());
    }
}
