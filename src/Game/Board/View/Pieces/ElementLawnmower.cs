namespace orvel.game;

/// <summary>
/// A lawnmower. It looks the way it will drive, swallows the pieces that arrive, and a gauge shows how many it still wants.
/// Full, its engine runs.
/// </summary>
public sealed class ElementLawnmower : Element, ILawnmowerView
{
    private const int GaugeTrack = 1, SideTrack = 2;

    /// <summary>Seconds from the arrival of a piece until the gauge grows, and seconds that it grows.</summary>
    private const float GrowDelay = 0.5f, GrowTime = 0.6f;

    private static readonly string[] Tints =
        ["#ffffff", "#ff6240", "#43bfec", "#9de826", "#fecd00", "#e158ee", "#fa9c0b", "#ff96cf"];

    private readonly Arrivals _arrivals = new(0.08f);
    private SkeletonPlay? _gauge;
    private int _shownCount;
    /// <summary>Seconds that the gauge has been growing, and its shares before and after that.</summary>
    private float _growth = GrowTime;
    private float _from, _to;

    internal override ElementLook Look => new(Flying: static one => new(
        ElementType.Lawnmower, color: one?.color ?? ElementColor.None, direction: one?.direction ?? Direction.None));

    protected override bool needToPlayStillAfterClick => true;

    private float FullShare => element is { targetCount: > 0 } mower ? (float)mower.currentCount / mower.targetCount : 1;

    /// <summary>Shows the gauge full, whatever the model says.</summary>
    public void FullProgress() => _gauge?.Time = _gauge.Length;

    /// <summary>Where one that faces this way swallows, from the middle of its cell.</summary>
    public static Vector2 JellyFlyOffset(Direction direction) => direction switch
    {
        Direction.Up => new(0, 0.1f),
        Direction.Down => new(0, 0.35f),
        Direction.Right => new(-0.08f, 0.25f),
        _ => new(0.03f, 0.25f),
    };

    public static Color GetParticleColor(ElementColor color) => Color.Hex(Tints.ElementAtOrDefault((int)color) ?? Tints[0]);

    /// <summary>The time for a sweet that is not to arrive together with another.</summary>
    public float CorrectFlyTime(float seconds) => _arrivals.CorrectFlyTime(seconds, World.Clock.Now);

    public override void ShowClickAnim() => ShowAnim("click");

    /// <summary>A full one goes on running.</summary>
    public override void ShowStillAnim()
    {
        if (grid != null && _gauge is { } gauge && gauge.Time >= gauge.Length) ShowShakeAnim();
        else base.ShowStillAnim();
    }

    public void ShowRunEffect() => ShowParticles("run", 0);

    protected override string SkinOf(ElementModel piece) => "Cart_" + (int)piece.color;

    protected override SceneObject? MakeFlyingView(ElementModel piece, LevelBoard scene, int index)
    {
        var flier = base.MakeFlyingView(piece, scene, index);
        flier?.GetComponent<ElementLawnmower>()?.FullProgress();
        return flier;
    }

    protected override void InitView()
    {
        base.InitView();
        if (element is not { } mower || anim is not { } skeleton) return;
        _shownCount = mower.currentCount;
        _gauge = skeleton.Play("plus", track: GaugeTrack);
        _gauge.Speed = 0;
        _gauge.Time = FullShare * _gauge.Length;
        if (mower.direction is not (Direction.None or Direction.Left))
            skeleton.Play("faces_" + mower.direction.ToString().ToLowerInvariant(), track: SideTrack);
    }

    protected override void OnUpdate(float delta)
    {
        if (element is not { } mower || _gauge == null) return;
        if (mower.currentCount > _shownCount)
        {
            _shownCount = mower.currentCount;
            Object.RunActions(new KDelayTime(GrowDelay), new VaxoCallFunc(GrowGauge));
            ShowAnim("collect");
            ShowParticles("collect", 1);
            SoundManager.Instance?.PlaySoundLanwmower(SoundManager.LawnmowerSoundType.Chargging);
        }

        if (_growth >= GrowTime) return;
        _growth = Math.Min(_growth + delta, GrowTime);
        _gauge.Time = _gauge.Length * float.Lerp(_from, _to, _growth / GrowTime);
        if (_growth >= GrowTime && _to >= 1 && CurrentAnim != "go") ShowShakeAnim();
    }

    /// <summary>To what has been swallowed by now, from wherever a growth before it has come.</summary>
    private void GrowGauge()
    {
        _from = _gauge!.Time / _gauge.Length;
        _to = FullShare;
        _growth = 0;
    }

    private void ShowParticles(string name, float seconds) => grid?.scene?.effects.ShowEffectAndDestroy(
        "Effects/Particle/Cart/Cart_" + name, new(JellyFlyOffset(element!.direction), -0.01f), duration: seconds, parent: Object)
        ?.GetComponent<ParticleSystem>()?.StartColor = GetParticleColor(element.color);
}
