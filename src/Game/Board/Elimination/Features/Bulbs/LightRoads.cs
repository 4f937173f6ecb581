namespace orvel.game;

/// <summary>The cells of a board that conduct. A bulb lights up for good once they link it to an open power supply.</summary>
public sealed class LightRoads
{
    /// <summary>What a cell can be: it blocks, it conducts, or it conducts and shows that after the next check.</summary>
    public const int Dark = 0, Lit = 1, Waiting = 2;

    private const int LongestRoad = 98;

    private readonly Engine _engine;
    private readonly GridModel _board;
    private readonly List<ElementModel> _supplies, _bulbs;
    private readonly HashSet<GridPosition> _roads = [];
    private readonly int[,] _map = new int[0, 0];

    internal LightRoads(Engine engine, GridModel board)
    {
        _engine = engine;
        _board = board;
        _supplies = PiecesOf(ElementType.PowerSupply);
        _bulbs = PiecesOf(ElementType.Lampe);
        if (_supplies.Count + _bulbs.Count == 0) return;
        _map = new int[board.rowSpan, board.colSpan];
        foreach (var supply in _supplies) _map[supply.row, supply.col] = Lit;
        _roads.UnionWith(board.AllCells()
            .Where(cell => cell is { available: true, element.type: not (ElementType.PowerSupply or ElementType.Lampe) })
            .Select(cell => cell.pos));
    }

    /// <summary>Lets a cell conduct, or no longer. Supplies and bulbs stay as they are.</summary>
    public void LightRoad(GridPosition place, bool light, int value)
    {
        if (!_roads.Contains(place)) return;
        if (value == Lit) _engine.currGridView.ShowLightRoad(place, light);
        _map[place.row, place.col] = light ? value : Dark;
    }

    public bool CheckLinkWithPower(GridPosition place) => WaysToPower(place).Any();

    /// <summary>Whether an open cell of a match is linked.</summary>
    public bool CheckLinkWithPower(IReadOnlyCollection<CellModel> matchCell) =>
        matchCell.Count > 2 && matchCell.Any(cell => !cell.HasObstacle && CheckLinkWithPower(cell.pos));

    public void UnLightAllUnlinkedRoad()
    {
        foreach (var place in _roads.Where(place => _map[place.row, place.col] == Lit && !CheckLinkWithPower(place)))
            LightRoad(place, false, Lit);
    }

    /// <summary>Linked cells show their light, the others go dark.</summary>
    public void CheckRoadLight()
    {
        foreach (var place in _roads.Where(place => _map[place.row, place.col] != Dark))
            LightRoad(place, CheckLinkWithPower(place), Lit);
    }

    /// <summary>Lights every linked bulb, which uses up its shortest road.</summary>
    public void CheckLightRoadLinked()
    {
        foreach (var bulb in _bulbs)
        {
            if (bulb.subType == Lit || !IsOpen(bulb)) continue;
            if (WaysToPower(bulb.position).MinBy(way => way.Count) is not { Count: <= LongestRoad } road) continue;
            foreach (var place in road) LightRoad(place, false, Lit);
            Light(bulb);
            UnLightAllUnlinkedRoad();
        }
    }

    private void Light(ElementModel bulb)
    {
        bulb.subType = Lit;
        var target = _engine.level.TryAddElimItemToTargets(ItemType.Element, (int)ElementType.Lampe, ElementColor.None);
        if (_engine.currGridView.GetElement(bulb) is not { } view) return;
        view.UpdateView();
        view.ShowAnim("light");
        if (target >= 0) view.ShowCollectAnim(target);
    }

    private IEnumerable<List<GridPosition>> WaysToPower(GridPosition from) =>
        _supplies.Where(IsOpen).Select(supply => PathFind.AStarSearch(_map, from, supply.position)).OfType<List<GridPosition>>();

    private bool IsOpen(ElementModel piece) => _board.GetCellAt(piece.position) is { obstacle: null };

    private List<ElementModel> PiecesOf(ElementType type) =>
        [.. _board.AllCells().Where(cell => cell.element?.type == type).Select(cell => cell.element!)];
}
