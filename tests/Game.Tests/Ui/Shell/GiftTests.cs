/*
 * Follows rewards from the moment they are booked to the moment the player sees them arrive. The
 * purse changes first, and the windows still show the old amounts until the player collects. So
 * the tests compare the stored values with the labels before and after that tap.
 */
namespace Game.Tests.Ui.Shell;

public sealed class GiftTests : ShellTestBase
{
    /// <summary>
    /// Passed levels are nextLevel less 1, held at the goal: 8 gives 7 of 10, a share of 0.7. With
    /// one gift collected the goal is 30, so 10 gives 0.333. When both are taken, the last goal
    /// stays, and 39 passed levels count as 30.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 10, 0)]
    [InlineData(0, 8, 7, 10, 0.7)]
    [InlineData(0, 11, 10, 10, 1)]
    [InlineData(1, 11, 10, 30, 0.333)]
    [InlineData(2, 40, 30, 30, 1)]
    public void The_way_to_the_next_gift_counts_passed_levels(int collected, int nextLevel, int grade, int goal, double share)
    {
        LevelAward[] gifts = [new(10, 1, 1, 1), new(30, 1, 1, 1)];
        var progress = StarGift.Progress(gifts, collected, nextLevel);
        Assert.Equal((grade, goal), (progress.Grade, progress.Goal));
        Assert.Equal(share, progress.Share, 0.001);
    }

    [Fact]
    public void A_gift_is_given_once_and_flies_to_the_purse()
    {
        var gift = OrvelCnfManager.Instance.getLevelAwards()[0];
        var coins = User.Cash;
        Player.Tap("BTN_StarGift");
        World.Run(0.7);
        var window = Windows.GetWindow<Popup_AwardStar>(Popup_AwardStar.NAME, WindowLayer.PopUp)!;
        // The first click books the coins at once, the second must add nothing.
        window.btn_Get.Click();
        window.btn_Get.Click();
        Assert.Equal((coins + gift.coinCount, 1), (User.Cash, User.StarAwardIndex));

        World.Run(2.5);
        var award = Windows.GetWindow<PopUp_Award>(PopUp_Award.NAME, WindowLayer.PopUp)!;
        // Still the amount from before the gift; it catches up with the purse only after the tap
        // on collect.
        Assert.Equal(coins, award.TB_Gold.Value);
        Player.Tap("BtnCollect");
        World.Run(1.5);
        Assert.Equal(User.Cash, award.TB_Gold.Value);
        World.Run(3);
        Assert.False(award.Exists());
        Assert.True(Player.CanTap("BTN_Options"), "The bars have not come back.");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(25)]
    public void Coins_and_star_of_a_won_level_count_once_they_are_collected_and_the_road_goes_on(int reward)
    {
        // Stars and coins are added before the window opens, so it must show the state before the
        // win: the cash less the reward, and 2 of the 3 stars.
        User.StarInfo.AddStar(3, TrackGotSource.PassLevel);
        User.AddCash(reward, TrackGotSource.LevelReward);
        GameManager.Instance.CurrLevelStatus = User.LevelStatus;
        Windows.OpenPopUp<PopUp_LevelWin>(PopUp_LevelWin.NAME)!.InitByRewardCoinCount(reward);
        World.Run(0.1);
        Assert.True(Player.Until("BTN_Collect"));
        World.Run(0.5);
        var window = Windows.GetWindow<PopUp_LevelWin>(PopUp_LevelWin.NAME, WindowLayer.PopUp)!;
        Assert.Equal($"{User.Cash - reward}", window.TB_CoinTotal.Text);
        Assert.Equal("2", window.TB_StarTotal.Text);
        Player.Tap("BTN_Collect");
        // With a reward of 0 this holds at once, but the star still has to be counted and the road
        // made ready.
        Assert.True(Player.Until(() => window.TB_CoinTotal.Text == $"{User.Cash}"));
        Assert.True(Player.Until(() => window.TB_StarTotal.Text == "3"));
        Assert.True(Player.Until(() => GameManager.Instance.IsReadyShowStarAct));
    }
}
