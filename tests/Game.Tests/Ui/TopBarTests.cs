/*
 * Checks the bar of coins, lives and stars: what figure each counter shows while a gain is still
 * on its way, and which counters are visible. The model is credited at once, and the bar subtracts
 * the gains that have not landed, so tests change the user, register a delay and compare the text
 * as the world runs. Visibility follows a base setting with requests stacked on top of it. Both
 * time formats are tested as plain functions.
 */
using System.Numerics;

namespace Game.Tests.Ui;

public sealed class TopBarTests : BoxTestBase
{
    private readonly UserModel _user;

    public TopBarTests()
    {
        _user = GameManager.Instance.User = UserModel.Create(true);
        // Lives begin at the maximum, so a delayed gain of MaxEnergy + 1 is more than the player
        // has.
        _user.EnergyStatus.FullEnergy();
    }

    private static UserInfo Bar => UserInfo.Current!;

    [Fact]
    public void A_gain_is_seen_when_it_lands_and_its_counter_only_until_then()
    {
        var coins = _user.Cash;
        _user.AddCash(100, TrackGotSource.none);
        // The 100 coins are already in the model. Delays of 60 and 40 hide all of them, so the
        // text starts at the old sum, shows 60 more after 0.5 seconds and the full sum after 1.
        Bar.AddDelayInfo(SysteItemType.Diamond, 60, 0.5f);
        Bar.AddDelayInfo(SysteItemType.Diamond, 40, 1);
        var landed = 0;
        Bar.goldPropertyView.onDelayComplete += () => landed++;
        World.Run(0.3);
        Assert.Equal($"{coins}", Bar.goldPropertyView.text.Text);
        Assert.Equal((true, false, false), Shown);

        World.Run(0.4);
        Assert.Equal(($"{coins + 60}", 1), (Bar.goldPropertyView.text.Text, landed));
        World.Run(0.8);
        Assert.Equal(($"{coins + 100}", 2), (Bar.goldPropertyView.text.Text, landed));
        // With nothing left to land, the counter that the delays brought in goes away again.
        Assert.Equal((false, false, false), Shown);
    }

    [Fact]
    public void A_held_gain_waits_to_be_released_and_calls_for_no_counter()
    {
        _user.StarInfo.Base = 150;
        Bar.SetBase(new(true));
        Assert.Equal("99+", Bar.starPropertyView.text.Text);
        _user.StarInfo.Base = 5;
        // 5 stars less the 2 held back show as 3. The third argument holds the gain, so it
        // outlasts its 1 second, and HasDelayInfo does not count it.
        var held = Bar.starPropertyView.AddDelayInfo(1, 2, true);
        World.Run(2);
        Assert.Equal(("3", false), (Bar.starPropertyView.text.Text, Bar.starPropertyView.HasDelayInfo));
        Assert.True(Bar.starPropertyView.RemoveDelayInfo(held));
        // A handle works once: the second removal finds nothing and reports false, so the stars
        // are not added twice.
        Assert.False(Bar.starPropertyView.RemoveDelayInfo(held));
        Assert.Equal("5", Bar.starPropertyView.text.Text);
    }

    [Fact]
    public void A_gain_that_is_spent_before_it_lands_leaves_its_counter_at_0()
    {
        Bar.SetBase(new(true));
        // More is held back than the player owns: the difference would be -50 coins and -1 life,
        // and both texts stop at 0.
        Bar.AddDelayInfo(SysteItemType.Diamond, _user.Cash + 50, 1);
        Bar.AddDelayInfo(SysteItemType.Energy, EnergyStatus.MaxEnergy + 1, 1);
        var lives = (EnergyPropertyView)Bar.energyPropertyView;
        Assert.Equal(("0", "0"), (Bar.goldPropertyView.text.Text, lives.heartNum.Text));
    }

