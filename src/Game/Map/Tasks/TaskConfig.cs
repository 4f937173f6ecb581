/*
 * Turns the task table into three lookups: items by id, the tasks that wait for an id, and chain
 * members by their first task. Queries find nothing until Init has run; running it again clears
 * and rebuilds everything. It also writes groupHead and groupIndex into the items, and these must
 * stay in step with _groups.
 */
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
        // The lookups are empty by now, so a failed read leaves no tasks rather than old ones.
        if (ConfigSheet.Read(MapTaskConfEnums.fileNames[0], "[TaskConfig] Init TaskConfig") is not { } rows) return;
        if (rows.Count == 0) GameDebug.LogError("[TaskConfig] Init TaskConfig has no items.");

        var next = new Dictionary<string, string>();
        foreach (var (id, row) in rows)
        {
            // Such a row gets no item, and neither its prerequisites nor its chain link are
            // recorded.
            if (row == null || row.Get("active")?.list is [{ s: "PendingEditing" or "Obsolete" }, ..]) continue;
            var item = items[id] = new(id, row);
            foreach (var before in item.activeTaskArr) ListOf(_effectItems, before).Add(id);
            // A task has one successor at most: the first row keeps the place, a later one is
            // logged and not linked.
            if (row.GetString("groupPre", "") is { Length: > 0 } previous && !next.TryAdd(previous, id))
                GameDebug.LogError("[TaskConfig] Init TaskConfig more than one groupPre = " + previous);
        }

        // A head has a follower but follows none: if B names A and C names B, linked holds B and
        // C, so only A starts a chain. Tasks that name each other in a circle have no head and
        // keep groupIndex -1.
        var linked = next.Values.ToHashSet();
        foreach (var head in next.Keys.Where(id => !linked.Contains(id))) LinkChain(head, next);
    }

    public TaskItem? GetItem(string key) => items.GetValueOrDefault(key);

    /// <summary>The members of the chain that begins with this task.</summary>
    public IReadOnlyList<string>? GetGroups(string key) => _groups.GetValueOrDefault(key);

    public bool IsInGroup(string key) => GetItem(key) is { groupIndex: not -1 };

    public bool IsGroupFirst(string key) => GetItem(key) is { groupIndex: 0 };

    /// <summary>
    /// SetGroup sets index and list together, so the lookup finds the chain. Of three members, the
    /// one with index 2 is last.
    /// </summary>
    public bool IsGroupLast(string key) =>
        GetItem(key) is { groupIndex: not -1 } item && _groups[item.groupHead].Count == item.groupIndex + 1;

    /// <summary>The tasks that wait for this one.</summary>
    public IReadOnlyList<string>? GetEffectItems(string key) => _effectItems.GetValueOrDefault(key);

    /// <summary>
    /// For developers: logs characters and fun facts that two tasks unlock, or another task than their own row says.
    /// </summary>
    public void CheckCharacterConfig()
    {
        var album = CharacterInfoConfig.Current;
        CheckUnlocks(item => item.UnLockCharactors, id => album.characterInfos.GetValueOrDefault(id)?.taskId, "角色解锁");
        CheckUnlocks(item => item.UnlockFunFacts, id => album.funfacts.GetValueOrDefault(id)?.taskId, "角色趣事解锁");
    }

    private static List<string> ListOf(Dictionary<string, List<string>> lists, string key)
    {
        if (!lists.TryGetValue(key, out var list)) lists[key] = list = [];
        return list;
    }

    private void LinkChain(string head, Dictionary<string, string> next)
    {
        var index = 0;
        for (var id = head; id != null; id = next.GetValueOrDefault(id)) SetGroup(head, id, index++);
    }

    private void SetGroup(string head, string currId, int currIndex)
    {
        if (GetItem(currId) is not { } item)
        {
            GameDebug.LogError(
                $"[TaskConfig] SetItemGroupIndex no group currId = {currId}, head = {head}, currIndex = {currIndex}");
            return;
        }

        ListOf(_groups, head).Add(currId);
        item.groupHead = head;
        item.groupIndex = currIndex;
    }

    private void CheckUnlocks(Func<TaskItem, IReadOnlyList<string>> unlocksOf, Func<string, string?> taskOf, string subject)
    {
        var seen = new HashSet<string>();
        foreach (var item in items.Values)
        {
            foreach (var id in unlocksOf(item))
            {
                var expected = taskOf(id);
                // The set spans all tasks, so a second mention is logged as a duplicate and not
                // compared as well. An id that the album lacks gives null and is logged as a wrong
                // task.
                if (!seen.Add(id)) GameDebug.LogError($"{subject}重复配置：{id}");
                else if (expected != item.id) GameDebug.LogError($"{subject}配置错误：{id} {expected} {item.id}");
            }
        }
    }
}
