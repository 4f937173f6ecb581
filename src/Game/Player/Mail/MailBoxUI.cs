namespace orvel.game;

/// <summary>The mail box: five tabs over a list that has rows only for what can be seen.</summary>
[Box("Popup/MailBox", PopupPanelType.MailBox)]
public sealed class MailBoxUI : PopupPanel
{
    public const float itemHeight = 157;

    /// <summary>The snail's place over the words that there is no post.</summary>
    private const float WithWords = 60;

    private List<MailData> _mailDataList = [];

    public enum TabType
    {
        All,
        Gift,
        GiftRequest,
        FriendRequest,
        Other,
    }

    public static MailBoxUI? current => World.Current.TryGetSingle<MailBoxUI>(out var box) ? box.OrNull() : null;

    public required RecycledList T_Grid { get; init; }

    public required ScrollView scrollRect { get; init; }

    public required Button AcceptAllButton { get; init; }

    /// <summary>In the order of <see cref="TabType"/>. A tab's child "Tip" tells of unread mail.</summary>
    public required Toggle[] tabs { get; init; }

    public required SceneObject emptyView { get; init; }

    /// <summary>The snail that brings the post. Where there is little, it rests below.</summary>
    public required SceneObject postman { get; init; }

    /// <summary>Makes the box as high as so many mails need, with or without the button below them.</summary>
    public required Action<int, bool> Fit { get; init; }

    public TabType CurrentTab { get; private set; }

    /// <summary>The mail that the list is held at.</summary>
    public string? AimTarge { get; private set; }

    private static MailManager Mail => MailManager.current;

    /// <summary>Any tab but the first marks what it lists as read.</summary>
    public void InitMail(IEnumerable<MailData> mails)
    {
        RemoveAll();
        _mailDataList = [.. mails];
        if (CurrentTab != TabType.All) _mailDataList.ForEach(mail => mail.isNew = false);
        Mail.UpdateHasMailIDList();
        Refresh();
    }

    /// <summary>A mail has arrived. The open tab shows it only if it is of its kind.</summary>
    public void InsertMail(MailData mail)
    {
        var index = Mail.GetMailListByType(CurrentTab).IndexOf(mail);
        if (index >= 0) _mailDataList.Insert(Math.Min(index, _mailDataList.Count), mail);
        Refresh();
    }

    public void RemoveMail(MailData mail)
    {
        _mailDataList.Remove(mail);
        if (AimTarge == mail.ID) Hold(null);
        Refresh();
    }

    public void RemoveAll()
    {
        _mailDataList = [];
        Hold(null);
        ScrollTo(0);
        Refresh();
    }

    /// <summary>The list stays there until that mail has gone.</summary>
    public void ScrollToItem(string id)
    {
        if (_mailDataList.FindLastIndex(mail => mail.ID == id) is not (>= 0 and var index)) return;
        Hold(id);
        ScrollTo(Math.Min(index * itemHeight, Math.Max(0, scrollRect.Content!.Height - scrollRect.Viewport!.Height)));
    }

    public bool IsEnableAcceptAlBtn() => Mail.GetAcceptAll(CurrentTab, MailManager.MissingLives).Count > 0;

    /// <summary>The button is only there while it would do something.</summary>
    public void CheckAcceptAllState()
    {
        AcceptAllButton.IsInteractable = IsEnableAcceptAlBtn();
        AcceptAllButton.Object.SetActive(AcceptAllButton.IsInteractable);
    }

    public void UpdateTabTips()
    {
        for (var tab = TabType.Gift; tab <= TabType.Other; tab++)
            tabs[(int)tab].Object.Find("Tip")!.SetActive(Mail.GetMailListByType(tab).Exists(mail => mail.isNew));
    }

    public void AcceptAll()
    {
        if (!IsHiding()) Mail.AcceptAll();
    }

    public void OnTabClick(bool isOn)
    {
        var tab = (TabType)Array.FindIndex(tabs, toggle => toggle.IsOn);
        if (!isOn || tab == CurrentTab) return;
        CurrentTab = tab;
        InitMail(Mail.GetMailListByType(tab));
    }

    public void OnClose() => MailManager.HideMailBoxUI();

    protected override void OnEscape() => OnClose();

    protected override void OnCreated()
    {
        base.OnCreated();
        World.SetSingle(this);
        T_Grid.Fill = (index, row) => row.GetComponent<MailItemInfo>()!.Init(_mailDataList[index]);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Mail.OnMailBoxUIShow();
        Fit(_mailDataList.Count, IsEnableAcceptAlBtn());
        Refresh();
    }

    private void Hold(string? id)
    {
        AimTarge = id;
        scrollRect.IsVertical = id == null;
    }

    private void ScrollTo(float y)
    {
        scrollRect.Stop();
        scrollRect.Content!.AnchoredPosition = new(0, y);
    }

    private void Refresh()
    {
        T_Grid.Count = _mailDataList.Count;
        emptyView.SetActive(_mailDataList.Count == 0);
        var rowsRoom = _mailDataList.Count * itemHeight;
        var room = scrollRect.Viewport!.Height - rowsRoom;
        postman.SetActive(room >= postman.GetUiRect().Height);
        postman.GetUiRect().AnchoredPosition = new(0, _mailDataList.Count == 0 ? WithWords : -rowsRoom / 2);
        UpdateTabTips();
        CheckAcceptAllState();
    }
}
