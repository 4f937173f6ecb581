/*
 * Lowers the hp of the connected chains at once, then shows the break running outward from the
 * lock. _front holds the cells reached last, _reached those already seen; Update takes turns
 * between Spread, which shows the links and finds the next cells, and showing those cells. When
 * Spread finds nothing new the command ends, and only Done takes the dead chains out of the model.
 */
namespace orvel.game;

/// <summary>
/// An opened lock lets go of its chains. The break runs along them, link by link, the faster the more there are.
/// </summary>
public sealed class ElimLockCmd(ElementModel lockElement, int target) : ElimElementCmd(lockElement, target)
{
    private const float FewChains = 2;
    private const float ManyChains = 25;

    private readonly HashSet<CellModel> _reached = [];
    private List<(CellModel Cell, Vector2 Side)> _front = [];

    /// <summary>The chains that no other lock held. Those that a later lock breaks are that one's to take away.</summary>
    private HashSet<CellModel> _broken = [];
    private float _linkTime;
    private float _cellTime;
    private float _timeCount;
    private bool _areLinksNext = true;

    public override string ToString() => "ElimLockCmd";

    public override void Start()
    {
        base.Start();
        var chains = engine.lockChains.GetConnectedObstacles(element);
        foreach (var cell in chains)
        {
            if (cell.obstacle != null) cell.obstacle.hp--;
        }

        _broken = [.. chains.Where(cell => cell.obstacle is { isDead: true })];
        // Up to 2 chains give 0 and the slowest times, 25 or more give 1 and the fastest; 14 give
        // about 0.52 and a link time near 0.058 seconds.
        var length = Math.Clamp((chains.Count - FewChains) / (ManyChains - FewChains), 0, 1);
        _linkTime = float.Lerp(0.1f, 0.02f, length);
        _cellTime = float.Lerp(0.08f, 0.01f, length);
        if (engine.grid.GetCellAt(element.position) is not { } own) return;
        // The lock's own cell counts as reached, so the spread doesn't come back to it.
        _reached.Add(own);
        _front.Add((own, Vector2.Zero));
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_timeCount <= (_areLinksNext ? _linkTime : _cellTime)) return;
        _timeCount = 0;
        if (_areLinksNext) _front = Spread();
        else foreach (var (cell, side) in _front) Show(cell, cell, side, _broken.Contains(cell));
        _areLinksNext = !_areLinksNext;
        if (_front.Count == 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        foreach (var cell in _broken)
        {
            // A chain may have gone or changed since Start, so each cell is tested again before
            // its chain is removed and counted for the level.
            if (cell is not { HasChain: true, obstacle.isDead: true }) continue;
            cell.RemoveObstacle();
            engine.level.TryReduceReqItemToTargets(ItemType.Obstacle, (int)ObstacleType.Chain, ElementColor.None);
            if (cell.element == null) cell.AllowToReceive();
        }

        base.Done();
    }

    private List<(CellModel Cell, Vector2 Side)> Spread()
    {
        List<(CellModel Cell, Vector2 Side)> next = [];
        foreach (var (cell, _) in _front)
        {
            foreach (var side in Engine.SIDE_DIRECTIONS)
            {
                if (engine.grid.GetCellByDirection(cell.row, cell.col, side) is { element.isElementLock: true } other)
                    Show(cell, other, side, false);
            }

            foreach (var (beside, side) in LockChains.Next(engine.grid, cell, element.color))
            {
                // Links that close a ring break too, though the way goes on elsewhere.
                Show(cell, beside, side, cell.pos == element.position || _broken.Contains(beside));
                // Add gives false for a cell reached before, so chains that form a ring can't keep
                // the spread going for ever.
                if (_reached.Add(beside)) next.Add((beside, side));
            }
        }

        return next;
    }

    /// <summary>
    /// The last argument is true for a side of (1, 0) or (0, -1), false for (-1, 0) or (0, 1).
    /// </summary>
    private void Show(CellModel from, CellModel to, Vector2 side, bool isBroken) =>
        engine.currGridView.ShowChainHit(from.pos, to.pos, isBroken, side.X - side.Y > 0);
}
