/*
 * Opens the boxes of the lucky streak, the saving pot and the coin sales. Streak and Pot come in
 * pairs: the overload with only a count starts a sample run and returns its controller, and the
 * one that also takes the boxes calls it and then shows the event's main box. Pot and the sales
 * first call OpenStore, so that the purchase system is there when a box needs it.
 */
namespace orvel.game;

/// <summary>The lucky streak, the saving pot, and the sales of coins.</summary>
public sealed class SmallEventShelf : BoxShelf
{
    protected override Dictionary<string, Action<PopupPanelManager>> Boxes => new()
    {
        ["streak/none"] = static boxes => Streak(boxes, 0),
        ["streak/four"] = static boxes => Streak(boxes, 4),
        ["streak/leaving"] = static boxes =>
        {
            // Keeps the controller, since the warning comes from it and not from the boxes. The
            // level has to be current and started before the streak can warn of leaving it.
            var streak = Streak(8);
            GameManager.Instance.CurrLevelStatus = GameManager.Instance.User!.LevelStatus;
            streak.OnLevelStart();
            streak.WarnBeforeDecliningMoves();
        },
        ["streak/start"] = static boxes =>
        {
            Streak(3);
            boxes.ShowStartBox(
                GameManager.Instance.User!.LevelStatus.Level, PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton);
        },
        ["pot/lean"] = static boxes => Pot(boxes, 700),
        ["pot/round"] = static boxes => Pot(boxes, 3600),
        ["pot/full"] = static boxes => Pot(boxes, 6000),
        ["pot/reward"] = static _ =>
        {
            // Pot(6000) has already set money, so money and lastMoney are equal when the reward
            // panel opens.
            Pot(6000).State.lastMoney = 6000;
            GameManager.Instance.CurrLevelStatus = GameManager.Instance.User!.LevelStatus;
            UILevelReward.Show(null, null);
        },
        ["sale/coins"] = static _ => Sale("com.quillaby.kestrand.gift999").ShowGiftBox("Demo", false),
        ["sale/feature"] = static _ =>
        {
            OpenStore();
            PromotionFeature.CheatPopup();
        },
    };

    /// <summary>
    /// The publisher is switched before the purchase system is set up, so that the setup runs with
    /// the test publisher on.
    /// </summary>
    public static void OpenStore()
    {
        TestPublisher.Switch(true);
        GameManager.Instance.InitPurchaseSystem();
    }

    /// <summary>
    /// The key must belong to a configured pay item, as the result is used without a null check.
    /// The promotion has begun when it is returned, so the caller only has to show it.
    /// </summary>
    public static PromotionDaily Sale(string iapKey)
    {
        OpenStore();
        PromotionDaily.Instance.Begin(DiamondPayConfig.Current.GetPayItem(iapKey)!);
        return PromotionDaily.Instance;
    }

    public static SaveMoneyActivityController Pot(int coins)
    {
        OpenStore();
        var pot = SampleEvent.Run<SaveMoneyActivityController>(SaveMoneyEvent.Kind);
        pot.State.money = coins;
        return pot;
    }

    private static void Pot(PopupPanelManager boxes, int coins)
    {
        Pot(coins);
        boxes.ShowSaveMoneyActivityBox(false);
    }

    /// <summary>
    /// The count is written after Run, which loads fresh user data.
    /// </summary>
    private static LuckyStreakActivityController Streak(int count)
    {
        var streak = SampleEvent.Run<LuckyStreakActivityController>(LuckyStreakEvent.Kind);
        streak.State.streakCount = count;
        return streak;
    }

    private static void Streak(PopupPanelManager boxes, int count)
    {
        Streak(count);
        boxes.ShowLuckyStreakActivityMainUI("1");
    }
}
