namespace orvel.game;

/// <summary>The rules of a level. Its boards, the seeds, come from a record of their own when the level opens.</summary>
public sealed class LevelConfig
{
    public int id;
    public int moves;
    public bool isShowDirection;

    /// <summary>Special pieces go on to the next part of a large board.</summary>
    public bool keepBombsToNextBoard = true;
    public List<int> starScores = [];
    public List<TargetConfig> targets = [];

    /// <summary>Boosters that may be taken into the level.</summary>
    public List<StartPropType> items = [];

    /// <summary>Nothing before the level was opened.</summary>
    public List<SeedConfig>? seeds;
    public List<PropsType> _propInLvList = [];
    public List<StartPropType> startPropList = [];
    public List<int>? starLevel;

    /// <summary>Which seeds the level plays after how many attempts, such as 3:101,102;201.</summary>
    public string DiffConf = "";

    /// <summary>An empty level with an empty list of seeds.</summary>
    public LevelConfig()
    {
        seeds = [];
        starLevel = [];
    }

    public LevelConfig(CustomJSONObject json)
    {
        id = json.Need("id").i;
        moves = json.Need("moves").i;
        DiffConf = json.GetString("diff", "");
        starScores = json.TryGet("starScores", out _) ? json.ReadList("starScores", score => score.i) : [1000, 3000, 7000];
        if (json.TryGet("starLevel", out _)) starLevel = json.ReadList("starLevel", star => star.i);
        json.NeedList("targets");
        targets = json.ReadList("targets", target => new TargetConfig(target)).FindAll(target => target.type != ItemType.None);
        items = json.ReadList("items", item => (StartPropType)item.i);
        _propInLvList = json.ReadList("props", name => RecordReading.MemberNamed<PropsType>(name.s));
        startPropList = json.ReadList("startProps", name => RecordReading.MemberNamed<StartPropType>(name.s));
        if (json.TryGet("seeds", out var list)) SetSeeds(list);
        isShowDirection = json.GetBool("isShowDirection", false);
        keepBombsToNextBoard = json.GetBool("keepBombsToNextBoard", true);
    }

    public void SetSeeds(CustomJSONObject? list) => seeds = list?.list?.ConvertAll(seed => new SeedConfig(seed!));

    public SeedConfig? GetSeedConfigById(int seedId) => seeds?.Find(seed => seed.seedId == seedId);

    /// <summary>The level as text: its rules, or with its seeds the content of its "seeds_" record.</summary>
    public string GetJsonData(bool isWriteSeeds = false)
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("id", id);
        if (moves > 0 && !isWriteSeeds) json.Add("moves", moves);
        if (DiffConf != "") json.Add("diff", DiffConf);
        json.Add("starScores", starScores.WriteList(score => score));
        if (starLevel is { Count: > 0 } && !isWriteSeeds) json.Add("starLevel", starLevel.WriteList(star => star));
        if (!isWriteSeeds)
        {
            json.Add("targets", targets.Where(target => target.type != ItemType.None).WriteList(target => target.GetJsonData()));
        }

        json.Add("items", items.WriteList(item => (int)item));
        if (isShowDirection) json.Add("isShowDirection", true);
        if (!keepBombsToNextBoard) json.Add("keepBombsToNextBoard", false);
        if (isWriteSeeds) json.Add("seeds", (seeds ?? []).WriteList(seed => seed.GetJsonData()));
        return CustomJSON.Serialize(json, true);
    }
}
