namespace orvel.game;

/// <summary>Plays the story's event that a task has made due, right after the task's own scene.</summary>
public sealed class EventCutsceneTrigger : Component
{
    /// <summary>The event that waits for nothing: it greets a new player.</summary>
    public const string Opening = "Opening";

    private string _eventCutsceneName = "";

    public static EventCutsceneTrigger? Current => SingleObject.Get<EventCutsceneTrigger>();

    /// <summary>The frame between the two scenes, in which the home only seems to be at rest.</summary>
    public bool IsAboutToPlay { get; private set; }

    private static UserModel User => GameManager.Instance.User!;

    public void OnComplete(string taskName)
    {
        var due = EventConfig.Current.GetAllEventsMayTriggerdBy(taskName).Where(item => !User.IsEventPlayed(item.id) && item.conditions.All(User.IsActive));
        if (due.ToList() is not [var only]) return;
        User.SetEventIsPlayed(_eventCutsceneName = only.id);
        CharacterInfoUserModel.Current.Unlock(only);
        EventManager.ExecuteEvent(CutsceneManager.EventCutsceneTrigger, only.id);
    }

    public void OnTaskSceneOver()
    {
        if (_eventCutsceneName.Length > 0) StartRoutine(PlayEvent());
    }

    protected override void OnCreated() => Subscriptions.Of(this)
        .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneFinishEvent, OnCutsceneFinished)
        .On(BrumeEnvController.InitFinishedEvent, Greet);

    /// <summary>It counts as played only at its end, so that who closes the game meanwhile sees it again.</summary>
    private void Greet()
    {
        if (User.IsEventPlayed(Opening) || User.GetTasks(TaskStatus.Build, TaskStatus.Finish).Count > 0) return;
        if (CutsceneManager.Current?.Play(Opening, CutsceneStartType.Event, true) is { } scene)
            scene.Finished += _ => GameManager.Instance?.User?.SetEventIsPlayed(Opening);
    }

    private void OnCutsceneFinished(Cutscene cutscene, CutsceneStartType startType)
    {
        if (startType == CutsceneStartType.Task) OnTaskSceneOver();
    }

    private IEnumerator<Wait?> PlayEvent()
    {
        var name = _eventCutsceneName;
        (_eventCutsceneName, IsAboutToPlay) = ("", true);
        yield return null;
        IsAboutToPlay = false;
        CutsceneManager.Current?.Play(name, CutsceneStartType.Event, true);
    }
}
