namespace orvel.game;

/// <summary>An eliminated fish releases others that fly to the cells the level wants hit.</summary>
public sealed class ElimFishCmd(ElementModel fish) : BaseCommand
{
    private const int FishNum = 2;

    private readonly List<(CellModel Target, float Seconds)> _flying = [];
    private CellModel? _cell;
    private float _time;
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

        _time += deltaTime;
        while (_flying is [var (target, seconds), ..] && _time >= seconds)
        {
            _flying.RemoveAt(0);
            Arrive(target);
        }

        if (_flying.Count == 0) Done();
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
        foreach (var target in engine.fishTargets.Rank(cells, _cell).Take(FishNum).ToList())
        {
            engine.fishTargets.Aim(target);
            var seconds = engine.effects.FlyFish(fish, target.pos, _cell is { hasJam: true });
            _flying.Insert(_flying.Count(other => other.Seconds <= seconds), (target, seconds));
            ShowEffect("cloverB_lock", target.pos, seconds);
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
