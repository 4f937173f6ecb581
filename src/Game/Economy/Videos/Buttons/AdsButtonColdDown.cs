/*
 * Switches a button between its ready text and a countdown. A child gives the end of the rest
 * through NextResetTime; SecondsLeft measures it against the clock, CheckColdDown turns it into a
 * reason for AdsButton, and OnLateUpdate writes it out while the state is ColdDown. SetState makes
 * the labels and the button match the state.
 */
namespace orvel.game;

/// <summary>A video that has to rest after each time, and can count down until then.</summary>
public abstract class AdsButtonColdDown : AdsButton
{
    private State _state;
    /// <summary>
    /// -1 equals no second that is shown, so the first one gets written, even 0.
    /// </summary>
    private int _shownSeconds = -1;

    public enum State
    {
        None,
        Normal,
        Invisible,
        ColdDown,
    }

    public required Label _coldDownText { get; init; }

    /// <summary>What it says while it is ready.</summary>
    public required SceneObject _text { get; init; }

    private double SecondsLeft => NextResetTime() - Timmer.localTimeStamp;

    public override void CheckVisibleAndSetActive(bool sendTrack) => GameDebug.Log("I removed the ads part!!!");

    public void SetState(State state)
    {
        if (state == _state) return;
        _state = state;
        if (state == State.Invisible) Object.SetActive(false);
        // None and Invisible leave the labels and the button as they are.
        if (state is not (State.Normal or State.ColdDown)) return;
        _coldDownText.Object.SetActive(state == State.ColdDown);
        _text.SetActive(state == State.Normal);
        GetComponent<Button>()!.IsInteractable = state == State.Normal;
    }

    /// <summary>UTC seconds.</summary>
    protected abstract int NextResetTime();

    protected override void Pay() => GetComponent<Button>()!.IsInteractable = false;

    protected override bool CheckColdDown() => SecondsLeft > 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetState(State.Normal);
    }

    protected override void OnEnabled() => CheckVisibleAndSetActive(true);

    protected override void OnLateUpdate(float delta)
    {
        if (_state != State.ColdDown) return;
        if (SecondsLeft < 0)
        {
            CheckVisible();
            SetState(State.Normal);
        }
        else if ((int)SecondsLeft != _shownSeconds)
        {
            // Fractions are cut off: 59.7 shows as 59, and the text is written anew only when that
            // number changes.
            _coldDownText.Text = StringUtil.FormatTime(_shownSeconds = (int)SecondsLeft);
        }
    }
}
