namespace orvel.game;

/// <summary>The task that was finished last and what it opened, until the task list has shown it.</summary>
public sealed class TaskLastAndNewState(UserModel user) : SavedSection
{
    private string _lastCompleteTask = "";

    /// <summary>Empty once the list has taken it over. Setting it finds the tasks that it opened.</summary>
    public string LastCompleteTask
    {
        get => _lastCompleteTask;
        set
        {
            _lastCompleteTask = value;
            if (value.Length == 0) return;
            NewUnlockedTask.Clear();
            NewUnlockedTask.AddRange((TaskConfig.Current.GetEffectItems(value) ?? [])
                .Where(id => user.GetTaskInfo(id).Status is TaskStatus.Active or TaskStatus.Build));
        }
    }

    /// <summary>The place its row had in the list; -1 for none.</summary>
    public int LastCompleteTaskUiIndex { get; set; } = -1;

    public string lastCompleteTaskNotNull { get; set; } = "";

    public List<string> NewUnlockedTask { get; } = [];

    public void AddNewUnlockedTask(string taskKey) => NewUnlockedTask.Add(taskKey);

    public void ClearTaskLastAndNewState()
    {
        LastCompleteTaskUiIndex = -1;
        _lastCompleteTask = "";
        NewUnlockedTask.Clear();
    }

    public TaskLastAndNewState Copy()
    {
        var copy = new TaskLastAndNewState(user) { _lastCompleteTask = _lastCompleteTask };
        copy.LastCompleteTaskUiIndex = LastCompleteTaskUiIndex;
        copy.NewUnlockedTask.AddRange(NewUnlockedTask);
        return copy;
    }

    /// <summary>Whether the list will show a new row that does not just continue a chain.</summary>
    public bool WillHasAnimation() =>
        NewUnlockedTask.Exists(id => !TaskConfig.Current.IsInGroup(id) || TaskConfig.Current.IsGroupFirst(id));

    public override void Reset()
    {
        ClearTaskLastAndNewState();
        lastCompleteTaskNotNull = "";
    }

    /// <summary>Starts afresh where the stored tasks are gone from the table.</summary>
    protected override void KeepFields(SavedFields saved)
    {
        saved.Keep("lastCompleteTask", _lastCompleteTask, task => LastCompleteTask = task);
        LastCompleteTaskUiIndex = saved.KeepOrLeave("lastCompleteTaskUiIndex", LastCompleteTaskUiIndex);
        lastCompleteTaskNotNull = saved.KeepOrLeave("lastCompleteTaskNotNull", lastCompleteTaskNotNull);
        if (saved.IsWriting) return;
        if (lastCompleteTaskNotNull.Length == 0) lastCompleteTaskNotNull = _lastCompleteTask;
        var tasks = TaskConfig.Current.items;
        if (!tasks.ContainsKey(_lastCompleteTask) || !NewUnlockedTask.TrueForAll(tasks.ContainsKey)) Reset();
    }
}
