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
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (GetCellAt(row, col) is { } cell) cell.root = cell.prev = cell.next = null;
            }
        }

        heads.Clear();
        tails.Clear();
        foreach (var cell in generators)
        {
            if (cell.direction == Vector2.Zero)
            {
                cell.generatorEnable = false;
                continue;
            }

            if (!range.Contains(cell.pos)) continue;
            cell.generatorEnable = true;
            if (cell.root == null) CreateStreamingFromHead(cell, range);
        }

        InitStreamingsForUnlinkedCells(range);
        InitPosWeights();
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

    /// <summary>Lets the water rise or sink to its present level where the camera stands. Pieces in water rise.</summary>
    public void UpdateWaterLevel()
    {
        var point = cameraInfo.GetCurrentSegment();
        cameraInfo.UpdateWaterLevel(point.index, water.CurrentWaterLevel);
        var shown = point.cellRangeBelongToThisPoint;
        for (var row = shown.minRow; row <= shown.maxRow; row++)
        {
            for (var col = shown.minCol; col <= shown.maxCol; col++)
            {
                if (GetCellAt(row, col) is not { } cell) continue;
                cell.isFill = row < point.waterLevel;
                cell.direction = cell.isFill ? -cell.rawDirection : cell.rawDirection;
            }
        }

        ResetStreams(shown);
    }

    private static void AddOnce(List<CellModel> list, CellModel cell)
    {
        if (!list.Contains(cell)) list.Add(cell);
    }

    private void CreateStreamingFromHead(CellModel head, GridRange range)
    {
        AddOnce(heads, head);
        head.root = head;
        _walked.Clear();
        _walked.Add(head);
        var cell = head;
        while (FindNext(cell, range) is { } next)
        {
            if (!_walked.Add(next))
            {
                GameDebug.LogError($"[GridModel] The fall directions run in a ring at {next.pos}.");
                break;
            }

            if (next.prev != null && !HandleStreamConflict(cell, next)) return;
            if (next.direction == Vector2.Zero) next.direction = cell.direction;
            next.prev = cell;
            cell.next = next;
            if (next.root != null) heads.Remove(next);
            next.root = head;
            cell = next;
        }

        AddOnce(tails, cell);
    }

    /// <summary>The cell that a piece falls to from here, or none at the end of the stream.</summary>
    private CellModel? FindNext(CellModel cell, GridRange range)
    {
        var direction = cell.direction;
        var next = cell.isInTeleporter
            ? cell.portal?.teleOut
            : range.Contains(cell.row + (int)direction.Y, cell.col + (int)direction.X)
                ? GetCellByDirection(cell.row, cell.col, direction)
                : null;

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
            AddOnce(tails, cell);
            return false;
        }

        old.next = null;
        AddOnce(tails, old);
        next.prev = null;
        if (next.direction == cell.direction) return true;
        next.root = next;
        AddOnce(heads, next);
        AddOnce(tails, cell);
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
            cell.direction = cell.isFill ? Vector2.UnitY : -Vector2.UnitY;
            CreateStreamingFromHead(cell, range);
        }
    }
}
