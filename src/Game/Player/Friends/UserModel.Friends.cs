/*
 * Keeps the user's friends by id, together with a list sorted by level that SortFriends rebuilds
 * before it raises the change event. Whatever adds or removes friends therefore has to end in
 * SortFriends. Server answers enter through UpdateFriendModels, where a
 * getFriendListLastAccectTime of "-1" means that the answer is a whole list. ClearFriendModels and
 * RefreshNextTimeResetGetFriendListTime set that mark.
 */
namespace orvel.game;

// The list of friends, as the server tells it.
public sealed partial class UserModel
{
    private readonly HashSet<int> _updateScorelevels = [];

    /// <summary>The friends, those who have come furthest first.</summary>
    public IReadOnlyList<FriendModel> sortedFriend { get; private set; } = [];

    public bool CouldReward1stConnGift => !got1stConnGiftClient && got1stConnGiftServer == Got1stConnGiftState.NotGot;

    /// <summary>Visits received since the last look. The first look finds none.</summary>
    public int NewVisitCount
    {
        get
        {
            // A last count of -1 means that nobody has looked yet; it is set to the current count,
            // which gives 0. After that, 3 seen and 5 now give 2.
            if (lastVisitCount == -1) ResetlastVisitCount();
            return currentVisitCount - lastVisitCount;
        }
    }

    public void ResetlastVisitCount() => lastVisitCount = currentVisitCount;

    public bool IsFriend(string id) => _friendModels.ContainsKey(id);

    public bool IsFBFriendUid(string id) => id.Length > 0 && IsFriend(id);

    /// <summary>
    /// An empty id is refused first, since friends without a social account have an empty FbId and
    /// would match it.
    /// </summary>
    public bool IsFBFriendFbId(string id) => id.Length > 0 && _friendModels.Values.Any(one => one.IsFbFriend && one.FbId == id);

    public FriendModel? GetFriendModel(string id) => _friendModels.GetValueOrDefault(id);

    public FriendModel? GetFriendModelBaseOnFbId(string id) =>
        id.Length == 0 ? null : _friendModels.Values.FirstOrDefault(friend => friend.FbId == id);

    public int GetFBFriendCount() => _friendModels.Values.Count(friend => friend.IsFbFriend);

    public CustomJSONObject GetFriendModelsJson() => JsonSets.Write(_friendModels.Keys);

    public bool HasUpdateScoresByLevel(int level) => _updateScorelevels.Contains(level);

    public void AddUpdateScoresLevel(int level) => _updateScorelevels.Add(level);

    public void AddFriendModel(string id)
    {
        // A friend already held under this id is replaced by a blank one.
        _friendModels[id] = new(this, id);
        SortFriends();
    }

    public bool DeleteFriend(FriendModel friend)
    {
        if (!_friendModels.Remove(friend.Id)) return false;
        SortFriends();
        return true;
    }

    public void ClearFriendModels()
    {
        nextTimeResetGetFriendListTime = -1;
        getFriendListLastAccectTime = "-1";
        _friendModels.Clear();
        SortFriends();
    }

    public void SortFriends()
    {
        // A new list replaces the old one, so a loop over the old list goes on undisturbed. A
        // changed MaxLevel moves nobody until this runs again.
        sortedFriend = [.. _friendModels.Values.OrderByDescending(friend => friend.MaxLevel)];
        EventManager.ExecuteEvent(FRIEND_LIST_CHANGE_EVENT, this);
    }

    /// <summary>The friends of a kind with whom something can still be done; null without any friend.</summary>
    public List<FriendModel>? GetFriendsByType(FriendActionType action, FriendType type) =>
        sortedFriend.Count == 0 || action == FriendActionType.Accept ? null : sortedFriend.Where(friend =>
            friend.isFriendType(type) && !(action == FriendActionType.Send && friend.GiftSended)
            && !(action == FriendActionType.Ask && friend.GiftAsked)).ToList();

    /// <summary>Takes over a whole list, or what has changed since the last one. One bad entry leaves all as it was.</summary>
    public void UpdateFriendModels(List<CustomJSONObject?>? list)
    {
        // ToList makes ids, numbers and flags of the whole answer be read before any friend is
        // touched. Null entries are dropped.
        var told = (list ?? []).OfType<CustomJSONObject>().Select(entry => (
            Id: entry.GetString("uid", ""), Level: entry.GetInt("level", 0), Avatar: entry.GetInt("avatarId", 0),
            IsSocial: entry.GetBool("isFbFriend", false), Texts: entry)).ToList();
        // A whole list drops the old friends, so an empty one leaves none. An empty list of
        // changes ends here, without sorting or an event.
        if (getFriendListLastAccectTime == "-1") _friendModels.Clear();
        else if (told.Count == 0) return;
        foreach (var (id, level, avatar, isSocial, texts) in told)
        {
            // A known friend is reused and keeps the gift flags and level scores, which the answer
            // does not carry; after the clearing above, each one starts blank.
            var friend = _friendModels[id] = GetFriendModel(id) ?? new(this);
            friend.Id = id;
            friend.MaxLevel = level;
            friend.AvatarId = avatar;
            friend.IsFbFriend = isSocial;
            friend.Name = texts.GetString("name", "");
            friend.FbName = texts.GetString("fbName", "");
            friend.FbId = texts.GetString("fbId", "");
            friend.MaxRoom = texts.GetString("maxRoom", "");
        }

        SortFriends();
    }

    /// <summary>Twice a day the list is fetched whole.</summary>
    public void RefreshNextTimeResetGetFriendListTime()
    {
        var now = (int)TimeUtil.GetUTCTimestamp(true);
        var due = nextTimeResetGetFriendListTime;
        if (due != -1 && due < now) getFriendListLastAccectTime = "-1";
        // A due time too far ahead, as after the clock was set back, is pulled in too. If the gap
        // were 100 and now 1000, due 900 would ask for a whole list and become 1100, 1050 would
        // stay, and 1500 would become 1100 without asking. An unset -1 also just gets a time.
        if (due < now || due - now > FORCE_RESET_FRIEND_LIST_GAP_TIME)
            nextTimeResetGetFriendListTime = now + FORCE_RESET_FRIEND_LIST_GAP_TIME;
    }
}
