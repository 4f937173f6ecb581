namespace orvel.game;

/// <summary>For each map, the names of the objects on it that others look for. An empty name means that there is none.</summary>
public sealed class MapConfig
{
    public static MapConfig Current => World.Current.Single<MapConfig>();

    /// <summary>The place of the toy cars' track.</summary>
    public Dictionary<string, string> CarRacingMapPos { get; } = [];

    /// <summary>What makes way for the track.</summary>
    public Dictionary<string, string> CarRacingHideMapGO { get; } = [];

    /// <summary>The path, below the map's root, of the area in which the birds of the bonus levels fly.</summary>
    public Dictionary<string, string> BonusLevelMapAnimalArea { get; } = [];

    public void Init()
    {
        Clear();
        foreach (var (_, row) in ConfigSheet.Rows("MapConfig", "[MapConfig] Init ObjectConfig")) AddData(row);
    }

    public void Clear()
    {
        CarRacingMapPos.Clear();
        CarRacingHideMapGO.Clear();
        BonusLevelMapAnimalArea.Clear();
    }

    public void AddData(CustomJSONObject row)
    {
        var map = row.GetString("MapType", "");
        if (!CarRacingMapPos.TryAdd(map, row.GetString(nameof(CarRacingMapPos), "")))
        {
            GameDebug.LogError($"[MapConfig] The map \"{map}\" has a second row, which is left out.");
            return;
        }

        CarRacingHideMapGO[map] = row.GetString(nameof(CarRacingHideMapGO), "");
        BonusLevelMapAnimalArea[map] = row.GetString(nameof(BonusLevelMapAnimalArea), "");
    }
}
