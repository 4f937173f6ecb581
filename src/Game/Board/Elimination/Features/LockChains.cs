namespace orvel.game;

/// <summary>
/// Which chains the locks of a board hold: those of the lock's colour that hang together from it. A chain has as many hit
/// points as there are locks on it.
/// </summary>
internal sealed class LockChains
{
    private readonly Dictionary<ElementModel, HashSet<CellModel>> _held = [];

    public void Init(GridModel board)
    {
        var locked = board.AllCells().Where(cell => cell.element is { isElementLock: true }).ToList();
        if (locked.Count == 0) return;
        foreach (var cell in locked) _held[cell.element!] = Follow(board, cell, cell.element!.color);
        foreach (var cell in board.AllCells())
        {
            if (cell is not { HasChain: true, obstacle: { } chain }) continue;
            chain.hp = _held.Values.Count(chains => chains.Contains(cell));
            if (chain.isDead) GameDebug.LogError($"Invalid Chain found at{cell.pos}");
        }
    }

    public IReadOnlyCollection<CellModel> GetConnectedObstacles(ElementModel lockElement) =>
        _held.TryGetValue(lockElement, out var chains) ? chains : [];

    /// <summary>The neighbours on which a chain of this colour goes on.</summary>
    public static IEnumerable<(CellModel Cell, Vector2 Side)> Next(GridModel board, CellModel cell, ElementColor color) =>
        from side in Engine.SIDE_DIRECTIONS
        let next = board.GetCellByDirection(cell.row, cell.col, side)
        where next is { HasChain: true } && next.obstacle!.color == color
        select (next, side);

    private static HashSet<CellModel> Follow(GridModel board, CellModel start, ElementColor color)
    {
        HashSet<CellModel> found = [];
        Stack<CellModel> ends = new([start]);
        while (ends.TryPop(out var end))
        {
            foreach (var (next, _) in Next(board, end, color))
            {
                if (found.Add(next)) ends.Push(next);
            }
        }

        return found;
    }
}
