/*
 * Ties the Play button's decoration to the race and supplies the picture that the controller also
 * shows for level gains.
 */
namespace orvel.game;

/// <summary>A small balloon on the Play buttons.</summary>
public sealed class BalloonActivityLvBtnDeco : ActivityMapPlayBtnDeco
{
    public const string Picture = BalloonActivityController.Folder + "BalloonLevelIcon.png";

    public override ActivityType GetActivityType() => ActivityType.DailyEvent_Balloon_A;

    protected override string GetAssetPath() => Picture;
}
