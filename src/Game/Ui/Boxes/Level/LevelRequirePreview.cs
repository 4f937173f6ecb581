/*
 * Fills one slot per target, dims the board and lets the slots pop in as the box arrives. Showing
 * sets the targets first, since their count decides both the pops and the length of the wait. On
 * the way out the level is told twice: when the box starts to leave, and when it has left, which
 * starts play.
 */
namespace orvel.game;

/// <summary>Shows the targets before the first move. Play begins when it has gone.</summary>
[Box("Popup/LevelRequirePreview", PopupPanelType.LevelRequirePreview)]
public sealed class LevelRequirePreview : SlidingBox, UICacheInfo
{
    private const float PopSeconds = 0.5f;
    private const float PopStep = 0.05f;

    // The curtain opens first.
    private const float CurtainSeconds = 1.4f;
    private const float UntilArrival = CurtainSeconds + DownSeconds;

    private int _shownTargets;

    public Require[] Requires { get; set; } = [];

    public UIHolderType HolderType => UIHolderType.Box;

    public bool GlobalCache => false;

    public SceneObject CacheGameObject => Object;

    protected override float SlideDelay => CurtainSeconds;

    /// <summary>
    /// Lasts until the last target has popped in. Three targets give 2 * 0.05 + 0.5 = 0.6 seconds.
    /// No targets count as one, so the wait never falls below 0.5.
    /// </summary>
    protected override float BaseWaitDelay => ((Math.Max(1, _shownTargets) - 1) * PopStep) + PopSeconds;

    /// <summary>Shows a widget for each target.</summary>
    public void SetRequire(IEnumerable<TargetModel> reqs)
    {
        // Targets without a type are dropped, and so are those beyond the number of slots. Slots
        // left over are hidden below.
        var targets = reqs.Where(target => target.type != ItemType.None).Take(Requires.Length).ToArray();
        _shownTargets = targets.Length;
        for (var i = 0; i < Requires.Length; i++)
        {
            Requires[i].Object.SetActive(i < targets.Length);
            if (i < targets.Length) Requires[i].InitView(RequireType.LevelRequirePreview, targets[i]);
        }
    }

    protected override void OnCreated()
    {
        if (UIManager.Instance.AddCacheGameObject(this)) base.OnCreated();
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Dim(UIBoxOverlayInfo.DefaultAlpha);
        SetRequire(LevelController.Current!.level.targets);
        // Needs the count that SetRequire has just stored.
        InitRequireCurves();
    }

    protected override void PlayShowEffectSound() => SoundManager.Instance?.PopupWindowDown();

    protected override void RunMoveOutAction()
    {
        SoundManager.Instance?.PopupWindowUp();
        LevelController.Current?.OnLevelPreviewMoveOut();
        ForceToMakeOverLayFade();
        base.RunMoveOutAction();
    }

    protected override void OnMovedOut()
    {
        LevelController.Current?.LevelDoStart();
        PopupPanelManager.Current?.HideLevelRequirePreviewBox(this);
    }

    protected override void OnDestroyed()
    {
        GameDebug.Log("LevelRequirePreview is been destory!");
        base.OnDestroyed();
    }

    /// <summary>The targets pop in one after another as the box arrives.</summary>
    private void InitRequireCurves()
    {
        for (var i = 0; i < _shownTargets; i++)
        {
            // Without the curve the targets simply stand there with no pop.
            if (AssetUtility.CreateCurveTemplate("popupJellyCurve_in") is not { } pop) return;
            pop.target = Requires[i].Object;
            pop.info.duration = PopSeconds;
            // Measured from the start of showing, so it includes the curtain and the slide down.
            // The third target starts 0.1 seconds after the first.
            pop.info.delay = UntilArrival + (i * PopStep);
            pop.isExecute = true;
        }
    }

    /// <summary>The board grows light again while the box is still leaving.</summary>
    private void ForceToMakeOverLayFade() => Dim(0);

    private void Dim(float alpha)
    {
        // The overlay is redrawn only after the new value is in place.
        GetComponent<UIBoxOverlayInfo>()!.alphaValue = alpha;
        UIBoxOverlay.StaticUpdateView();
    }
}
