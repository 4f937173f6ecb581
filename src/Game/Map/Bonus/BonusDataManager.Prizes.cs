namespace orvel.game;

/// <content>Which bird comes, and what the birds leave behind.</content>
public sealed partial class BonusDataManager
{
    /// <summary>Coins for a player who has every style that the birds could bring.</summary>
    public int BonusGoldNum { get; private set; }

    public OrderedDictionary<BirdType, int> BirdWeight { get; } = [];

    /// <summary>Sets of styles, each with its keys joined by "&amp;".</summary>
    public List<string> BonusSkin { get; } = [];

    /// <summary>What the birds left the last time, for their scene to show.</summary>
    public List<SystemAwardItem> AwardList { get; } = [];

    public void Init()
    {
        const string Subject = "BonusDataManager::Init: Config";
        BonusGoldNum = CommonConfig.levelEndBonusGold;
        BonusSkin.Clear();
        BonusSkin.AddRange(ConfigSheet.Rows("LevelEndBonus", Subject).Select(set => set.Row.GetString("Reward", "")));
        BirdWeight.Clear();
        foreach (var (_, row) in ConfigSheet.Rows("BirdsWeights", Subject))
        {
            if (KindCalled(row.GetString("BirdsName", "")) is { } kind) BirdWeight.TryAdd(kind, row.GetInt("Weights", 0));
        }
    }

    /// <summary>From now on only this kind comes.</summary>
    public void Cheat_ASSIGN_BIRD_TYPE(string name)
    {
        if (!Game.IsCheat() || KindCalled(name) is not { } kind) return;
        BirdWeight.Clear();
        BirdWeight[kind] = 100;
    }

    private static BirdType? KindCalled(string name)
    {
        var kind = (BirdType?)DataUtil.GetEnum(typeof(BirdType), name, true);
        if (kind == null) GameDebug.LogError($"Bonus 鸟 权重表 [BirdsWeights] [{name}] 问题");
        return kind;
    }

    private BirdType RandomType()
    {
        var draw = World.Current.Chance.Int(0, BirdWeight.Values.Sum());
        foreach (var (kind, weight) in BirdWeight)
        {
            draw -= weight;
            if (draw < 0) return kind;
        }

        return BirdType.YellowSparrow;
    }

    /// <summary>What the player lacks of one set; none where he has all of every set.</summary>
    private List<SystemAwardItem>? RandomSkin()
    {
        var lacking =
            BonusSkin.Select(set => set.Split('&').Where(key => SkinItem.IsLacking(key, Game.User!)).Reverse().ToList());
        var sets = lacking.Where(set => set.Count > 0).Reverse().ToList();
        return sets.Count == 0 ? null
            : sets[World.Current.Chance.Int(0, sets.Count)].ConvertAll(
                key => new SystemAwardItem(SysteItemType.Skin, key, 1) { trackSource = TrackGotSource.LevelEndBonus });
    }
}
