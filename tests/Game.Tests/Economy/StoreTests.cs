/*
 * Checks the way from the shop through the store to the player's coins, and the offers that the
 * shop shows. The purchase tests let the store answer, then compare coins, boxes and events. Where
 * a program end matters, they rewrite the pending list on the disk, call Restart to drop what is
 * only in memory, and call Deliver to hand out what is still owed. The others check layout, gift
 * grades and what is reported for a player segment.
 */
namespace Game.Tests.Economy;

public sealed class StoreTests : EconomyTestBase
{
    /// <summary>
    /// The order counts: the test compares these values with &gt; and &gt;=, so a new moment must
    /// stand where it happens in the course of a purchase.
    /// </summary>
    public enum Moment
    {
        StoreAsked,
        PaidAndOnlyDrafted,
        Paid,
        SavedButStillListed,
        Delivered,
    }

    private string PendingFile => Path.Combine(World.Folders.Data, PendingPurchases.FileName);

    private static VaxoIPurchasePlatform Platform => Purchases.Object.GetComponentInChildren<VaxoIPurchasePlatform>()!;

    /// <summary>
    /// The events text joins the steps and, marked with =, the final result. A success and a
    /// failure are both told in a prompt box, while a cancelled purchase closes the shop silently.
    /// </summary>
    [Theory]
    [InlineData(ServiceAnswer.Success, "Start Succ =Succ", true)]
    [InlineData(ServiceAnswer.Cancelled, "Start Cancel =Cancel", false)]
    [InlineData(ServiceAnswer.Failed, "Start Error =Failed", true)]
    public void The_shop_waits_for_the_store_and_only_a_success_brings_coins(
        ServiceAnswer answer, string events, bool isTold)
    {
        var heard = new List<string>();
        EventManager.RegisterEvent<VaxoPurchasePurchaseEvent, string, string>(
            VaxoPurchaseManager.PurchaseEvent, (step, _, _) => heard.Add($"{step}"));
        EventManager.RegisterEvent<string, VaxoPurchaseResult, string>(
            VaxoPurchaseManager.PurchaseFinished, (_, end, _) => heard.Add($"={end}"));
        Boxes.ShowDiamondShopBox(new(PaySourceVia.UserBar));
        Press("shopItem3/Buy/buyButton");
        // A second purchase while the first is unanswered must not reach the store, which is why
        // Asked still holds the one pack below.
        Purchases.PurchaseItem("com.quillaby.kestrand.coinpackage99", "", null);
        Assert.True(Shown<DiamondShopBox>()!.CanEscape());
        Assert.False(Shown<DiamondShopBox>()!.IsHiding());
        Assert.Equal([Pack], Store.Asked);

        Store.Answer(answer);
        World.Run(1);

        var coins = answer == ServiceAnswer.Success ? 500 + PackCoins : 500;
        Assert.Equal((events, coins, isTold), (string.Join(' ', heard), User.Cash, Shown<PurchasePromptBox>() != null));
        Assert.Equal(answer == ServiceAnswer.Success, User.HasPurchased());
        Assert.Null(Shown<DiamondShopBox>());
    }

    /// <summary>
    /// For each moment the payment must be handed out once in total, either before the restart or
    /// after it. With Paid, the first Deliver after the restart returns true and the second false;
    /// with Delivered, both return false because the coins came before the restart.
    /// </summary>
    [Theory]
    [InlineData(Moment.StoreAsked)]
    [InlineData(Moment.PaidAndOnlyDrafted)]
    [InlineData(Moment.Paid)]
    [InlineData(Moment.SavedButStillListed)]
    [InlineData(Moment.Delivered)]
    public void What_was_paid_arrives_once_wherever_the_program_ends(Moment end)
    {
        // Puts the player with 500 coins on the disk, since Restart reads the player from there.
        GameManager.Instance.SaveData();
        Purchases.PurchaseItem(Pack, "UserBar", null);
        // The list is copied before and after the answer, so that the test can later put back the
        // state of either moment.
        var asked = File.ReadAllBytes(PendingFile);
        if (end > Moment.StoreAsked) Store.Answer(ServiceAnswer.Success);
        var listed = File.ReadAllBytes(PendingFile);
        // Imitates an end in the middle of writing: the paid list exists only as the draft, and
        // the real file still says that the store was asked. The payment must be found all the
        // same.
        if (end == Moment.PaidAndOnlyDrafted)
        {
            File.WriteAllBytes(PendingFile + "_temp", listed);
            File.WriteAllBytes(PendingFile, asked);
        }

        if (end >= Moment.SavedButStillListed) Deliver();
        // The player already has the coins, but the old list names the payment again. The next
        // start must notice this and not pay twice.
        if (end == Moment.SavedButStillListed) File.WriteAllBytes(PendingFile, listed);

        Restart();
        // Without an answer nothing is owed after the restart, but the source of the purchase is
        // still known. The platform then reports the purchase late, and that makes it owed.
        if (end == Moment.StoreAsked)
        {
            Assert.Equal("UserBar", Purchases.PurchaseSourceVia(Pack));
            Assert.False(Deliver());
            Platform.InvokeOnPurchaseFinished(Pack, null);
        }

        // True for the first three moments, whose payment is still open here, and false for the
        // two that delivered before the restart.
        Assert.Equal(end <= Moment.Paid, Deliver());
        Restart();
        Assert.False(Deliver());
        Assert.Equal((500 + PackCoins, 499), (User.Cash, User.GetPurchaseRMCount(0, int.MaxValue)));
    }

