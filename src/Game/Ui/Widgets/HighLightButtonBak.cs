/*
 * Each frame the button's condition becomes a wish: grey while it can't be used, lit while
 * pressed, otherwise back to normal. Begin passes the wish to SetState, which starts a way between
 * two resting states, and OnUpdate walks that way in unscaled time until it rests. Light and grey
 * share one clock, _passedTransitionTime, so only one fade runs at a time.
 */
namespace orvel.game;

/// <summary>
/// Lights all pictures of the button on its object while it is pressed, and fades it to grey while it is switched off.
/// </summary>
public sealed class HighLightButtonBak : Component
{
    private Control _button = null!;
    private Label? _text;
    private float _passedTransitionTime;

    /// <summary>
    /// The order counts: SetState clears the grey for everything before GrayScaled, and OnUpdate
    /// takes everything after it as a grey fade.
    /// </summary>
    public enum State
    {
        Normal,
        Highlighted,
        Normal2Highlighted,
        Highlighted2Normal,
        GrayScaled,
        Normal2GrayScaled,
        GrayScaled2Normal,
    }

    /// <summary>The pictures that change; all of the button's where none is given.</summary>
    public Image[] targetImgs { get; set; } = [];

    public State state { get; private set; }

    public State preState { get; private set; }

    public float transitionTime { get; set; } = 0.06f;

    public float transitionTimeGrayScale { get; set; } = 0.1f;

    /// <summary>
    /// The way back is left out, so that OnUpdate asks for it only once and can tell a rising fade
    /// from a falling one.
    /// </summary>
    private bool IsLit => state is State.Highlighted or State.Normal2Highlighted;

    private bool IsGrey => state is State.GrayScaled or State.Normal2GrayScaled;

    public bool TestState(params State[] states) => states.Contains(state);

    public void Light() => Begin(State.Normal2Highlighted, State.Highlighted);

    public void UnLight() => Begin(State.Highlighted2Normal, State.Normal);

    public void GrayScale() => Begin(State.Normal2GrayScaled, State.GrayScaled);

    public void UnGrayScale() => Begin(State.GrayScaled2Normal, State.Normal);

    public void SetState(State s)
    {
        if (s == state) return;
        (preState, state) = (state, s);
        // Mirrors the time spent, so that a light turned round half-way goes on from where it is:
        // released 0.02 s into 0.06, it has 0.04 behind it, and 1 - 0.04 / 0.06 is the same third.
        if (s is not (State.Normal or State.Highlighted or State.GrayScaled))
            _passedTransitionTime = transitionTime - _passedTransitionTime;

        // It is either lit or grey, never both.
        if (s is not (State.Highlighted or State.Normal2Highlighted or State.Highlighted2Normal)) SetHighlightPercentage(0);
        if (s < State.GrayScaled) SetGrayScalePercentage(0);
    }

    public void SetHighlightPercentage(float p)
    {
        foreach (var image in targetImgs) image.Highlight = Math.Clamp(p, 0, 1) * HighLightButton.Brightest;
    }

    /// <summary>Greys the pictures, and the text with its rim.</summary>
    public void SetGrayScalePercentage(float p)
    {
        foreach (var image in targetImgs) image.Grey = Math.Clamp(p, 0, 1);
        if (_text.Exists()) _text.Grey = Math.Clamp(p, 0, 1);
    }

    protected override void OnCreated()
    {
        _button = GetComponent<Control>()!;
        _button.GreysOut = false;
        _text = Object.GetComponentInChildren<Label>();
        if (targetImgs.Length == 0) targetImgs = [.. Object.GetComponentsInChildren<Image>()];
        _passedTransitionTime = transitionTime;
        if (_button.IsInteractable) return;
        // Set directly instead of through SetState, so that a button that starts switched off is
        // grey at once, without a fade.
        state = State.GrayScaled;
        SetGrayScalePercentage(1);
    }

    protected override void OnUpdate(float delta)
    {
        if (!_button.IsInteractable) GrayScale();
        else if (_button.IsPressed) Light();
        else if (IsLit) UnLight();
        else if (IsGrey) UnGrayScale();
        if (state is State.Normal or State.Highlighted or State.GrayScaled) return;

        var greys = state > State.GrayScaled;
        var rises = IsLit || IsGrey;
        var seconds = greys ? transitionTimeGrayScale : transitionTime;
        _passedTransitionTime = Math.Min(seconds, _passedTransitionTime + World.Clock.UnscaledDelta);
        var share = _passedTransitionTime / seconds;
        if (greys) SetGrayScalePercentage(rises ? share : 1 - share);
        else SetHighlightPercentage(rises ? share : 1 - share);
        if (share < 1) return;
        if (!rises) SetState(State.Normal);
        else SetState(greys ? State.GrayScaled : State.Highlighted);
    }

    private void Begin(State way, State goal)
    {
        // OnUpdate asks again every frame, so a goal already reached must not start its way anew;
        // SetState ignores a way that is already running.
        if (state != goal) SetState(way);
    }
}
