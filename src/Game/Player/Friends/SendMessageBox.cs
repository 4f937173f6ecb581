/*
 * Lists the friends to whom a life can still be sent, or who can still be asked, all ticked at
 * first. OnShowEffectStart reads the SendMessageInfo, fills the list and chooses the title and
 * buttons; a clicked card then reports through OnItemSelectedChanged. The ticks live in the
 * entries of _messageList, which box and cards share. Sending and asking both go through
 * WithTicked, which checks the connection, makes the request and closes the box.
 */
namespace orvel.game;

/// <summary>
/// Sends a life to the ticked friends, or asks them for one. Without a server every way out but closing says so.
/// </summary>
[Box("Popup/SendAndAskLifeBox", PopupPanelType.SendMessageBox)]
public sealed class SendMessageBox : PopupPanel
{
    /// <summary>
    /// Null until OnShowEffectStart sets it; the button and closing code reads it, so none of that
    /// may run earlier.
    /// </summary>
    private SendMessageInfo _info = null!;
    private List<SendMessageItem.Info> _messageList = [];

    public required RecycledList itemHolder { get; init; }

    public required SceneObject selectAllView { get; init; }

    public required SceneObject titleSend { get; init; }

    public required SceneObject titleAsk { get; init; }

    public required SceneObject emptyView { get; init; }

    public required Button sendButton { get; init; }

    public required Button askButton { get; init; }

    public required Button inviteButton { get; init; }

    /// <summary>So many blank cards take the place of the friends, to try the list with.</summary>
    public int testCount { get; set; }

    private static UserModel User => GameManager.Instance.User!;

    public void OnSend() => WithTicked(friend => !friend.GiftSended, ids =>
    {
        // The callback hides the connecting canvas that WithTicked showed; a new kind of request
        // has to do the same.
        User.SendGift(ids, _ => ConnectingServerCanvas.instance?.Hide());
        Tracker.Instance?.SendGift(SysteItemType.Energy, 0, SocialTrackSource.SendGiftPanel, SocialAction.Send);
    });

    public void OnAsk() => WithTicked(friend => !friend.GiftAsked, ids =>
    {
        User.AskGift(ids, _ => ConnectingServerCanvas.instance?.Hide());
        Tracker.Instance?.AskGift(SysteItemType.Energy, 0, SocialTrackSource.AskGiftPanel, SocialAction.Send);
    });

    public void OnInvite() => NetworkStatus.Instance.IsConnectivityWithFailedNotice();

    public void OnClose() => BaseClose(PopupPanelCloseType.Close);

    public void SelectAll(bool isSelected)
    {
        selectAllView.SetActive(isSelected);
        foreach (var entry in _messageList) entry.selected = isSelected;
        // A card takes its tick from its entry only in Show, so the entries change first and the
        // list is refreshed after.
        itemHolder.Refresh();
        OnItemSelectedChanged();
    }

    public void OnSelectAllChanged() => SelectAll(!selectAllView.ActiveSelf);

    public void OnItemSelectedChanged()
    {
        (_info.actionType == FriendActionType.Ask ? askButton : sendButton).IsInteractable =
            _messageList.Exists(entry => entry.selected);
        // With 3 of 5 ticked the button is usable and the common tick is off. TrueForAll is true
        // for an empty list, hence the count check.
        if (_messageList.Count > 0) selectAllView.SetActive(_messageList.TrueForAll(entry => entry.selected));
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _info = (SendMessageInfo)AnimInfo!.data!;
        var friends = testCount > 0
            ? Enumerable.Range(0, testCount).Select(_ => new FriendModel(User))
            : User.GetFriendsByType(_info.actionType, FriendType.All);
        // GetFriendsByType gives null when there are no friends at all; that becomes an empty list
        // here and leads to the empty view with the invite button.
        _messageList = [.. (friends ?? []).Select(friend => new SendMessageItem.Info(friend))];
        // Fill looks entries up by index, so _messageList must be complete before the list gets
        // its Count.
        itemHolder.Fill = (index, card) => card.GetComponent<SendMessageItem>()!.Show(_messageList[index]);
        itemHolder.Count = _messageList.Count;

        var isEmpty = _messageList.Count == 0;
        var sends = _info.actionType == FriendActionType.Send;
        titleSend.SetActive(sends);
        titleAsk.SetActive(!sends);
        sendButton.Object.SetActive(!isEmpty && sends);
        askButton.Object.SetActive(!isEmpty && !sends);
        selectAllView.Parent!.SetActive(!isEmpty);
        inviteButton.Object.SetActive(isEmpty);
        emptyView.SetActive(isEmpty);
        SelectAll(true);
    }

    /// <summary>
    /// A click while the box is hiding does nothing, which prevents a second request. Ticked
    /// friends are tested once more with isOpen, since their gift flags may have changed after the
    /// list was made.
    /// </summary>
    private void WithTicked(Func<FriendModel, bool> isOpen, Action<List<string>> request)
    {
        if (IsHiding() || !NetworkStatus.Instance.IsConnectivityWithFailedNotice()) return;
        ConnectingServerCanvas.instance?.Show();
        request(
            [.. _messageList.Where(entry => entry.selected && isOpen(entry.friendModel)).Select(entry => entry.friendModel.Id)]);
        BaseClose(PopupPanelCloseType.OK);
    }

    private void BaseClose(PopupPanelCloseType closeType)
    {
        if (!IsHiding()) PopupPanelManager.Current?.HideSendMessageBox(this, _info, closeType);
    }
}
