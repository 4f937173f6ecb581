/*
 * Opens and closes the mail box and the letter, and fills them once they appear. Opening a letter
 * takes two steps: ShowMailLetterPaper stores the mail and asks for the panel, then the panel
 * calls OnMailPaperShowFinish as its show effect starts and receives that mail. The box likewise
 * calls OnMailBoxUIShow to get its rows.
 */
namespace orvel.game;

/// <content>The mail box and the letter on the screen.</content>
public sealed partial class MailManager
{
    private MailData? _showMailData;

    public static bool MailBoxIsShow => MailBoxUI.current != null;

    public static bool MailPaperIsShow => MailLetterPaper.current != null;

    public static void ShowMailBoxUI()
    {
        if (!MailBoxIsShow) PopupPanelManager.Current?.ShowMailBox();
    }

    public static void HideMailBoxUI()
    {
        if (MailBoxUI.current is { } box) PopupPanelManager.Current?.HideMailBox(box);
    }

    public static void HideMailLetterPaper()
    {
        if (MailLetterPaper.current is { } letter) PopupPanelManager.Current?.HideMailLetterPaper(letter);
    }

    /// <summary>Scrolls an open box to this mail and holds it there.</summary>
    public static void SetActiveItem(string id) => MailBoxUI.current?.ScrollToItem(id);

    public static void ShowFullEnergyAllert() => PopupPanelManager.Current?.ShowAlert(
        PopupPanelType.Alert_EnergyFull,
        new() { content = LangConfig.Current.GetLangByKey("common.liveIsFull"), escapeEvent = static () => { } },
        AlertType.Close);

    /// <summary>A letter that is open takes the other text.</summary>
    public void ShowMailLetterPaper(MailData? mail)
    {
        if (mail == null)
        {
            GameDebug.LogError("邮件为空打不开");
            return;
        }

        // Must be set before the panel is requested, since the new panel reads its mail from here.
        _showMailData = mail;
        // A letter already hiding is not refilled; the panel manager is asked to show one instead.
        if (MailLetterPaper.current is { } letter && !letter.IsHiding()) letter.Init(mail);
        else PopupPanelManager.Current?.ShowMailLetterPaper();
    }

    public void OnMailBoxUIShow()
    {
        UpdateLastOpenMailBoxTime();
        EventManager.ExecuteEvent(MailBoxOpenEvent);
        // The box copies this list, so later changes to _mails don't reach its rows by themselves.
        MailBoxUI.current?.InitMail(_mails);
    }

    public void OnMailPaperShowFinish()
    {
        if (_showMailData != null) MailLetterPaper.current?.Init(_showMailData);
    }
}
