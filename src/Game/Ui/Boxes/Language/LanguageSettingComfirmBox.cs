namespace orvel.game;

/// <summary>
/// Asks, in the new language, before the whole game speaks it. The scene is then opened anew behind the curtain.
/// </summary>
[Box("Popup/LanguageSettingComfirmBox", PopupPanelType.LanguageSettingComfirmBox)]
public sealed class LanguageSettingComfirmBox : PopupPanel
{
    public const string ON_SURE = "LanguageSettingComfirmBox_SURE";

    private string _chosen = "";
    private bool _changeSceneAfterClosed;

    /// <summary>Says the name of the chosen language.</summary>
    public UITextLanguage languageName { get; set; } = null!;

    public void OnSure()
    {
        if (IsHiding()) return;
        _changeSceneAfterClosed = true;
        LangConfig.Current.CurLangCode = _chosen;
        OnClose();
        EventManager.ExecuteEvent(ON_SURE);
    }

    public void OnClose() => PopupPanelManager.Current?.HideLanguageSettingComfirmBox(this);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _chosen = (string)AnimInfo!.data!;
        languageName.langKey = "langName." + _chosen;
        var texts = LangConfig.Current.TextsIn(_chosen);
        foreach (var text in Object.GetComponentsInChildren<UITextLanguage>(true))
        {
            // Or it would go back to the present language in its first frame.
            text.Enabled = false;
            text.textStr = texts(text.langKey);
        }
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        if (!_changeSceneAfterClosed) return;
        _changeSceneAfterClosed = false;
        var game = GameManager.Instance;
        if (game.isMapScene)
        {
            LoadingTips.Instance.sendLangChangeEvent = true;
            game.GotoMapScene();
            return;
        }

        SceneChangeCover.Leave(() =>
        {
            EventManager.ExecuteEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT);
            game.GotoLevelSelectDirect();
        });
    }
}
