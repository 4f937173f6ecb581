namespace orvel.game;

/// <summary>The beach party's tables. Levels and awards have a row for each period.</summary>
public sealed class BeachActivityConfig
{
    private List<SystemAwardItem[]> _awards = [];

    public static BeachActivityConfig Current => World.Current.Single<BeachActivityConfig>();

    /// <summary>The ids of each period's levels.</summary>
    public IReadOnlyList<int[]> Levels { get; private set; } = [];

    /// <summary>From the loss of the last shovel until there are three again.</summary>
    public int energyRecoverSec { get; set; }

    public int energyPrice { get; set; }

    /// <summary>The ids of Lunetta's points, by the wins so far.</summary>
    public IReadOnlyList<string[]> lunettaStandPoints { get; private set; } = [];

    public void Init()
    {
        ReadCommonConf("BeachActivityCommonConf");
        Levels = Read("BeachActivityLevels", "Levels", row => (row.Get("levels")?.list ?? []).Select(id => id!.i).ToArray());
        _awards = Read("BeachActivityAwards", "Awards", row => SystemAwardItem.ReadList(row.Get("awards")));
        lunettaStandPoints =
            Read("BeachLunettaStandPoint", "LunettaStandPoint", row => JsonSets.Texts(row.Get("StandPoint")).ToArray());
    }

    public IReadOnlyList<int> GetLevels(int index) => Levels[index];

    public SystemAwardItem[] GetAwards(int index) => _awards[index];

    /// <summary>How many levels the periods before this one have.</summary>
    public int CountLevelsBefore(int period) => Levels.Take(period).Sum(levels => levels.Length);

    public IReadOnlyList<string>? GetLunettaStandPoints(int index)
    {
        if (index < lunettaStandPoints.Count) return lunettaStandPoints[index];
        GameDebug.LogError($"index大于_lunettaStandPoints的长度,_lunettaStandPoints的长度{lunettaStandPoints.Count}，index : {index}");
        return null;
    }

    private static List<T> Read<T>(string table, string reader, Func<CustomJSONObject, T> read) =>
        [.. ConfigSheet.Rows(table, $"BeachActivityConfig::Read{reader}Conf: Config").Select(each => read(each.Row))];

    private void ReadCommonConf(string table)
    {
        if (GameConfig.GetConfigCompeleteScene(table) == null) return;
        var rows = ConfigSheet.Read(table, "BeachActivityConfig::ReadCommonConf: Config");
        energyRecoverSec = rows?.GetValueOrDefault(nameof(energyRecoverSec))?.GetInt("v0", 0) ?? energyRecoverSec;
        energyPrice = rows?.GetValueOrDefault(nameof(energyPrice))?.GetInt("v0", 0) ?? energyPrice;
    }
}
