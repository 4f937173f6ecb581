namespace orvel.game;

/// <summary>
/// Lights the button on its object up while it is pressed, beyond the light that everything has under the mouse. A change of mind
/// half-way turns round where it is.
/// </summary>
public sealed class HighLightButton : Component
{
    /// <summary>How far towards white a fully lit button is.</summary>
    internal const float Brightest = 0.3f;

    private float _passedTransitionTime;
    private bool _wasPressed;
    private Control _button = null!;

    public enum State
    {
        Normal,
        Highlighted,
        Normal2Highlighted,
        Highlighted2Normal,
    }

    /// <summary>The picture that lights up; the button's own or the first below it where none is given.</summary>
    public Image? targetImg { get; set; }

    public SkeletonRenderer? targetSpine { get; set; }

    public State state { get; private set; }

    /// <summary>Seconds to full light, and back.</summary>
    public float transitionTime { get; set; } = 0.06f;

    public void InitTargetImage() => targetImg = targetImg.OrNull() ?? Object.GetComponentInChildren<Image>();

    public void InitTargetSpine() => targetSpine = targetSpine.OrNull() ?? Object.GetComponentInChildren<SkeletonRenderer>();

    public bool TestState(params State[] states) => states.Contains(state);

    public void Light()
    {
        if (TestState(State.Normal, State.Highlighted2Normal)) SetState(State.Normal2Highlighted);
    }

    public void UnLight()
    {
        if (TestState(State.Highlighted, State.Normal2Highlighted)) SetState(State.Highlighted2Normal);
    }

    public void SetState(State s)
    {
        if (s == state) return;
        state = s;
        if (s == State.Normal) SetHighlightPercentage(0);
        else if (s != State.Highlighted) _passedTransitionTime = transitionTime - _passedTransitionTime;
    }

    public void SetHighlightPercentage(float p)
    {
        var light = Math.Clamp(p, 0, 1) * Brightest;
        if (targetImg.Exists()) targetImg.Highlight = light;
        if (targetSpine.Exists()) targetSpine.Highlight = light;
    }

    protected override void OnCreated()
    {
        _button = GetComponent<Control>()!;
        _passedTransitionTime = transitionTime;
        InitTargetImage();
        InitTargetSpine();
    }

    protected override void OnUpdate(float delta)
    {
        if (_button.IsPressed && !_wasPressed) Light();
        else if (!_button.IsPressed && _wasPressed) UnLight();
        _wasPressed = _button.IsPressed;
        if (state is State.Normal or State.Highlighted) return;

        _passedTransitionTime = Math.Min(transitionTime, _passedTransitionTime + World.Clock.UnscaledDelta);
        var share = _passedTransitionTime / transitionTime;
        var rises = state == State.Normal2Highlighted;
        SetHighlightPercentage(rises ? share : 1 - share);
        if (share >= 1) SetState(rises ? State.Highlighted : State.Normal);
    }
}
