/*
 * Exchanges friend lists, friend requests and gifts with the server and stores the answers in
 * User. What goes through Queue or AddOfflineRequest waits in the offline queue and can be tried
 * again; the rest uses Send, Ask or AskOwn and is sent once. GetFriendList and OnFriendList share
 * a waiting flag and a remembered call, which keep list requests from overlapping. A list that
 * arrives also sets off GetUserGiftRecord.
 */
using static orvel.game.GameServerRequestCmd;

namespace orvel.game;

/// <content>Friends and their gifts.</content>
public sealed partial class GameServerHelper
{
    private bool _getFriendListWaitingServerReturn;
    /// <summary>
    /// Null means that no call came during the running request; otherwise it holds the argument of
    /// the latest such call. If true, true and false come while one request runs, one more request
    /// follows, with false.
    /// </summary>
    private bool? _trackFriendCountAfterServerReturn;

    /// <summary>Statistics want the size of the list that is on its way.</summary>
    public bool trackFriendCount { get; private set; }

    /// <summary>One request at a time; all calls that come meanwhile make one more.</summary>
    public void GetFriendList(bool trackFriendCount)
    {
        if (_getFriendListWaitingServerReturn)
        {
            _trackFriendCountAfterServerReturn = trackFriendCount;
            return;
        }

        _getFriendListWaitingServerReturn = true;
        this.trackFriendCount = trackFriendCount;
        Send(getFriendList, Body(("lastUpdateTime", User.getFriendListLastAccectTime)), OnFriendList);
    }

    public void GetFriendListDelay(float delay)
    {
        StartRoutine(Steps());

        IEnumerator<Wait?> Steps()
        {
            yield return Wait.Seconds(delay);
            GetFriendList(false);
        }
    }

    public void RequestFriend(string? strangerUid)
    {
        if (!string.IsNullOrEmpty(strangerUid)) Queue(requestFriend, Body(("stranger", strangerUid)));
    }

    public void DeleteFriend(FriendModel? friend)
    {
        if (friend is { Id.Length: > 0, IsFbFriend: false }) Queue(deleteFriends, Body(("friends", JsonSets.Write([friend.Id]))));
    }

    public void SyncFbFriends(IEnumerable<string> friendsFbId) =>
        Send(syncFbFriends, Body(("fbFriends", JsonSets.Write(friendsFbId))), (ret, _, _) =>
        {
            // Only a successful sync fetches the list again, and the size of that list is then
            // reported to Tracker.
            if (ret == 0) GetFriendList(true);
        });

    /// <summary>
    /// The info must be the text of a JSON object: GameServerRequestItem.GetMessage puts an empty
    /// body in place of anything else.
    /// </summary>
    public void UploadCurrFacebookInfo(string info) => AddOfflineRequest(new(fbSync, info));

    public void UpdateCurrUserFriendsLevelScores(int level)
    {
        if (level < 1 || User.HasUpdateScoresByLevel(level)) return;
        Send(levelScores, With(CustomJSONObject.CreateDict(), ("uids", User.GetFriendModelsJson()), ("level", level)), null);
    }

    public void CurrUserSendGift(UserModel user, IEnumerable<string> receivers, Action<bool>? resultDelgate) =>
        SendToFriends(sendGift, user, "receivers", receivers, resultDelgate);

    public void CurrUserAskGift(UserModel user, IEnumerable<string> receivers, Action<bool>? succDelgate) =>
        SendToFriends(askGift, user, "friends", receivers, succDelgate);

    public void CurrUserAcceptGift(MessageInfo info)
    {
        var gift = With(CustomJSONObject.CreateDict(), ("fbid1", info.id), ("time", info.time));
        Queue(acceptGift, With(CustomJSONObject.CreateDict(), ("fbid2", User.devId), ("acceptList", JsonSets.Write([gift]))));
    }

    /// <summary>
    /// Entries that aren't JSON objects are skipped, and a missing list becomes an empty one, with
    /// which UpdateFriendsByType still runs.
    /// </summary>
    public void GetCurrUserInboxMessages() =>
        Ask(getInboxMessages, With(CustomJSONObject.CreateDict(), ("fbid2", User.devId)), res => User.UpdateFriendsByType(
            FriendActionType.Accept,
            [.. (res.Get("sendGiftList")?.list ?? []).OfType<CustomJSONObject>().Select(gift => new MessageInfo(
                gift.GetString("fbid1", ""), FriendActionType.Accept, gift.GetString("type", ""), gift.GetLong("time", 0)))]));

    public void GetUserGiftRecord() => AskOwn(getUserGiftRecord, Body(), res =>
    {
        User.UpdateGiftSended(res.Get("sentList")?.list);
        User.UpdateGiftAsked(res.Get("askedList")?.list);
    });

    public void GetUserFirstFacebookReward() => Send(getUserFirstFacebookReward, Body(), null);

    public void SetUserFirstFacebookReward() => Queue(setUserFirstFacebookReward, Body());

    /// <summary>
    /// The key differs by command, "receivers" or "friends". The callback hears true for code 0 and
    /// false for any other code, whatever the answer's body holds.
    /// </summary>
    private void SendToFriends(
        GameServerRequestCmd cmd, UserModel from, string key, IEnumerable<string> ids, Action<bool>? done) =>
            Send(cmd, With(CreateUserBaseMessage(from), (key, JsonSets.Write(ids))), (ret, _, _) => done?.Invoke(ret == 0));

    private void OnFriendList(int ret, GameServerRequestItem request, CustomJSONObject? res)
    {
        // Cleared first, and for failures too, because the GetFriendList at the end would
        // otherwise only remember its call and send nothing.
        _getFriendListWaitingServerReturn = false;
        if (ret == 0 && res != null)
        {
            User.UpdateFriendModels(res.Get("friendList")?.list);
            User.getFriendListLastAccectTime = res.GetString("lastUpdateTime", "");
            User.RefreshNextTimeResetGetFriendListTime();
            if (trackFriendCount)
            {
                Tracker.Instance?.FriendsCount(User.GetFBFriendCount(), User.FriendCount - User.GetFBFriendCount());
            }

            GetUserGiftRecord();
        }

        // Reset before the follow-up request, which sets it to its own value.
        trackFriendCount = false;
        if (_trackFriendCountAfterServerReturn is not { } track) return;
        _trackFriendCountAfterServerReturn = null;
        GetFriendList(track);
    }
}
