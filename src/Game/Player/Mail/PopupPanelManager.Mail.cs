namespace orvel.game;

/// <content>Mail. Open its boxes through <see cref="MailManager"/>, which fills them.</content>
public sealed partial class PopupPanelManager
{
    internal void ShowMailBox() => Show<MailBoxUI>();

    internal void HideMailBox(PopupPanel popup) => Hide<MailBoxUI>(popup);

    internal void ShowMailLetterPaper() => Show<MailLetterPaper>();

    internal void HideMailLetterPaper(PopupPanel popup) => Hide<MailLetterPaper>(popup);
}
