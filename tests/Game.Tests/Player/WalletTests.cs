/*
 * Covers what a player owns: coins, boosters, rewards, purchases and the texts that describe them.
 * Most expectations are sums that begin with the starting amounts in the base class's tables, such
 * as 40 coins. Changes are watched from two sides, through the values announced to listeners
 * (Hear) and through the lines that WalletLedger's events add to _ledger.
 */
namespace Game.Tests.Player;

public sealed class WalletTests : UserTestBase
{
    private readonly List<string> _ledger = [];

    public WalletTests()
    {
        // The base constructor has already created the user, so nothing from its creation can
        // appear in the list.
        WalletLedger.Current.Gained += (item, num, why) => _ledger.Add($"+{num} {item} {why}");
        WalletLedger.Current.Spent += (item, num, why) => _ledger.Add($"-{num} {item} {why}");
    }

    [Fact]
    public void Coins_change_with_a_reason_and_never_fall_below_0()
    {
        var heard = Hear(ModelPropKey.UserCash);
        User.AddCash(60, TrackGotSource.LevelReward);
        User.ReduceCash(30, UseCashSourceType.PropBuy);
        User.ReduceCash(500, UseCashSourceType.AddFiveMoves);
        User.AddCash(int.MaxValue, TrackGotSource.Cheat);
        User.AddCash(1, TrackGotSource.Cheat);
        // 40 + 60 = 100, then 70, then 0 instead of -430. The last two gains stop at int.MaxValue
        // instead of overflowing, and the one that changes nothing is still announced.
        Assert.Equal([100, 70, 0, int.MaxValue, int.MaxValue], heard);
        // The ledger takes the amount asked for: 500 is written although only 70 coins were left.
        Assert.Equal(["+60 Coins LevelReward", "-30 Coins PropBuy", "-500 Coins AddFiveMoves"], _ledger.Take(3));
        Assert.True(User.SyncIsDirty);
    }

    [Fact]
    public void Boosters_are_counted_by_kind_and_shown_as_0_at_least()
    {
        var heard = Hear(ModelPropKey.UserProps);
        User.AddProp(PropsType.Cross, 2, TrackGotSource.IAP);
        User.ReduceProp(PropsType.Cross, 5, TrackGotSource.none);
        // 0 + 2 - 5 leaves -3. The count is kept below zero and is only raised to 0 when shown;
        // passing false gives the raw number.
        Assert.Equal((0, -3), (User.GetProp(PropsType.Cross), User.GetProp(PropsType.Cross, false)));
        // Adding 0 is no change: it is neither announced nor written in the ledger.
        User.AddProp(PropsType.Cross, 0, TrackGotSource.IAP);
        Assert.Equal(2, heard.Count);
        Assert.Equal(["+2 Prop-Cross IAP", "-5 Prop-Cross none"], _ledger);
        User.AddProp(PropsType.Spoon, int.MaxValue, TrackGotSource.MailSend);
        Assert.Equal(int.MaxValue, User.GetProp(PropsType.Spoon));
        // The saved form holds the shown 0, not the -3.
        Assert.Equal(0, User.SerializeToJson(UserDataSerializeType.Local).Get("props")!.Get("Prop-Cross")!.i);
    }

    [Fact]
    public void Rewards_of_every_kind_arrive()
    {
        User.GetAward([
            new(SysteItemType.Diamond, 0, 10), new(SysteItemType.Star, 0, 2), new(SysteItemType.StartProp, 1, 1),
                new(SysteItemType.Prop, PropsType.Spoon, 1),
            new(SysteItemType.UnlimitEnergy, 0, 60), new(SysteItemType.Skin, "lamp_0", 1),
                new(SysteItemType.BeachActivityEnergy, 0, 5),
        ]);
        // Start plus reward: 40 + 10 coins, 2 + 1 Stripe, 3 + 1 Spoon. The beach energy has no
        // expected value here; it only has to be accepted.
        Assert.Equal((50, 2, 3, 4, 60), (User.Cash, User.StarInfo.Star, User.GetStartProp(StartPropType.Stripe),
            User.GetProp(PropsType.Spoon), User.EnergyStatus.UnLimitEnergyRemainTime));
        Assert.True(User.GetSkinStatus("lamp") is { CurrSkin: 0, HasNewSkins: false } lamp && lamp.IsOwnSkin(0));
    }

