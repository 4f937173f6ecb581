namespace orvel.game;

/// <summary>An egg on the Play button.</summary>
public sealed class EasterDayActivityLvBtnDeco : ActivityMapPlayBtnDeco
{
    public override ActivityType GetActivityType() => ActivityType.EasterDay;

    protected override string GetAssetPath() => EggTemplates.LevelIcon;
}
