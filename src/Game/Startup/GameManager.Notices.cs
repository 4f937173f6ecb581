namespace orvel.game;

/// <content>The alerts of the game as a whole.</content>
public sealed partial class GameManager
{
    private bool _hasShownVersionLow;

    /// <summary>Tells why the game must end. Every way out of the alert ends it.</summary>
    public static void QuitGameWithAlert(PopupPanelType type, string text) => ShowAlert(type, text, QuitGame);

    public static void ReloadingMapSceneWithAlert() => PopupPanelManager.Current?.ShowAreaResourcesReadyBox();

    /// <summary>Says once a run that this version is too old for the saved game. False where it does not say so now.</summary>
    public bool ShowVersionLow()
    {
        if (_hasShownVersionLow || !CanShowNoticeBox()) return false;
        _hasShownVersionLow = true;
        ShowAlert(
            PopupPanelType.Alert_UserDataDisSyncable, LangConfig.Current.GetLangByKey("notice.sync.disable"), static () => { });
        return true;
    }

    private static void ShowAlert(PopupPanelType type, string text, Action answered, AlertType buttons = AlertType.Close) =>
        PopupPanelManager.Current?.ShowAlert(
            type,
            new() { content = text, onClose = answered, onEnsure = answered, onCancel = answered, escapeEvent = answered },
            buttons);
}
