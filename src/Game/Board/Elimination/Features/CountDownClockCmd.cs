/*
 * Runs a countdown in timed steps: Start plays the change, step 1 lowers the numbers, step 2 rings
 * the clocks that reached zero, and the next step ends the command. Update spends _delay and moves
 * _step on; _willGameover, set by CountDown, decides whether the ring is shown and whether Done
 * reports the loss.
 */
namespace orvel.game;

/// <summary>Every alarm clock loses a move. One that has none left rings, and the level is lost.</summary>
public sealed class CountDownClockCmd(CellModel[] clocks) : BaseCommand
{
    private const float ANIM_DELAY = 0.1f;
    private const float ANIM_DELAY2 = 0.7f;
    private const float DONE_DELAY = 1;

    private readonly List<IElementView?> _endViews = [];
    private float _delay = ANIM_DELAY;
    private int _step;
    private bool _willGameover;

    public override string ToString() => "CountDownClockCmd";

    public override void Start()
    {
        foreach (var clock in clocks) engine.currGridView.GetElement(clock.element)?.ShowAnim("change");
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _delay -= deltaTime;
        if (_delay > 0) return;
        switch (++_step)
        {
            case 1:
                CountDown();
                _delay = ANIM_DELAY2;
                break;
            case 2:
                // With no clock at zero _delay stays spent, so the next Update falls to the
                // default case and ends the command.
                if (!_willGameover) break;
                foreach (var view in _endViews) ShowEnd(view);
                engine.sounds.PlayClockSound(SoundManager.ClockSoundType.TimeUp);
                _delay = DONE_DELAY;
                break;
            default:
                Done();
                break;
        }
    }

    public override void Done()
    {
        if (isDone) return;
        base.Done();
        if (_willGameover) engine.levelPlay.OnClockTimeUp();
    }

    private void CountDown()
    {
        engine.sounds.PlayClockSound(SoundManager.ClockSoundType.Countdown);
        foreach (var cell in clocks)
        {
            // The cells are read anew, as they may have changed during the first delay. A clock at
            // 1 is passed over and stays at 1 unless clocksRunOut is set; then it falls to 0 and
            // is listed to ring.
            if (cell.element is not { type: ElementType.Clock } clock || (clock.subType <= 1 && !engine.levelPlay.clocksRunOut))
                continue;
            clock.subType--;
            var view = engine.currGridView.GetElement(clock);
            (view as IClockView)?.PlayCountDownAnim(clock.subType + 1, clock.subType);
            if (clock.subType > 0) continue;
            _willGameover = true;
            _endViews.Add(view);
        }
    }

    private void ShowEnd(IElementView? view)
    {
        // It grows over its neighbours.
        if (view?.Object is { Children: [var picture, ..] }) engine.currGridView.SetBetweenItemTopAndEffect(picture);
        view?.ShowAnim("Over_show");
        view?.AddAnim("Over_still", true);
    }
}
