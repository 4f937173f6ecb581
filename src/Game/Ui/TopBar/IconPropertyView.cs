namespace orvel.game;

/// <summary>A counter of things that hop on its icon when they arrive.</summary>
public abstract class IconPropertyView : PropertyView<int>
{
    private const double ArrivalSeconds = 0.667;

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

    protected static UserModel? User => GameManager.Instance?.User;

    public override void UpdateView()
    {
        if (User != null) text.Text = StringUtil.FormatNum(Owned - Pending().Sum(), Digits);
    }

    public override void PlayArrivedAni()
    {
        ShowHop(true);
        _iconAnim.Play(Arrival);
        StopRoutines();
        After(ArrivalSeconds, () => ShowHop(false));
        ShowArrival(_iconUI.Parent!, 1.5f);
        PlaySound();
    }

    protected abstract void PlaySound();

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowHop(false);
        ModelBinder.BindProp(Key.ToString(), OnInfoChanged);
    }

    protected override void OnDestroyed() => ModelBinder.UnbindProp(Key.ToString(), OnInfoChanged);

    private void OnInfoChanged(object? value) => UpdateView();

    private void ShowHop(bool hops)
    {
        _iconUI.SetActive(!hops);
        _iconAnim.Object.SetActive(hops);
    }
}
