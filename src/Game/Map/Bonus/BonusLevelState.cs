namespace orvel.game;

/// <summary>
/// How far a player is with the bonus levels: the part of his document that <see cref="BonusDataManager"/> works on.
/// </summary>
public sealed class BonusLevelState(UserModel user) : IUserRecord
{
    public const int None = -1;

    /// <summary>A damaged file may tell of millions; nobody earns so many of a kind.</summary>
    private const int MostOfAKind = 1000;

    public LevelStatus Status { get; } = new(user, None, LevelGroupType.Bonus);

    /// <summary>Those earned since the last main level was passed.</summary>
    public List<BirdType> BonusBirds { get; } = [];

    /// <summary>The levels that are left of this round; the last of them is next.</summary>
    public List<int> bonusLevelIds { get; } = [];

    /// <summary>The last main level that there was when the bonus levels began; none while they haven't.</summary>
    public int maxLevel { get; set; } = None;

    /// <summary>The bird that has not been seen arriving yet. It is not saved.</summary>
    public int WaitingBirdIndex { get; set; } = None;

    /// <summary>0 never offered, 1 offered, 2 accepted.</summary>
    public int GameBonusBoxState { get; set; }

    /// <summary>The birds have left. The offer stays accepted.</summary>
    public void Clear()
    {
        BonusBirds.Clear();
        bonusLevelIds.Clear();
        maxLevel = WaitingBirdIndex = None;
        if (Status.Level != None) Status.Reset(None);
    }

    public void Reset()
    {
        Clear();
        GameBonusBoxState = 0;
    }

    /// <summary>The order of the levels belongs to this machine.</summary>
    public CustomJSONObject SerializeToJson(UserDataSerializeType type)
    {
        var json = CustomJSONObject.CreateDict();
        var levels = CustomJSONObject.CreateList();
        var birds = CustomJSONObject.CreateDict();
        foreach (var id in bonusLevelIds) levels.Add(id);
        foreach (var (kind, count) in BonusBirds.CountBy(kind => kind)) birds.Add($"{(int)kind}", count);
        if (type == UserDataSerializeType.Local) json.Add("bonusLevelData", levels);
        json.Add("gameBonusBoxState", GameBonusBoxState);
        json.Add("birdsData", birds);
        json.Add("maxLevel", maxLevel);
        json.Add("bonusLevelStatus", Status.SerializeToJson(type));
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        BonusBirds.Clear();
        bonusLevelIds.Clear();
        WaitingBirdIndex = None;
        if (json is not { isDict: true }) return;
        if (type == UserDataDeserializeType.Local) bonusLevelIds.AddRange(JsonSets.Numbers(json.Get("bonusLevelData")));
        GameBonusBoxState = json.GetInt("gameBonusBoxState", 0);
        maxLevel = json.GetInt("maxLevel", None);
        foreach (var (key, count) in JsonSets.Members(json.Get("birdsData")))
        {
            if (Enum.TryParse<BirdType>(key, out var kind) && Enum.IsDefined(kind))
            {
                BonusBirds.AddRange(Enumerable.Repeat(kind, Math.Clamp(count.i, 0, MostOfAKind)));
            }
        }

        if (json.Get("bonusLevelStatus") is { isDict: true } status) Status.DeserializeFromJson(status, type);
        else Status.Reset(None);
    }
}
