namespace orvel.game;

/// <summary>A video for coins, as a row of the task list. It comes and goes with the other rows.</summary>
public sealed class AdsButtonTask : AdsButtonTaskCoins
{
    private const float OutOfSight = 3000;
    private const float SecondsPerRow = 0.04f;

    private CurveTemplate? _curveIn;
    private CurveTemplate? _curveOut;
    private Vector3 _cachedWorldPosition;

    /// <summary>The row has left the list, which should close the gap.</summary>
    public event Action? RowGone;

    /// <summary>A lesson wants to point at it. The list clears this whenever it opens.</summary>
    public static bool forceShow
    {
        get => World.Current.Single<Wish>().IsForced;
        set => World.Current.Single<Wish>().IsForced = value;
    }

    /// <summary>What is seen of the row, whose child it is.</summary>
    public required SceneObject _content { get; init; }

    public override VideoAdsTrackSource GetTrackSource() => VideoAdsTrackSource.Task;

    public override bool CheckVisible() => base.CheckVisible() || forceShow;

    public override void ShowAds() => LeaveListIfOff();

    public override void ShowOver(bool succ)
    {
        base.ShowOver(succ);
        LeaveListIfOff();
    }

    public void SlideIn(int moveIndex, float itemWidth)
    {
        _content.LocalPosition = _content.LocalPosition with { X = (moveIndex * itemWidth) + OutOfSight };
        MoveContent(moveIndex);
    }

    /// <summary>Lets the content go back to its row from wherever it is.</summary>
    public void MoveContent(int moveIndex)
    {
        _content.GetOrAddComponent<CanvasGroup>().Alpha = 1;
        Slide(ref _curveIn, "window2_in", 1, moveIndex, -_content.LocalPosition.X);
    }

    public void SlideOut(int moveIndex, float itemWidth) =>
        Slide(ref _curveOut, "window2_out", 0.3f, moveIndex, -((moveIndex * itemWidth) + OutOfSight));

    public void CacheWorldPosition() => _cachedWorldPosition = _content.Position;

    public void RestoreCachedWorldPosition() => _content.Position = _cachedWorldPosition;

    public void FadeAway(Action? over = null) => StartRoutine(Fade(over));

    protected override void Pay()
    {
        base.Pay();
        PopupPanelManager.Current?.ShowVideoAdsRewardBox();
    }

    protected override bool CheckTaskAnimationBlock() => User.taskLastAndNewState.WillHasAnimation();

    protected override bool AllTaskComplete() =>
        User.GetTasks(TaskStatus.Active).Count + User.GetTasks(TaskStatus.Build).Count == 0;

    private void LeaveListIfOff()
    {
        if (Object.ActiveSelf) return;
        _content.Parent!.SetActive(false);
        RowGone?.Invoke();
    }

    private void Slide(ref CurveTemplate? flight, string curve, float seconds, int moveIndex, float way)
    {
        flight = flight.OrNull() ?? AssetUtility.CreateCurveTemplate(curve);
        if (flight == null) return;
        flight.isExecute = false;
        flight.info = new() { autoDestroy = false, duration = seconds, delay = moveIndex * SecondsPerRow, distanceX = way };
        flight.target = _content;
        flight.isExecute = true;
    }

    private IEnumerator<Wait?> Fade(Action? over)
    {
        var group = _content.GetOrAddComponent<CanvasGroup>();
        for (var end = World.Clock.Now + 0.5; World.Clock.Now < end;)
        {
            group.Alpha = (float)((end - World.Clock.Now) / 0.5);
            yield return null;
        }

        group.Alpha = 0;
        Object.SetActive(false);
        over?.Invoke();
    }

    private sealed class Wish
    {
        public bool IsForced { get; set; }
    }
}
