/*
 * Holds the rows of the point sheet by key and answers whether a point is unlocked, or a boss
 * point, for the user's tasks. Init must run first, since it fills the items and binds the handler
 * that empties the remembered answers when tasks change. Both questions go through Judge, which
 * works out the pair once per key.
 */
namespace orvel.game;

/// <summary>
/// The named points of the maps. What the tasks make of them is asked every frame, and so remembered until a task changes.
/// </summary>
public sealed class MapPointConfig
{
    private readonly Dictionary<string, MapPointItem> _items = [];
    private readonly Dictionary<string, (bool IsActive, bool IsBoss)> _known = [];

    public static MapPointConfig Current => World.Current.Single<MapPointConfig>();

    public void Init()
    {
        _items.Clear();
        _known.Clear();
        // Unbound first, so that running Init again doesn't leave the handler bound twice.
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserTask), OnUserTaskChanged);
        foreach (var (id, row) in ConfigSheet.Rows("MapPointConfig", "[MapPointConfig] Init Config"))
        {
            var item = _items[id] = new(id, row);
            if (item.activeTasks.Count != item.unactiveTasks.Count)
                GameDebug.LogError("[MapPointConfig] Init item.activeTasks.Count != item.unactiveTasks.Count. item = " + item);
        }

        ModelBinder.BindProp(nameof(ModelPropKey.UserTask), OnUserTaskChanged);
    }

    public MapPointItem? GetItem(string key)
    {
        if (!_items.TryGetValue(key, out var item)) GameDebug.LogError("[MapPointConfig] GetItem not found key = " + key);
        return item;
    }

    public bool ItemIsActive(string key, UserModel user) => Judge(key, user).IsActive;

    public bool ItemIsBoss(string key, UserModel user) => Judge(key, user).IsBoss;

    public void OnUserTaskChanged(object? task = null) => _known.Clear();

    private (bool IsActive, bool IsBoss) Judge(string key, UserModel user)
    {
        if (_known.TryGetValue(key, out var known)) return known;
        // An unknown key logs an error in GetItem and is remembered as neither active nor boss, so
        // the error isn't repeated each frame. An empty bossStart also means no boss.
        if (GetItem(key) is { } item)
        {
            known.IsActive = user.IsActive(item.activeTasks, item.unactiveTasks);
            known.IsBoss = item.bossStart.Count > 0 && user.IsActive(item.bossStart, item.bossEnd);
        }

        return _known[key] = known;
    }
}
