namespace orvel.game;

/// <summary>
/// Stars that the player gets back because a new version of the game changed or removed tasks that were already paid.
/// A box shows and grants them.
/// </summary>
public sealed class TaskUpdateShow : SavedSection
{
    /// <summary>Stars that wait to be given back.</summary>
    public int starNum { get; private set; }

    /// <summary>Documents of version 3 hold this record in a form that nobody reads any more.</summary>
    public static void UpdateJson(CustomJSONObject json, int dataVersion)
    {
        if (dataVersion == 3) json.Remove("tasksUpdate");
    }

    /// <summary>Compares what the player paid with today's prices, and closes gaps in chains.</summary>
    /// <param name="user">The running player.</param>
    /// <param name="reduceTaskList">Stored tasks that are gone from the table.</param>
    public void MergeData(UserModel user, IEnumerable<TaskInfo> reduceTaskList)
    {
        foreach (var (id, item) in TaskConfig.Current.items)
        {
            var record = user.GetTaskInfo(id);
            if (!record.IsPaid) continue;
            starNum += record.starNum - item.starCost;
            record.starNum = item.starCost;
            if (record.Status == TaskStatus.Finish && TaskConfig.Current.IsGroupFirst(id))
            {
                FillChain(user, TaskConfig.Current.GetGroups(id)!);
            }
        }

        starNum += reduceTaskList.Where(record => record.IsPaid).Sum(record => record.starNum);
        starNum = Math.Max(0, starNum);
    }

    /// <summary>Opens the box where stars wait; false where none do.</summary>
    public bool Show()
    {
        if (starNum > 0) PopupPanelManager.Current?.ShowTaskUpdateUI();
        return starNum > 0;
    }

    public void ClearData() => starNum = 0;

    public override void Reset() => ClearData();

    protected override void KeepFields(SavedFields saved) => starNum = saved.KeepOrLeave("taskStarNum", starNum);

    private static void FillChain(UserModel user, IReadOnlyList<string> chain)
    {
        var isBehindFinished = false;
        for (var i = chain.Count - 1; i >= 0; i--)
        {
            var record = user.GetTaskInfo(chain[i]);
            if (record.Status == TaskStatus.Finish) isBehindFinished = true;
            else if (isBehindFinished) record.SetStatus(TaskStatus.Finish, false);
        }
    }
}
