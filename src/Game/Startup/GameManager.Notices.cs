namespace orvel.game;

/// <content>What the game has to tell the player unasked.</content>
public sealed partial class GameManager
{
    private const string LeftLevel = "LevelClosedInside";
    private const float LeftLevelSeconds = 5;

    private bool _hasShownVersionLow;
    private bool _hasToldOfLostLife;

    /// <summary>Tells why the game must end. Every way out of the alert ends it.</summary>
    public static void QuitGameWithAlert(PopupPanelType type, string text) => ShowAlert(type, text, QuitGame);

    public static void ReloadingMapSceneWithAlert() => PopupPanelManager.Current?.ShowAreaResourcesReadyBox();

    /// <summary>Nothing else asks for the player's attention, and the scene is one for news.</summary>
    public bool CanShowNoticeBox() =>
        isLaunched && !IsChangingScene
        && (isLauncherScene
            ? Launcher.active
            : isMapScene && BrumeEnvController.Current is { IsAtRest: true, IsVisitAction: false } && !CutsceneManager.IsBlocking)
        && !TutorialManager.HoldsNotices && !(isMapScene && EventCutsceneTrigger.Current is { IsAboutToPlay: true })
        && !UIBoxOverlay.HasBox() && ConnectingServerCanvas.instance is not { IsShowing: true };

    /// <summary>Says once a run that this version is too old for the saved game. False where it does not say so now.</summary>
    public bool ShowVersionLow()
    {
        if (_hasShownVersionLow || !CanShowNoticeBox()) return false;
        _hasShownVersionLow = true;
        ShowAlert(
            PopupPanelType.Alert_UserDataDisSyncable, LangConfig.Current.GetLangByKey("notice.sync.disable"), static () => { });
        return true;
    }

    /// <summary>For the next start, should the program end in the middle of this level, in whatever way.</summary>
    public static void KeepNewsOfLostLife(int level)
    {
        Preferences.Current.SetInt(LeftLevel, level);
        Preferences.Current.Save();
    }

    public static void ForgetNewsOfLostLife()
    {
        if (!Preferences.Current.HasKey(LeftLevel)) return;
        Preferences.Current.DeleteKey(LeftLevel);
        Preferences.Current.Save();
    }

    private void TellOfLostLife()
    {
        if (_hasToldOfLostLife) return;
        _hasToldOfLostLife = true;
        var level = Preferences.Current.GetInt(LeftLevel);
        if (level == 0) return;
        ForgetNewsOfLostLife();
        var text = GameConfig.Instance.IsBonusLevel(level) ? "level.closedInBonus" : "level.closedInside";
        string[] losses = [LangConfig.Current.GetLangByKey(text, level), .. ActivityManager.Instance.TellLossesOfClosing()];
        foreach (var loss in losses) World.Single<News>().Add(loss, LeftLevelSeconds);
    }

    /// <summary>The level select knows neither notice boxes nor scenes, but has windows and a gift of its own.</summary>
    private bool IsCalm() =>
        (CanShowNoticeBox() && !World.Single<Chat>().IsHeard && NewTaskPopup.Current is not { IsShowing: true })
        || (CurrSceneType == SceneType.Orvel_LevelSelect && !IsChangingScene && !IsReadyShowStarAct
            && !UIBoxOverlay.HasBox() && UI_Manager.Instance.TopPopUp == null);

    private static void ShowAlert(PopupPanelType type, string text, Action answered) => PopupPanelManager.Current?.ShowAlert(
        type,
        new() { content = text, onClose = answered, onEnsure = answered, onCancel = answered, escapeEvent = answered },
        AlertType.Close);
}
