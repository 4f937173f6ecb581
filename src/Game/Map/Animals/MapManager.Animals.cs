namespace orvel.game;

/// <content>The areas in which animals live.</content>
public sealed partial class MapManager
{
    private List<MapAnimalArea> _mapAnimalAreas = [];

    /// <summary>
    /// Where the birds of the bonus levels live on this map. What is missing is logged, and looked for again the next time.
    /// </summary>
    public MapAnimalArea? bonusLevelMapAnimalArea => field ??= FindBonusArea();

    public IReadOnlyList<MapAnimalArea> AnimalAreas => _mapAnimalAreas;

    private MapAnimalArea? FindBonusArea()
    {
        if (MapConfig.Current.BonusLevelMapAnimalArea.GetValueOrDefault(MapKey) is not { Length: > 0 } path)
        {
            GameDebug.LogError("当前地图对应的BonusLevelMapAnimalArea不存在，map : " + MapKey);
            return null;
        }

        var area = Object.Find(path)?.GetComponent<MapAnimalArea>();
        if (area == null) GameDebug.LogError("当前地图上找不到bonusAnimalPath ： " + path);
        return area;
    }

    /// <summary>Finds those of the map and of its open areas, and shows the ones whose task is done.</summary>
    private void UpdateAnimalAreas()
    {
        _mapAnimalAreas = Object.GetComponentsInChildren<MapAnimalArea>(true);
        foreach (var area in _mapAnimalAreas) area.UpdateActive();
    }
}
