using Velkit.Net;

namespace orvel.game;

/// <summary>One letter, as a postcard: the text on one side, and on the other its stamp, photos and gift.</summary>
[Box("Popup/MailLetterPaper", PopupPanelType.MailPaper)]
public sealed class MailLetterPaper : PopupPanel
{
    private const int MostPhotoBytes = 8 << 20;

    private MailData? _mail;
    private Routine? _photos;

    public static MailLetterPaper? current =>
        World.Current.TryGetSingle<MailLetterPaper>(out var letter) ? letter.OrNull() : null;

    public required Label salutation { get; init; }

    public required Label Text_Content { get; init; }

    public required Label signature { get; init; }

    public required SceneObject _QKMailLetterStamp { get; init; }

    public required SceneObject _localMailLetterStamp { get; init; }

    /// <summary>Each picture's parent is its frame.</summary>
    public required Image singlePhoto { get; init; }

    public required Image[] photo { get; init; }

    /// <summary>The address, which stands where there is no photo.</summary>
    public required Label noPhotoText { get; init; }

    /// <summary>The icon of the reward, within its frame.</summary>
    public required FlyProp reward { get; init; }

    public required Label claimText { get; init; }

    public void Init(MailData mail)
    {
        _mail = mail;
        ShowReward(mail.systemAwardItem);
        var pieces = mail.Pieces;
        (salutation.Text, Text_Content.Text, signature.Text) = pieces is [var dear, var body, var yours]
            ? (dear, body, yours)
            : ("", string.Join('\n', pieces), "");
        (salutation.Alignment, Text_Content.Alignment, signature.Alignment) = LangConfig.Current.IsArabic()
            ? (Alignment.MiddleRight, Alignment.UpperRight, Alignment.MiddleLeft)
            : (Alignment.MiddleLeft, Alignment.UpperLeft, Alignment.MiddleRight);
        _localMailLetterStamp.SetActive(mail.IsLocalMail);
        _QKMailLetterStamp.SetActive(!mail.IsLocalMail);
        foreach (var picture in photo.Append(singlePhoto)) picture.Object.Parent!.SetActive(false);
        noPhotoText.Text = LangConfig.Current.GetLangByKey("Postcard_Address");
        noPhotoText.Object.SetActive(mail.urlList is [] or [""]);
        _photos?.Stop();
        _photos = StartRoutine(LoadPhotos(mail.urlList));
    }

    /// <summary>Pays once. The letter stays until its coins have set out.</summary>
    public void OnClaim()
    {
        if (_mail is not { } mail) return;
        _mail = null;
        MailManager.current.Claim(mail);
        if (reward.item is { type: SysteItemType.Diamond })
        {
            reward.Fly(MailManager.HideMailLetterPaper, null);
            return;
        }

        if (reward.item != null) reward.Fly();
        MailManager.HideMailLetterPaper();
    }

    /// <summary>Puts the letter back as it is, unless its coins are on their way.</summary>
    protected override void OnEscape()
    {
        if (_mail != null) MailManager.HideMailLetterPaper();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        World.SetSingle(this);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        ShowMailBox(false);
        MailManager.current.OnMailPaperShowFinish();
    }

    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        ShowMailBox(true);
    }

    /// <summary>
    /// The mail box is larger than the card: its title would lie under the counters, and its buttons look out at the edges.
    /// </summary>
    private static void ShowMailBox(bool isShown) =>
        MailBoxUI.current?.Object.GetOrAddComponent<CanvasGroup>().Alpha = isShown ? 1 : 0;

    private void ShowReward(SystemAwardItem? item)
    {
        reward.item = item;
        reward.Object.Parent!.SetActive(item != null);
        claimText.Text = LangConfig.Current.GetLangByKey(item != null ? "claimbutton" : "common.ok");
        if (item == null) return;
        var picture = reward.GetComponent<Image>()!;
        picture.Sprite = AssetUtility.CreateSystemItem(item.type, item.subType);
        _ = item.type == SysteItemType.Skin ? picture.Rect.Place(0, 36, 220, 220) : picture.Rect.Place(-102, 4, 110, 110);
        reward.labelCoinReward!.Text = item.numToString();
    }

    /// <summary>One that can't be had leaves its frame hidden.</summary>
    private IEnumerator<Wait?> LoadPhotos(IReadOnlyList<string> entries)
    {
        foreach (var (entry, picture) in entries.Select(entry => entry.Trim()).Zip(entries.Count == 1 ? [singlePhoto] : photo))
        {
            if (entry.StartsWith("http", StringComparison.OrdinalIgnoreCase))
            {
                var answer = new WebAnswer(entry, MostPhotoBytes);
                yield return answer;
                picture.Sprite = answer.Bytes is { } file
                    && World.TryGetSingle<IPictureReader>(out var reader)
                    && reader.Read(entry, file) is { } read
                    ? new(entry, read, new(0, 0, read.Width, read.Height), new(0.5f, 0.5f))
                    : null;
            }
            else
            {
                picture.Sprite = AssetUtility.CreateLocalMailPhoto(entry);
            }

            picture.Object.Parent!.SetActive(picture.Sprite != null);
        }
    }
}
