namespace orvel.game;

/// <summary>Stands in for a platform's achievements: a record among the preferences.</summary>
public sealed class LocalAchievements : IAchievementService
{
    private const float NoticeSeconds = 4;

    public bool IsSignedIn { get; private set; }

    public static bool IsCompleted(string id) => Preferences.Current.GetInt("Achievement_" + id) >= 100;

    public void SignIn(Action<bool> done) => done(IsSignedIn = true);

    public void Load(Action<IReadOnlyDictionary<string, bool>> loaded) =>
        loaded(PlatformSocial.Ids.ToDictionary(id => id, IsCompleted));

    public static string NameOf(string id) => LangConfig.Current.GetLangByKey("achievement." + id);

    public static string NoticeOf(string id) => $"<color=#8a2fc9>{NameOf(id)}</color>\n{Progress}";

    /// <summary>A room's achievement shows one of its tasks, whose pictures have wide rims.</summary>
    public static Medal MedalOf(string id) =>
        AchievementConfig.Current.taskConditionAchievementIds.TryGetValue(id, out var tasks)
            ? new(AssetUtility.CreateTaskIcon(TaskConfig.Current.GetItem(tasks[0])?.icon ?? ""), 1.08f)
            : new(AssetStore.Current.Sprite(PictureOf(id)), 0.68f);

    /// <summary>How many of them the player has earned.</summary>
    public static string Progress => LangConfig.Current.GetLangByKey(
        "settings.achievements", PlatformSocial.Ids.Count(IsCompleted), PlatformSocial.Ids.Count());

    public void Report(string id, double percent)
    {
        Preferences.Current.SetInt("Achievement_" + id, (int)percent);
        Preferences.Current.Save();

        // What is reported during the start was earned long ago, perhaps on another machine.
        if (!IsCompleted(id) || GameManager.Instance is not { isLaunched: true }) return;
        World.Current.Single<News>().Add(NoticeOf(id), NoticeSeconds, MedalOf(id));
    }

    public void Show() => PopupPanelManager.Current?.ShowAchievementBox();

    private static string PictureOf(string id) => id switch
    {
        PlatformSocial.FirstStyle => "skinEdit/brush",
        PlatformSocial.FoundStyle => "skinEdit/found",
        PlatformSocial.TwoColourBombs => "pieces/colour",
        PlatformSocial.DailyBonus => "bonus/present",
        PlatformSocial.Visitors => "social/friend",
        _ => "shell/star",
    };
}
