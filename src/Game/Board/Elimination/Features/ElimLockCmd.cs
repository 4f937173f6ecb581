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
    private IReadOnlyCollection<CellModel> _chains = [];
    private float _linkTime;
    private float _cellTime;
    private float _timeCount;
    private bool _areLinksNext = true;

    public override string ToString() => "ElimLockCmd";

    public override void Start()
    {
        base.Start();
        _chains = engine.lockChains.GetConnectedObstacles(element);
        foreach (var cell in _chains)
        {
            if (cell.obstacle != null) cell.obstacle.hp--;
        }

        var length = Math.Clamp((_chains.Count - FewChains) / (ManyChains - FewChains), 0, 1);
        _linkTime = float.Lerp(0.1f, 0.02f, length);
        _cellTime = float.Lerp(0.08f, 0.01f, length);
        if (engine.grid.GetCellAt(element.position) is not { } own) return;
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
        else foreach (var (cell, side) in _front) Show(cell, cell, side);
        _areLinksNext = !_areLinksNext;
        if (_front.Count == 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        foreach (var cell in _chains)
        {
            if (cell is not { HasChain: true, obstacle.isDead: true }) continue;
            cell.RemoveObstacle();
            if (cell.element == null) cell.AllowToReceive();
        }

        base.Done();
    }

    private List<(CellModel Cell, Vector2 Side)> Spread()
    {
        List<(CellModel Cell, Vector2 Side)> next = [];
        foreach (var (cell, _) in _front)
        {
            foreach (var (beside, side) in LockChains.Next(engine.grid, cell, element.color))
            {
                // Links that close a ring break too, though the way goes on elsewhere.
                Show(cell, beside, side);
                if (_reached.Add(beside)) next.Add((beside, side));
            }
        }

        return next;
    }

    private void Show(CellModel from, CellModel to, Vector2 side) =>
        engine.currGridView.ShowChainHit(from.pos, to.pos, to.obstacle is { isDead: true }, side.X - side.Y > 0);
}
