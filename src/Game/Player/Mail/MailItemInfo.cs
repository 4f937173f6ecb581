namespace orvel.game;

/// <summary>A row of the mail box. It bears the name of its mail.</summary>
public sealed class MailItemInfo : Component
{
    private MailData _mail = null!;

    public string mailId => _mail.ID;

    public required Image icon { get; init; }

    public required Label content { get; init; }

    public required UITextLanguage acceptText { get; init; }

    /// <summary>The whole row: a letter can be opened anywhere.</summary>
    public required Button letter { get; init; }

    public required SceneObject BtnRefuse { get; init; }

    public required HeadIcon headIcon { get; init; }

    /// <summary>By the number of the mail's kind; the last one is for local letters.</summary>
    public required Sprite[] iconList { get; init; }

    public void Init(MailData mail)
    {
        _mail = mail;
        Object.Name = mail.ID;
        content.Text = mail.title;
        icon.Sprite = mail.IsLocalMail ? iconList[^1] : iconList.ElementAtOrDefault((int)mail.mailType) ?? iconList[0];
        icon.SetNativeSize();
        acceptText.langKeyTail = mail switch
        {
            { HaveContent: true } => "read",
            { mailType: MailData.EMailType.AskForLive } => "send",
            _ => "accept",
        };
        acceptText.Refresh(false);
        letter.Enabled = mail.HaveContent;
        if (mail.systemAwardItem is { type: SysteItemType.Skin } gift
            && AssetUtility.CreateSystemItem(gift.type, gift.subType) is { } style)
        {
            MapArt.BringSoon(this, style);
        }

        BtnRefuse.SetActive(mail.mailType == MailData.EMailType.FriendRequest);
        headIcon.Object.SetActive(mail.FromFbId.Length > 0);
        if (headIcon.Object.ActiveSelf) headIcon.SetFaceBookId(mail.FromFbId, mail.AvatarId);
    }

    public void Accept() => MailManager.current.Accept(_mail);

    public void Refuse() => MailManager.current.Refuse(mailId);
}
