namespace orvel.game;

/// <summary>
/// Remembers which scenes a finished task has earned: its own, and the story's event that plays right after it. One that the
/// player has not seen to its end when the program ends comes when he is back.
/// </summary>
public sealed class EventCutsceneTrigger : Component
{
    /// <summary>The event that waits for nothing: it greets a new player.</summary>
    public const string Opening = "Opening";

    /// <summary>The latest task and the latest event whose scenes are not over; empty for none.</summary>
    private string _taskName = "", _eventCutsceneName = "";

    public static EventCutsceneTrigger? Current => SingleObject.Get<EventCutsceneTrigger>();

    /// <summary>The frame between the two scenes, in which the home only seems to be at rest.</summary>
    public bool IsAboutToPlay { get; private set; }

    /// <summary>A scene has met the player on this arrival. What else would like to be said waits for the next.</summary>
    public bool HasGreeted { get; private set; }

    private static UserModel User => GameManager.Instance.User!;

    public void OnComplete(string taskName)
    {
        Expect(ref _taskName, taskName);
        var due = EventConfig.Current.GetAllEventsMayTriggerdBy(taskName)
            .Where(item => !User.IsEventPlayed(item.id) && item.conditions.All(User.IsActive));
        if (due.ToList() is not [var only]) return;
        Expect(ref _eventCutsceneName, only.id);
        CharacterInfoUserModel.Current.Unlock(only);
        EventManager.ExecuteEvent(CutsceneManager.EventCutsceneTrigger, only.id);
    }

    public void OnTaskSceneOver()
    {
        Settle(ref _taskName);
        if (_eventCutsceneName.Length > 0 && !IsAboutToPlay) StartRoutine(PlayEvent());
    }

    /// <summary>For tasks that were finished without their scenes.</summary>
    public void Forget()
    {
        Settle(ref _taskName);
        Settle(ref _eventCutsceneName);
    }

    /// <summary>For developers who jump ahead in the story: nothing greets this player any more.</summary>
    public static void SpareGreetings(UserModel user)
    {
        foreach (var scene in ArrivalConfig.Current.Items.Select(item => item.id).Append(Opening)) user.SetEventIsPlayed(scene);
    }

    protected override void OnCreated() => Subscriptions.Of(this)
        .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneFinishEvent, OnCutsceneFinished)
        .On(BrumeEnvController.InitFinishedEvent, () => Arrive(GoOn))
        .On(BrumeEnvController.MapChangeFinishedEvent, () => Arrive(Greet));

    /// <summary>A newer scene takes the place of one that never came.</summary>
    private static void Expect(ref string expected, string name)
    {
        Settle(ref expected);
        expected = name;
        User.SetEventIsPlayed(name, false);
    }

    private static void Settle(ref string expected)
    {
        if (expected.Length == 0) return;
        User.SetEventIsPlayed(expected);
        var letter = MailManager.current.AddLocalMail(ArrivalConfig.Current.GetItem(expected)?.letter ?? "");
        expected = "";
        GameManager.Instance.SaveData();
        if (letter != null) MailManager.current.ShowMailLetterPaper(letter);
    }

    private void Arrive(Action greet)
    {
        greet();
        HasGreeted = CutsceneManager.IsBlocking;
    }

    private void GoOn()
    {
        var tasks = TaskConfig.Current.items;
        foreach (var name in User.EventsToPlay)
        {
            if (tasks.ContainsKey(name)) _taskName = name;
            else _eventCutsceneName = name;
        }

        if (!User.IsEventPlayed(Opening) && User.GetTasks(TaskStatus.Build, TaskStatus.Finish).Count == 0)
        {
            _eventCutsceneName = Opening;
        }

        if (_taskName.Length == 0 && _eventCutsceneName.Length == 0) Greet();
        else if (_taskName.Length == 0) PlayEventNow()?.GoOn();
        else if (MapManager.Current!.mapArea.ContainsKey(tasks[_taskName].areaId))
        {
            CutsceneManager.Current?.Play(tasks[_taskName].GetLastCutsceneIdPath(), CutsceneStartType.Task, true)?.GoOn();
        }
    }

    private void Greet()
    {
        if (_taskName.Length + _eventCutsceneName.Length > 0 || BrumeEnvController.Current!.Status == BrumeEnvStatus.Visit)
        {
            return;
        }

        _eventCutsceneName = ArrivalConfig.Current.GetDue(User)?.id ?? "";
        PlayEventNow();
    }

    private void OnCutsceneFinished(Cutscene cutscene, CutsceneStartType startType)
    {
        if (startType == CutsceneStartType.Task) OnTaskSceneOver();
        else if (cutscene.Object.Name == _eventCutsceneName) Settle(ref _eventCutsceneName);
    }

    private IEnumerator<Wait?> PlayEvent()
    {
        IsAboutToPlay = true;
        yield return null;
        IsAboutToPlay = false;
        PlayEventNow();
    }

    private Cutscene? PlayEventNow()
    {
        var scene = CutsceneManager.Current?.Play(_eventCutsceneName, CutsceneStartType.Event, true);
        if (scene == null) Settle(ref _eventCutsceneName);
        return scene;
    }
}
