namespace orvel.game;

public sealed partial class GridModel
{
    /// <summary>By both keys, which begin at -1.</summary>
    private readonly BorderModel?[,] _walls;

    private int _wallCount;

    /// <summary>All walls of the board.</summary>
    public IEnumerable<BorderModel> borders => _walls.Cast<BorderModel?>().OfType<BorderModel>();

    public BorderModel? GetBorder(int key1, int key2) => HasPlace(key1, key2) ? _walls[key1 + 1, key2 + 1] : null;

    /// <summary>The wall on that side of a cell.</summary>
    public BorderModel? GetBorder(int row, int col, Direction side) => side is >= Direction.Up and <= Direction.Right
        ? GetBorder((2 * row) + StepOf(side).Row, (2 * col) + StepOf(side).Col)
        : null;

    /// <summary>Returns whether another wall stood there.</summary>
    public bool SetBorder(int key1, int key2, BorderModel border)
    {
        var replaced = RemoveBorder(key1, key2);
        _walls[key1 + 1, key2 + 1] = border;
        _wallCount++;
        return replaced;
    }

    /// <summary>Returns whether a wall stood there.</summary>
    public bool RemoveBorder(int key1, int key2)
    {
        if (GetBorder(key1, key2) == null) return false;
        _walls[key1 + 1, key2 + 1] = null;
        _wallCount--;
        return true;
    }

    /// <summary>The walls between the cells of a rectangle, with its outline where that is asked for.</summary>
    public List<BorderModel> GetRectBorders(int minRow, int maxRow, int minCol, int maxCol, bool hasOutSide)
    {
        var found = new List<BorderModel>();
        if (_wallCount == 0) return found;
        var rim = hasOutSide ? 1 : -1;
        for (var row = minRow; row <= maxRow; row++)
        {
            for (var key2 = (2 * minCol) - rim; key2 <= (2 * maxCol) + rim; key2 += 2) Collect(2 * row, key2);
        }

        for (var col = minCol; col <= maxCol; col++)
        {
            for (var key1 = (2 * minRow) - rim; key1 <= (2 * maxRow) + rim; key1 += 2) Collect(key1, 2 * col);
        }

        return found;

        void Collect(int key1, int key2)
        {
            if (GetBorder(key1, key2) is { } border) found.Add(border);
        }
    }

    /// <summary>The walls inside the smallest rectangle that holds the cells.</summary>
    public List<BorderModel> GetRectBorders(IReadOnlyCollection<CellModel> cells, bool hasOutSide) => cells.Count < 2
        ? []
        : GetRectBorders(
            cells.Min(cell => cell.row), cells.Max(cell => cell.row),
            cells.Min(cell => cell.col), cells.Max(cell => cell.col), hasOutSide);

    /// <summary>A wall stops the step. A diagonal step is stopped when both ways round the corner are.</summary>
    public bool IsBorderBlock(int baseRow, int baseCol, int dRow, int dCol)
    {
        if (_wallCount == 0) return false;
        var row = 2 * baseRow;
        var col = 2 * baseCol;
        var vertical = dRow is 1 or -1;
        var horizontal = dCol is 1 or -1;
        if (vertical && horizontal)
        {
            return (Stands(row + dRow, col) || Stands(row + (2 * dRow), col + dCol))
                && (Stands(row, col + dCol) || Stands(row + dRow, col + (2 * dCol)));
        }

        return vertical ? Stands(row + dRow, col) : horizontal && Stands(row, col + dCol);
    }

    public bool IsBorderBlock(int baseRow, int baseCol, Direction dir) =>
        IsBorderBlock(baseRow, baseCol, StepOf(dir).Row, StepOf(dir).Col);

    public bool IsBorderBlock(CellModel? cell, int dRow, int dCol) =>
        cell != null && IsBorderBlock(cell.row, cell.col, dRow, dCol);

    /// <summary>A wall stands where pieces fall out of the cell, or with false where they fall in.</summary>
    public bool IsBorderBlock(CellModel? baseCell, bool dir)
    {
        if (baseCell == null) return false;
        var step = dir ? baseCell.direction : -baseCell.direction;
        return IsBorderBlock(baseCell, (int)step.Y, (int)step.X);
    }

    /// <summary>A wall stands between the cells; between the ends of a portal, at one of its mouths.</summary>
    public bool IsBorderBlock(CellModel? cell1, CellModel? cell2)
    {
        if (_wallCount == 0 || cell1 == null || cell2 == null) return false;
        if (TwoCellLinkedByPortal(cell1, cell2))
        {
            return IsBorderBlock(cell1, cell1.isInTeleporter) || IsBorderBlock(cell2, cell2.isInTeleporter);
        }

        return IsBorderBlock(cell1.row, cell1.col, cell2.row - cell1.row, cell2.col - cell1.col);
    }

    private static (int Row, int Col) StepOf(Direction direction)
    {
        var step = DirectionUtil.dirToV2(direction);
        return ((int)step.Y, (int)step.X);
    }

    private bool Stands(int key1, int key2) => GetBorder(key1, key2) != null;

    private bool HasPlace(int key1, int key2) =>
        (uint)(key1 + 1) < (uint)_walls.GetLength(0) && (uint)(key2 + 1) < (uint)_walls.GetLength(1);

    private void InitBorders()
    {
        foreach (var (key1, row) in conf.borders)
        {
            foreach (var (key2, record) in row)
            {
                if (HasPlace(key1, key2)) SetBorder(key1, key2, new BorderModel(key1, key2, record));
                else GameDebug.LogError($"[GridModel] The wall {key1}, {key2} lies outside board {id}.");
            }
        }
    }
}
