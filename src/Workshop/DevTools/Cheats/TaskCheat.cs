/*
 * Finish takes an id from the panel and lets SetTaskFinishStatus walk back through the tasks that
 * the given one waits for. An unknown id goes to Propose, which offers a similar one and calls
 * Finish again if it is accepted. The scene is brought up to date in Finish, after the whole walk.
 */
namespace orvel.game;

/// <summary>Finishes a task and all that it needs. " b" behind its id finishes only what comes before it.</summary>
internal static class TaskCheat
{
    public const string AskForId = "\n请输入任务ID\n任务ID可以不完整\n并且不区分大小写噢\nO(∩_∩)O~\n";
    public const string Unknown = "<color=#BA1F1F>\"{0}\"</color>任务不存在";
    public const string Proposal = "\n没找到<color=#BA1F1F>\"{0}\"</color>\n想找<color=#05701C>\"{1}\"</color>?\n是的话点OK,不是的话点叉叉";

    private const string Before = " b";

    public static void Finish(string taskId)
    {
        GameDebug.Log("CheatPanel//OnButtonClick num === 53");
        SetTaskFinishStatus(taskId);
        // The refresh runs once for all tasks, not within the recursion. It also runs when the
        // walk ended in an alert.
        EventCutsceneTrigger.Current?.Forget();
        MapManager.Current?.UpdateViews();
        MapManager.RefreshMapWishingTree();
    }

    private static bool IsFinished(string id) => CheatPanel.User.GetTaskInfo(id).Status == TaskStatus.Finish;

    private static void SetTaskFinishStatus(string taskId)
    {
        var id = taskId.Replace(Before, "");
        if (taskId.Length == 0)
        {
            ToolTexts.Alert(AskForId);
        }
        else if (TaskConfig.Current.items.GetValueOrDefault(id) is not { } task)
        {
            Propose(taskId, id);
        }
        else if (taskId.EndsWith(Before, StringComparison.Ordinal))
        {
            // The named task keeps its status; its direct predecessors are finished in full, each
            // with its own.
            foreach (var earlier in task.activeTaskArr) SetTaskFinishStatus(earlier);
        }
        else if (!IsFinished(id))
        {
            // The status is set before the recursion, so a task reached twice or in a circle is
            // found finished and ends that branch. For the same reason the walk does not look
            // behind a task that was finished already.
            CheatPanel.User.GetTaskInfo(id).SetStatus(TaskStatus.Finish, true);
            foreach (var earlier in task.activeTaskArr) SetTaskFinishStatus(earlier);
        }
    }

    private static void Propose(string taskId, string id)
    {
        const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;
        // The first unfinished task wins whose id contains the input or is contained in it, in any
        // case: "ab1" finds "AB12", and so does "xAB12". If none fits, the input itself comes
        // back, which the next test takes as unknown.
        var proposal = TaskConfig.Current.items.Keys
            .FirstOrDefault(known => !IsFinished(known) && (known.Contains(id, AnyCase) || id.Contains(known, AnyCase))) ?? id;
        if (proposal == taskId)
        {
            ToolTexts.Alert(Unknown, taskId);
            return;
        }

        // Serves both ways of declining, so closing and cancelling leave the same line in the log.
        void Refused() => GameDebug.LogError(ToolTexts.Say("\"{0}\" 任务不存在", taskId));
        PopupPanelManager.Current?.ShowAlert(
            PopupPanelType.Default,
            new()
            {
                content = ToolTexts.Say(Proposal, taskId, proposal),
                onEnsure = () => Finish(proposal),
                onClose = Refused,
                onCancel = Refused,
            },
            AlertType.CloseOK);
    }
}
