namespace orvel.game;

/// <summary>A counter of things that hop on its icon when they arrive.</summary>
public abstract class IconPropertyView : PropertyView<int>
{
    private const double ArrivalSeconds = 0.667;

    private SceneObject? _effectView;
    private Vector3 _effectViewRest;

    public Label text { get; set; } = null!;

    /// <summary>The icon at rest.</summary>
    public SceneObject _iconUI { get; set; } = null!;

    /// <summary>Takes its place while something arrives.</summary>
    public SkeletonRenderer _iconAnim { get; set; } = null!;

    protected abstract ModelPropKey Key { get; }

    protected abstract int Owned { get; }

    /// <summary>More digits than this are written as nines and a plus.</summary>
    protected abstract int Digits { get; }

    protected abstract string Arrival { get; }

    /// <summary>How long the burst of an arrival is kept.</summary>
    protected abstract float BurstSeconds { get; }

    protected static UserModel? User => GameManager.Instance?.User;

    public override void UpdateView()
    {
        if (User != null) text.Text = StringUtil.FormatNum(Math.Max(0, Owned - Pending().Sum()), Digits);
    }

    /// <summary>Where the icon rests in the world, also while its counter is still on the way in.</summary>
    public Vector3 GetPropFlyTargetPos()
    {
        var moved = _effectView == null ? default : _effectView.Position - _effectView.Parent!.LocalToWorld(_effectViewRest);
        return _iconUI.Position - moved;
    }

    public override void PlayArrivedAni()
    {
        ShowHop(true);
        _iconAnim.Play(Arrival);
        StopRoutines();
        After(ArrivalSeconds, () => ShowHop(false));
        ShowArrival(_iconUI.Parent!, BurstSeconds);
        PlaySound();
    }

    protected abstract void PlaySound();

    protected override void OnCreated()
    {
        base.OnCreated();
        _effectView = GetComponent<UIElementEffect>()?.effectView;
        _effectViewRest = _effectView?.LocalPosition ?? default;
        ShowHop(false);
        ModelBinder.BindProp(Key.ToString(), OnInfoChanged);
        Subscriptions.Of(this).On(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, UpdateView);
    }

    protected override void OnDestroyed() => ModelBinder.UnbindProp(Key.ToString(), OnInfoChanged);

    /// <summary>Nobody would end the hop of a bar that goes out of sight.</summary>
    protected override void OnDisabled() => ShowHop(false);

    private void OnInfoChanged(object? value) => UpdateView();

    private void ShowHop(bool hops)
    {
        _iconUI.SetActive(!hops);
        _iconAnim.Object.SetActive(hops);
    }
}
