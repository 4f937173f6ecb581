namespace orvel.game;

/// <summary>Fades one alpha evenly. Starting a fade ends the one before, whose call-back comes first.</summary>
public abstract class AlphaFade : Component
{
    private Action? _actionCallBack;
    private float _targetAlpValue;
    private float _changeAplSpeed;
    private double _endTime;

    public float fadeInTime { get; set; } = 0.3f;

    public float fadeOutTime { get; set; } = 0.1f;

    /// <summary>What a fade-in goes to; the drawn alpha where nothing else is set.</summary>
    public float AlpValue { get; set; } = -1;

    protected bool IsFadingIn => IsFading && _changeAplSpeed > 0;

    protected bool IsFadingOut => IsFading && _changeAplSpeed < 0;

    /// <summary>True on the way to a full fade-in; a fade to any other alpha does not count.</summary>
    protected bool IsShowing => IsFadingIn && MathF.Abs(_targetAlpValue - AlpValue) <= 0.001f;

    protected abstract bool HasTarget { get; }

    protected abstract float Alpha { get; set; }

    private bool IsFading { get; set; }

    /// <summary>Ends the fade where it is and makes its call.</summary>
    public void StopActionAnim()
    {
        IsFading = false;
        var pending = _actionCallBack;
        _actionCallBack = null;
        pending?.Invoke();
    }

    /// <summary>Fades to an alpha. Where it already is that, the call comes at once.</summary>
    public void ActionAnim(float targetAlpha, Action? actionCallBack)
    {
        StopActionAnim();
        _actionCallBack = actionCallBack;
        var way = targetAlpha - Alpha;
        if (way == 0)
        {
            StopActionAnim();
            return;
        }

        var length = way > 0 ? fadeInTime : fadeOutTime;
        IsFading = true;
        _targetAlpValue = targetAlpha;
        _changeAplSpeed = way / length;
        _endTime = World.Clock.Now + length;
    }

    protected override void OnUpdate(float delta)
    {
        if (!IsFading || !HasTarget) return;
        if (World.Clock.Now < _endTime)
        {
            Alpha += _changeAplSpeed * delta;
            return;
        }

        Alpha = _targetAlpValue;
        StopActionAnim();
    }

    protected override void OnCopied()
    {
        IsFading = false;
        _actionCallBack = null;
    }

    /// <summary>Remembers the drawn alpha before the first fade changes it.</summary>
    protected void RememberAlpha()
    {
        if (AlpValue < 0 && HasTarget) AlpValue = Alpha;
    }
}
