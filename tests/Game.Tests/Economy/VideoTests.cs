/*
 * Checks when a video may be offered, what it pays and how its counts run out and return. Some
 * tests go through the scripted store, others call ShowOver on a button directly, as if a video
 * had just ended, and then look at coins, counts and boxes. Time is moved with World.Run for short
 * waits and with Pass for hours. The limits come from the player's videoAdsModel, which the tests
 * set before they ask.
 */
namespace Game.Tests.Economy;

public sealed class VideoTests : EconomyTestBase
{
    [Theory]
    [InlineData(ServiceAnswer.Success, true)]
    [InlineData(ServiceAnswer.Cancelled, false)]
    [InlineData(ServiceAnswer.Failed, false)]
    public void Only_a_video_that_was_seen_to_its_end_earns_its_reward(ServiceAnswer end, bool isEarned)
    {
        var answers = new List<bool>();
        BrumeVideoAds.Instance.Show(answers.Add, BrumeVideoAds.PLACEMENT_EXTRA_TASKS);
        Store.Answer(end);
        // The answer is not passed on within the store's call but a moment later, while the world
        // runs.
        Assert.Empty(answers);
        World.Run(0.3);
        Assert.Equal([isEarned], answers);
    }

    /// <summary>
    /// One load has been asked for by second 59, and the second follows after the minute. At 59 +
    /// 70 = 129 seconds a further minute has gone by, yet there is no third.
    /// </summary>
    [Fact]
    public void A_video_that_could_not_be_loaded_is_asked_for_again_once_after_a_minute()
    {
        var sdk = new EmptySdk();
        World.SetSingle<IVideoSdk>(sdk);
        new SceneObject("Videos").AddComponent<BrumeVideoAds>().OnAdEventReceived("LOADREWARDEDFAILED");

        World.Run(59);
        Assert.Equal(1, sdk.Loads);
        World.Run(70);
        Assert.Equal(2, sdk.Loads);
    }

    [Fact]
    public void Counts_start_anew_when_their_window_ends_and_a_clock_set_back_does_not_stretch_it()
    {
        var counts = User.videoAdsModel;
        World.Step(Frame);
        Assert.True(counts.nextResetTimeTotal < 1);
        User.LevelStatus.Reset(50);
        World.Step(Frame);
        counts.remainCountTotal = 0;

        // The clock goes back 100 hours and then forward 21, so it still stands 79 hours before
        // the start. The count must be full again all the same: the wait is measured from the
        // clock that was set back.
        Pass(-100);
        Assert.Equal(0, counts.remainCountTotal);
        Pass(21);
        Assert.Equal(VideoAdsConfig.Current.totalShowCountMax, counts.remainCountTotal);
    }

    /// <summary>
    /// All obstacles stand at the beginning, and each cure removes the one that was just named. So
    /// the order of the cures is the order in which the button checks its reasons, and a new reason
    /// needs its cure at the same place.
    /// </summary>
    [Fact]
    public void A_button_names_the_first_reason_against_its_video()
    {
        var button = AddTaskButton();
        var reasons = new List<string>();
        User.videoAdsModel.adsConfigIndex = 0;
        User.videoAdsModel.remainCountTask = 0;
        User.adsPaid = true;
        Store.HasVideos = false;
        Action[] cures =
        [
            () => TimeManager.Instance.IsConnectActive = true, () => Store.HasVideos = true, () => User.LevelStatus.Reset(50),
            () => User.adsPaid = false, () => World.Clock.UtcNow = World.Clock.UtcNow.AddDays(8),
            () => AdsButtonTask.forceShow = true,
        ];
        foreach (var cure in cures)
        {
            Assert.False(button.CheckVisible());
            reasons.Add($"{button.hideReason}");
            cure();
        }

        Assert.Equal(
            "NetworkNotReachable NotReady LevelNotEnough HasPaid InstallDayLimit CountEnough", string.Join(' ', reasons));
        Assert.True(button.CheckVisible());
    }

    [Fact]
    public void The_coins_of_a_video_reach_the_counter_when_they_are_collected()
    {
        var left = User.videoAdsModel.remainCountTask;
        var coins = VideoAdsConfig.Current.taskCoinsReward;
        AddTaskButton().ShowOver(true);
        // The saved player must own the coins before they are collected. Only the counter on the
        // screen holds them back, so an end of the program here costs nothing.
        UserDataFile.Instance.Flush();
        Assert.Equal(500 + coins, UserDataFile.Instance.Load(out _).Cash);
        World.Run(1);
        Assert.Equal(coins, UserInfo.Current!.goldPropertyView.DelayInfo.Sum(gain => gain.Value));

        Press("buttonCollect");
        World.Run(2);

        Assert.Equal((500 + coins, left - 1), (User.Cash, User.videoAdsModel.remainCountTask));
        Assert.Empty(UserInfo.Current.goldPropertyView.DelayInfo);
        Assert.Null(Shown<VideoAdsRewardBox>());
    }