    /// <summary>
    /// The pot holds 5000 at the purchase and is changed to 10 after the payment. The player must
    /// end with 500 + 5000 = 5500; reading the pot at delivery would give 510.
    /// </summary>
    [Fact]
    public void The_pot_pays_what_was_in_it_when_it_was_bought_also_after_a_restart_and_in_a_later_run()
    {
        var pot = SampleEvent.Run<SaveMoneyActivityController>(SaveMoneyEvent.Kind);
        pot.State.money = 5000;
        GameManager.Instance.SaveData();
        Purchases.PurchaseItem(IAPConfig.Current.GetIAPItemByKey(SaveMoneyActivityController.IAP_KEY)!.iapID, "", null);
        Store.Answer(ServiceAnswer.Success);

        pot.State.money = 10;
        Restart();
        Assert.True(Deliver());
        Assert.Equal(5500, User.Cash);
    }

    /// <summary>
    /// The text is a bare receipt without a list of awards, so they have to come from the product
    /// itself.
    /// </summary>
    [Fact]
    public void A_payment_in_a_list_of_an_older_version_brings_what_its_product_does() =>
        Assert.Equal(PackCoins, TableCoins.In(PaidPurchase.Read("receipt", new(Pack)).Awards));

    /// <summary>
    /// The entry is made from the product key alone; 100 is the amount that ScriptedStore.PriceOf
    /// gives.
    /// </summary>
    [Fact]
    public void An_entry_of_the_older_list_takes_the_store_s_price() => Assert.Equal(100, new PurchaseHostoryItem(Pack).price);

