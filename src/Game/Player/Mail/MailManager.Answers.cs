using static orvel.game.MailBoxUI;
using static orvel.game.MailData.EMailType;

namespace orvel.game;

/// <content>Accepting and refusing.</content>
public sealed partial class MailManager
{
    /// <summary>How many lives the player has room for.</summary>
    public static int MissingLives => Math.Max(0, EnergyStatus.MaxEnergy - User.EnergyStatus.Energy);

    public List<MailData> GetMailListByType(TabType tab) => _mails.FindAll(mail => tab switch
    {
        TabType.All => true,
        TabType.Gift => mail.mailType == ReceiveLive,
        TabType.GiftRequest => mail.mailType == AskForLive,
        TabType.FriendRequest => mail.mailType == FriendRequest,
        TabType.Other => mail.HaveContent,
        _ => false,
    });

    /// <summary>
    /// What "accept all" takes on a tab: every wish for a life, and gifts from the top for as many lives as fit.
    /// </summary>
    public List<string> GetAcceptAll(TabType tab, int lives) =>
        [.. GetMailListByType(tab).Where(mail => mail.mailType == AskForLive || (mail.mailType == ReceiveLive && lives-- > 0))
            .Select(mail => mail.ID)];

    /// <summary>Claims a friend's note at once, and opens a letter. Lives for which there is no room stay in the box.</summary>
    public void Accept(string id)
    {
        if (GetMailData(id) is { } mail) Accept(mail);
    }

    /// <summary>An event's letters share one id, and several may lie in the box: a row means its own.</summary>
    public void Accept(MailData mail)
    {
        mail.isNew = false;
        UpdateHasMailIDList();
        if (User.EnergyStatus.IsFull && mail.systemAwardItem is { type: SysteItemType.Energy }) ShowFullEnergyAllert();
        else if (mail.HaveContent) ShowMailLetterPaper(mail);
        else Claim(mail);
    }

    /// <summary>
    /// Pays what is still in the box. Local letters may share an id; a server's may have come anew while it lay open.
    /// </summary>
    public void Claim(MailData mail)
    {
        var kept = _mails.Find(other => mail.IsLocalMail ? other == mail : other.ID == mail.ID);
        if (kept == null) return;
        DealMail(true, [kept]);
        if (!mail.IsLocalMail) GameServerHelper.Instance.ReplyMail(true, [mail.ID]);
    }

    public void Refuse(string id)
    {
        if (!HasMail(id)) return;
        DealMail(false, [id]);
        GameServerHelper.Instance.ReplyMail(false, [id]);
    }

    public void AcceptAll()
    {
        if (MailBoxUI.current?.CurrentTab is not { } tab) return;
        var lives = User.EnergyStatus.UnLimitEnergyRemainTime >= 1 ? 0 : MissingLives;
        var ids = GetAcceptAll(tab, lives);
        if (tab is TabType.All or TabType.Gift && GetAllGiftMailNum() > lives) ShowFullEnergyAllert();
        if (ids.Count == 0) return;
        DealMail(true, [.. ids]);
        GameServerHelper.Instance.ReplyMail(true, ids);
    }

    /// <summary>Takes mails out of the box; accepted ones pay what they carry.</summary>
    public void DealMail(bool accept, string[] ids) =>
        DealMail(accept, [.. Enumerable.Reverse(ids).Select(GetMailData).OfType<MailData>()]);

    private void DealMail(bool accept, List<MailData> mails)
    {
        if (accept)
        {
            User.GetAward([.. mails.Select(mail => mail.systemAwardItem).OfType<SystemAwardItem>()]);
            EventManager.ExecuteEvent(MAIL_ACCEPT_EVENT, mails.Select(mail => mail.ID).Reverse().ToArray());
            if (mails.Exists(mail => mail.mailType == FriendRequest)) GameServerHelper.Instance.GetFriendListDelay(1);
        }

        _answeredMails.UnionWith(mails.Where(mail => !mail.IsLocalMail).Select(mail => mail.IdAndTime));
        foreach (var mail in mails)
        {
            Tracker.Instance?.TrackHandleMail(mail, accept ? 1 : 0, localTime - mail.receiveTime);
            Drop(mail);
            Changed();
        }

        if (_mails.Count == 0) HideMailBoxUI();
    }
}
