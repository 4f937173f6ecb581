namespace orvel.game;

/// <content>What the card's button does. What is paid is saved at once, together with what it bought.</content>
public sealed partial class MapUITaskItem
{
    private const float BeforeLeaving = 0.5f;

    /// <summary>The bar of the star gift moves only when the star has long landed.</summary>
    private const float GiftBarWaits = 2;

    public required MapUiTaskFlyStars flyStar { get; init; }

    public required MapUiTaskFlyStars flyCoins { get; init; }

    /// <summary>Not while it slides in, nor for the second half of a double click that has ended that.</summary>
    public bool TakesClicks => card.HasArrived && !_list.IsJustHurried;

    public void OnButtonClick()
    {
        if (AreaConfig.Current.GetItem(taskItem.areaId) is not { } area)
        {
            GameDebug.LogError($"The area id is not exist in areaConfig! id : {taskItem.areaId}, taskID : {taskKey}");
            return;
        }

        if (_list.itemClicked || !TakesClicks)
        {
            _list.Hurry();
            return;
        }

        if (!CanAction()) return;
        if (area.MapType == User.CurrentMap.ToString()) ExecButtonClick();
        else
        {
            LoadingTips.Instance.Show(
                true, () => BrumeEnvController.Current!.ChangeMap(area.MapType, OnMapChanged), LoadingAnimType.MapSwitchAnim);
        }
    }

    /// <summary>A scene that greets the player there has closed the list, and leads back to it.</summary>
    private static IEnumerator<Wait?> ReturnToList()
    {
        yield return Wait.Until(static () => !CutsceneManager.IsBlocking);
        if (GameManager.Instance.CanShowNoticeBox()) BrumeEnvController.Current?.Status = BrumeEnvStatus.Task;
    }

    private void OnMapChanged()
    {
        if (Object.IsActive) ExecButtonClick();
        else BrumeEnvController.Current?.StartRoutine(ReturnToList());
    }

    private bool CanAction()
    {
        if (_taskInfo.Status == TaskStatus.Build && User.Cash < _taskInfo.SpeedUpCost)
            PopupPanelManager.Current?.ShowDiamondShopBox(new(PaySourceVia.SpeedUp));
        else if (_taskInfo.Status == TaskStatus.Active && User.StarInfo.Star < taskItem.starCost)
        {
            PopupPanelManager.Current?.ShowAddStarBox(taskItem.starCost - User.StarInfo.Star);
        }
        else
        {
            return true;
        }

        return false;
    }

    private void ExecButtonClick()
    {
        if (_taskInfo.Status is not (TaskStatus.Active or TaskStatus.Build)) return;
        MapUIInfo.Current?.SetUIEventState(false);
        _list.itemClicked = true;
        if (_taskInfo.Status == TaskStatus.Active) PayStars();
        else PayCoins();
        GameManager.Instance.SaveData();
    }

    private void PayCoins()
    {
        var cost = _taskInfo.SpeedUpCost;
        if (cost > 0) User.ReduceCash(cost, UseCashSourceType.BuildingSpeedUp);
        FinishTask();
        Deliver(flyCoins, cost, coinIcon, "gold", taskItem.GetEndBuildCutsceneIdPath());
    }

    private void PayStars()
    {
        var cost = taskItem.starCost;
        _list.mapUIGift.AddDelayInfo(GiftBarWaits, cost);
        User.StarInfo.ReduceStar(cost, UseStarSourceType.Task);
        if (taskItem.buildTime < 1)
        {
            FinishTask();
        }
        else
        {
            _starIsFlying = true;
            _taskInfo.SBuildTime = TimeUtil.GetUTCTimestamp(true);
            _taskInfo.SetStatus(TaskStatus.Build, true);
        }

        UserInfo.Current?.starPropertyView.Decrease(cost);
        Deliver(flyStar, cost, startIcon, "star", taskItem.GetStartBuildCutsceneIdPath());
    }

    /// <summary>One star or coin flies to the card, however many were paid. Then the box closes, and the scene begins.</summary>
    private void Deliver(MapUiTaskFlyStars flight, int count, SkeletonRenderer icon, string kind, string cutscene) =>
        flight.Fly(count, icon.Object, () =>
        {
            icon.Play(kind + "_arrived");
            icon.Queue(kind + "_still");
            ShowPaid(icon.Object);
            After(BeforeLeaving, () => MapUIInfo.Current?.Hide(BrumeEnvStatus.Normal, cutscene, CutsceneStartType.Task));
        });

    /// <summary>The card takes what was paid with a start, and lights up where it landed.</summary>
    private void ShowPaid(SceneObject icon)
    {
        card.content.StopAllActions();
        card.content.RunActions(
            new KKScaleTo(0.08f, 1.09f, 0.92f, 1), new KKEaseBackOut(new KKScaleTo(0.34f, 1, 1, 1)));
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Gold/arrived_reward") is not { } burst) return;
        burst.SetParent(icon.Parent!, false);
        burst.LocalPosition = icon.LocalPosition;
        burst.LocalScale = new(1.7f, 1.7f, 1);
        burst.Destroy(1);
    }

    private void FinishTask()
    {
        var state = User.taskLastAndNewState;
        state.ClearTaskLastAndNewState();
        _taskInfo.SetStatus(TaskStatus.Finish, true);
        state.lastCompleteTaskNotNull = state.LastCompleteTask = taskKey;
        state.LastCompleteTaskUiIndex = _list.GetItemIndex(this);
    }
}
