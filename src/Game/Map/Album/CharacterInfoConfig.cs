/*
 * Holds the album's cards and fun facts, read from two config sheets. Init fills the collections,
 * and the album's tab, card and user model look things up in them by id. CheckTaskUnlock compares
 * the loaded rows with the tasks and only logs what disagrees, so it needs Init to have run.
 */
namespace orvel.game;

/// <summary>The album: everybody's card, and the fun facts that fill it.</summary>
public sealed class CharacterInfoConfig
{
    public static CharacterInfoConfig Current => World.Current.Single<CharacterInfoConfig>();

    public Dictionary<string, CharacterInfoItem> characterInfos { get; } = [];

    /// <summary>
    /// Holds the same items as characterInfos, but its order is not fixed: the album's tab sorts it
    /// in place. The order of the sheet survives in screenIndex.
    /// </summary>
    public List<CharacterInfoItem> characterList { get; } = [];

    public Dictionary<string, FunFactItem> funfacts { get; } = [];

    public void Init()
    {
        // Cleared first, so that a second call replaces the rows instead of reporting them all as
        // duplicates.
        characterInfos.Clear();
        characterList.Clear();
        funfacts.Clear();
        foreach (var (id, row) in ConfigSheet.Rows("CharacterInfo", "CharacterInfoConfig::Init: Config"))
        {
            string Text(string column) => row.GetString(column, "");
            var item = new CharacterInfoItem(Text("CharacterId"), Text("Name"), Text("FullName"),
                Text("Relationship"), Text("Biography"), characterList.Count, Text("TaskID"));
            // The first row of an id wins. A rejected row uses up no screenIndex, since the index
            // is the count of cards accepted so far.
            if (characterInfos.TryAdd(item.characterId, item)) characterList.Add(item);
            else GameDebug.LogError($"CharacterInfo row {id}: {item.characterId} has a card already.");
        }

        foreach (var (id, row) in ConfigSheet.Rows("FunFacts", "FunFactConfig::Init: Config"))
        {
            var fact = new FunFactItem(row.GetString("FunFactID", ""), row.GetString("CharacterID", ""),
                row.GetString("Text", ""), row.GetString("TaskID", ""));
            if (!funfacts.TryAdd(fact.funFactId, fact))
            {
                GameDebug.LogError($"FunFacts row {id}: there is a fact {fact.funFactId} already.");
            }
        }
    }

    /// <summary>For developers: logs cards and facts that the task in their row does not unlock.</summary>
    public void CheckTaskUnlock()
    {
        foreach (var item in characterList) Check("人物", item.characterId, item.taskId, task => task.UnLockCharactors);
        foreach (var fact in funfacts.Values) Check("趣事", fact.funFactId, fact.taskId, task => task.UnlockFunFacts);

        // An entry passes only if its task exists and lists its id. The two fault texts say that
        // the task was not found, or that it does not unlock the entry.
        static void Check(string kind, string id, string taskId, Func<TaskItem, IReadOnlyList<string>> unlocksOf)
        {
            var task = TaskConfig.Current.GetItem(taskId);
            if (task != null && unlocksOf(task).Contains(id)) return;
            var fault = task == null ? "找不到Task" : "Task未配置解锁";
            GameDebug.LogError($"人物解锁{kind}配置错误({fault})：{id} {taskId}");
        }
    }
}
