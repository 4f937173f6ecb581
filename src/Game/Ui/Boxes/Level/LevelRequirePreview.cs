namespace orvel.game;

/// <summary>Shows the targets before the first move. Play begins when it has gone.</summary>
[Box("Popup/LevelRequirePreview", PopupPanelType.LevelRequirePreview)]
public sealed class LevelRequirePreview : SlidingBox, UICacheInfo
{
    private const float PopSeconds = 0.3f;
    private const float PopStep = 0.05f;

    // The curtain opens, and the whole board can be seen for a moment.
    private const float CurtainSeconds = 0.8f;
    private const float UntilArrival = CurtainSeconds + DownSeconds - 0.2f;

    private int _shownTargets;

    public Require[] Requires { get; set; } = [];

    public UIHolderType HolderType => UIHolderType.Box;

    public bool GlobalCache => false;

    public SceneObject CacheGameObject => Object;

    protected override float SlideDelay => CurtainSeconds;

    protected override float LeastWait => ((Math.Max(1, _shownTargets) - 1) * PopStep) + PopSeconds;

    /// <summary>Shows a widget for each target.</summary>
    public void SetRequire(IEnumerable<TargetModel> reqs)
    {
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
        Dim(0);
        After(CurtainSeconds, () => Dim(UIBoxOverlayInfo.DefaultAlpha));
        SetRequire(LevelController.Current!.level.targets);
        for (var i = 0; i < _shownTargets; i++)
        {
            var pop = EffectUtil.CreateJellyPopAction(Requires[i].Object, UntilArrival + (i * PopStep));
            Requires[i].Object.RunActions(pop);
        }
    }

    /// <summary>The board grows light again while the box is still leaving.</summary>
    protected override void OnMoveOut()
    {
        SoundManager.Instance?.PopupWindowUp();
        LevelController.Current?.OnLevelPreviewMoveOut();
        Dim(0);
    }

    protected override void OnMovedOut()
    {
        PopupPanelManager.Current?.HideLevelRequirePreviewBox(this);
        LevelController.Current?.LevelDoStart();
    }

    private void Dim(float alpha)
    {
        GetComponent<UIBoxOverlayInfo>()!.alphaValue = alpha;
        UIBoxOverlay.StaticUpdateView();
    }
}
