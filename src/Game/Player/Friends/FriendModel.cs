/*
 * Holds what is known of one friend, with a score for each level, and turns it into JSON and back
 * through a single KeepFields pass that serves both directions. Setting Id or MaxLevel notifies
 * listeners through ModelBinder, but only while the owning user is the current one. Reading goes
 * through those setters and can send notices; writing does not.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>A friend of a player.</summary>
public sealed class FriendModel
{
    private readonly UserModel _user;
    private readonly Dictionary<int, int> _levels = [];

    public FriendModel(UserModel user) => _user = user;

    /// <summary>
    /// The chained constructor stores the user first, because the Id setter needs it in Tell.
    /// </summary>
    public FriendModel(UserModel user, string id)
        : this(user) => Id = id;

    public Action? waitingServerOverEvent { get; set; }

    public string Id
    {
        get;
        set
        {
            // Stored before Tell, which sends the Id along, so listeners get the new one.
            field = value;
            Tell(ModelPropKey.UserFriends);
        }
    } = "";

    public string Name
    {
        get;
        // The initial empty text goes straight into the field, not through this setter, so a name
        // stays empty until one is assigned. DeserializeFromJson relies on that.
        set => field = string.IsNullOrEmpty(value) ? LangConfig.Current.GetLangByKey("objName.default.P0") : value;
    } = "";

    public int MaxLevel
    {
        get;
        set
        {
            field = value;
            Tell(ModelPropKey.FriendMaxLevel);
        }
    }

    /// <summary>A request about this friend is on its way.</summary>
    public bool WaitingServer
    {
        get;
        set
        {
            // Only the step from true to false counts: true, false, false raises the event once.
            // The field changes first, so a handler already reads false.
            var ends = field && !value;
            field = value;
            if (ends) waitingServerOverEvent?.Invoke();
        }
    }

    public int AvatarId { get; set; }

    public string FbName { get; set; } = "";

    public string FbId { get; set; } = "";

    public bool IsFbFriend { get; set; }

    public bool GiftSended { get; set; }

    public bool GiftAsked { get; set; }

    public string MaxRoom { get; set; } = "";

    /// <summary>The name that lists show.</summary>
    public string AutomaticName => FbName.Length > 0 ? FbName : SwearWordsConfig.Current.SwearWordsFilter(Name) ?? "";

    /// <summary>
    /// Compares for equality and tests no bits: a friend from the social network matches Facebook
    /// and All, another one QY and All.
    /// </summary>
    public bool isFriendType(FriendType type) =>
        type == FriendType.All || type == (IsFbFriend ? FriendType.Facebook : FriendType.QY);

    public int GetLevelScore(int level) => _levels.GetValueOrDefault(level);

    public void UpdateLevelScore(int level, int score) => _levels[level] = score;

    public CustomJSONObject SerializeToJson() => SavedFields.Write(KeepFields);

    public void DeserializeFromJson(CustomJSONObject json)
    {
        // Fields that the JSON lacks keep their present value, so this merges into the friend.
        KeepFields(new(json, false));

        // Whoever has no name is given the usual one.
        if (Name.Length == 0) Name = "";
        if (AvatarId == 0) AvatarId = World.Current.Chance.Int(1, GameConfig.AVATAR_COUNT + 1);
    }

    private void KeepFields(SavedFields saved)
    {
        // Fields whose setters have effects are handed over by callback; the plain ones below can
        // be assigned to themselves while writing.
        saved.Keep("id", Id, id => Id = id);
        saved.Keep("name", Name, name => Name = name);
        FbName = saved.KeepOrLeave("fbName", FbName);
        saved.Keep("maxLevel", MaxLevel, level => MaxLevel = level);
        FbId = saved.KeepOrLeave("fbId", FbId);
        IsFbFriend = saved.KeepOrLeave("isFbFriend", IsFbFriend);
        GiftSended = saved.KeepOrLeave("giftSended", GiftSended);
        GiftAsked = saved.KeepOrLeave("giftAsked", GiftAsked);
        AvatarId = saved.KeepOrLeave("avatarId", AvatarId);
        MaxRoom = saved.KeepOrLeave("maxRoom", MaxRoom);
        KeepLevels(saved);
    }

    private void KeepLevels(SavedFields saved)
    {
        if (saved.IsWriting)
        {
            var scores = _levels.Select(level => KeyValuePair.Create($"{level.Key}", level.Value));
            saved.Record.Set("levels", JsonSets.Write(scores, score => score));
        }
        else if (saved.Record.TryGet("levels", out var levels))
        {
            // Saved scores replace the old ones as a whole; without the member the old ones stay.
            // Level 12 with score 300 is stored as "12": 300, so each key must parse as a whole
            // number.
            _levels.Clear();
            foreach (var (level, score) in JsonSets.Members(levels))
                _levels[int.Parse(level, CultureInfo.InvariantCulture)] = score.i;
        }
    }

    private void Tell(ModelPropKey key)
    {
        if (_user.CurrUser) ModelBinder.OnPropChanged(key.ToString(), Id);
    }
}
