namespace orvel.game;

/// <summary>An eliminated fish releases others that fly to the cells the level wants hit.</summary>
public sealed class ElimFishCmd(ElementModel fish) : BaseCommand
{
    private const int FishNum = 2;
    private const float FlightTime = 0.9f;

    private readonly List<CellModel> _flyingTo = [];
    private CellModel? _cell;
    private float _timeLeft;
    private bool _isReleased;

    /// <summary>Whether a fish can do anything to a cell.</summary>
    public static bool VerifyEligibleFishTarget(CellModel cell) =>
        cell.obstacle is { isDead: false, isElimLocked: false, isElimByBomb: true }
        || cell.element is { isDead: false, isElimLocked: false, isElimByBomb: true, isReadyToTrigger: false };

    public override string ToString() => "ElimFishCmd";

    public override void Start()
    {
        _cell = engine.grid.GetCellAt(fish.position);
        if (fish.lastHp != fish.hp) engine.currGridView.GetElement(fish)?.OnHPChange();
        if (!fish.notElim) engine.SetCellRecvDelayTime(fish.range, GameConfig.ELIMINATE_TIME);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (!_isReleased)
        {
            Release();
            return;
        }

        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        foreach (var target in _flyingTo) Arrive(target);
        Done();
    }

    public override void Done()
    {
        if (isDone) return;
        if (fish.notElim) fish.BecomePlain();
        base.Done();
    }

    private void Release()
    {
        _isReleased = true;
        var cells = engine.GetActiveCells(engine.grid, VerifyEligibleFishTarget, true, int.MaxValue);
        if (cells == null) return;
        _timeLeft = FlightTime;
        _flyingTo.AddRange(engine.fishTargets.Rank(cells, _cell).Take(FishNum));
        foreach (var target in _flyingTo)
        {
            engine.fishTargets.Aim(target);
            engine.effects.FlyFish(fish, target.pos, FlightTime, _cell is { hasJam: true });
            ShowEffect("cloverB_lock", target.pos, FlightTime);
        }

        engine.sounds.QuadBombExplode();
        ShowEffect("cloverB_split", fish.position, 1);
    }

    private void Arrive(CellModel target)
    {
        engine.fishTargets.Arrive(target);
        if (!engine.grid.IsActiveCell(target)) return;
        engine.EliminateCell(target, ElimSource.Bomb, jamSourceCell: _cell);
        engine.SetCellRecvDelayTime(target, GameConfig.ELIMINATE_TIME);
        engine.StartSideEliminate();
        ShowEffect("cloverB_break", target.pos, 1);
    }

    private void ShowEffect(string name, GridPosition place, float seconds) =>
        engine.effects.ShowEffectAndDestroy($"Effects/Particle/cloverB/{name}", new(place.col, place.row, 0), duration: seconds);
}
