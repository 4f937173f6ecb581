namespace orvel.game;

/// <summary>The pictures that show how far a level is, from the "LevelSupply" table.</summary>
public sealed class LevelSupplyConfig
{
    private const int Fallback = 6;

    private readonly Dictionary<int, int> _items = [];
    private readonly List<int> _loopOrder = [];

    public static LevelSupplyConfig Current => World.Current.Single<LevelSupplyConfig>();

    public void Init()
    {
        if (ConfigSheet.Read("LevelSupply", "LevelSupplyConfig::Init: Config") is not { } rows) return;
        if (rows.Count == 0) GameDebug.LogError("LevelSupplyConfig::Init: Config has no items.");
        foreach (var row in rows.Values)
        {
            if (row == null || !row.TryGet("LevelId", out var level)) continue;
            if (level.i == 0) _loopOrder.AddRange(row.ReadNumbers("ProgressIconId"));
            else _items.Add(level.i, row.GetInt("ProgressIconId", 1));
        }
    }

    /// <summary>The picture of a level. Levels without their own take turns through the others.</summary>
    public int GetProgressID(int levelID)
    {
        if (!_items.TryGetValue(levelID, out var id) && _loopOrder.Count > 0) id = _loopOrder[Math.Max(levelID - 1, 0) % _loopOrder.Count];
        if (id is > 1 and <= 10) return id;
        GameDebug.LogError("LevelSupplyConfig::GetOrderProgerssID: Index is out of range.");
        return Fallback;
    }
}