    [Theory]
    [InlineData("Prop-Spoon-3", "Prop-Spoon", 3)]
    [InlineData("Diamond-None-500", "Diamond-None", 500)]
    [InlineData("Skin-couch_1-1", "Skin-couch_1", 1)]
    [InlineData("Prop-Spoon", null, 0)]
    [InlineData("Prop-Ladle-3", null, 0)]
    [InlineData("Prop-Count-3", null, 0)]
    [InlineData("Gold-None-3", null, 0)]
    [InlineData("Diamond-None--500", null, 0)]
    [InlineData("Diamond-None-lots", null, 0)]
    [InlineData("", null, 0)]
    public void Rewards_from_outside_are_read_without_trust(string text, string? id, int num)
    {
        // Unknown kinds and names, a missing amount, a negative one and one that isn't a number
        // all give null instead of an exception. The id is then rebuilt from the parsed type and
        // subtype, so accepted texts are checked both ways.
        var item = SystemAwardItem.TryRead(text, TrackGotSource.MailSend);
        Assert.Equal(id, item == null ? null : UserModel.GetSystemId(item.type, item.subType));
        Assert.Equal(num, item?.num ?? 0);
    }

    [Fact]
    public void Item_ids_are_taken_apart_again()
    {
        Assert.Equal(PropsType.Spoon, new SystemAwardItem("Prop-Spoon", 1).subType);
        Assert.Equal(0, new SystemAwardItem("AutoStartProp-Square", 1).subType);
        // Here an unknown name throws, unlike in TryRead.
        Assert.Throws<FormatException>(() => User.SetPropBase("Prop-Ladle", 1));
    }

    [Theory]
    [InlineData("""{"type":2,"subType":"Spoon","num":2,"trackSource":8}""", "X2")]
    [InlineData("""{"type":5,"subType":0,"num":1000000,"trackSource":0}""", "999999+")]
    [InlineData("""{"type":4,"subType":0,"num":90,"trackSource":0}""", "timeDisplay.minutes")]
    [InlineData("""{"type":4,"subType":0,"num":3601,"trackSource":0}""", "timeDisplay.hours")]
    [InlineData("""{"type":7,"subType":"couch_1","num":1,"trackSource":0}""", "")]
    public void A_reward_is_written_as_it_was_read_and_shown(string text, string shown)
    {
        var item = SystemAwardItem.TryRead(Json(text))!;
        // The comparison is of exact text, so the order of the keys counts, as does writing a
        // booster's subtype by name but a plain one as 0.
        Assert.Equal(text, item.SerializeToJson().ToString());
        Assert.Equal(shown, item.numToString());
    }

    [Fact]
    public void Purchases_answer_what_was_paid_when()
    {
        var start = (int)TimeUtil.GetUTCTimestamp();
        foreach (var (key, price) in new[] { ("small", 99f), ("big", 999f), ("also big", 999f) })
        {
            User.AddPurchaseRecord(new(key, "id", price));
        }

        User.userPaid();
        // 99 + 999 + 999 = 2097. Of the two equal prices the first one recorded wins. The window
        // runs to start + 5 to leave room for the clock to move on.
        Assert.Equal(("big", 2097, true),
            (User.GetExpensivestPurchaseRecord(start, start + 5), User.GetPurchaseRMCount(start, start + 5), User.adsPaid));
        // The new player is on level 1, so the payment comes before level 2 but not before level
        // 1.
        Assert.Equal((true, false), (User.UserPaidBeforeLevel(2), User.UserPaidBeforeLevel(1)));
        Assert.Null(User.GetExpensivestPurchaseRecord(0, 5));
    }

    [Fact]
    public void Boosters_unlock_by_level_and_offers_of_moves_repeat()
    {
        var config = PropConfig.Current;
        // Stripe has unlockLv 6 and opens at an argument of 5, not 4, so the number passed is one
        // less than the level in the table. Cross has no row and stays locked even at 99.
        Assert.Equal((false, true, false), (config.IsPropUnlock(StartPropType.Stripe, 4),
            config.IsPropUnlock(StartPropType.Stripe, 5), config.IsPropUnlock(PropsType.Cross, 99)));
        Assert.Equal((1, 3), (
            new StartPropModel(StartPropType.Stripe, 3) { locked = true }.num, new StartPropModel(StartPropType.Stripe, 3).num));

        AddMovesConfig.Instance.data.AddRange([new(2, 90, 5, []), new(4, 190, 5, [])]);
        // The row with the highest Id not above the count applies: 3 still gets row 2, and 9
        // repeats the last row, 4. Before the first row there is no offer.
        Assert.Equal(
            [null, 2, 2, 4, 4], new[] { 1, 2, 3, 4, 9 }.Select(times => AddMovesConfig.Instance.GetAddMovesData(times)?.Id));
    }
}
