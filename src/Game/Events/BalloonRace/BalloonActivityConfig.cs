namespace orvel.game;

/// <summary>
/// The tables of the balloon race. A row that the race could not run on is logged, which stops the content build.
/// </summary>
public sealed class BalloonActivityConfig
{
    private List<PlayerGroupConf> _playerGroups = [];
    private Dictionary<string, NPCGroupConf> _npcGroups = [];
    private List<SystemAwardItem[]> _baseAwards = [];
    private List<RankAwardsConf> _rankAwards = [];

    public static BalloonActivityConfig Current => World.Current.Single<BalloonActivityConfig>();

    /// <summary>So many special pieces open the first chest, and the race for ranks.</summary>
    public int baseAwawrdBombCount { get; private set; }

    public void Init() =>
        Read((table, reader) => ConfigSheet.Rows("BalloonActivity" + table, $"BalloonActivityConfig::{reader}: Config"));

    /// <param name="rows">Gives a table's rows, for the end of its name and the name under which its faults are logged.</param>
    public void Read(Func<string, string, List<(string Id, CustomJSONObject Row)>> rows)
    {
        baseAwawrdBombCount =
            rows("CommonConf", "ReadCommonConf").Find(each => each.Id == "baseAwardBombCount").Row?.GetInt("v0", 0) ?? 0;
        _playerGroups = [.. rows("PlayerGroup", "ReadPlayerGroupsConf")
            .Select(
                each => new PlayerGroupConf(
                    each.Id, each.Row.GetFloat("DailyPassCount", 0), [.. each.Row.ReadList("NPCGroups", id => id.s)]))
            .OrderByDescending(group => group.dailyPassCount)];
        _npcGroups = rows("NPCGroup", "ReadNPCGroupsConf").ToDictionary(each => each.Id, each => new NPCGroupConf(each.Row));
        _baseAwards =
            [.. rows("BaseAwardsB", "ReadBaseAwardsConf").Select(each => SystemAwardItem.ReadList(each.Row.Get("awards")))];
        _rankAwards = [.. rows("RankAwards", "ReadRankAwardsConf")
            .Select(each => new RankAwardsConf(each.Row.GetInt("rank", 0), SystemAwardItem.ReadList(each.Row.Get("awards"))))
            .OrderBy(tier => tier.rank)];

        foreach (var (id, _) in _npcGroups.Where(group => group.Value.refreshTimeGap <= 0))
            GameDebug.LogError($"BalloonActivityConfig: The rival group {id} needs a refreshTimeGap of at least 1.");
        foreach (var id in _playerGroups.SelectMany(group => group.npcGroups).Where(id => !_npcGroups.ContainsKey(id)))
            GameDebug.LogError($"BalloonActivityConfig: There is no rival group {id}.");
    }

    /// <summary>The most demanding group that so many wins exceed, or else the easiest.</summary>
    public PlayerGroupConf? GetPlayerGroupConf(int dailyWins) =>
        _playerGroups.Find(group => group.dailyPassCount < dailyWins) ?? _playerGroups.LastOrDefault();

    public NPCGroupConf? GetNPCGroupConf(string groupId) => _npcGroups.GetValueOrDefault(groupId);

    /// <summary>The first chest holds one of these.</summary>
    public IReadOnlyList<SystemAwardItem[]> BaseAwards => _baseAwards;

    /// <summary>Draws what the first chest holds.</summary>
    public SystemAwardItem[] GetBaseAwards() =>
        _baseAwards.ElementAtOrDefault(World.Current.Chance.Int(0, _baseAwards.Count)) ?? [];

    /// <summary>None for a rank below all tiers.</summary>
    public SystemAwardItem[]? GetRankAwards(int rank) => _rankAwards.Find(tier => tier.rank >= rank)?.awards;

    public sealed record PlayerGroupConf(string groupId, float dailyPassCount, string[] npcGroups);

    /// <summary>A tier, by the worst rank that it covers.</summary>
    public sealed record RankAwardsConf(int rank, SystemAwardItem[] awards);

    /// <summary>How a group of rivals plays. Times are minutes.</summary>
    public sealed class NPCGroupConf(CustomJSONObject row)
    {
        public int npcCount { get; } = row.GetInt("npcCount", 0);

        public int minBoomCountPerMission { get; } = row.GetInt("minBombCountPerMission", 0);

        public int maxBoomCountPerMission { get; } = row.GetInt("maxBombCountPerMission", 0);

        /// <summary>A gain of the player's from which the rivals may be lifted too.</summary>
        public int comboJudgeBoomCount { get; } = row.GetInt("comboJudgeBombCount", 0);

        public int minComboBoomPer { get; } = row.GetInt("minComboBombPer", 0);

        public int maxComboBoomPer { get; } = row.GetInt("maxComboBombPer", 0);

        public int minStartBombs { get; } = row.GetInt("minStartBombs", 0);

        public int maxStartBombs { get; } = row.GetInt("maxStartBombs", 0);

        /// <summary>How late in its day a rival may begin.</summary>
        public int refreshTime { get; } = row.GetInt("refreshTime", 0);

        /// <summary>How long a level takes it.</summary>
        public int refreshTimeGap { get; } = row.GetInt("refreshTimeGap", 0);

        /// <summary>How long it plays in a day.</summary>
        public int minRefreshTimeDuration { get; } = row.GetInt("minRefreshTimeDuration", 0);

        public int maxRefreshTimeDuration { get; } = row.GetInt("maxRefreshTimeDuration", 0);
    }
}
