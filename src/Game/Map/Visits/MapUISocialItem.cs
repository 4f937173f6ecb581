/*
 * Shows one friend and passes the row's clicks on. Rows are filled again by the list that holds
 * them, so Show replaces everything that depends on the friend, and the handlers work on whichever
 * friend was shown last. The gift button follows the friend's own flags through RefreshGiftState,
 * which also runs when the model reports that the server is done.
 */
namespace orvel.game;

/// <summary>A friend's row in the neighbours' tab: send a life, visit, or part company.</summary>
public sealed class MapUISocialItem : Component
{
    private FriendModel _model = null!;

    public required HeadIcon headIcon { get; init; }

    public required Label fullName { get; init; }

    public required Label levelText { get; init; }

    public required Button sendGiftButton { get; init; }

    public required SceneObject sendedObj { get; init; }

    public required SceneObject deleteButton { get; init; }

    public void Show(FriendModel friend)
    {
        _model = friend;
        friend.waitingServerOverEvent = RefreshGiftState;
        RefreshGiftState();
        fullName.Text = friend.AutomaticName;
        levelText.Text = $"{friend.MaxLevel}";
        headIcon.SetFaceBookId(friend.FbId, friend.AvatarId);
        deleteButton.SetActive(!friend.IsFbFriend);
    }

    public void OnSendGift()
    {
        if (!NetworkStatus.Instance.IsConnectivityWithFailedNotice()) return;
        // Locked at once against a second click; RefreshGiftState unlocks it when WaitingServer is
        // false again.
        sendGiftButton.IsInteractable = false;
        _model.WaitingServer = true;
        GameManager.Instance.User!.SendGift(_model);
        Tracker.Instance?.SendGift(SysteItemType.Energy, 0, SocialTrackSource.SocialPanel, SocialAction.Send);
    }

    public void OnVisit() => Object.GetComponentInParent<MapUISocial>()?.Visit(_model.Id);

    public void OnDelete()
    {
        // Kept apart from the field, because the row may be showing someone else by the time the
        // player says yes.
        var friend = _model;
        PopupPanelManager.Current?.ShowAlert(PopupPanelType.Default, new()
        {
            content = LangConfig.Current.GetLangByKey("delete_nonfacebook_neighbor_confirm", friend.AutomaticName),
            escapeEvent = static () => { },
            onEnsure = () =>
            {
                GameServerHelper.Instance.DeleteFriend(friend);
                Tracker.Instance?.TrackDeleteFriend(friend.Id);
                MapUISocial.DeleteFriend(friend);
            },
        }, AlertType.YesAndNo);
    }

    private void RefreshGiftState()
    {
        // The friend holds this method as a callback and may call it after the row is gone.
        if (!this.Exists()) return;
        sendedObj.SetActive(_model.GiftSended);
        sendGiftButton.Object.SetActive(!_model.GiftSended);
        sendGiftButton.IsInteractable = !_model.WaitingServer;
    }
}
