namespace orvel.game;

/// <summary>A duckling on the Play button.</summary>
public sealed class FindDucksActivityLvBtnDeco : ActivityMapPlayBtnDeco
{
    public override ActivityType GetActivityType() => ActivityType.DailyEvent_Ducks;

    protected override string GetAssetPath() => FindDucksActivityController.LV_BTN_IMG;
}
