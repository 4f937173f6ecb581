/*
 * Maps names under "economy/" to calls that open a box of the shop, a purchase, the daily bonus or
 * a video. Where a box needs a certain state, such as a sale or days already claimed, the call
 * sets that up first and opens the box last. BoxDemo makes a new player before the call, and the
 * bonus entries change that player.
 */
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
            // Opens the same box as Shop does, but with the publisher switched off and without the
            // call to OpenStore.
            TestPublisher.Switch(false);
            boxes.ShowDiamondShopBox(new(PaySourceVia.UserBar));
        },
        ["economy/bought"] = static boxes => boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.Succ, Gift)),
        ["economy/failed"] = static boxes => boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.Failed, Gift)),
        ["economy/serverError"] = static boxes => boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.ServerError, Gift)),
        ["economy/invalid"] = static boxes => boxes.ShowPurchasePromptBox(new(VaxoPurchaseResult.Invalid, Gift)),
        ["economy/booster"] =
            static boxes => boxes.ShowPropBuyBox(new((int)PropsType.Spoon, PropBuyInfo.InLevel), PopupPanelWayType.Normal),
        ["economy/bonus"] = static boxes => boxes.ShowDailyBonus(),
        ["economy/bonusFifthDay"] = static boxes =>
        {
            var bonus = GameManager.Instance.User!.dailybonus;
            // Claims day after day, each with the award set for it, until the index in the cycle
            // reaches CYCLE_COUNT. The loop relies on Claim to move the index on.
            while (bonus.dayIndexInCycle < BrumeDailyBonusModel.CYCLE_COUNT)
                bonus.Claim(BrumeDailyBonusConfig.Current.GetAwardAtDay(bonus.dayIndex)!.awailableItems);
            boxes.ShowDailyBonus();
        },
        ["economy/bonusFurniture"] = static boxes =>
        {
            const string Row =
                """{"DayIndex": 1, "Reward": [{"type": 5, "num": 50}, {"type": 7, "subType": "EntranceCouch_4", "num": 1}]}""";
            // The task is set to finished and the row is read before the box opens, so that the
            // box meets both.
            GameManager.Instance.User!.GetTaskInfo("T_EntranceMendCouch").SetStatus(TaskStatus.Finish, false);
            BrumeDailyBonusConfig.Current.Read([CustomJSON.Deserialize(Row, false)!], []);
            boxes.ShowDailyBonus();
        },
        ["economy/plainBonus"] =
            static boxes => boxes.ShowBox(PopupPanelManager.CreateDefaultPopupPanelAnimInfo<BrumeUIDailyBonus>()),
        ["economy/noVideo"] = static boxes => boxes.ShowNoVideoAdsBox(),
        ["economy/videoReward"] = static boxes => boxes.ShowVideoAdsRewardBox(),
    };

    /// <summary>
    /// Opens the store, then adds the sale and the pot if they are wanted, and shows the box last
    /// so that it finds them in place. The pot is given MONEY_FULL.
    /// </summary>
    private static void Shop(PopupPanelManager boxes, bool hasSale, bool hasPot)
    {
        SmallEventShelf.OpenStore();
        if (hasSale) SmallEventShelf.Sale(Gift);
        if (hasPot) SmallEventShelf.Pot(SaveMoneyActivityController.MONEY_FULL);
        boxes.ShowDiamondShopBox(new(PaySourceVia.UserBar));
    }
}
