/*
 * Lets the player end a running build early for cash, and follows its clock until then.
 * OnShowEffectStart looks up the task whose id came with the box, and everything else relies on
 * the two fields it fills. While the task is being built, OnUpdate has UpdateView redraw the
 * clock, price and buttons. A click goes to OnSpeedUp, which closes the box, leads to the shop, or
 * pays and finishes the task; in the last case the closing cutscene follows once the box has gone.
 */
namespace orvel.game;

/// <summary>A running build, and the coins that finish it now. One whose time is up is finished for nothing.</summary>
[Box("Popup/TimeSpeedUpBox", PopupPanelType.TimeSpeedUpBox)]
public sealed class TimeSpeedUpBox : PopupPanel
{
    private TaskInfo _taskInfo = null!;
    private TaskItem _taskItem = null!;
    /// <summary>
    /// Set only when OnSpeedUp has finished the task, and read in OnHideEffectDone; after any other
    /// closing no cutscene plays from here.
    /// </summary>
    private PopupPanelCloseType _closeType;
    /// <summary>
    /// Starts at -1, which matches no time left, so that the first UpdateView draws even a build
    /// with 0 seconds to go.
    /// </summary>
    private long _shownSeconds = -1;

    public required Label countDownText { get; init; }

    /// <summary>Asks while there is time to save, and then says that it is over.</summary>
    public required UITextLanguage title { get; init; }

    /// <summary>What is being built.</summary>
    public required UITextLanguage taskTitle { get; init; }

    public required Label costText { get; init; }

    /// <summary>The button with the price, and the one for when the time is up.</summary>
    public required SceneObject buildingView { get; init; }

    public required SceneObject finishedView { get; init; }

    /// <summary>The button of a build that is sped up for nothing.</summary>
    public required SceneObject costTextFree { get; init; }

    /// <summary>Stands in the clock's place when the time is up.</summary>
    public required SceneObject tick { get; init; }

    public required AdsButtonBuildSpeedUp adsButton { get; init; }

    public required CharacterUISpine charactorIcon { get; init; }

    public void OnSpeedUp()
    {
        if (IsShowingOrHiding()) return;
        // The time ran out by itself, so there is nothing left to pay for.
        if (_taskInfo.Status != TaskStatus.Build)
        {
            OnClose();
            return;
        }

        var user = GameManager.Instance.User!;
        var cost = _taskInfo.SpeedUpCost;
        if (user.Cash < cost)
        {
            // The box makes way only if the shop really opens; otherwise it stays up with nothing
            // spent.
            if (PopupPanelManager.Current is { } boxes
                && boxes.ShowDiamondShopBox(new(PaySourceVia.SpeedUp, _taskInfo.Id, GetType())))
                boxes.HideTimeSpeedUpBox(this, PopupPanelCloseType.Goto);
            return;
        }

        // A cost of 0 skips the payment but still finishes the task. Saving comes after both
        // steps, so that the payment and the new status are stored together.
        if (cost > 0) user.ReduceCash(cost, UseCashSourceType.BuildingSpeedUp);
        _taskInfo.SetStatus(TaskStatus.Finish, true);
        GameManager.Instance.SaveData();
        PopupPanelManager.Current?.HideTimeSpeedUpBox(this, _closeType = PopupPanelCloseType.OK);
    }

    public void OnClose()
    {
        if (!IsShowingOrHiding()) PopupPanelManager.Current?.HideTimeSpeedUpBox(this, PopupPanelCloseType.Close);
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        var task = (string)AnimInfo!.data!;
        _taskInfo = (MapManager.Current?.User ?? GameManager.Instance.User!).GetTaskInfo(task);
        _taskItem = TaskConfig.Current.GetItem(task)!;
        taskTitle.langKeyTail = task;
        charactorIcon.UpdateView(_taskItem.buildIcon, "still");
        adsButton.taskInfo = _taskInfo;
        // Goes before UpdateView, which may hide the button again but never shows it.
        adsButton.CheckVisibleAndSetActive(true);
        UpdateView();
        base.OnShowEffectStart();
    }

    protected override void PlayShowEffectSound()
    {
        if (_taskItem.buildIcon.StartsWith("C5", StringComparison.Ordinal)) SoundManager.Instance?.Hammering();
        else base.PlayShowEffectSound();
    }

    protected override void OnUpdate(float delta)
    {
        // The pattern also fails on null, which covers updates that come before a task has been
        // set.
        if (_taskInfo is { Status: TaskStatus.Build }) UpdateView();
    }

    protected override void OnHideEffectDone()
    {
        if (_closeType == PopupPanelCloseType.OK)
        {
            CutsceneManager.Current?.Play(_taskItem.GetEndBuildCutsceneIdPath(), CutsceneStartType.Task, true);
        }

        base.OnHideEffectDone();
    }

    private static void Say(UITextLanguage text, string key)
    {
        text.langKey = key;
        text.Refresh(false);
    }

    private void UpdateView()
    {
        // Draws only when the whole second changes: many frames at 61 seconds cost one redraw, and
        // the next comes at 60. The price is refreshed in the same step.
        if (_shownSeconds == _taskInfo.SecondsLeft) return;
        countDownText.Text = StringUtil.FormatTime(_shownSeconds = _taskInfo.SecondsLeft);
        var isOver = _shownSeconds == 0;
        countDownText.Object.SetActive(!isOver);
        tick.SetActive(isOver);
        Say(title, isOver ? "timeSpeedUp.done" : "timeSpeedUp.title");
        Say(costTextFree.GetComponentInChildren<UITextLanguage>(true)!, isOver ? "timeSpeedUp.show" : "timeSpeedUp.FREE");
        costText.Text = StringUtil.FormatNum(_taskInfo.SpeedUpCost);
        costTextFree.SetActive(_taskItem.buildFree);
        // The price shows only for a build that isn't free and has time left; the video button
        // goes with it.
        buildingView.SetActive(!_taskItem.buildFree && _shownSeconds > 0);
        finishedView.SetActive(!_taskInfo.IsStillBuilding);
        if (!buildingView.ActiveSelf) adsButton.Object.SetActive(false);
    }
}