    [Fact]
    public void What_flies_to_a_counter_that_is_still_coming_in_aims_at_its_place()
    {
        var stars = Bar.starPropertyView;
        var rest = stars.GetPropFlyTargetPos();
        Assert.Equal(stars._iconUI.Position, rest);
        // Shifting the view by 200 stands for a counter that is still sliding in. The icon moves
        // with it, but the target must stay at the resting place, or things would fly to where the
        // counter no longer is.
        Bar.starView.effectView!.LocalPosition += new Vector3(0, 200, 0);
        Assert.Equal(rest.Y, stars.GetPropFlyTargetPos().Y, 0.001);
        Assert.NotEqual(rest.Y, stars._iconUI.Position.Y, 0.001);
    }

    [Fact]
    public void The_newest_request_holds_until_its_screen_goes()
    {
        var lives = new UserInfoParams(true, false, false, false, false);
        var stars = new UserInfoParams(false, false, false, false, true);
        Bar.SetBase(new(false, false, true, false, false));
        Bar.Show(lives);
        Bar.Show(stars);
        // Asking again for lives moves that request to the top without adding a second one: after
        // a single Hide(lives) the stars show, not the lives. With the stars hidden too, the base
        // with coins returns.
        Bar.Show(lives);
        World.Run(0.5);
        Assert.Equal((false, true, false), Shown);
        Bar.Hide(lives);
        World.Run(0.5);
        Assert.Equal((false, false, true), Shown);
        Bar.Hide(stars);
        World.Run(0.5);
        Assert.Equal((true, false, false), Shown);
        Bar.Reset();
        World.Run(0.5);
        Assert.False(Bar.IsActive);
    }

    /// <summary>
    /// 5000 seconds are 1.39 hours and give 1, 140000 are 1.62 days and give 2. Exactly 2.5 hours
    /// (9000) give 2, so a half does not go up here.
    /// </summary>
    [Theory]
    [InlineData(95, false, "01:35")]
    [InlineData(5000, false, "1 hour")]
    [InlineData(9000, true, "2h")]
    [InlineData(140000, false, "2 days")]
    public void The_older_way_to_write_time_rounds_to_the_nearest_unit(int seconds, bool simple, string text) =>
        Assert.Equal(text, UserInfo.FormatUnlimitedTime_Obsolete(seconds, simple));

    /// <summary>
    /// A unit is kept up to and including its limit, and beyond it the next one is rounded up: 3600
    /// is still "60:00", 3601 is already "2 hours". The largest int is 24,855.1 days and becomes
    /// 24,856.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00")]
    [InlineData(3600, "60:00")]
    [InlineData(3601, "2 hours")]
    [InlineData(86400, "24 hours")]
    [InlineData(86401, "2 days")]
    [InlineData(int.MaxValue, "24,856 days")]
    public void Time_without_losing_lives_is_written_in_its_largest_unit(int seconds, string text) =>
        Assert.Equal(text, UserInfo.FormatUnlimitedTime(seconds));

    private static (bool Coins, bool Lives, bool Stars) Shown => (
        Bar.goldView.effectView!.IsActive, Bar._defaultEnergyPropertyView.effectView.effectView!.IsActive,
        Bar.starView.effectView!.IsActive);

    [Fact]
    public void Two_rewards_for_one_counter_are_held_back_and_both_released()
    {
        var coins = _user.Cash;
        var gains = new HeldGains(showsCounters: true);
        gains.Grant(new(SysteItemType.Diamond, 0, 60), TrackGotSource.none);
        gains.Grant(new(SysteItemType.Diamond, 0, 40), TrackGotSource.none);
        // Both delays would be over after 2 seconds if they ran by themselves, so an unchanged
        // text proves that the gains wait for Release.
        World.Run(2);
        Assert.Equal($"{coins}", Bar.goldPropertyView.text.Text);

        gains.Release();
        World.Run(2);
        Assert.Equal(($"{coins + 100}", false), (Bar.goldPropertyView.text.Text, Bar.goldPropertyView.HasDelayInfo));
    }
}
