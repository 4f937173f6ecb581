/*
 * Covers the daily bonus from its reward table through the claim and the boxes to its saved form.
 * Time is moved by setting the server time or the world clock, and boxes are driven by running the
 * world and pressing buttons by name. Cash is compared with the 500 that the user starts with plus
 * the first reward in the table.
 */
namespace Game.Tests.Economy;

public sealed class DailyBonusTests : EconomyTestBase
{
    private const int Day = 86400;

    /// <summary>
    /// Read from the table, so the expected cash follows a change of the configured reward.
    /// </summary>
    private static int FirstBonus => TableCoins.Sum("DailyBonusFixed/1/Reward");

    [Fact]
    public void Days_after_the_first_ones_follow_the_cycle_by_their_own_number_and_rows_are_drawn_by_weight()
    {
        var table = new BrumeDailyBonusConfig();
        // The first rows are for fixed days, the second for the cycle. Both have a day 1, and the
        // fixed one with 1 coin must win over the 10 coins.
        table.Read(
            Rows($"[{Coins(1, 1)}]"),
            Rows($"[{Coins(1, 10, 0)},{Coins(2, 20)},{Coins(2, 21, 3)},{Coins(2, 22, 0)},"
                + "{'DayIndex':2,'Weight':50,'Reward':[{'type':7,'subType':'Nowhere_1','num':1}]}]"));

        // Weights 1 and 3 make 21 come up about 750 times in 1000, well inside the range below.
        // The row of weight 0 must never be drawn, nor the one of weight 50, whose item is
        // unknown.
        var second = Enumerable.Range(0, 1000).CountBy(_ => table.GetAwardAtDay(2)!.awailableItems[0].num).ToDictionary();

        Assert.Equal("Diamond-None.1", table.GetAwardAtDay(1)!.GetRewardString());
        Assert.Equal([20, 21], second.Keys.Order());
        Assert.InRange(second[21], 660, 840);
        // No row has day 3, and the table does not start again from day 1.
        Assert.Null(table.GetAwardAtDay(3));

        static string Coins(int day, int coins, int weight = 1) =>
            $"{{'DayIndex':{day},'Weight':{weight},'Reward':[{{'type':5,'subType':0,'num':{coins}}}]}}";
    }

    [Fact]
    public void The_bonus_is_granted_before_the_button_and_once_a_day_whatever_the_clock_does()
    {
        User.LevelStatus.Reset(20);
        Assert.False(User.dailybonus.Check());
        TimeManager.Instance.SetServerTime(User.InstallTime + Day);
        Assert.True(User.dailybonus.Check());

        Boxes.ShowDailyBonus();
        World.Run(1);
        Shown<DailyBonusBox>()!.CanEscape();
        // The cash has already grown while the box is still open, before its button is pressed.
        Assert.Equal((500 + FirstBonus, false), (User.Cash, Shown<DailyBonusBox>()!.IsHiding()));
        World.Run(2);
        Press("buttonClaim");
        World.Run(2);
        Assert.Null(Shown<DailyBonusBox>());

        // Loading the user again must neither grant the bonus twice nor lose the day reached.
        GameManager.Instance.InitUser();
        Assert.Equal((500 + FirstBonus, 2), (User.Cash, User.dailybonus.dayIndex));
        // Counted from the installation: the claimed day itself and a clock set back by days give
        // nothing, and the next day is due even after the clock went backwards.
        foreach (var (days, isDue) in ((int, bool)[])[(1, false), (-3, false), (2, true)])
        {
            TimeManager.Instance.SetServerTime(User.InstallTime + (days * Day));
            Assert.Equal(isDue, User.dailybonus.Check());
        }
    }

