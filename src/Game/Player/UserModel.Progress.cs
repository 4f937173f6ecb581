namespace orvel.game;

// Levels, tasks, tutorials, furniture and names.
public sealed partial class UserModel
{
    private const string IslandTask = "T_AtticSailToIsland";

    private readonly Dictionary<string, TaskInfo> _tasks = [];
    private readonly Dictionary<string, SkinStatus> _skins = [];
    private readonly Dictionary<string, SkinGroupStatus> _skinGroups = [];
    private readonly Dictionary<string, string> _objNames = [];
    private readonly Dictionary<string, bool> _events = [];
    private readonly Dictionary<string, int> _timesSeen = [];
    private readonly HashSet<int> _passedTutorIndexSet = [];
    private readonly HashSet<int> _completedTutorialIds = [];
    private MapType _currentMap;
    private int _starAwardIndex;

    /// <summary>The highest level that the player has passed; 0 for none.</summary>
    public int CurrMaxLevel => LevelStatus.IsPass ? LevelStatus.Level : LevelStatus.Level - 1;

    public MapType CurrentMap
    {
        get => _currentMap;
        set
        {
            _currentMap = value;
            if (value.IsHome()) LastMap = value;
            ModelBinder.OnPropChanged(nameof(ModelPropKey.CurrentMap), value);
        }
    }

    /// <summary>Where the player goes back to from the beach party.</summary>
    public MapType LastMap { get; private set; }

    public MapType CurrentTopMap => IsActive(IslandTask) ? MapType.Island : MapType.House;

    /// <summary>How far the star gifts of the level select are.</summary>
    public int StarAwardIndex
    {
        get => _starAwardIndex;
        set => _starAwardIndex = Math.Max(0, value);
    }

    public int TutorIndex { get; set; } = 1;

    public int UiTutorIndex { get; set; }

    public bool NewTaskAvailable { get; set; }

    /// <summary>The player's name. Other players' names pass the filter.</summary>
    public string PlayerName => CurrUser ? GetObjectName("P0") : SwearWordsConfig.Current.SwearWordsFilter(GetObjectName("P0"));

    /// <summary>The name that the player gave, or the language's own.</summary>
    public static string GetObjectName(string key, UserModel? user) =>
        user?._objNames.GetValueOrDefault(key) ?? LangConfig.Current.GetDefaultLangByKey($"objName.default.{key}");

    /// <summary>The scenes that the player has earned and not yet seen to their ends.</summary>
    public IEnumerable<string> EventsToPlay => _events.Where(scene => !scene.Value).Select(scene => scene.Key);

    /// <summary>All tasks are done, and so are their scenes.</summary>
    public bool HasSeenTheEnd => TaskConfig.Current.items.Keys.All(IsActive) && !EventsToPlay.Any();

    /// <summary>The record of a task; a fresh one that nobody keeps for an unknown id.</summary>
    public TaskInfo GetTaskInfo(string id) => _tasks.GetValueOrDefault(id) ?? new TaskInfo(this, id);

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

    public void SetTutorPassed(int level) => _passedTutorIndexSet.Add(level);

    public bool IsTutorPassed(int level) => _passedTutorIndexSet.Contains(level);

    public void AddCompletedTutorialId(int id) => _completedTutorialIds.Add(id);

    public bool IsCompletedTutorialId(int id) => _completedTutorialIds.Contains(id);

    public SkinStatus GetSkinStatus(string id)
    {
        if (!_skins.TryGetValue(id, out var status)) _skins[id] = status = new(this, id);
        return status;
    }

    /// <summary>What the player is offered for a group of furniture; null for an unknown group.</summary>
    public SkinGroupStatus? GetSkinGroupStatus(string? id)
    {
        if (string.IsNullOrEmpty(id) || SkinConfig.Current.GetGroupItems(id) == null) return null;
        if (!_skinGroups.TryGetValue(id, out var status)) _skinGroups[id] = status = new(id);
        return status;
    }

    public bool IsLockSkin(string id, int index) =>
        !GetSkinStatus(id).UnlockSkins.Contains(index)
        && GetSkinGroupStatus(SkinConfig.Current.GetGroupIdBySkinId(id))?.UnlockSkins.Contains(index) != true;

    public List<SkinItem> GetUnlockSkins(string id) =>
        [.. SkinConfig.Current.GetItems(id).Where(item => !IsLockSkin(id, item.index))];

    /// <summary>Gives a style, by a key such as "couch_2".</summary>
    public void GetSkin(string key, TrackGotSource source, bool newSkin)
    {
        if (SkinItem.GetIdAndIndex(key, out var id, out var index)) GetSkinStatus(id).GotSkin(index, source, newSkin);
        else GameDebug.LogError($"\"{key}\" names no style and gives nothing.");
    }

    public bool HasObjectName(string key) => _objNames.ContainsKey(key);

    public string GetObjectName(string key) => GetObjectName(key, this);

    public void SetObjectName(string key, string name)
    {
        _objNames[key] = name;
        EventManager.ExecuteEvent(OBJECT_NAME_CHANGED);
    }

    public bool IsEventPlayed(string name) => _events.GetValueOrDefault(name);

    /// <param name="name">An event of the story, or a task for its scene.</param>
    /// <param name="isPlayed">False for a scene that the player has earned and not yet seen to its end.</param>
    public void SetEventIsPlayed(string name, bool isPlayed = true) => _events[name] = isPlayed;

    /// <summary>How often the player has seen a scene that comes again and again to its end; 0 for all others.</summary>
    public int TimesSeen(Cutscene? scene) => scene == null ? 0 : TimesSeen(scene.FirstWords);

    /// <summary>The same for a letter, by its id.</summary>
    public int TimesSeen(string letter) => _timesSeen.GetValueOrDefault(letter);

    public void CountSeen(Cutscene scene) => CountSeen(scene.FirstWords);

    public void CountSeen(string letter)
    {
        if (letter.Length > 0) _timesSeen[letter] = TimesSeen(letter) + 1;
    }

    private bool IsOpen(string task) => task.Length == 0 || GetTaskInfo(task).Status != TaskStatus.Finish;

    private void ResetProgress()
    {
        _passedTutorIndexSet.Clear();
        _completedTutorialIds.Clear();
        _skins.Clear();
        _skinGroups.Clear();
        _objNames.Clear();
        _events.Clear();
        _timesSeen.Clear();
        _starAwardIndex = 0;
        ResetTasks();
        foreach (var task in _tasks.Values) task.AmendmentActiveStatus(true);
    }

    private void ResetTasks()
    {
        _tasks.Clear();
        foreach (var id in TaskConfig.Current.items.Keys) _tasks[id] = new(this, id);
    }
}
