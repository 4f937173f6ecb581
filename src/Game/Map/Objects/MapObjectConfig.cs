/*
 * Holds the map objects' settings by id, filled from the config sheet by Init, which has to run
 * before lookups find anything. Other code reads items here and raises or lowers their special
 * active counts, which is announced by one event per call.
 */
namespace orvel.game;

/// <summary>The objects of the maps.</summary>
public sealed class MapObjectConfig
{
    public const string ITEMS_SPECIAL_ACTIVCE_COUNT_CHANGE = "MapObjectConfigSpecialActiveCountItemsChange";

    private readonly Dictionary<string, MapObjectItem> _items = [];

    public static MapObjectConfig Current => World.Current.Single<MapObjectConfig>();

    public void Init()
    {
        _items.Clear();
        foreach (var (id, row) in ConfigSheet.Rows("ObjectConfig", "[MapObjectConfig] Init ObjectConfig"))
        {
            // A repeated id replaces the earlier row. Unequal task lists are only logged, and the
            // item stays.
            var item = _items[id] = new(id, row);
            if (item.showTasks.Count != item.hideTasks.Count)
                GameDebug.LogError("[MapObjectConfig] Init item.showTasks.Count != item.hideTasks.Count. item = " + item);
        }
    }

    public MapObjectItem? GetItem(string key) => _items.GetValueOrDefault(key);

    public IEnumerable<string> GetItemKeys() => _items.Keys;

    /// <summary>One copy of what everything in the rooms shows for the running player.</summary>
    public List<PoolObjConfig> GetObjectPoolObjConfigs() => [.. _items.Values.Where(item => item.areaId.Length > 0)
        .Select(
            item => new PoolObjConfig(item.SkinPath(item.Skin(GameManager.Instance.User)), 1)
            {
                resource = PoolObjectResource.AssetsBundle,
            })];

    public void AddItemsSpecialActiveCount(IEnumerable<string> itemKeys) => Count(itemKeys, 1);

    public void RemoveItemsSpecialActiveCount(IEnumerable<string> itemKeys) => Count(itemKeys, -1);

    private void Count(IEnumerable<string> itemKeys, int change)
    {
        // Unknown ids are dropped. The list keeps repeats but the event's set does not: adding a,
        // a and an unknown x raises a by 2 and announces just a, after all counts have changed.
        var known = itemKeys.Where(_items.ContainsKey).ToList();
        foreach (var key in known) _items[key].specialActiveCount += change;
        EventManager.ExecuteEvent<IReadOnlySet<string>>(ITEMS_SPECIAL_ACTIVCE_COUNT_CHANGE, known.ToHashSet());
    }
}
