namespace orvel.game;

/// <summary>Over a building site: the time that is left, and then the sign that it is done.</summary>
public sealed class MapBuildingInfoObject : MapMarker
{
    private long _shownSeconds = -1;

    public required SceneObject building { get; init; }

    /// <summary>The time that is left, while there is any or nobody calls.</summary>
    public required SceneObject clock { get; init; }

    public required Label countDown { get; init; }

    public required SceneObject finished { get; init; }

    /// <summary>
    /// In place of the clock when the time of a free build is up: the builder calls. None where a build costs something.
    /// </summary>
    public required SceneObject? call { get; init; }

    private TaskInfo? Task => MapManager.Current?.User.GetTaskInfo(id);

    protected override void OnClick()
    {
        if (CutsceneManager.IsBlocking || MapManager.Current?.IsSelfMap() != true) return;
        if (building.ActiveSelf)
        {
            PopupPanelManager.Current?.ShowTimeSpeedUpBox(id, PopupPanelWayType.Normal);
            return;
        }

        Task!.SetStatus(TaskStatus.Finish, true);
        GameManager.Instance.SaveData();
        CutsceneManager.Current?.Play(TaskConfig.Current.GetItem(id)!.GetEndBuildCutsceneIdPath(), CutsceneStartType.Task, true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        call?.RepeatForever(new KKMoveBy(0.18f, new(0, 0.25f, 0)), new KKMoveBy(0.18f, new(0, -0.25f, 0)), new KDelayTime(1.6f));
        Subscriptions.Of(this)
            .On(UIBoxOverlay.UIBoxOverlayInfoChangedEvent, UpdateActive)
            .On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, _ => UpdateActive())
            .On(ModelPropKey.UserTask, UpdateActive);
        UpdateActive();
    }

    protected override void OnUpdate(float delta)
    {
        if (building.ActiveSelf) UpdateView();
    }

    private void UpdateActive()
    {
        var isShown = BrumeEnvController.Current?.Status == BrumeEnvStatus.Normal
            && !UIBoxOverlay.HasBox()
            && Task?.Status == TaskStatus.Build;
        Object.SetActive(isShown);
        if (isShown) UpdateView();
    }

    private void UpdateView()
    {
        if (Task is not { Status: TaskStatus.Build } task) return;
        building.SetActive(task.IsStillBuilding);
        finished.SetActive(!task.IsStillBuilding);
        call?.SetActive(task.SecondsLeft == 0);
        clock.SetActive(call is not { ActiveSelf: true });
        if (_shownSeconds == task.SecondsLeft) return;
        _shownSeconds = task.SecondsLeft;
        countDown.Text = StringUtil.FormatTime(_shownSeconds);
    }
}