    [Fact]
    public void The_box_shows_what_earlier_days_brought_what_today_brings_and_which_style_is_to_come()
    {
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        SystemAwardItem coins = new(SysteItemType.Diamond, 0, 5), spoon = new(SysteItemType.Prop, PropsType.Spoon, 1);
        // Two claims make days 1 and 2 the past, so day 3 has the focus. Day 4 has no row and
        // shows a plain box, while day 5 holds a style item and gets the StylePromise mark.
        User.dailybonus.Claim([coins]);
        User.dailybonus.Claim([spoon, coins]);
        BrumeDailyBonusConfig.Current.Read([], Rows(
            "[{'DayIndex':3,'Reward':[{'type':5,'subType':0,'num':30}]},"
                + "{'DayIndex':5,'Reward':[{'type':7,'subType':'EntranceArmchair_4','num':1}]}]"));
        Boxes.ShowDailyBonus();
        World.Run(5);

        var box = Shown<DailyBonusBox>()!;
        Assert.Equal(
            [
                "Normal ui/icon_coin TitleGreen CheckMark",
                "Normal ui/icon_prop_spoon+ui/icon_coin TitleGreen CheckMark",
                "Focus SmallBox ui/icon_coin TitleGreen",
                "Normal SmallBox TitleOrange",
                "Normal SmallBox TitleOrange StylePromise",
            ],
            box._rewardItemRoot.Children.Select(
                day => string.Join(' ', day.Children.Where(part => part.ActiveSelf).Select(Tell))));
        Assert.Equal(["30"], box._upperRewardsRoot.GetComponentsInChildren<Label>().Select(amount => amount.Text));

        // The Content part is told by the icons inside it, any other part by its own name. Hidden
        // parts have been filtered out before.
        static string Tell(SceneObject part) => part.Name == "Content"
            ? string.Join('+', part.GetComponentsInChildren<Image>().Select(image => image.Sprite!.Name))
            : part.Name;
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void The_local_server_brings_the_bonus_unless_it_is_switched_off(int setting, bool isDue)
    {
        // Stored before Init, so that the setting is in place when the server starts.
        Preferences.Current.SetInt(LocalServer.Setting, setting);
        LocalServer.Instance.Init();
        User.LevelStatus.Reset(20);
        World.Clock.UtcNow = World.Clock.UtcNow.AddDays(1);
        // Moving the clock is not enough: the world needs a step before the bonus can be due.
        World.Step(Frame);
        Assert.Equal((isDue, false), (User.dailybonus.Check(), TimeManager.Instance.IsConnectActive));
    }

    [Fact]
    public void The_plain_box_grants_at_its_button_and_hands_the_bonus_to_the_gift_view()
    {
        BoxShelf.All["economy/plainBonus"](Boxes);
        Press("buttonClaim");
        World.Run(2);
        Press("continueView");
        World.Run(3);

        Assert.Equal((500 + FirstBonus, 2, false), (User.Cash, User.dailybonus.dayIndex, UIBoxOverlay.HasBox()));
        // Nothing may be left waiting in the cash display once the gift view has closed.
        Assert.Empty(UserInfo.Current!.goldPropertyView.DelayInfo);
    }

    [Fact]
    public void A_day_with_nothing_to_give_opens_no_box()
    {
        BrumeDailyBonusConfig.Current.Read([], []);
        Boxes.ShowDailyBonus();
        World.Run(1);
        Assert.False(UIBoxOverlay.HasBox());
    }

    [Fact]
    public void What_a_document_lacks_begins_anew_and_claimed_rewards_stay()
    {
        var bonus = User.dailybonus;
        bonus.Claim([new(SysteItemType.Diamond, 0, 5)]);
        bonus.MarkHasShowTipToday();
        // Counted before the document is read, to compare with the count afterwards. The document
        // has no rewards, and the one claimed must survive.
        var claimed = bonus.SerializeToJson()!.Get("dailyRewardData")!.list!.Count;
        bonus.DeserializeFromJson(CustomJSON.Deserialize("""{"lastShowTime": "7"}""", false));
        // The text "7" is read as a number. The fields that the document lacks return to -1, day 1
        // and false, although the claim and the tip had been recorded.
        Assert.Equal((7, -1, 1, false), (bonus.lastShowTime, bonus.nextShowTime, bonus.dayIndex, bonus.hasShowTipToday));
        Assert.Equal((1, 1), (claimed, bonus.SerializeToJson()!.Get("dailyRewardData")!.list!.Count));
    }
}
