namespace orvel.game;

/// <summary>The areas of the maps and what opens them.</summary>
public sealed class AreaConfig
{
    public static AreaConfig Current => World.Current.Single<AreaConfig>();

    /// <summary>All areas, by their order.</summary>
    public List<AreaItem> items { get; } = [];

    /// <summary>The areas of each map, by their order.</summary>
    public Dictionary<string, List<AreaItem>> mapDic { get; } = [];

    /// <summary>The first area of each map.</summary>
    public Dictionary<string, AreaItem> mapEntrance { get; } = [];

    public void Init()
    {
        items.Clear();
        mapDic.Clear();
        mapEntrance.Clear();
        items.AddRange(
            ConfigSheet.Rows("AreaConfig", "[AreaConfig] Init ObjectConfig")
                .Select(row => new AreaItem(row.Id, row.Row)).OrderBy(area => area.order));
        for (var i = 0; i < items.Count; i++)
        {
            items[i].listIndex = i;
            if (mapEntrance.TryAdd(items[i].MapType, items[i])) mapDic[items[i].MapType] = [];
            mapDic[items[i].MapType].Add(items[i]);
        }
    }

    public AreaItem? GetItem(string id) => items.Find(area => area.id == id);

    public bool IsEntrance(AreaItem area) => mapEntrance.GetValueOrDefault(area.MapType)?.id == area.id;

    /// <summary>The last of the areas that are open without a gap from the first; empty where the first is closed.</summary>
    public string GetLastOpenArea(UserModel user) => items.TakeWhile(area => area.IsActive(user)).LastOrDefault()?.id ?? "";
}
