/*
 * Adds the moves to the model in Start and lets the views catch up in Update. _step runs from -1,
 * where clocks that had run out play their revival, through one count for each entry of Delays, to
 * the end. _running holds the elements themselves, so the later steps don't depend on the cells.
 */
namespace orvel.game;

/// <summary>Every alarm clock gets moves. The clocks have them at once; their faces count up to them in a few steps.</summary>
public sealed class CountUpClockCmd(CellModel[] clocks, int value) : BaseCommand
{
    private const float FIRST_DELAY = 1.4f;
    private const float DELAY_AFTER_ANIM = 0.5f;

    private static readonly float[] Delays = [0.06f, 0.06f, 0.06f, 0.1f, 0.1f];

    private readonly List<ElementModel> _running = [];
    private float _delay = FIRST_DELAY;
    private int _step = -1;

    public override string ToString() => "CountUpClockCmd";

    public override void Start()
    {
        foreach (var cell in clocks)
        {
            _running.Add(cell.element!);
            cell.element!.subType += value;
        }
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _delay -= deltaTime;
        if (_delay > 0) return;
        if (_step < 0)
        {
            // Start has already added value, so a clock now at or below value stood at zero or
            // less before.
            foreach (var view in Revived()) view.ShowAnim("Over_+5");
            _delay = DELAY_AFTER_ANIM;
        }
        else if (_step < Delays.Length)
        {
            if (_step == 0) GoBackAmongNeighbours();
            // With value 5 and a clock raised from 3 to 8, the steps show 4, 5, 6, 7 and 8. The
            // division drops fractions, but the last step still lands on subType exactly.
            foreach (var clock in _running)
                (engine.currGridView.GetElement(clock) as IClockView)
                    ?.SetNumber(clock.subType - value + (value * (_step + 1) / Delays.Length));
            engine.sounds.PlayClockSound(SoundManager.ClockSoundType.ExtraMoves);
            _delay = Delays[_step];
        }
        else
        {
            Done();
        }

        _step++;
    }

    /// <summary>The clocks that had run out.</summary>
    private IEnumerable<IElementView> Revived() => _running.Where(clock => clock.subType <= value)
        .Select(clock => engine.currGridView.GetElement(clock)).OfType<IElementView>();

    /// <summary>A clock that ran out rang over its neighbours.</summary>
    private void GoBackAmongNeighbours()
    {
        foreach (var view in Revived())
        {
            if (view.Object is { Children: [var picture, ..] }) picture.LocalPosition = picture.LocalPosition with { Z = 0 };
        }
    }
}
