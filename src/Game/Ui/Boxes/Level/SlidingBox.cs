namespace orvel.game;

/// <summary>A box that comes down from above, stays until a tap or until its time is over, and goes up again.</summary>
public abstract class SlidingBox : PopupPanel
{
    /// <summary>How much of the waiting a tap cuts short.</summary>
    protected const float DEFAULT_WAIT_DELAY = 0.8f;

    protected const float DownSeconds = 0.85f;

    private const float UpSeconds = 0.5f;
    private const float BeyondEdge = 250;

    private float _waitDelay = -1;
    private bool _isBgTouched;

    /// <summary>Seconds before it comes.</summary>
    protected virtual float SlideDelay => 0;

    /// <summary>Seconds that it stays at least.</summary>
    protected abstract float BaseWaitDelay { get; }

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => PopupEffectType.NONE;

    protected override void BoxOverlayClick() => _isBgTouched = true;

    protected override void OnCreated()
    {
        base.OnCreated();
        EventTriggerListener.Get(mainContent).onClick += OnPanelClick;
    }

    public void OnPanelClick(SceneObject obj) => _isBgTouched = true;

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _isBgTouched = false;
        _waitDelay = -1;
        Slide("YunSlideDown", DownSeconds, SlideDelay, () => _waitDelay = BaseWaitDelay + DEFAULT_WAIT_DELAY);
    }

    protected override void OnUpdate(float delta)
    {
        if (_waitDelay <= 0) return;
        _waitDelay -= delta;
        if (_waitDelay > 0 && !(_isBgTouched && _waitDelay < DEFAULT_WAIT_DELAY)) return;
        _waitDelay = -1;
        RunMoveOutAction();
    }

    /// <summary>It begins to leave.</summary>
    protected virtual void RunMoveOutAction() => Slide("YunSlideUp", UpSeconds, 0, OnMovedOut);

    /// <summary>It can't be seen any more: time to close it.</summary>
    protected abstract void OnMovedOut();

    protected override void PlayShowEffectSound()
    {
    }

    protected override void PlayHideEffectSound()
    {
    }

    /// <summary>Moves a part of a box up or down along a curve.</summary>
    internal static CurveTemplate? Slide(
        SceneObject content, string curve, float seconds, float delay, float distance, Action done)
    {
        if (AssetUtility.CreateCurveTemplate(curve) is not { } slide)
        {
            done();
            return null;
        }

        slide.target = content;
        slide.info.delay = delay;
        slide.info.duration = seconds;
        slide.info.distanceY = distance;
        slide.endCallBack = done;
        slide.isExecute = true;
        return slide;
    }

    private void Slide(string curve, float seconds, float delay, Action done) =>
        Slide(mainContent, curve, seconds, delay, (Object.UiRect!.Height / 2) + BeyondEdge, done);
}
