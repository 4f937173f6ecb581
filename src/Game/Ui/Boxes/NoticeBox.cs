namespace orvel.game;

/// <summary>Explains what notifications are good for.</summary>
[Box("Popup/Notifications", PopupPanelType.Notifications)]
public sealed class NoticeBox : PopupPanel
{
    private NoticeBoxInfo? _info;

    public Label content { get; set; } = null!;

    public void OnConfirm() => Leave(PopupPanelCloseType.OK);

    public void OnNotNow() => Leave(PopupPanelCloseType.Close);

    public override bool CanEscape()
    {
        if (!base.CanEscape()) return false;
        OnNotNow();
        return true;
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _info = AnimInfo?.data as NoticeBoxInfo;
        content.Text = LangConfig.Current.GetLangByKey("notification_disallowed");
    }

    private void Leave(PopupPanelCloseType closeType)
    {
        if (!IsHiding()) PopupPanelManager.Current?.HideNotiPromptBox(this, _info, closeType);
    }
}
