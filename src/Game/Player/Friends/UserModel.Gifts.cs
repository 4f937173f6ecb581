/*
 * Keeps the gift flags on friends, the friend messages grouped by action type, and the time of the
 * last click per id. Server lists and server replies both write the same GiftSended and GiftAsked
 * flags, so the later write wins. Message lists are replaced whole by type, and each replacement
 * notifies the bound views. AcceptGift only checks whether a gift fits; its caller has to do the
 * paying.
 */
namespace orvel.game;

// Lives that friends send each other and ask each other for.
public sealed partial class UserModel
{
    public const int clickActionLimitTime = 7200;

    private readonly Dictionary<FriendActionType, List<MessageInfo>> _friendsActionInfo = [];
    private readonly Dictionary<string, double> _lastClickActionTime = [];

    public void UpdateGiftSended(List<CustomJSONObject?>? list) =>
        MarkFriends(list, (friend, isListed) => friend.GiftSended = isListed, UpdateGiftSendEvent);

    public void UpdateGiftAsked(List<CustomJSONObject?>? list) =>
        MarkFriends(list, (friend, isListed) => friend.GiftAsked = isListed, UpdateGiftAskedEvent);

    /// <summary>
    /// The list is stored as passed, not copied, so RemoveMessageInfo later edits the caller's own
    /// list.
    /// </summary>
    public void UpdateFriendsByType(FriendActionType action, List<MessageInfo> messages)
    {
        _friendsActionInfo[action] = messages;
        ModelBinder.OnPropChanged(nameof(ModelPropKey.FriendsAction), action);
    }

    /// <summary>
    /// Storing the same list again is what raises the change notice; a message that isn't found
    /// raises none.
    /// </summary>
    public void RemoveMessageInfo(MessageInfo info)
    {
        if (_friendsActionInfo.GetValueOrDefault(info.actionType) is { } messages && messages.Remove(info))
            UpdateFriendsByType(info.actionType, messages);
    }

    public MessageInfo? GetFriendMessage(string id) =>
        _friendsActionInfo.GetValueOrDefault(FriendActionType.Accept)?.Find(message => message.id == id);

    /// <summary>
    /// An id with no recorded click passes at once. After a click at 1000, 8199 is still refused
    /// and 8200 passes.
    /// </summary>
    public bool ClickActionAble(string id) =>
        !_lastClickActionTime.TryGetValue(id, out var last) || World.Current.Clock.Now - last >= clickActionLimitTime;

    public void UpdateClickAction(string id) => _lastClickActionTime[id] = World.Current.Clock.Now;

    /// <summary>Whether the gift can be taken now; tells the player where it can't. It grants nothing.</summary>
    public bool AcceptGift(MessageInfo info)
    {
        if (!info.type.StartsWith($"{SysteItemType.Energy}-", StringComparison.Ordinal) || !EnergyStatus.IsFull) return true;
        PromptInfo.Current?.ShowPrompt(LangConfig.Current.GetLangByKey("accept.failed.condition." + info.type));
        return false;
    }

    public void SendGift(FriendModel friend) =>
        GameServerHelper.Instance.CurrUserSendGift(this, [friend.Id], sent =>
        {
            // A failed send also clears a flag that was already set, and the waiting mark is
            // lifted either way.
            friend.GiftSended = sent;
            friend.WaitingServer = false;
        });

    /// <summary>Also tells of a failure, since somebody may be waiting behind a cover.</summary>
    public void SendGift(IReadOnlyList<string> ids, Action<bool>? callback) =>
        GameServerHelper.Instance.CurrUserSendGift(this, ids, sent =>
        {
            // On failure no flag is touched, and ids without a friend model are skipped.
            foreach (var id in sent ? ids : []) GetFriendModel(id)?.GiftSended = true;
            callback?.Invoke(sent);
        });

    /// <summary>The friends count as asked whatever the server says.</summary>
    public void AskGift(IReadOnlyList<string> ids, Action<bool>? callback) =>
        GameServerHelper.Instance.CurrUserAskGift(this, ids, asked =>
        {
            foreach (var id in ids) GetFriendModel(id)?.GiftAsked = true;
            callback?.Invoke(asked);
        });

    /// <summary>
    /// A null list changes nothing, while an empty one clears the flag on every friend. The event
    /// comes last, so listeners see finished flags, and it is raised for the current user only.
    /// </summary>
    private void MarkFriends(List<CustomJSONObject?>? list, Action<FriendModel, bool> mark, string changed)
    {
        if (list == null) return;
        var listed = list.Select(id => id?.s).Where(id => id is { Length: > 0 }).ToHashSet();
        foreach (var (id, friend) in _friendModels) mark(friend, listed.Contains(id));
        if (CurrUser) EventManager.ExecuteEvent(changed, this);
    }
}
