/*
 * Chooses a level's progress picture from rows that Init loads. A row for level 0 holds the shared
 * sequence, and other rows give one level its own picture. GetProgressID tries the level's own
 * row, then the sequence, then the fallback.
 */
namespace orvel.game;

/// <summary>The pictures that show how far a level is, from the "LevelSupply" table.</summary>
public sealed class LevelSupplyConfig
{
    private const int Fallback = (int)LevelProgressIconType.Vase;

    private readonly Dictionary<int, LevelSupplyConfItem> _items = [];
    private readonly List<int> _loopOrder = [];

    public static LevelSupplyConfig Current => World.Current.Single<LevelSupplyConfig>();

    public void Init()
    {
        if (ConfigSheet.Read(LevelSupplyEnums.fileNames[0], "LevelSupplyConfig::Init: Config") is not { } rows) return;
        if (rows.Count == 0) GameDebug.LogError("LevelSupplyConfig::Init: Config has no items.");
        foreach (var row in rows.Values)
        {
            if (row == null || !row.TryGet(nameof(KeyLevelSupplyEnum.LevelId), out var level)) continue;
            if (level.i == 0) _loopOrder.AddRange(row.ReadNumbers(nameof(KeyLevelSupplyEnum.ProgressIconId)));
            else _items.Add(level.i, new(row));
        }
    }

    /// <summary>The picture of a level. Levels without their own take turns through the others.</summary>
    public int GetProgressID(int levelID)
    {
        // With a sequence of 3, 5, 7, level 5 takes index (5 - 1) % 3 = 1 and so picture 5.
        var id = 0;
        if (_items.TryGetValue(levelID, out var own)) id = own.progressIconId;
        else if (_loopOrder.Count > 0) id = _loopOrder[Math.Max(levelID - 1, 0) % _loopOrder.Count];
        // Only 2 to 10 pass; the 0 of a level without any picture logs an error and gives the
        // fallback.
        if (id is > 1 and <= 10) return id;
        GameDebug.LogError("LevelSupplyConfig::GetOrderProgerssID: Index is out of range.");
        return Fallback;
    }
}
