namespace orvel.game;

/// <summary>Stands in for a platform's achievements: a record among the preferences. Showing it tells the player how many there are.</summary>
public sealed class LocalAchievements : IAchievementService
{
    public bool IsSignedIn { get; private set; }

    public static bool IsCompleted(string id) => Preferences.Current.GetInt("Achievement_" + id) >= 100;

    public void SignIn(Action<bool> done) => done(IsSignedIn = true);

    public void Load(Action<IReadOnlyDictionary<string, bool>> loaded) => loaded(PlatformSocial.Ids.ToDictionary(id => id, IsCompleted));

    public void Report(string id, double percent) => Preferences.Current.SetInt("Achievement_" + id, (int)percent);

    public void Show()
    {
        var text = string.Format(LangConfig.Current.GetLangByKey("settings.achievements"), PlatformSocial.Ids.Count(IsCompleted), PlatformSocial.Ids.Count());
        PopupPanelManager.Current?.ShowAlert(PopupPanelType.Default, new() { content = text, escapeEvent = static () => { } }, AlertType.Close);
    }
}
