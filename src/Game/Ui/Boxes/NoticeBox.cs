/*
 * Shows a text about notifications and closes with OK or Close, where the back key counts as not
 * now. The info from the opening call may be missing and is handed on as it is when the box
 * closes.
 */
namespace orvel.game;

/// <summary>Explains what notifications are good for.</summary>
[Box("Popup/Notifications", PopupPanelType.Notifications)]
public sealed class NoticeBox : PopupPanel
{
    private NoticeBoxInfo? _info;

    public Label content { get; set; } = null!;

    public void OnConfirm()
    {
        // The value is dropped, so only what the getter does matters here; the line is not without
        // use.
        _ = NotificationManager.Instance;
        Leave(PopupPanelCloseType.OK);
    }

    public void OnNotNow() => Leave(PopupPanelCloseType.Close);

    protected override void OnEscape() => OnNotNow();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _info = AnimInfo?.data as NoticeBoxInfo;
        content.Text = LangConfig.Current.GetLangByKey("notification_disallowed");
    }

    private void Leave(PopupPanelCloseType closeType)
    {
        // A second click while the box is already leaving must not close it again.
        if (!IsHiding()) PopupPanelManager.Current?.HideNotiPromptBox(this, _info, closeType);
    }
}
