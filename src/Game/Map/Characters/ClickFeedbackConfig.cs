namespace orvel.game;

/// <summary>What answers clicks on the map.</summary>
public sealed class ClickFeedbackConfig
{
    private readonly Dictionary<string, List<ClickFeedbackItem>> _items = [];

    /// <summary>The objects whose rows know whether they are available.</summary>
    private readonly HashSet<string> _checkItemKeys = [];

    public static ClickFeedbackConfig Current => World.Current.Single<ClickFeedbackConfig>();

    public void Init()
    {
        _items.Clear();
        Forget();
        foreach (var (id, row) in ConfigSheet.Rows("ClickFeedbackConfig", "[ClickFeedbackConfig] Init Config"))
        {
            var item = new ClickFeedbackItem(id, row);
            if (item.activeTasks.Count != item.unactiveTasks.Count)
                GameDebug.LogError(
                    "[ClickFeedbackConfig] Init item.activeTasks.Count != item.unactiveTasks.Count. item = " + item);
            if (!_items.TryAdd(item.objId, [item])) _items[item.objId].Add(item);
        }

        foreach (var key in (string[])[nameof(ModelPropKey.UserTask), nameof(ModelPropKey.CurrentMap)])
        {
            ModelBinder.UnbindProp(key, Forget);
            ModelBinder.BindProp(key, Forget);
        }
    }

    /// <summary>Lets every row be judged anew: tasks, the map or the home that is shown have changed.</summary>
    public void Forget(object? change = null) => _checkItemKeys.Clear();

    /// <summary>The rows that answer this click of a series, in the table's order from a place drawn by chance.</summary>
    public List<ClickFeedbackItem> GetItems(string objId, int clickCount, UserModel user)
    {
        if (!_items.TryGetValue(objId, out var rows)) return [];
        var check = _checkItemKeys.Add(objId);
        var start = World.Current.Chance.Int(0, rows.Count);
        return [.. rows.Skip(start).Concat(rows.Take(start))
            .Where(item => item.IsActive(check, user) && item.IsInClickCountArr(clickCount))];
    }
}
