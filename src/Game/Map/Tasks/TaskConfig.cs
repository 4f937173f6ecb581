namespace orvel.game;

/// <summary>The renovation tasks of the house, what waits for what, and the chains in which tasks follow each other.</summary>
public sealed class TaskConfig
{
    private readonly Dictionary<string, List<string>> _groups = [];
    private readonly Dictionary<string, List<string>> _effectItems = [];

    public static TaskConfig Current => World.Current.Single<TaskConfig>();

    /// <summary>By id, in the order of the table.</summary>
    public Dictionary<string, TaskItem> items { get; } = [];

    public void Init()
    {
        items.Clear();
        _groups.Clear();
        _effectItems.Clear();
        if (ConfigSheet.Read("TaskConfig", "[TaskConfig] Init TaskConfig") is not { } rows) return;
        if (rows.Count == 0) GameDebug.LogError("[TaskConfig] Init TaskConfig has no items.");

        var next = new Dictionary<string, string>();
        foreach (var (id, row) in rows)
        {
            if (row == null || row.Get("active")?.list is [{ s: "PendingEditing" or "Obsolete" }, ..]) continue;
            var item = items[id] = new(id, row);
            foreach (var before in item.activeTaskArr) ListOf(_effectItems, before).Add(id);
            if (row.GetString("groupPre", "") is { Length: > 0 } previous && !next.TryAdd(previous, id))
                GameDebug.LogError("[TaskConfig] Init TaskConfig more than one groupPre = " + previous);
        }

        var linked = next.Values.ToHashSet();
        foreach (var head in next.Keys.Where(id => !linked.Contains(id))) LinkChain(head, next);
    }

    public TaskItem? GetItem(string key) => items.GetValueOrDefault(key);

    /// <summary>The members of the chain that begins with this task.</summary>
    public IReadOnlyList<string>? GetGroups(string key) => _groups.GetValueOrDefault(key);

    public bool IsInGroup(string key) => GetItem(key) is { groupIndex: not -1 };

    public bool IsGroupFirst(string key) => GetItem(key) is { groupIndex: 0 };

    public bool IsGroupLast(string key) => GetItem(key) is { groupIndex: not -1 } item && _groups[item.groupHead].Count == item.groupIndex + 1;

    /// <summary>The tasks that wait for this one.</summary>
    public IReadOnlyList<string>? GetEffectItems(string key) => _effectItems.GetValueOrDefault(key);

    private static List<string> ListOf(Dictionary<string, List<string>> lists, string key)
    {
        if (!lists.TryGetValue(key, out var list)) lists[key] = list = [];
        return list;
    }

    private void LinkChain(string head, Dictionary<string, string> next)
    {
        var index = 0;
        for (var id = head; id != null; id = next.GetValueOrDefault(id), index++)
        {
            if (GetItem(id) is { groupHead.Length: 0 } item)
            {
                ListOf(_groups, head).Add(id);
                item.groupHead = head;
                item.groupIndex = index;
            }
            else
            {
                GameDebug.LogError($"[TaskConfig] SetItemGroupIndex no group currId = {id}, head = {head}, currIndex = {index}");
            }
        }
    }
}
