namespace orvel.game;

/// <summary>Stands in for a platform's achievements: a record among the preferences.</summary>
public sealed class LocalAchievements : IAchievementService
{
    private const float NoticeSeconds = 3;

    public bool IsSignedIn { get; private set; }

    public static bool IsCompleted(string id) => Preferences.Current.GetInt("Achievement_" + id) >= 100;

    public void SignIn(Action<bool> done) => done(IsSignedIn = true);

    public void Load(Action<IReadOnlyDictionary<string, bool>> loaded) =>
        loaded(PlatformSocial.Ids.ToDictionary(id => id, IsCompleted));

    public static string NameOf(string id) => LangConfig.Current.GetLangByKey("achievement." + id);

    /// <summary>A room's achievement shows one of its tasks.</summary>
    public static Sprite? PictureOf(string id) => id switch
    {
        PlatformSocial.FirstStyle => AssetStore.Current.Sprite("skinEdit/brush"),
        PlatformSocial.FoundStyle => AssetStore.Current.Sprite("skinEdit/found"),
        PlatformSocial.TwoColourBombs => AssetStore.Current.Sprite("pieces/colour"),
        PlatformSocial.DailyBonus => AssetStore.Current.Sprite("bonus/present"),
        PlatformSocial.Visitors => AssetStore.Current.Sprite("social/friend"),
        PlatformSocial.HundredLevels => AssetStore.Current.Sprite("shell/star"),
        _ => TaskConfig.Current.GetItem(AchievementConfig.Current.taskConditionAchievementIds[id][0])?.icon is { } icon
            ? AssetUtility.CreateTaskIcon(icon)
            : null,
    };

    /// <summary>How many of them the player has earned.</summary>
    public static string Progress => string.Format(
        LangConfig.Current.GetLangByKey("settings.achievements"),
        PlatformSocial.Ids.Count(IsCompleted), PlatformSocial.Ids.Count());

    public void Report(string id, double percent)
    {
        Preferences.Current.SetInt("Achievement_" + id, (int)percent);
        Preferences.Current.Save();

        // What is reported during the start was earned long ago, perhaps on another machine.
        if (!IsCompleted(id) || GameManager.Instance is not { isLaunched: true }) return;
        World.Current.Single<News>().Add($"{NameOf(id)}\n{Progress}", NoticeSeconds);
    }

    public void Show() => PopupPanelManager.Current?.ShowAchievementBox();
}