    [Fact]
    public void A_pack_of_many_things_stays_inside_the_box_that_thanks_for_it()
    {
        Boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.Succ, "com.quillaby.kestrand.motherduck1199"));
        World.Run(1);
        var awards = Shown<PurchasePromptBox>()!.infoItem.Parent!;
        // Half the frame's width, because the positions below are measured from its middle. An
        // award's own width is multiplied by the row's scale before half of it is added, so a row
        // that was shrunk to fit is measured as it is seen.
        var edge = awards.Parent!.GetUiRect().Width / 2;
        Assert.All(awards.Children, award => Assert.InRange(
            awards.Parent.WorldToLocal(award.Position).X + (award.GetUiRect().Width * awards.LocalScale.X / 2), -edge, edge));
    }

    /// <summary>
    /// Both boxes stand for the same payment. The counter may hold back the pack's coins once, not
    /// twice, and after both boxes are continued nothing may stay held back, or the counter would
    /// show less than the player has.
    /// </summary>
    [Fact]
    public void Two_boxes_for_one_payment_grant_once_and_leave_no_coins_held_back()
    {
        Purchases.PurchaseItem(Pack, "", null);
        Store.Answer(ServiceAnswer.Success);
        Boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.Succ, Pack));
        Boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.Succ, Pack));
        World.Run(1);
        Assert.Equal(PackCoins, UserInfo.Current!.goldPropertyView.DelayInfo.Sum(gain => gain.Value));

        foreach (var box in Holder.GetComponentsInChildren<PurchasePromptBox>()) box.OnContinue();
        World.Run(4);

        Assert.Equal(500 + PackCoins, User.Cash);
        Assert.Empty(UserInfo.Current.goldPropertyView.DelayInfo);
        Assert.Null(Shown<PurchasePromptBox>());
    }

    /// <summary>
    /// The unreadable text must survive under the _damaged name, and the log must name the list, so
    /// that a lost purchase can still be looked into.
    /// </summary>
    [Fact]
    public void A_damaged_list_is_named_and_set_aside()
    {
        var errors = new List<string>();
        World.Log.Written += (_, text) => errors.Add(text);
        File.WriteAllText(PendingFile, "no purchases in here");

        Restart();

        Assert.Contains(errors, error => error.Contains(PendingPurchases.FileName));
        Assert.Equal("no purchases in here", File.ReadAllText(PendingFile + "_damaged"));
    }

    /// <summary>
    /// Six packs fit when there is no offer, three beside the sale, and one beside sale and pot.
    /// The button for more shows only while fewer than six are listed. After unfolding all six are
    /// there, and the row scrolls sideways only if there is a sale.
    /// </summary>
    [Theory]
    [InlineData(false, false, 6, 1356)]
    [InlineData(true, false, 3, 1515)]
    [InlineData(true, true, 1, 1515)]
    public void Packs_make_room_for_the_sale_and_the_pot_until_the_shop_is_unfolded(
        bool hasSale, bool hasPot, int packs, float width)
    {
        var shopWithoutPot = hasSale ? "economy/shopSale" : "economy/shop";
        BoxShelf.All[hasPot ? "economy/shopPot" : shopWithoutPot](Boxes);
        World.Run(1);
        var shop = Shown<DiamondShopBox>()!;

        Assert.Equal((packs, width, packs < 6), (Listed(), shop.BgRect.Width, shop.MoreBtn.ActiveSelf));
        Assert.Equal(hasPot, shop.items[0].iapKey == SaveMoneyActivityController.IAP_KEY_TARGET);
        shop.UnFold();
        Assert.Equal((6, hasSale), (Listed(), shop.scrollRect.IsHorizontal));

        int Listed() => shop.items.Count(cell => cell.Object.ActiveSelf);
    }

    [Theory]
    [InlineData("economy/shop")]
    [InlineData("economy/shopPot")]
    [InlineData("economy/shopSale")]
    public void In_a_tall_window_every_pack_has_a_place_of_its_own(string offer)
    {
        BoxShelf.All[offer](Boxes);
        World.Run(1);
        var shop = Shown<DiamondShopBox>()!;
        World.Screen.Resize(540, 960);
        World.Run(0.2);
        Check();
        shop.UnFold();
        World.Run(0.2);
        Check();

        void Check()
        {
            // These two cells are not among shop.items, so they are looked up by name. Cells that
            // are not active are filtered out afterwards.
            string[] special = ["savingPotItem", "shopItemGift"];
            var cells = shop.items.Select(item => item.Object).Append(shop.MoreBtn)
                .Concat(special.Select(name => shop.Rect_Grid.Object.FindBelow(name)!))
                .Where(cell => cell.IsActive).Select(cell => cell.GetUiRect().WorldRect).ToList();
            var panel = shop.BgRect.WorldRect;
            // Cutting a cell to the panel leaves it unchanged only if it lies wholly inside.
            Assert.All(cells, cell => Assert.Equal(cell, cell.Cut(panel)));
            // The middle of each cell may lie in one cell only, its own; a second hit means that
            // two cells overlap there.
            Assert.All(cells, cell => Assert.Single(cells, other => other.Contains(cell.Center)));
        }
    }

    /// <summary>
    /// With a store the shop takes the place of the offer, which must return once the shop is
    /// closed. Without a store no shop opens, the offer stays, and a notice has to be confirmed
    /// first.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_booster_offer_is_never_lost_on_the_way_to_more_coins(bool hasStore)
    {
        if (!hasStore) World.RemoveSingle<IPublisherServices>();
        User.CashBase = 0;
        Boxes.ShowMorePropBuyBox(new((int)StartPropType.Stripe, PropBuyInfo.Start), PopupPanelWayType.Normal);
        Press("BuyButton");
        Assert.Equal((hasStore, hasStore), (Shown<DiamondShopBox>() != null, Shown<MorePropBuyPanel>() == null));

        Press(hasStore ? "CloseButton" : "buttonEnsure");
        var stock = User.GetStartProp(StartPropType.Stripe);
        var pack = PropConfig.Current.GetPropPayItem(1, PropBuyInfo.Start)!;
        // Gives exactly the price, so a purchase that works leaves 0 coins and one that was
        // charged wrongly shows.
        User.CashBase = pack.price;
        Press("BuyButton");

        Assert.Equal((0, stock + pack.num), (User.Cash, User.GetStartProp(StartPropType.Stripe)));
    }

    /// <summary>
    /// The first Pay finds no coins and leads to the shop. After the pack is bought and its prompt
    /// confirmed, the same box must be back, so that the second Pay succeeds. Energy and building
    /// are both left open at the start, and only the one belonging to the tested box may be
    /// settled.
    /// </summary>
    [Theory]
    [InlineData(typeof(EnergyBox))]
    [InlineData(typeof(TimeSpeedUpBox))]
    public void A_box_that_is_short_of_coins_comes_back_from_the_shop_and_can_be_paid(Type box)
    {
        var build = User.GetTaskInfo("T_BedroomBuildBed");
        build.SBuildTime = TimeUtil.GetUTCTimestamp(true);
        build.SetStatus(orvel.game.TaskStatus.Build, false);
        User.EnergyStatus.FullEnergy();
        User.EnergyStatus.ReduceEnergy(2);
        User.ReduceCash(User.Cash, UseCashSourceType.PropBuy);
        if (box == typeof(EnergyBox)) Boxes.ShowEnergyBox(new(), PopupPanelWayType.Normal);
        else Boxes.ShowTimeSpeedUpBox(build.Id, PopupPanelWayType.Normal);

        Pay();
        Press("shopItem3/Buy/buyButton");
        Store.Answer(ServiceAnswer.Success);
        Press("succButton");
        Pay();

        Assert.Equal(box == typeof(EnergyBox), User.EnergyStatus.IsFull);
        Assert.Equal(box == typeof(TimeSpeedUpBox), build.Status == orvel.game.TaskStatus.Finish);

        // Only the box that is open reacts, as the other lookup gives null. The two seconds before
        // give the box time to appear.
        void Pay()
        {
            World.Run(2);
            Shown<EnergyBox>()?.OnBuy();
            Shown<TimeSpeedUpBox>()?.OnSpeedUp();
        }
    }

    /// <summary>
    /// The grade is the whole part of the level, and grade 3 is missing. Grade 9 falls back to 4.1
    /// and -5 rises to 1.1, while the step after 2 finds nothing and the step after 4 stays at 4.1.
    /// The order of the calls must match the expected text, where - stands for null.
    /// </summary>
    [Fact]
    public void Graded_gifts_are_found_within_the_grades_that_there_are()
    {
        var gifts = new DiamondPayConfig();
        var rows = "0.1 1.1 2.1 2.2 4.1".Split(' ')
            .Select(level => $"{{'iapKey':'{level}','PriceLevel':{level},'SaleType':1}}");
        gifts.Read(Rows($"[{string.Join(',', rows)}]"));

        DiamondPayItem?[] found =
        [
            gifts.GetPayGiftItemByGrace(0, true), gifts.GetPayGiftItemByGrace(9, false), gifts.GetPayGiftItemByGrace(-5, false),
            gifts.GetPayGiftItemNextGrace(1, true), gifts.GetPayGiftItemNextGrace(2, false),
            gifts.GetPayGiftItemNextGrace(4, false),
            gifts.GetPayGiftItemPreviousGrace(1, false), gifts.GetPayGiftItemPreviousGrace(2, true), gifts.GetPayItem("4.1"),
        ];

        Assert.Equal("0.1 4.1 1.1 2.2 - 4.1 1.1 - 4.1", string.Join(' ', found.Select(gift => gift?.iapKey ?? "-")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_players_of_the_segment_get_offers_of_their_own_and_are_reported(bool isInSegment)
    {
        var service = new LocalPricing();
        World.SetSingle<IPricingService>(service);
        ScientificRevenueManager.SetIfSrUser(isInSegment);
        ScientificRevenueManager.Init();
        Assert.Equal(isInSegment, service.Record.Contains("Balance Coins 500"));
        // Drops the opening balance, so that the record below holds only the three changes. The
        // coin from a purchase leaves no line there, the reward and the spending do.
        service.Record.Clear();

        User.AddCash(1, TrackGotSource.IAP);
        User.AddCash(2, TrackGotSource.LevelReward);
        User.ReduceCash(3, UseCashSourceType.PropBuy);

        Assert.Equal(isInSegment ? ["Increase Coins 2 WIN", "Decrease Coins 3 SPEND PropBuy"] : [], service.Record);
        var shop = new DiamondShopBoxInfo(PaySourceVia.UserBar);
        Assert.Equal(isInSegment, shop.shopItemList[0].iapId.EndsWith("sr_01_2"));
        Assert.True(DiamondShopBox.PriceAvailable(shop));
    }

    /// <summary>
    /// Tells whether a payment was still owed. The prompt is destroyed without being continued, so
    /// the coins that the tests count do not depend on a press.
    /// </summary>
    private bool Deliver()
    {
        var wasOwed = Boxes.ShowOwedPurchase();
        World.Run(1);
        Shown<PurchasePromptBox>()?.Object.DestroyNow();
        World.Step(Frame);
        return wasOwed;
    }

    /// <summary>Forgets everything about the player and the purchases that is not on the disk.</summary>
    private void Restart()
    {
        // The platform is found through the purchase manager, so it has to go first. The frame
        // after lets the removal take effect before the player and then the purchase system are
        // set up again.
        Platform.Object.DestroyNow();
        Purchases.Remove();
        World.Step(Frame);
        GameManager.Instance.InitUser();
        GameManager.Instance.InitPurchaseSystem();
    }
}
