/*
 * Drives a firework through strike, launch and flight, with _step naming the phase and _timeLeft
 * counting it down. Launch asks engine.fireWorkTargets for cells and keeps them in _flyingTo; when
 * the flight time is over, Arrive hits all of them in the same frame. Each chosen cell is
 * announced with Aim at launch and reported with Arrive on landing. A hit that is not the last
 * skips all this and ends at the first Update.
 */
namespace orvel.game;

/// <summary>A firework that was hit. Once it is empty it sends missiles to the cells the level wants hit.</summary>
public sealed class ElimFireWorkCmd(ElementModel fireWork, int target) : ElimElementCmd(fireWork, target)
{
    private const int MissileNum = 3;
    private const float StrikeTime = 0.8f;
    private const float LaunchTime = 0.1f;
    private const float FlightTime = 1.1f;
    private const string Effects = "Effects/Particle/Candlelabra/candlelabra_";

    private readonly List<CellModel> _flyingTo = [];
    private CellModel? _cell;
    private float _timeLeft = StrikeTime;
    private Step _step;

    private enum Step
    {
        Strike,
        Launch,
        Flight,
    }

    /// <summary>Whether a missile can do anything to a cell.</summary>
    public static bool VerifyFireWorkTargetFilter(CellModel cell) => cell.obstacle is { isDead: false } obstacle
        ? obstacle is { isElimByBomb: true, isInvincible: false }
        : cell.element is { isDead: false, isElimLocked: false, isReadyToTrigger: false, isInvincible: false } element
            && (element.isElimByBomb || element.isElimByFireWork);

    public override string ToString() => "ElimFireWorkCmd";

    public override void Start()
    {
        // Launch and Arrive need this cell later, as the origin for choosing targets and as the
        // jam source.
        _cell = engine.grid.GetCellAt(element.position);
        base.Start();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (!isLastHit)
        {
            Done();
            return;
        }

        // The waits are 0.8, 0.1 and 1.1, so missiles land about 2 seconds after the start. Each
        // step sets the timer afresh, so one Update runs one step at most.
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        switch (_step)
        {
            case Step.Strike:
                ShowEffect("break", new(element.col, element.row));
                _step = Step.Launch;
                _timeLeft = LaunchTime;
                break;
            case Step.Launch:
                _step = Step.Flight;
                _timeLeft = FlightTime;
                Launch();
                // With nothing to fly to, the command ends here instead of waiting out the flight
                // time.
                if (_flyingTo.Count == 0) Done();
                break;
            case Step.Flight:
                foreach (var hit in _flyingTo) Arrive(hit);
                Done();
                break;
        }
    }

    /// <summary>Where a missile flies: to the middle of a large piece.</summary>
    private static Vector2 AimAt(CellModel target) => target.element is { isRanged: true } large
        ? new(large.col + ((large.colSpan - 1) * 0.5f), large.row + ((large.rowSpan - 1) * 0.5f))
        : new(target.col, target.row);

    private void Launch()
    {
        var cells = engine.GetActiveCells(engine.grid, VerifyFireWorkTargetFilter, true, int.MaxValue);
        // _flyingTo stays empty, so the caller finishes the command and no firing sound is played.
        if (cells == null) return;
        _flyingTo.AddRange(engine.fireWorkTargets.Choose(cells, _cell, MissileNum));
        foreach (var hit in _flyingTo)
        {
            engine.fireWorkTargets.Aim(hit);
            // All missiles get the same flight time whatever the distance, which lets one timer
            // serve for all landings.
            engine.effects.FlyMissile(new(element.col, element.row), AimAt(hit), FlightTime);
        }

        engine.sounds.PlayCandelabraSound(SoundManager.CandelabraSoundType.Fire);
    }

    private void Arrive(CellModel hit)
    {
        engine.fireWorkTargets.Arrive(hit);
        ShowEffect("arrived", AimAt(hit));
        engine.EliminateCell(hit, ElimSource.FireWork, jamSourceCell: _cell);
        engine.SetCellRecvDelayTime(hit, GameConfig.ELIMINATE_TIME);
        // Runs for each landing, after the cell was hit and its refill delay set.
        engine.StartSideEliminate();
    }

    private void ShowEffect(string name, Vector2 place) =>
        engine.effects.ShowEffectAndDestroy(Effects + name, new(place, 0), duration: 1);
}
