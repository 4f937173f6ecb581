/*
 * Checks the pot that fills with coins as levels are won and is then bought for money. The
 * constructor starts its event before each test, and the tests set State.money directly to choose
 * how full it is. A purchase goes from the box to the store, whose answer is given by hand, and
 * World.Run then lets the payment through.
 */
using Game.Tests.Economy;

namespace Game.Tests.Events;

public sealed class SavingPotTests : EconomyTestBase
{
    private readonly SaveMoneyActivityController _pot;

    public SavingPotTests() => _pot = SampleEvent.Run<SaveMoneyActivityController>(SaveMoneyEvent.Kind);

    /// <summary>
    /// The payment is held between 3000 and 6000: 2999 pays 3000 and 7000 pays 6000. Only the first
    /// row, below the lower bound, has to pass a confirmation.
    /// </summary>
    [Theory]
    [InlineData(2999, "_buyBlue", SaveMoneyPigState.state2, 3000)]
    [InlineData(3000, "_buyNormal", SaveMoneyPigState.state3, 3000)]
    [InlineData(4500, "_buyNormal", SaveMoneyPigState.state4, 4500)]
    [InlineData(7000, "_buyNormal", SaveMoneyPigState.state5, 6000)]
    public void It_pays_what_is_in_it_within_its_bounds_and_asks_first_when_that_is_too_little(
        int money, string button, SaveMoneyPigState pig, int paid)
    {
        _pot.State.money = money;
        Assert.Equal(pig, _pot.GetSaveMoneyPigState());
        PopupPanelManager.Current!.ShowSaveMoneyActivityBox(false);
        Press(button);
        if (button == "_buyBlue") Press("buttonEnsure");
        // With the first request unanswered, a second Buy must not reach the store again, and an
        // attempt to escape must not hide the box.
        Shown<SaveMoneyActivityBox>()!.Buy();
        Shown<SaveMoneyActivityBox>()!.CanEscape();
        Assert.Equal((1, false), (Store.Asked.Count, Shown<SaveMoneyActivityBox>()!.IsHiding()));

        Store.Answer(ServiceAnswer.Success);
        World.Run(1);
        Assert.Equal((500 + paid, ActivityStatus.Completed), (User.Cash, _pot.GetActivityStatus()));
    }

    [Fact]
    public void A_cancelled_purchase_leaves_pot_and_box_as_they_were_and_one_that_outlasts_the_run_is_still_paid()
    {
        _pot.State.money = 5000;
        PopupPanelManager.Current!.ShowSaveMoneyActivityBox(false);
        Press("_buyNormal");
        Store.Answer(ServiceAnswer.Cancelled);
        Press("_buyNormal");
        // The event closes while the second request is still open. Its success must pay the 5000
        // all the same, on top of the 500 the player began with.
        _pot.Close(true);
        World.Run(1);
        Store.Answer(ServiceAnswer.Success);
        World.Run(1);
        Assert.Equal((2, 5500), (Store.Asked.Count, User.Cash));
    }

    [Fact]
    public void In_the_shop_no_time_is_left_on_its_clock_when_it_can_no_longer_be_bought()
    {
        // The shop is opened first, so that its clock has to notice the closing while it is on
        // show.
        PopupPanelManager.Current!.ShowDiamondShopBox(new(PaySourceVia.UserBar));
        World.Run(1);
        _pot.Close(true);
        World.Run(1);
        Assert.Equal("00:00", Driver.Find("savingPotItem/Clock/TimeText").GetComponent<Label>()!.Text);
    }

    /// <summary>
    /// Both events carry 25 coins and add 250 each: 1000 + 250 + 250 = 1500. The last amount stays
    /// at 1000, the state before the win, and is not moved on to 1250 by the video. Another level
    /// group leaves the pot alone.
    /// </summary>
    [Theory]
    [InlineData(LevelGroupType.Main, 1500, 1000)]
    [InlineData(LevelGroupType.Other, 1000, 0)]
    public void A_win_and_its_video_drop_ten_times_their_coins(LevelGroupType group, int money, int last)
    {
        _pot.State.money = 1000;
        GameManager.Instance.CurrLevelStatus = new(User, 12, group);
        EventManager.ExecuteEvent(LevelController.LEVEL_WIN_GOT_COIN, 25);
        EventManager.ExecuteEvent(UILevelReward.LEVEL_WIN_GOT_COIN_AD, 25);
        Assert.Equal((money, last), (_pot.State.money, _pot.State.lastMoney));
    }
}
