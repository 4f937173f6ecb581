namespace orvel.game;

/// <summary>Lights a button up while it is pressed.</summary>
public sealed class HighLightButton : Component
{
    private const float Brightest = 0.3f;

    private Control _button = null!;
    private float _lit;

    /// <summary>What lights up; the button's own picture where none is given.</summary>
    public Renderer? target { get; set; }

    /// <summary>Seconds to full light, and back.</summary>
    public float transitionTime { get; set; } = 0.06f;

    protected override void OnCreated()
    {
        _button = GetComponent<Control>()!;
        target ??= GetComponent<Renderer>();
    }

    protected override void OnUpdate(float delta)
    {
        var goal = _button.IsPressed ? 1f : 0;
        if (_lit == goal || !target.Exists()) return;
        var step = World.Clock.UnscaledDelta / transitionTime;
        _lit = Math.Clamp(_lit + (_button.IsPressed ? step : -step), 0, 1);
        target.Highlight = _lit * Brightest;
    }

    protected override void OnCopied() => _lit = 0;
}
