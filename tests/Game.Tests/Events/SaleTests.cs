/*
 * Checks when the timed coin sale opens, which offer it picks, and what its offers and prices
 * promise against the shop's catalogue. The constructor readies the promotions with a player who
 * has 100 coins, and xUnit runs it again for every test case. From there a test moves the clock
 * with Pass, asks CheckToOpen, and only then reads CurrentGift. Buy plays a purchase through the
 * gift box, where the store has to be answered after the button was pressed.
 */
using Game.Tests.Economy;

namespace Game.Tests.Events;

public sealed class SaleTests : EconomyTestBase
{
    private const string Gift = "com.quillaby.kestrand.gift";
    private const int Day = 86400;

    public SaleTests()
    {
        PromotionManager.Instance.Init();
        User.LevelStatus.Reset(30);
        User.CashBase = 100;
    }

    private static PromotionDaily Sale => PromotionDaily.Instance;

    /// <summary>
    /// Every row but the last breaks one condition: six days are too few, 300 coins are too many,
    /// and without a store nothing can be sold. With seven days, 100 coins and a store, the offer
    /// ending in 199 opens.
    /// </summary>
    [Theory]
    [InlineData(6, 100, true, null)]
    [InlineData(7, 300, true, null)]
    [InlineData(7, 100, false, null)]
    [InlineData(7, 100, true, Gift + "199")]
    public void The_first_offer_needs_a_week_few_coins_and_a_store(int days, int coins, bool hasStore, string? offer)
    {
        User.CashBase = coins;
        if (!hasStore) TestPublisher.Switch(false);
        Pass(days * Day);
        Assert.Equal(new(offer != null, offer != null), PromotionManager.Instance.CheckToOpen(PromotionCheckPoint.MapScene));
        Assert.Equal(offer, Sale.CurrentGift?.iapKey);
    }

    /// <summary>
    /// What the player did decides as much as the last offer does: after 299, spending coins brings
    /// 299 again while buying brings 1999. The deed "nothing" matches neither branch below, so the
    /// offer simply runs out.
    /// </summary>
    [Theory]
    [InlineData("999", "nothing", "299")]
    [InlineData("199", "spends", "999")]
    [InlineData("299", "spends", "299")]
    [InlineData("299", "buys", "1999")]
    public void The_next_offer_follows_what_the_player_did_about_the_last(string last, string deed, string next)
    {
        Sale.Begin(DiamondPayConfig.Current.GetPayItem(Gift + last)!);
        if (deed == "spends") User.ReduceCash(10, UseCashSourceType.AddFiveMoves);
        if (deed == "buys") Buy();
        // Spending and buying have changed the coins, and too many of them keep a sale shut, so
        // each row goes on with the same 100.
        User.CashBase = 100;
        // After 25 hours the offer has ended but the next is not yet due; three more days bring
        // it.
        Pass(Day + 3600);
        Assert.False(Sale.CheckToOpen(PromotionCheckPoint.DiamondShop).IsOpen);
        Pass(3 * Day);
        Assert.Equal(new(true, false), Sale.CheckToOpen(PromotionCheckPoint.DiamondShop));
        Assert.Equal(Gift + next, Sale.CurrentGift!.iapKey);
        // The reminder is due after 86400 - 900 = 85500 seconds, a quarter of an hour short of a
        // day.
        Assert.Equal([Day - 900], NotificationManager.Instance.GetNotificationDelaySec(NotificationManager.PROMO_NEAR_FINISH));
    }

