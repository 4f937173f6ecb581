namespace orvel.game;

/// <summary>The clover on the Play button of a player who has a streak.</summary>
public sealed class LuckyStreakActivityLvBtnDeco : ActivityMapPlayBtnDeco
{
    public const string LV_BTN_IMG = LuckyStreakEvent.Folder + "LuckyStreak_LevelIcon.png";

    public override ActivityType GetActivityType() => LuckyStreakEvent.Kind;

    protected override string GetAssetPath() => LV_BTN_IMG;
}
