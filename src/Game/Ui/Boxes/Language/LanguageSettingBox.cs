namespace orvel.game;

/// <summary>All languages of the game.</summary>
[Box("Popup/LanguageSettingBox", PopupPanelType.LanguageSettingBox)]
public sealed class LanguageSettingBox : PopupPanel
{
    public LanguageSettingBoxItem[] allItems { get; set; } = [];

    public void OnLangSelect(LanguageSettingBoxItem item) =>
        PopupPanelManager.Current?.ShowLanguageSettingComfirmBox(item.langKeyCode);

    public void OnClose() => PopupPanelManager.Current?.HideLanguageSettingBox(this);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        foreach (var item in allItems) item.Mark(item.langKeyCode == LangConfig.Current.CurLangCode);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        EventManager.RegisterEvent(LanguageSettingComfirmBox.ON_SURE, OnClose);
    }

    protected override void OnDestroyed()
    {
        EventManager.UnregisterEvent(LanguageSettingComfirmBox.ON_SURE, OnClose);
        base.OnDestroyed();
    }
}
