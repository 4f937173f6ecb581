namespace orvel.game;

/// <summary>
/// The window of cells that the camera shows. It may stand at a fraction of a cell: cells that are cut by its edges count as
/// visible. All values are in cells.
/// </summary>
public sealed class GridViewport
{
    private static readonly Direction[] Diagonals =
        [Direction.RightUp, Direction.LeftUp, Direction.RightDown, Direction.LeftDown];

    private readonly IReadOnlyList<GridModel> _boards;
    private readonly GridModel _board;

    public GridViewport(GridModel board, GridSize size, float offsetX, float offsetY, int cameraRowCount, int cameraColCount)
    {
        _board = board;
        _boards = board.level?.grids ?? [board];
        totalSize = new(Math.Max(0, board.range.maxRow) + 1, Math.Max(0, board.range.maxCol) + 1);
        this.size = size;
        SetOffset(offsetX, offsetY, cameraRowCount, cameraColCount);
    }

    /// <summary>A window that stands still over a whole board.</summary>
    public GridViewport(GridModel board)
        : this(board, new(board.range.maxRow + 1, board.range.maxCol + 1), 0, 0, board.cameraRowCount, board.cameraColCount)
    {
        totalSize = new(_boards.Max(part => part.range.maxRow) + 1, _boards.Max(part => part.range.maxCol) + 1);
    }

    /// <summary>Rows and columns from 0 to the last ones of the board.</summary>
    public GridSize totalSize { get; }

    public GridSize size { get; }

    /// <summary>The place of the first column, in hundredths.</summary>
    public float offsetX { get; private set; }

    /// <summary>The place of the first row, in hundredths.</summary>
    public float offsetY { get; private set; }

    public float centerX { get; private set; }

    public float centerY { get; private set; }

    /// <summary>The first visible cell.</summary>
    public GridPosition start { get; private set; }

    /// <summary>One behind the last visible cell.</summary>
    public GridPosition end { get; private set; }

    public void SetOffset(float offsetX, float offsetY) =>
        SetOffset(offsetX, offsetY, _board.cameraRowCount, _board.cameraColCount);

    public void SetOffset(float offsetX, float offsetY, int cameraRowCount, int cameraColCount)
    {
        this.offsetX = MathF.Round(offsetX * 100) / 100;
        this.offsetY = MathF.Round(offsetY * 100) / 100;
        centerX = (cameraColCount * 0.5f) + this.offsetX - 0.5f;
        centerY = (cameraRowCount * 0.5f) + this.offsetY - 0.5f;
        start = new((int)MathF.Floor(this.offsetY), (int)MathF.Floor(this.offsetX));
        end = new((int)MathF.Ceiling(this.offsetY) + size.rowSpan, (int)MathF.Ceiling(this.offsetX) + size.colSpan);
    }

    public bool IsIn(int row, int col) => row >= start.row && row < end.row && col >= start.col && col < end.col;

    /// <summary>The neighbour that way is visible.</summary>
    public bool IsIn(int row, int col, Vector2 direction) => IsIn(row + (int)direction.Y, col + (int)direction.X);

    /// <summary>All cells of the range are visible.</summary>
    public bool IsIn(GridRange range) => IsIn(range.minRow, range.minCol) && IsIn(range.maxRow, range.maxCol);

    /// <summary>The cell is visible and some board has it.</summary>
    public bool IsCellValid(int row, int col)
    {
        for (var i = 0; i < _boards.Count; i++)
        {
            if (IsCellValidInLevelEditorMode(row, col, _boards[i])) return true;
        }

        return false;
    }

    /// <summary>The cell is visible and this board has it.</summary>
    public bool IsCellValidInLevelEditorMode(int row, int col, GridModel board) =>
        IsIn(row, col) && board.GetCellAt(row, col) is { isShaft: false };

    /// <summary>All cells of the range are visible and there.</summary>
    public bool IsWhole(GridRange range)
    {
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (!IsCellValid(row, col)) return false;
            }
        }

        return true;
    }

    /// <summary>
    /// The cell and its neighbour that way are visible, and a board has cells there: for a diagonal the two beside it.
    /// </summary>
    public bool IsVisableAt(int row, int col, Vector2 direction)
    {
        if (!IsIn(row, col) || !IsIn(row, col, direction)) return false;
        for (var i = 0; i < _boards.Count; i++)
        {
            if (_boards[i].IsVisibleAt(row, col, direction)) return true;
        }

        return false;
    }

    /// <summary>Cells on two neighbouring sides form a corner round this place.</summary>
    public bool HasVisableAngle(int row, int col)
    {
        foreach (var diagonal in Diagonals)
        {
            if (IsVisableAt(row, col, DirectionUtil.dirToV2(diagonal))) return true;
        }

        return false;
    }
}
