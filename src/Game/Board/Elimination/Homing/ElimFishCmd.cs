/*
 * Sends out fish from an eliminated one and applies their effect where they land. The first Update
 * releases them: targets are ranked by engine.fishTargets, announced with Aim and stored in
 * _flying with their flight times. Later Updates advance _time and land each fish that is due,
 * reporting it with Arrive. The command is done when _flying is empty, which is also how it ends
 * if no target was found.
 */
namespace orvel.game;

/// <summary>An eliminated fish releases others that fly to the cells the level wants hit.</summary>
/// <param name="fishBombType">What each of them carries and sets off where it lands.</param>
public class ElimFishCmd(ElementModel fish, int fishNum = 2, BombType fishBombType = BombType.None) : BaseCommand
{
    /// <summary>
    /// Sorted by landing time, soonest first; Update relies on this and looks at the head alone.
    /// </summary>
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
            // The flight clock starts with the next Update, so the releasing frame does not count.
            return;
        }

        _time += deltaTime;
        // A loop, since several fish can be due in one frame.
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
        // A fish marked notElim stays on the board and turns plain only once all its fish have
        // landed.
        if (fish.notElim) fish.BecomePlain();
        base.Done();
    }

    private void Release()
    {
        _isReleased = true;
        var cells = engine.GetActiveCells(engine.grid, VerifyEligibleFishTarget, true, int.MaxValue);
        if (cells == null) return;
        List<CellModel> ranked = [.. engine.fishTargets.Rank(cells, _cell)];
        // The best target is kept, and others that its blast would reach are passed over. With
        // Horizontal and the best in row 4, further cells of row 4 are skipped. On an empty
        // ranking the filter never runs, so ranked[0] is not touched.
        foreach (var target in ranked.Where(cell => cell == ranked[0] || !IsReachedFrom(ranked[0], cell)).Take(fishNum))
        {
            engine.fishTargets.Aim(target);
            var seconds = engine.effects.FlyFish(fish, target.pos, _cell is { hasJam: true });
            // The index is the number of flights that land no later. With 0.5 and 0.9 waiting, 0.7
            // goes in at 1; equal times keep their order.
            _flying.Insert(_flying.Count(other => other.Seconds <= seconds), (target, seconds));
            ShowEffect("cloverB_lock", target.pos, seconds);
        }

        engine.sounds.QuadBombExplode();
        ShowEffect("cloverB_split", fish.position, 1);
    }

    /// <summary>Whether what a fish carries to one cell takes the other along.</summary>
    private bool IsReachedFrom(CellModel first, CellModel cell) => fishBombType switch
    {
        BombType.Horizontal => cell.row == first.row,
        BombType.Vertical => cell.col == first.col,
        BombType.Square => cell.pos.DistanceTo(first.row, first.col) <= 1,
        _ => false,
    };

    private void Arrive(CellModel target)
    {
        engine.fishTargets.Arrive(target);
        // The cell can stop being active during the flight. Arrive comes first so that the Aim
        // made at release is still matched.
        if (!engine.grid.IsActiveCell(target)) return;
        if (fishBombType == BombType.Square) engine.commander.AddCommand(new ElimSquareOnceCmd(target, _cell));
        else if (fishBombType != BombType.None) engine.TriggerBarExplode(target, fishBombType, _cell);
        else engine.EliminateCell(target, ElimSource.Bomb, jamSourceCell: _cell);
        engine.SetCellRecvDelayTime(target, GameConfig.ELIMINATE_TIME);
        engine.StartSideEliminate();
        ShowEffect("cloverB_break", target.pos, 1);
    }

    private void ShowEffect(string name, GridPosition place, float seconds) =>
        engine.effects.ShowEffectAndDestroy($"Effects/Particle/cloverB/{name}", new(place.col, place.row, 0), duration: seconds);
}
