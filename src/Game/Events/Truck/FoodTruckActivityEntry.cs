/*
 * Opens the truck's main box on a click, unless a box is up once the base has handled it; the
 * controller refreshes the button through Instance, which may be null.
 */
namespace orvel.game;

/// <summary>The truck's side button, with the time it stays.</summary>
public sealed class FoodTruckActivityEntry : ActivityEntry
{
    public static FoodTruckActivityEntry? Instance => Of(ActivityType.DailyEvent_FoodTruck_A) as FoodTruckActivityEntry;

    public override ActivityType GetActivityType() => ActivityType.DailyEvent_FoodTruck_A;

    public override void OnClick()
    {
        base.OnClick();
        if (!UIBoxOverlay.HasBox()) PopupPanelManager.Current?.ShowFoodTruckActivityMainUI(false);
    }
}
