/*
 * Opens the boxes of three events after putting a sample run of the event into a known state.
 * Ducks, Truck and Eggs start the run, set its count and return the controller; HuntAndTruckShelf
 * uses them too, for the map and the reward panel. The gift packs start no run and go through
 * Sale, which needs the shop instead.
 */
namespace orvel.game;

/// <summary>The boxes of the ducks, the truck and the egg hunt, and their parts of the reward panel.</summary>
public sealed class HuntAndTruckBoxes : BoxShelf
{
    protected override Dictionary<string, Action<PopupPanelManager>> Boxes { get; } = new()
    {
        ["ducks/box"] = static boxes =>
        {
            Ducks(3);
            boxes.ShowFindDucksActivityMainUI(false);
        },
        ["ducks/fullDay"] = static boxes =>
        {
            // Takes the count from the controller's own daily limit, so the full day stays full if
            // that limit changes.
            Ducks(FindDucksActivityController.MAX_DUCK_COUNT_ONE_DAY);
            boxes.ShowFindDucksActivityMainUI(false);
        },
        ["ducks/heart"] = static boxes =>
        {
            Ducks(10);
            boxes.ShowFindDucksActivityMapEnegyUI();
        },
        ["ducks/babyPack"] = static boxes => Sale(boxes, PromotionFindDucks.IAP_KEY_BABY_GIFT),
        ["ducks/motherPack"] = static boxes => Sale(boxes, PromotionFindDucks.IAP_KEY_MAMA_GIFT),
        ["truck/box"] = static boxes =>
        {
            Truck(11);
            boxes.ShowFoodTruckActivityMainUI(false);
        },
        ["eggs/box"] = static boxes =>
        {
            Eggs(3);
            boxes.ShowEasterDayActivityMainUI(false);
        },
        ["eggs/heart"] = static boxes =>
        {
            Eggs(5);
            boxes.ShowEasterDayMapEnegyUI();
        },
    };

    public static FindDucksActivityController Ducks(int count)
    {
        var ducks = SampleEvent.Run<FindDucksActivityController>(ActivityType.DailyEvent_Ducks);
        // Both counters get the same number before the update below, which works on what they
        // hold.
        ducks.GetUserModel().ducksCache = ducks.GetUserModel().ducksCountOneDay = count;
        ducks.UpdateDucksCountAndCheckSendAwards();
        return ducks;
    }

    public static FoodTruckActivityController Truck(int scoops)
    {
        var truck = SampleEvent.Run<FoodTruckActivityController>(ActivityType.DailyEvent_FoodTruck_A);
        truck.GetUserModel().foodCount = scoops;
        return truck;
    }

    public static EasterDayActivityController Eggs(int count)
    {
        // The egg hunt is admitted before Run asks for its controller; the ducks and the truck do
        // without this step.
        ActivityManager.Instance.Admit(ActivityType.EasterDay);
        var hunt = SampleEvent.Run<EasterDayActivityController>(ActivityType.EasterDay);
        // Eggs are added one by one through the controller instead of writing a total, so Eggs(3)
        // makes three calls and Eggs(0) none.
        for (var i = 0; i < count; i++) hunt.AddOneAgg();
        return hunt;
    }

    private static void Sale(PopupPanelManager boxes, string product)
    {
        // The test publisher is switched on before the purchase system starts, and both come
        // before the product is looked up.
        TestPublisher.Switch(true);
        GameManager.Instance.InitPurchaseSystem();
        boxes.ShowFindDucksGiftBox(DiamondPayConfig.Current.GetPayItem(product), "", false);
    }
}
