namespace orvel.game;

/// <summary>Shows its object only once a task is finished.</summary>
public sealed class VisiableByTask : Component
{
    /// <summary>Empty shows it always.</summary>
    public string activeTask { get; set; } = "";

    protected override void OnCreated()
    {
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, OnFinishTask);
        OnFinishTask(activeTask);
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent<string>(TaskInfo.FinishTaskEvent, OnFinishTask);

    private void OnFinishTask(string task) =>
        Object.SetActive(activeTask.Length == 0 || GameManager.Instance?.User?.IsActive(activeTask) == true);
}
