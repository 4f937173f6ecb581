using System.Globalization;

namespace orvel.game;

/// <summary>A friend of a player.</summary>
public sealed class FriendModel
{
    private readonly UserModel _user;
    private readonly Dictionary<int, int> _levels = [];

    public FriendModel(UserModel user) => _user = user;

    public FriendModel(UserModel user, string id)
        : this(user) => Id = id;

    public Action? waitingServerOverEvent { get; set; }

    public string Id
    {
        get;
        set
        {
            field = value;
            Tell(ModelPropKey.UserFriends);
        }
    } = "";

    public string Name
    {
        get;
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

    public bool isFriendType(FriendType type) =>
        type == FriendType.All || type == (IsFbFriend ? FriendType.Facebook : FriendType.QY);

    public int GetLevelScore(int level) => _levels.GetValueOrDefault(level);

    public void UpdateLevelScore(int level, int score) => _levels[level] = score;

    public CustomJSONObject SerializeToJson()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("id", Id);
        json.Add("name", Name);
        json.Add("fbName", FbName);
        json.Add("maxLevel", MaxLevel);
        json.Add("fbId", FbId);
        json.Add("isFbFriend", IsFbFriend);
        json.Add("giftSended", GiftSended);
        json.Add("giftAsked", GiftAsked);
        json.Add("avatarId", AvatarId);
        json.Add("maxRoom", MaxRoom);
        var levels = CustomJSONObject.CreateDict();
        foreach (var (level, score) in _levels) levels.Add(level.ToString(CultureInfo.InvariantCulture), score);
        json.Add("levels", levels);
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject json)
    {
        Id = json.GetString("id", Id);
        Name = json.GetString("name", Name);
        FbName = json.GetString("fbName", FbName);
        MaxLevel = json.GetInt("maxLevel", MaxLevel);
        FbId = json.GetString("fbId", FbId);
        IsFbFriend = json.GetBool("isFbFriend", IsFbFriend);
        GiftSended = json.GetBool("giftSended", GiftSended);
        GiftAsked = json.GetBool("giftAsked", GiftAsked);
        AvatarId = json.GetInt("avatarId", AvatarId);
        MaxRoom = json.GetString("maxRoom", MaxRoom);
        if (AvatarId == 0) AvatarId = World.Current.Chance.Int(1, GameConfig.AVATAR_COUNT + 1);
        if (!json.TryGet("levels", out var levels)) return;
        _levels.Clear();
        foreach (var (level, score) in JsonSets.Members(levels))
        {
            _levels[int.Parse(level, CultureInfo.InvariantCulture)] = score.i;
        }
    }

    private void Tell(ModelPropKey key)
    {
        if (_user.CurrUser) ModelBinder.OnPropChanged(key.ToString(), Id);
    }
}
