/*
 * Reads two tables into lookups: styles by piece id, and groups both by their own id and by the
 * pieces they hold. Init refills the groups and then calls InitSkinConfig, which can also run
 * alone to reload the styles while the groups stay. An unknown id yields null or an empty list.
 */
namespace orvel.game;

/// <summary>The styles in which furniture can be built, and the groups that change together.</summary>
public sealed class SkinConfig
{
    private readonly Dictionary<string, List<SkinItem>> _skins = [];
    private readonly Dictionary<string, string> _groupOfSkin = [];
    private readonly Dictionary<string, SkinGroupItem> _groups = [];

    public static SkinConfig Current => World.Current.Single<SkinConfig>();

    public void Init()
    {
        _groups.Clear();
        _groupOfSkin.Clear();
        foreach (var (id, row) in Rows("SkinGroupConfig"))
        {
            if (row != null) AddGroup(id, row);
        }

        InitSkinConfig();
    }

    public void InitSkinConfig()
    {
        _skins.Clear();
        foreach (var row in Rows("SkinConfig").Values.OfType<CustomJSONObject>())
        {
            var item = new SkinItem(row);
            // The first row of an id creates its list and later rows append to it; where two share
            // an index, GetItem returns the earlier.
            if (!_skins.TryGetValue(item.id, out var list)) _skins[item.id] = list = [];
            list.Add(item);
        }
    }

    public IEnumerable<string> GetItemKeys() => _skins.Keys;

    /// <summary>A style by its key, such as "couch_2".</summary>
    public SkinItem? GetItem(string key) => SkinItem.GetIdAndIndex(key, out var id, out var index) ? GetItem(id, index) : null;

    public SkinItem? GetItem(string id, int index) => GetItems(id).FirstOrDefault(item => item.index == index);

    /// <summary>All styles of a piece, in the order of the table.</summary>
    public IReadOnlyList<SkinItem> GetItems(string id) => _skins.GetValueOrDefault(id) ?? [];

    /// <summary>
    /// False for a single style and for an unknown id, which has none.
    /// </summary>
    public bool CanEdit(string id) => GetItems(id).Count > 1;

    /// <summary>Everything that shows the piece is finished.</summary>
    public bool IsActive(string id, UserModel user) =>
        GetItems(id) is [var first, ..]
            && first.objs.All(thing => MapObjectConfig.Current.GetItem(thing)?.IsActive(user) == true);

    public SkinGroupItem? GetGroupItems(string groupId) => _groups.GetValueOrDefault(groupId);

    public string? GetGroupIdBySkinId(string id) => _groupOfSkin.GetValueOrDefault(id);

    private static JSONMap Rows(string table)
    {
        var rows = ConfigSheet.Read(table, "[SkinConfig] Init " + table);
        // Logs only a table that was read but is empty; a null result becomes an empty map, so the
        // callers' loops do nothing.
        if (rows is { Count: 0 }) GameDebug.LogError($"[SkinConfig] Init {table} has no items.");
        return rows ?? [];
    }

    private void AddGroup(string id, CustomJSONObject row)
    {
        var indexes = JsonSets.Numbers(row.Get("index")).ToArray();
        if (indexes.Length is 1 or 2)
            GameDebug.LogError($"[SkinConfig] _skinIdToGroupId error index.count = {indexes.Length}"
                + $", GameConfig.SKINGROUP_INIT_COUNT = {GameConfig.SKINGROUP_INIT_COUNT}");
        var skinIds = JsonSets.Texts(row.Get("skinIds")).ToArray();
        foreach (var skinId in skinIds)
        {
            // The first group to claim a piece keeps it; a later claim is logged, though that
            // group still lists the piece in its skinIds.
            if (!_groupOfSkin.TryAdd(skinId, id))
                GameDebug.LogError(
                    $"[SkinConfig] _skinIdToGroupId error skinId = {skinId}, id = {id}, id2 = {_groupOfSkin[skinId]}");
        }

        // Entries without exactly two numbers are dropped. With indexes 1, 2, 3, 4 and the pair
        // (1, 2), the offers left are 1-3-4 and 2-3-4.
        var pairs = (row.Get("mutex")?.list ?? []).Select(pair => JsonSets.Numbers(pair).ToArray())
            .Where(pair => pair.Length == 2).Select(pair => (pair[0], pair[1])).ToArray();
        var group = _groups[id] = new(id, skinIds, indexes, pairs);
        if (indexes.Length > GameConfig.SKINGROUP_INIT_COUNT && group.AllIndexGroups.Count < 2)
            GameDebug.LogError($"[SkinConfig] Init SkinGroupConfig groupItem.AllIndexGroups.Count < 2. groupItem.id = {id}");
    }
}
