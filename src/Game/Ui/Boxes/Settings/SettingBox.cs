namespace orvel.game;

/// <summary>The settings at home. It keeps none of them itself.</summary>
[Box("Popup/SettingBox", PopupPanelType.SettingBox)]
public sealed partial class SettingBox : PopupPanel
{
    public required Toggle musicToggle { get; init; }

    public required Toggle soundToggle { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    private static PopupPanelManager Boxes => PopupPanelManager.Current!;

    public void OnMusic(bool value) => User.MusicEnabled = musicToggle.IsOn;

    public void OnSound(bool value) => User.SoundEnabled = soundToggle.IsOn;

    public void OnLanguage() => Boxes.ShowLanguageSettingBox();

    public static void OnSupport()
    {
        if (CustomerSupport.Instance.hasNewMessage) CustomerSupport.Instance.ShowConversation();
        else CustomerSupport.Instance.ShowFAQs();
    }

    public void OnUserInfo() => Boxes.ShowAlert(
        PopupPanelType.Alert_UserId,
        new() { content = $"DevId:{User.devId}\nFBId:{User.fbId}", escapeEvent = static () => { } },
        AlertType.Close);

    public void OnClose() => Boxes.HideSettingBox(this, PopupPanelCloseType.Close);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        musicToggle.IsOn = User.MusicEnabled;
        soundToggle.IsOn = User.SoundEnabled;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        EventManager.RegisterEvent(LanguageSettingComfirmBox.ON_SURE, OnClose);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        EventManager.UnregisterEvent(LanguageSettingComfirmBox.ON_SURE, OnClose);
    }
}
