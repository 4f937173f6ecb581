namespace orvel.game;

/// <summary>An open step: it dresses the shared canvas, tells the level what the player may do, and waits for that.</summary>
public sealed partial class TutorLayer : Component
{
    public const int SWAP_TYPE = TutorManager.SWAP_TYPE;
    public const int SHOW_TYPE = TutorManager.SHOW_TYPE;
    public const int BTN_TYPE = TutorManager.BTN_TYPE;
    public const int CLICKBOARD_TYPE = 3;
    public const int USE_PROP = 4;
    public const int DISPLAY_TYPE = 5;

    private const double BackBlockAfterSwap = 1.5;

    private TutorObj _tutoObj = null!;
    private tutoBtn _curTutoBtn = null!;
    private float _showDelay;
    private double _createTime;
    private bool _btnShowed;
    private bool _isClosed;

    public TutorStep step { get; private set; } = null!;

    private static LevelController? Play => LevelController.Current;

    private static TutorManager Manager => TutorManager.Instance;

    /// <param name="showDelay">Seconds between the bright cells and the lifted objects with the speech.</param>
    public static TutorLayer Create(TutorObj obj, TutorStep step, float showDelay)
    {
        var layer = new SceneObject("tutoLayer").AddComponent<TutorLayer>();
        layer.Init(obj, step, showDelay);
        LevelController.StopHint();
        return layer;
    }

    /// <summary>A panel has come to rest, so a tap may end the step.</summary>
    public void OnButoBtnShow() => _btnShowed = true;

    /// <summary>
    /// Leaves everything as it was, records the progress, and opens the step that follows at once. Returns its type.
    /// </summary>
    public int TutoDone()
    {
        var user = GameManager.Instance.User;
        Tracker.Instance?.TrackTutor(step.tutoIndex, 0, GameManager.Instance.isLevelScene ? 0 : 1);
        if (step.EndsRun)
        {
            user?.SetTutorPassed(step.Level);
            Manager.IsTutorOver = true;
        }

        // Closed first, so that nothing of it undoes what the next step sets.
        Abandon();
        user?.TutorIndex = step.nextIndex;
        Manager.MoveTo(step.nextIndex);
        if (step.actNext) Manager.ActiveNext(step.delayActive);

        // Who pressed a booster in place of the swap aims it at once.
        if (step.tutoType == SWAP_TYPE && Play is { } play && !play.isMoveAble()) play.BlockBackBtn(BackBlockAfterSwap);
        return step.tutoType;
    }

    /// <summary>Goes without counting as done.</summary>
    public void Abandon()
    {
        PutBack();
        Close();
        Object.Destroy();
    }

    /// <summary>A scene that goes unannounced takes along what was lifted out of it.</summary>
    protected override void OnDestroyed()
    {
        if (_isClosed) return;
        foreach (var thing in _origins.Keys) thing.Destroy();
        Close();
    }

    private void Init(TutorObj obj, TutorStep shown, float showDelay)
    {
        _tutoObj = obj;
        step = shown;
        _showDelay = showDelay;
        _createTime = World.Clock.Now;
        var dialog = _curTutoBtn = Manager.GetTutoCanvas()!.GetComponent<tutoBtn>()!;
        var takesTaps = step.tutoType is SHOW_TYPE or BTN_TYPE;
        dialog.InitLayer(this);
        dialog.SetTitle(step.title);
        dialog.SetContinueVis(false);

        // Darkness without a word looks like a fault, so it gathers until the speech begins.
        dialog.SetMakeVis(step.isMask != 0, showDelay);
        dialog.SetMaskSize(step.isMask);
        dialog.Collider.CatchesPointer = step.isBlock || (takesTaps && step.touchDelay >= 0);
        dialog.Arrow.SetActive(false);
        dialog.ShowBottomPanel(false);
        dialog.OverBox.SetActive(step.tutoType == DISPLAY_TYPE);
        dialog.DebugSetCurrentMaxLv();
        dialog.ShowCenterPanel(step.showCenterBox);
        if (step is { showCenterBox: true, img.Length: > 0 }) dialog.SetTutorImage(step.img);
        dialog.SetNpcWithId(step.npc);
        dialog.SetContent(step.desc, false);
        dialog.SetHandVis(false);
        EventTriggerListener.Get(dialog.OverBox).onClick = OnOverBoxClick;
        dialog.touchDown = takesTaps ? TouchDown : null;
        dialog.onBottomPanelClick = step.tutoType == CLICKBOARD_TYPE ? Manager.TutoDone : null;
        World.Screen.Resized += OnResized;
        StartRoutine(IAddTutoObject(step.delayShow));

        if (Play is not { } play) return;
        play.TutorReferenceCount++;
        if (step.tutoType == CLICKBOARD_TYPE) return;
        var needsBooster = step.tutoType == USE_PROP;
        play.IsShowTutor = !needsBooster;
        play.MustUsePropWhenShowTutor = needsBooster;
        play.CanUsePropWhenShowTutor = needsBooster || step.useProp;
    }

    private void Close()
    {
        _isClosed = true;
        StopRoutines();
        World.Screen.Resized -= OnResized;
        if (TutorManager.IsInstantiated) Manager.Forget(this);
        if (_curTutoBtn.Exists()) _curTutoBtn.PutAway();
        if (Play is not { } play) return;
        play.IsShowTutor = play.MustUsePropWhenShowTutor = false;
        play.CanUsePropWhenShowTutor = true;
        play.TutorReferenceCount--;
    }

    protected override void OnUpdate(float delta)
    {
        if (ReadingKeys.ArePressed && step.tutoType == DISPLAY_TYPE) OnOverBoxClick(Object);
    }

    private void TouchDown()
    {
        if (step.tutoType == SHOW_TYPE && !_btnShowed) return;
        if (step.touchDelay < 0 || World.Clock.Now - _createTime < step.touchDelay) return;
        _curTutoBtn.touchDown = null;
        if (step.touchDelay == 0) Manager.TutoDone();
        else StartRoutine(DelayDone());
    }

    private static IEnumerator<Wait?> DelayDone()
    {
        yield return null;
        Manager.TutoDone();
    }

    private void OnOverBoxClick(SceneObject go)
    {
        if (!_isClosed && _btnShowed) Manager.TutoDone();
    }
}
