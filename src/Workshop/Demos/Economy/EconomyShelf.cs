namespace orvel.game;

/// <summary>The shop, the ends of a purchase, the daily bonus and what follows a video.</summary>
public sealed class EconomyShelf : BoxShelf
{
    private const string Gift = "com.quillaby.kestrand.gift499";

    protected override Dictionary<string, Action<PopupPanelManager>> Boxes => new()
    {
        ["economy/shop"] = static boxes => Shop(boxes, false, false),
        ["economy/shopSale"] = static boxes => Shop(boxes, true, false),
        ["economy/shopPot"] = static boxes => Shop(boxes, true, true),
        ["economy/noShop"] = static boxes =>
        {
            TestPublisher.Switch(false);
            boxes.ShowDiamondShopBox(new(PaySourceVia.UserBar));
        },
        ["economy/bought"] = static boxes => boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.Succ, Gift)),
        ["economy/failed"] = static boxes => boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.Failed, Gift)),
        ["economy/serverError"] = static boxes => boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.ServerError, Gift)),
        ["economy/invalid"] = static boxes => boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.Invalid, Gift)),
        ["economy/booster"] = static boxes => boxes.ShowPropBuyBox(new((int)PropsType.Spoon, PropBuyInfo.InLevel), PopupPanelWayType.Normal),
        ["economy/bonus"] = static boxes => boxes.ShowDailyBonus(),
        ["economy/bonusFifthDay"] = static boxes =>
        {
            var bonus = GameManager.Instance.User!.dailybonus;
            while (bonus.dayIndexInCycle < BrumeDailyBonusModel.CYCLE_COUNT)
                bonus.Claim(BrumeDailyBonusConfig.Current.GetAwardAtDay(bonus.dayIndex)!.awailableItems);
            boxes.ShowDailyBonus();
        },
        ["economy/plainBonus"] = static boxes => boxes.ShowBox(PopupPanelManager.CreateDefaultPopupPanelAnimInfo<BrumeUIDailyBonus>()),
        ["economy/noVideo"] = static boxes => boxes.ShowNoVideoAdsBox(),
        ["economy/videoReward"] = static boxes => boxes.ShowVideoAdsRewardBox(),
    };

    private static void Shop(PopupPanelManager boxes, bool hasSale, bool hasPot)
    {
        TestPublisher.Switch(true);
        GameManager.Instance.InitPurchaseSystem();
        if (hasSale) GameManager.Instance.User!.CoinSale.CurrentGift = DiamondPayConfig.Current.GetPayItem(Gift);
        if (hasPot) ActivityManager.Instance.Controllers[ActivityType.DailyEvent_SaveMoney] = new SamplePot();
        boxes.ShowDiamondShopBox(new(PaySourceVia.UserBar));
    }

    /// <summary>A pot that is always full, and has no pig.</summary>
    private sealed class SamplePot : IActivityController, ISavingPot
    {
        public bool IsStarted => true;

        public double RemainingSeconds => 30 * 3600;

        public IReadOnlyList<SystemAwardItem> AwardItems => [new(SysteItemType.Diamond, null, GetMoney())];

        public ActivityType GetActivityType() => ActivityType.DailyEvent_SaveMoney;

        public int GetMoney() => 6000;

        public int GetSaveMoneyState() => 2;

        public int GetSaveMoneyPigState() => 4;

        public SkeletonRenderer? CreatePig() => null;

        public void BreakSavePot(Action confirm, Action cancel, Action close) => confirm();
    }
}
