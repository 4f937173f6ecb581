namespace orvel.game;

/// <summary>Stands in for a platform's achievements: a record among the preferences.</summary>
public sealed class LocalAchievements : IAchievementService
{
    private const float NoticeSeconds = 3;

    public bool IsSignedIn { get; private set; }

    public static bool IsCompleted(string id) => Preferences.Current.GetInt("Achievement_" + id) >= 100;

    public void SignIn(Action<bool> done) => done(IsSignedIn = true);

    public void Load(Action<IReadOnlyDictionary<string, bool>> loaded) => loaded(PlatformSocial.Ids.ToDictionary(id => id, IsCompleted));

    public static string NameOf(string id) => LangConfig.Current.GetLangByKey("achievement." + id);

    /// <summary>How many of them the player has earned.</summary>
    public static string Progress => string.Format(
        LangConfig.Current.GetLangByKey("settings.achievements"), PlatformSocial.Ids.Count(IsCompleted), PlatformSocial.Ids.Count());

    public void Report(string id, double percent)
    {
        Preferences.Current.SetInt("Achievement_" + id, (int)percent);
        if (IsCompleted(id)) PromptInfo.Current?.ShowPrompt($"{NameOf(id)}\n{Progress}", NoticeSeconds);
    }

    public void Show() => PopupPanelManager.Current?.ShowAchievementBox();
}
