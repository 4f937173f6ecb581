namespace orvel.game;

public sealed partial class GridModel
{
    private static readonly Vector2[] Diagonals =
        [DirectionUtil.v2RightUp, DirectionUtil.v2LeftUp, DirectionUtil.v2RightDown, DirectionUtil.v2LeftDown];

    public CellModel? this[int row, int col] => GetCellAt(row, col);

    public CellModel? GetCellAt(int row, int col) =>
        (uint)row < (uint)cells.Length && (uint)col < (uint)cells[row].Length ? cells[row][col] : null;

    public CellModel? GetCellAt(GridPosition position) => GetCellAt(position.row, position.col);

    public CellModel? GetCellByDirection(int row, int col, Vector2 direction) =>
        GetCellAt(row + (int)direction.Y, col + (int)direction.X);

    /// <summary>The position lies on the board.</summary>
    public bool IsValidCell(int row, int col) => range.Contains(row, col);

    public bool IsValidCell(CellModel? cell) => cell != null && IsValidCell(cell.row, cell.col);

    /// <summary>The position lies on the board and the camera shows it.</summary>
    public bool IsActiveCell(int row, int col) => range.Contains(row, col) && activeRange.Contains(row, col);

    public bool IsActiveCell(CellModel? cell) => cell != null && IsActiveCell(cell.row, cell.col);

    public CellModel? GetActiveCellAt(int row, int col) => activeRange.Contains(row, col) ? GetCellAt(row, col) : null;

    public CellModel? GetActiveCellByDirection(int row, int col, Vector2 direction) =>
        GetActiveCellAt(row + (int)direction.Y, col + (int)direction.X);

    /// <summary>There is a cell that can hold a piece.</summary>
    public bool IsVisibleAt(int row, int col) => GetCellAt(row, col) is { available: true };

    /// <summary>The neighbours that way are cells; for a diagonal the two beside it, not the diagonal one itself.</summary>
    public bool IsVisibleAt(int row, int col, Vector2 direction)
    {
        var dRow = (int)direction.Y;
        var dCol = (int)direction.X;
        if (dRow == 0 && dCol == 0) return IsVisibleAt(row, col);
        return (dRow == 0 || IsVisibleAt(row + dRow, col)) && (dCol == 0 || IsVisibleAt(row, col + dCol));
    }

    public bool HasVisibleAngle(int row, int col) => Array.Exists(Diagonals, diagonal => IsVisibleAt(row, col, diagonal));

    /// <summary>Cells with special pieces, the strongest first.</summary>
    public List<CellModel> GetSortedBombs()
    {
        var bombs = AllCells().Where(cell => cell.element is { isBomb: true }).ToList();
        bombs.Sort((a, b) => b.weight.CompareTo(a.weight));
        return bombs;
    }

    /// <summary>The player can still set off a special piece, though no swap may be left.</summary>
    public bool HasAnyTriggerableElement() => AllCells().Any(IsTriggerable);

    /// <summary>A tap on this cell sets off its piece.</summary>
    public bool IsTriggerable(CellModel cell) =>
        IsActiveCell(cell) && cell is { HasTriggerableBomb: true, obstacle: null, Curtain: null or { isOpen: true } };

    public List<ElementModel> GetAllLittleMushroomModels() =>
        AllCells().Where(cell => cell.element is { isLittleMushroom: true }).Select(cell => cell.element!).ToList();

    /// <summary>Every cell that exists, row by row from the bottom.</summary>
    public IEnumerable<CellModel> AllCells()
    {
        foreach (var row in cells)
        {
            foreach (var cell in row)
            {
                if (cell != null) yield return cell;
            }
        }
    }

    /// <summary>Every cell that the camera shows.</summary>
    public IEnumerable<CellModel> AllActiveCells() => AllCells().Where(IsActiveCell);

    /// <summary>The cells that exist in a range, row by row from the bottom.</summary>
    public IEnumerable<CellModel> CellsIn(GridRange part) => part.Positions().Select(GetCellAt).OfType<CellModel>();
}