    [Fact]
    public void Players_of_the_pricing_service_get_its_offers_a_welcome_first()
    {
        ScientificRevenueManager.SetIfSrUser(true);
        ScientificRevenueManager.Init();
        Assert.False(Sale.CheckToOpen(PromotionCheckPoint.MapScene).IsOpen);
        // Far more coins than the 300 that keep the usual first offer shut, to show that this
        // limit does not hold here.
        User.CashBase = 5000;
        Pass(7 * Day);
        Assert.Equal(new(true, true), Sale.CheckToOpen(PromotionCheckPoint.MapScene));
        World.Run(1);
        Assert.Equal(ScientificRevenueManager.NEWNEIGHBOR_ADKEY, Sale.CurrentGift!.srAdKey);
        Pass(7 * Day);
        Assert.Equal(new(true, false), Sale.CheckToOpen(PromotionCheckPoint.DiamondShop));
        Assert.Equal(ScientificRevenueManager.PROMO_ADKEY, Sale.CurrentGift!.srAdKey);
    }

    [Fact]
    public void The_crossed_out_price_is_what_the_shop_asks_for_as_many_coins()
    {
        var catalogue = DiamondPayConfig.Current;
        // OfType also drops nulls, so a missing offer is passed over instead of failing the
        // comparison.
        var offers = catalogue.GradeGiftDiamondPayItems.Values.SelectMany(static pair => pair)
            .Append(catalogue.Grade0GiftDiamondPayItem).OfType<DiamondPayItem>()
            .Concat(catalogue.activityGiftItems).Concat(catalogue.featureGiftItems);
        // Single throws unless exactly one pack has the id, so an offer that names no pack, or an
        // ambiguous one, fails as well.
        Assert.All(offers, offer => Assert.Equal(
            offer.num, catalogue.diamondPayItems.Single(pack => pack.iapId == offer.originalPriceIapId).num));
    }

    [Fact]
    public void The_pricing_service_brings_no_fewer_coins_than_the_usual_product_of_that_name()
    {
        Assert.All(SrDataConfig.Instance.GetIapList(), own => Assert.InRange(
            Coins(own), Coins(IAPConfig.Current.GetIAPItemByKey(own.iapKey)!), int.MaxValue));

        static int Coins(IAPItem product) => SystemAwardItem.GetAwardNum(product.awardItems, SysteItemType.Diamond);
    }

    /// <summary>
    /// 4.99 instead of 9.99 saves 50.05 percent, which is shown as 51. An original price of zero
    /// gives dashes, as there is nothing to divide by.
    /// </summary>
    [Theory]
    [InlineData(4.99, 9.99, "51")]
    [InlineData(4.99, 4.99, "0")]
    [InlineData(4.99, 0, "--")]
    public void The_saving_is_rounded_up(double price, double original, string shown) =>
        Assert.Equal(shown, SaleBox.PercentOff(price, original));

    [Fact]
    public void The_feature_sale_never_opens_by_itself_but_works_when_it_is_driven()
    {
        var sale = PromotionFeature.Instance;
        var map = PromotionCheckPoint.MapScene;
        SampleEvent.Run<IOSFeaturePromotionController>(ActivityType.Apple_Feature_0801);
        Assert.False(PromotionManager.Instance.CheckToOpen(map).IsOpen);

        sale.UpdateCurrentGift(false);
        sale.IsOpen = true;
        // The tuple is evaluated from left to right: the first call may pop the sale up, and the
        // second must refuse to do so again.
        Assert.Equal((true, false), (sale.CheckToAutoPopup(map), sale.CheckToAutoPopup(map)));
        Press("buttonBuy");
        Store.Answer(ServiceAnswer.Success);
        World.Run(1);
        sale.OnPurchaseResult(PromotionFeature.IAP_KEY_GIFT, VaxoPurchaseResult.Succ, "");
        sale.UpdateCurrentGift(false);
        Assert.Equal((TableCoins.Sum($"100+IAP/{PromotionFeature.IAP_KEY_GIFT}/awards"), null), (User.Cash, sale.CurrentGift));
    }

    private void Pass(int seconds) => World.Clock.UtcNow = World.Clock.UtcNow.AddSeconds(seconds);

    private void Buy()
    {
        Sale.ShowGiftBox("Test", false);
        Press("buttonBuy");
        Store.Answer(ServiceAnswer.Success);
        World.Run(1);
        Assert.False(Sale.IsOpen);
    }
}
