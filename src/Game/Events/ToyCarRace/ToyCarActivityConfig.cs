namespace orvel.game;

/// <summary>
/// The tables of the toy-car race. A row that the race could not run on is logged, which stops the content build.
/// </summary>
public sealed class ToyCarActivityConfig
{
    public const int Milestones = 3;

    private List<PlayerGroupConf> _playerGroups = [];
    private Dictionary<string, NPCGroupConf> _npcGroups = [];
    private List<SystemAwardItem[]> _teamAwards = [];
    private List<PersonalAwardsConf> _rankAwards = [];

    public static ToyCarActivityConfig Current => World.Current.Single<ToyCarActivityConfig>();

    /// <summary>The points for one red sweet, and for one of a rival's.</summary>
    public int scoreMagnification { get; private set; } = 1;

    public void Init() =>
        Read((table, reader) => ConfigSheet.Rows("ToyCarActivity" + table, $"ToyCarActivityConfig::{reader}: Config"));

    /// <param name="rows">Gives a table's rows, for the end of its name and the name under which its faults are logged.</param>
    public void Read(Func<string, string, List<(string Id, CustomJSONObject Row)>> rows)
    {
        scoreMagnification =
            rows("CommonConf", "ReadCommonConf").Find(each => each.Id == nameof(scoreMagnification)).Row?.GetInt("v0", 0) ?? 1;
        _playerGroups = [.. rows("PlayerGroup", "ReadPlayerGroupsConf")
            .Select(each => new PlayerGroupConf(
                each.Id, each.Row.GetInt("DailyMinPassCount", 0),
                [.. Enumerable.Range(1, ToyCarRacingActivityController.NPC_GROUP_COUNT)
                    .Select(rival => each.Row.GetString($"NPCGroup{rival}", ""))]))
            .OrderByDescending(group => group.dailyMinPassCount)];
        _npcGroups = rows("NPCGroup", "ReadNPCGroupsConf")
            .Select(each => new NPCGroupConf(
                each.Id, each.Row.GetInt("minDailyPass", 0), each.Row.GetInt("maxDailyPass", 0),
                each.Row.GetInt("minPillowCountPerMission", 0),
                each.Row.GetInt("maxPillowCountPerMission", 0), each.Row.GetInt("refreshSpeed", 0)))
            .Where(group => Check(group.refreshSpeed >= 1, $"The rival group {group.id} needs a refreshSpeed of at least 1."))
            .ToDictionary(group => group.id);
        _rankAwards = [.. rows("PersonalAwards", "ReadRankAwardsConf")
            .Select(each => new PersonalAwardsConf(
                int.TryParse(each.Id, out var id) ? id : 0, each.Row.GetInt("score", 0),
                SystemAwardItem.ReadList(each.Row.Get("awards"))))
            .Where(milestone => Check(milestone.id > 0, "A milestone's id must be its number."))
            .OrderBy(milestone => milestone.score)];
        _teamAwards =
            [.. rows("TeamAwards", "ReadBaseAwardsConf").Select(each => SystemAwardItem.ReadList(each.Row.Get("awards")))];

        _playerGroups.RemoveAll(
            group => !Check(group.npcGroups.All(_npcGroups.ContainsKey),
                $"The player group {group.groupId} names a rival group that is missing."));
        for (var id = 1; id <= Milestones; id++) Check(GetPersonalAwards(id) != null, $"Milestone {id} is missing.");
    }

    /// <summary>
    /// The most demanding group that so many wins reach. Below all of them it is the second easiest, or the only one.
    /// </summary>
    public PlayerGroupConf? GetPlayerGroupConf(int lastDayLevelPassedCount) =>
        _playerGroups.Find(group => group.dailyMinPassCount <= lastDayLevelPassedCount)
            ?? _playerGroups.ElementAtOrDefault(Math.Max(0, _playerGroups.Count - 2));

    public NPCGroupConf GetNPCGroupConf(string groupId) => _npcGroups[groupId];

    public PersonalAwardsConf? GetPersonalAwards(int id) => _rankAwards.Find(milestone => milestone.id == id);

    /// <summary>What the cup can hold.</summary>
    public IReadOnlyList<SystemAwardItem[]> TeamAwards => _teamAwards;

    /// <summary>Draws one of the winner's prizes.</summary>
    public SystemAwardItem[] GetTeamAwards() =>
        _teamAwards.ElementAtOrDefault(World.Current.Chance.Int(0, _teamAwards.Count)) ?? [];

    private static bool Check(bool holds, string fault)
    {
        if (!holds) GameDebug.LogError("ToyCarActivityConfig: " + fault);
        return holds;
    }

    public sealed record PlayerGroupConf(string groupId, int dailyMinPassCount, string[] npcGroups);

    /// <summary>How a rival plays: wins a day, points a win, and the minutes between two tries.</summary>
    public sealed record NPCGroupConf(string id, int minDailyPass, int maxDailyPass,
        int minPillowCountPerMission, int maxPillowCountPerMission, int refreshSpeed);

    public sealed record PersonalAwardsConf(int id, int score, SystemAwardItem[] awards);
}
