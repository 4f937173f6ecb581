namespace orvel.game;

/// <summary>
/// Fall streams: every cell knows where its pieces come from and go to. A stream ends where pieces can fall no further;
/// shafts and portals are passed, the water line is not.
/// </summary>
public sealed partial class GridModel
{
    private readonly HashSet<CellModel> _walked = [];

    /// <summary>The first cell of every stream.</summary>
    public List<CellModel> heads { get; } = [];

    /// <summary>The last cell of every stream.</summary>
    public List<CellModel> tails { get; } = [];

    /// <summary>Works out the streams of the cells in a range anew.</summary>
    public void ResetStreams(GridRange range)
    {
        foreach (var cell in CellsIn(range))
        {
            cell.root = cell.prev = cell.next = null;
            cell.sidePrevs = null;
        }

        UpdateStreaming(range);
        InitPosWeights();
    }

    /// <summary>The ship has moved on, and the whole board flows anew.</summary>
    public void OnFairyMoveDone() => ResetStreams(range);

    /// <summary>Notes the neighbour that way where it falls straight at the cell without being its stream.</summary>
    public void FindSidePrev(CellModel cell, Vector2 direction)
    {
        if (GetCellByDirection(cell.row, cell.col, direction) is not { available: true } side || side == cell.prev) return;
        if (Vector2.Dot(side.direction, direction) == -1) (cell.sidePrevs ??= []).Add(side);
    }

    /// <summary>Counts every cell's distance from the end of its stream.</summary>
    public void InitPosWeights()
    {
        var limit = rowSpan * colSpan;
        foreach (var tail in tails)
        {
            var weight = 0;
            for (var cell = tail; cell != null && weight < limit; cell = cell.prev)
            {
                cell.posWeight = weight++;
                if (cell.element is { isMovable: true } piece) piece.InitMinPosWeights(cell);
            }
        }
    }

    private void AddHead(CellModel cell)
    {
        if (!heads.Contains(cell)) heads.Add(cell);
    }

    private void AddTail(CellModel cell)
    {
        if (!tails.Contains(cell)) tails.Add(cell);
    }

    private void UpdateStreaming(GridRange range)
    {
        heads.Clear();
        tails.Clear();
        foreach (var cell in generators)
        {
            if (cell.direction == Vector2.Zero)
            {
                cell.generatorEnable = false;
            }
            else if (range.Contains(cell.pos))
            {
                cell.generatorEnable = true;
                if (cell.root == null) CreateStreamingFromHead(cell, range);
            }
        }

        InitStreamingsForUnlinkedCells(range);
    }

    private void CreateStreamingFromHead(CellModel head, GridRange range)
    {
        AddHead(head);
        head.root = head;
        _walked.Clear();
        _walked.Add(head);
        var cell = head;
        while (FindNext(cell, range) is { } next)
        {
            if (!_walked.Add(next))
            {
                Refuse(
                    next.pos, "pieces that fall from here come back here: move a portal",
                    $"[GridModel] The fall directions run in a ring at {next.pos}.");
                break;
            }

            if (next.prev != null && !HandleStreamConflict(cell, next)) return;
            if (next.direction == Vector2.Zero) next.ChangeDirection(cell.direction);
            next.prev = cell;
            cell.next = next;
            if (next.root != null) heads.Remove(next);
            next.root = head;
            cell = next;
        }

        AddTail(cell);
    }

    /// <summary>The cell that a piece falls to from here, or none at the end of the stream.</summary>
    private CellModel? FindNext(CellModel cell, GridRange range)
    {
        var direction = cell.direction;
        CellModel? next = null;
        if (cell.isInTeleporter)
            next = GetPortalByCell(cell)!.teleOut;
        else if (range.Contains(cell.row + (int)direction.Y, cell.col + (int)direction.X))
            next = GetCellByDirection(cell.row, cell.col, direction);

        if (next is { isShaft: true })
        {
            next = GetCellThroughShafts(next, direction);
            if (next != null && next.rawDirection != direction) next.inDirection = direction;
        }

        if (next == null || next.isFill != cell.isFill) return null;
        if (!cell.isInTeleporter && Vector2.Dot(direction, next.direction) == -1) return null;
        return next.HasGenerator && next.direction != direction ? null : next;
    }

    private CellModel? GetCellThroughShafts(CellModel? cell, Vector2 direction)
    {
        if (direction == Vector2.Zero) return null;
        while (cell is { isShaft: true }) cell = GetCellByDirection(cell.row, cell.col, direction);
        return cell;
    }

    /// <summary>Two streams want to flow into one cell. True when the new one may.</summary>
    private bool HandleStreamConflict(CellModel cell, CellModel next)
    {
        var old = next.prev!;
        if (old == cell) return true;
        if (old.direction == next.direction)
        {
            AddTail(cell);
            return false;
        }

        old.next = null;
        AddTail(old);
        next.prev = null;
        if (next.direction == cell.direction) return true;
        next.root = next;
        AddHead(next);
        AddTail(cell);
        return false;
    }

    /// <summary>Cells that no generator reaches: the topmost of each column heads the stream of those below it.</summary>
    private void InitStreamingsForUnlinkedCells(GridRange range)
    {
        var still = new List<CellModel>();
        for (var col = range.minCol; col <= range.maxCol; col++)
        {
            for (var row = range.maxRow; row >= 0; row--)
            {
                if (GetCellAt(row, col) is not { available: true, prev: null, next: null } cell) continue;
                if (cell.direction == Vector2.Zero) still.Add(cell);
                else CreateStreamingFromHead(cell, range);
            }
        }

        foreach (var cell in still)
        {
            if (cell.prev != null || cell.next != null) continue;
            cell.ChangeDirection(cell.isFill ? Vector2.UnitY : -Vector2.UnitY);
            CreateStreamingFromHead(cell, range);
        }
    }
}
