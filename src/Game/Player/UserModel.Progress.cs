namespace orvel.game;

// Levels, tasks, tutorials, furniture and names.
public sealed partial class UserModel
{
    private const string IslandTask = "T_AtticSailToIsland";

    private readonly Dictionary<string, TaskInfo> tasks = [];
    private readonly Dictionary<string, SkinStatus> skins = [];
    private readonly Dictionary<string, SkinGroupStatus> skinGroups = [];
    private readonly Dictionary<string, string> objectNames = [];
    private readonly Dictionary<string, bool> events = [];
    private readonly HashSet<int> passedTutorIndexSet = [];
    private readonly HashSet<int> completedTutorialIds = [];
    private MapType currentMap;
    private int starAwardIndex;

    /// <summary>The highest level that the player has passed; 0 for none.</summary>
    public int CurrMaxLevel => LevelStatus.IsPass ? LevelStatus.Level : LevelStatus.Level - 1;

    public MapType CurrentMap
    {
        get => currentMap;
        set
        {
            currentMap = value;
            if (value != MapType.BeachParty) LastMap = value;
            ModelBinder.OnPropChanged(nameof(ModelPropKey.CurrentMap), value);
        }
    }

    /// <summary>Where the player goes back to from the beach party.</summary>
    public MapType LastMap { get; private set; }

    public MapType CurrentTopMap => IsActive(IslandTask) ? MapType.Island : MapType.House;

    /// <summary>How far the star gifts of the level select are.</summary>
    public int StarAwardIndex
    {
        get => starAwardIndex;
        set => starAwardIndex = Math.Max(0, value);
    }

    public int TutorIndex { get; set; } = 1;

    public int UiTutorIndex { get; set; }

    public bool NewTaskAvailable { get; set; }

    /// <summary>The player's name. Other players' names pass the filter.</summary>
    public string PlayerName => CurrUser ? GetObjectName("P0") : SwearWordsConfig.Current.SwearWordsFilter(GetObjectName("P0"));

    /// <summary>The name that the player gave, or the language's own.</summary>
    public static string GetObjectName(string key, UserModel? user) =>
        user?.objectNames.GetValueOrDefault(key) ?? LangConfig.Current.GetDefaultLangByKey($"objName.default.{key}");

    /// <summary>The record of a task; a fresh one that nobody keeps for an unknown id.</summary>
    public TaskInfo GetTaskInfo(string id) => tasks.GetValueOrDefault(id) ?? new TaskInfo(this, id);

    /// <summary>The ids of all tasks, or of those with one of these statuses.</summary>
    public List<string> GetTasks(params TaskStatus[] statuses) =>
        [.. TaskConfig.Current.items.Keys.Where(id => statuses.Length == 0 || statuses.Contains(GetTaskInfo(id).Status))];

    /// <summary>Whether a task is finished. An empty id always is.</summary>
    public bool IsActive(string task) => task.Length == 0 || GetTaskInfo(task).Status == TaskStatus.Finish;

    /// <summary>Whether, at some place of both lists, the first task is finished and the second is not.</summary>
    public bool IsActive(IReadOnlyList<string> activeTasks, IReadOnlyList<string> unactiveTasks) =>
        activeTasks.Count == 0 || GetActiveIndex(activeTasks, unactiveTasks) >= 0;

    /// <summary>The same for lists of tasks that must all be finished, or all not.</summary>
    public bool IsActive(IReadOnlyList<IReadOnlyList<string>> activeTasks, IReadOnlyList<IReadOnlyList<string>> unactiveTasks) =>
        activeTasks.Count == 0 || activeTasks.Zip(unactiveTasks).Any(pair => IsAllActive(pair.First, pair.Second));

    public bool IsAllActive(IEnumerable<string> activeTasks, IEnumerable<string> unActiveTasks) =>
        activeTasks.All(IsActive) && unActiveTasks.All(IsOpen);

    /// <summary>The first place where the one task is finished and the other is not; -1 for none.</summary>
    public int GetActiveIndex(IReadOnlyList<string> startTasks, IReadOnlyList<string> endTasks)
    {
        for (var i = 0; i < startTasks.Count; i++)
        {
            if (IsActive(startTasks[i]) && IsOpen(endTasks[i])) return i;
        }

        return -1;
    }

    public void SetTutorPassed(int level) => passedTutorIndexSet.Add(level);

    public bool IsTutorPassed(int level) => passedTutorIndexSet.Contains(level);

    public void AddCompletedTutorialId(int id) => completedTutorialIds.Add(id);

    public bool IsCompletedTutorialId(int id) => completedTutorialIds.Contains(id);

    public SkinStatus GetSkinStatus(string id)
    {
        if (!skins.TryGetValue(id, out var status)) skins[id] = status = new(this, id);
        return status;
    }

    /// <summary>What the player is offered for a group of furniture; null for an unknown group.</summary>
    public SkinGroupStatus? GetSkinGroupStatus(string? id)
    {
        if (string.IsNullOrEmpty(id) || SkinConfig.Current.GetGroupItems(id) == null) return null;
        if (!skinGroups.TryGetValue(id, out var status)) skinGroups[id] = status = new(id);
        return status;
    }

    public bool IsLockSkin(string id, int index) =>
        !GetSkinStatus(id).UnlockSkins.Contains(index)
        && GetSkinGroupStatus(SkinConfig.Current.GetGroupIdBySkinId(id))?.UnlockSkins.Contains(index) != true;

    public List<SkinItem> GetUnlockSkins(string id) => [.. SkinConfig.Current.GetItems(id).Where(item => !IsLockSkin(id, item.index))];

    /// <summary>Gives a style, by a key such as "couch_2".</summary>
    public void GetSkin(string key, TrackGotSource source, bool newSkin)
    {
        if (SkinItem.GetIdAndIndex(key, out var id, out var index)) GetSkinStatus(id).GotSkin(index, source, newSkin);
        else GameDebug.LogError($"\"{key}\" names no style and gives nothing.");
    }

    public bool HasObjectName(string key) => objectNames.ContainsKey(key);

    public string GetObjectName(string key) => GetObjectName(key, this);

    public void SetObjectName(string key, string name)
    {
        objectNames[key] = name;
        EventManager.ExecuteEvent(OBJECT_NAME_CHANGED);
    }

    public bool IsEventPlayed(string name) => events.GetValueOrDefault(name);

    public void SetEventIsPlayed(string name) => events[name] = true;

    private bool IsOpen(string task) => task.Length == 0 || GetTaskInfo(task).Status != TaskStatus.Finish;

    private void ResetProgress()
    {
        passedTutorIndexSet.Clear();
        completedTutorialIds.Clear();
        skins.Clear();
        skinGroups.Clear();
        objectNames.Clear();
        events.Clear();
        starAwardIndex = 0;
        ResetTasks();
        foreach (var task in tasks.Values) task.AmendmentActiveStatus(true);
    }

    private void ResetTasks()
    {
        tasks.Clear();
        foreach (var id in TaskConfig.Current.items.Keys) tasks[id] = new(this, id);
    }
}