    /// <summary>
    /// The first video has already paid when the second starts. If that one is seen, the box stays
    /// and two rewards are collected; if not, the box closes without a press and the first reward
    /// remains.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_more_video_in_the_reward_box_pays_again_and_a_broken_one_closes_it(bool isSeen)
    {
        AddTaskButton().ShowOver(true);
        World.Run(1);
        var another = Shown<VideoAdsRewardBox>()!._adsButton;

        another.ShowAds();
        World.Run(3);
        another.ShowOver(isSeen);
        World.Run(2);
        if (isSeen) Press("buttonCollect");
        World.Run(2);

        Assert.Equal(500 + (VideoAdsConfig.Current.taskCoinsReward * (isSeen ? 2 : 1)), User.Cash);
        Assert.Empty(UserInfo.Current!.goldPropertyView.DelayInfo);
        Assert.Null(Shown<VideoAdsRewardBox>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_kind_of_button_pays_and_counts_only_for_a_video_that_was_seen(bool isSeen)
    {
        var counts = User.videoAdsModel;
        var build = new TaskInfo(User, "Build") { SBuildTime = 10000 };
        var paid = isSeen ? 1 : 0;
        // Fixes the row of the table and fills the counts to 10, 3, 4 and 1, on which the numbers
        // below rest.
        counts.adsConfigIndex = 0;
        counts.Reset();
        var lives = User.EnergyStatus.Energy;
        var buttons = VideoButtonsDemo.AddButtons(UIManager.Instance.GetHolderByType(UIHolderType.HUD), build);

        foreach (var button in buttons) button.ShowOver(isSeen);
        World.Run(2);

        // Five buttons take one each from the total, so a seen video leaves 10 - 5 = 5, and 2, 3
        // and 0 of the single kinds. Unseen ones leave the counts full.
        Assert.Equal((10 - (5 * paid), 3 - paid, 4 - paid, 1 - paid),
            (counts.remainCountTotal, counts.remainCountEnergy, counts.remainCountBuildingSpeedUp, counts.remainCountLevelWin));
        // Seen videos bring 50 coins and one life and take an hour off the building time: 10000 -
        // 3600 = 6400.
        Assert.Equal(
            (500 + (50 * paid), lives + paid, 10000L - (3600 * paid)), (User.Cash, User.EnergyStatus.Energy, build.SBuildTime));
        Assert.Equal((isSeen, !isSeen), (counts.nextResetTimeAdd5 > 0, Shown<AlertNoAds>() != null));
    }

    /// <summary>
    /// The lesson comes only at the exact level and only for a player who has not paid. Asking is
    /// not free of effects: a satisfied condition also sets forceShow and empties the last
    /// completed task, which must not happen in the other cases.
    /// </summary>
    [Theory]
    [InlineData(0, false, true)]
    [InlineData(1, false, false)]
    [InlineData(-1, false, false)]
    [InlineData(0, true, false)]
    public void The_lesson_about_videos_comes_at_their_level_and_clears_the_list_for_them(
        int levelsLater, bool hasPaid, bool comes)
    {
        User.LevelStatus.Reset(VideoAdsConfig.Current.taskUnlockLevel + levelsLater);
        User.adsPaid = hasPaid;
        User.taskLastAndNewState.LastCompleteTask = "T_EntranceSweep";
        var condition = new SceneObject("Lesson").AddComponent<UserModelConditionLevelVideoAds>();
        Assert.Equal((false, comes), (condition.IsSatisfy(null), condition.IsSatisfy(User)));
        Assert.Equal((comes, comes), (AdsButtonTask.forceShow, User.taskLastAndNewState.LastCompleteTask.Length == 0));
    }

    [Fact]
    public void The_word_that_there_is_no_video_can_be_closed()
    {
        Boxes.ShowNoVideoAdsBox();
        Press("Alert_NoAds/Content/CloseButton");
        Assert.Null(Shown<AlertNoAds>());
    }

    private static AdsButtonTask AddTaskButton()
    {
        var button = new SceneObject("Row").AddButton("Video", null, 0, 0, 10, 10).Object;
        return button.AddComponent(new AdsButtonTask { _content = button });
    }

    /// <summary>
    /// Negative hours set the clock back. The frame after lets the counts notice the new time.
    /// </summary>
    private void Pass(int hours)
    {
        World.Clock.UtcNow = World.Clock.UtcNow.AddHours(hours);
        World.Step(Frame);
    }

    private sealed class EmptySdk : IVideoSdk
    {
        public int Loads { get; private set; }

        public bool IsReady => false;

        public void Start(string key, Action<string> receiver)
        {
        }

        public void Load() => Loads++;

        /// <summary>
        /// No video is ever ready here, so a call that tries to play one makes the test fail.
        /// </summary>
        public void Show(string placement) => throw new NotSupportedException();
    }
}
