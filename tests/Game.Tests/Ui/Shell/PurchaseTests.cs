/*
 * Follows coins, lives and boosters from the tap that asks for them to the user's balance.
 * Purchases and videos go to the FakePublisher, which only stores the callback in Asked, so a test
 * decides when the answer comes and whether it is a success. Two tests need no window: they
 * compare the packs shown in the shop with the store's configuration and with their own stated
 * discounts.
 */
namespace Game.Tests.Ui.Shell;

public sealed class PurchaseTests : ShellTestBase
{
    [Fact]
    public void A_payment_counts_once_and_also_after_the_shop_has_closed()
    {
        var coins = User.Cash;
        var packs = OrvelCnfManager.Instance.getShopGoldData();
        Open<PopUp_Shop>(PopUp_Shop.NAME);
        Player.Tap("BTN_Gift1");
        // The first question is still open, so this tap must not ask a second one.
        Player.Tap("BTN_Gift2");
        Assert.Single(Publisher.Asked);
        Publisher.Asked[0](ServiceAnswer.Cancelled);
        Assert.Equal((coins, true), (User.Cash, IsOpen(PopUp_Shop.NAME)));

        Player.Tap("BTN_Gift2");
        Player.Tap("BTN_Close");
        World.Run(1);
        Assert.False(IsOpen(PopUp_Shop.NAME));
        // The shop is gone by the time the payment succeeds. The coins of packs[1], the pack
        // behind BTN_Gift2, must arrive all the same, and Owed must have nothing left to deliver.
        Publisher.Asked[1](ServiceAnswer.Success);
        Assert.Equal((coins + packs[1].count, true), (User.Cash, User.HasPurchased()));
        Assert.Null(VaxoPurchaseManager.Instance!.Owed());
    }

    /// <summary>
    /// The store counts in hundredths, so a pack of 1.99 must stand there as 199. Rounding comes
    /// before the cast, which would otherwise cut 198.99 down to 198. Both lists must hold the
    /// packs in the same order.
    /// </summary>
    [Fact]
    public void The_store_charges_and_brings_what_the_shop_shows() => Assert.Equal(
        OrvelCnfManager.Instance.getShopGoldData().Select(pack => (pack.count, (int)Math.Round(pack.cost * 100))),
        DiamondPayConfig.Current.diamondPayItems.Select(
            pack => (pack.GetAwardNum(SysteItemType.Diamond), (int)IAPConfig.Current.GetIAPItemByID(pack.iapId)!.defaultPrice)));

    [Fact]
    public void A_discount_is_what_a_coin_costs_less_than_in_the_smallest_pack()
    {
        var packs = OrvelCnfManager.Instance.getShopGoldData();
        // If a coin costs 0.8 of what it costs in the first pack, the discount must read 100 - 80
        // = 20. The first pack is compared with itself and must read 0.
        Assert.Equal(
            packs.Select(pack => Math.Round(100 - (100 * PriceOfCoin(pack) / PriceOfCoin(packs[0])))),
            packs.Select(pack => (double)pack.off));

        static double PriceOfCoin(ShopCnf pack) => pack.cost / (double)pack.count;
    }

    /// <summary>
    /// Three lives fewer than the full five leave 2. With 200 coins the refill brings 5 lives and
    /// leaves 0 coins. With 150 nothing changes, and the shop opens over the lives window.
    /// </summary>
    [Theory]
    [InlineData(150, 2, false)]
    [InlineData(200, 5, true)]
    public void A_refill_takes_its_price_or_leads_to_the_shop(int coins, int livesAfter, bool isBought)
    {
        // Takes away all but the wanted number, whatever the user starts with.
        User.ReduceCash(User.Cash - coins, UseCashSourceType.PropBuy);
        User.EnergyStatus.ReduceEnergy(3);
        World.Run(0.1);
        Player.Tap("BTN_BuyHeart");
        World.Run(0.7);
        Player.Tap("BTN_Recover");
        World.Run(1.8);
        Assert.Equal((livesAfter, isBought ? 0 : coins), (User.EnergyStatus.RealEnegy, User.Cash));
        Assert.Equal((!isBought, !isBought), (IsOpen(PopUp_Energy.NAME), IsOpen(PopUp_Shop.NAME)));
    }

    [Fact]
    public void A_video_brings_a_life_and_then_a_pause()
    {
        User.EnergyStatus.ReduceEnergy(3);
        Open<PopUp_Energy>(PopUp_Energy.NAME);
        Player.Tap("BTN_Watch");
        // A failed video brings no life and no pause, so the button can be tapped again at once.
        Publisher.Asked[0](ServiceAnswer.Failed);
        Assert.Equal(2, User.EnergyStatus.RealEnegy);
        Player.Tap("BTN_Watch");
        Publisher.Asked[1](ServiceAnswer.Success);
        Assert.Equal((3, 4), (User.EnergyStatus.RealEnegy, User.EnergyStatus.TodayFreeVideoCount));
        World.Run(2);

        var again = Open<PopUp_Energy>(PopUp_Energy.NAME);
        Assert.False(again.BTN_Watch.IsInteractable);
        // The pause is about five minutes, and a few seconds have passed since it began, so the
        // clock reads 04:5 and some last digit.
        Assert.StartsWith("04:5", again.textTime.Text, StringComparison.Ordinal);
        // Writes the data out and reads it back, which proves that the life is saved and not only
        // held in memory.
        UserDataFile.Instance.Flush();
        Assert.Equal(3, UserDataFile.Instance.Load(out _).EnergyStatus.RealEnegy);
    }

    [Fact]
    public void A_booster_pack_costs_what_it_says()
    {
        var offer = PropConfig.Current.GetPropPayItem((int)PropsType.Spoon, PropBuyInfo.InLevel)!;
        // Adds the price on top of what the user has, so the purchase cannot fail for lack of
        // coins.
        User.AddCash(offer.price, TrackGotSource.none);
        var coins = User.Cash;
        var spoons = User.GetProp(PropsType.Spoon);
        PropBuyBox.Offer(new(offer.id, offer.type));
        World.Run(0.7);
        Player.Tap("BuyButton");
        Assert.Equal((coins - offer.price, spoons + offer.num), (User.Cash, User.GetProp(PropsType.Spoon)));
        World.Run(1);
        Assert.False(IsOpen(PropBuyBox.NAME));
    }
}
