namespace orvel.game;

/// <summary>An ice cream on the Play button.</summary>
public sealed class FoodTruckActivityLvBtnDeco : ActivityMapPlayBtnDeco
{
    public override ActivityType GetActivityType() => ActivityType.DailyEvent_FoodTruck_A;

    protected override string GetAssetPath() => FoodTruckActivityController.LV_BTN_IMG;
}
