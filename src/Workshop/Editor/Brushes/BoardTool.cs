namespace orvel.game;

/// <summary>What brushes and erasers share. They change nothing but the board's record; the picture follows it.</summary>
public abstract class BoardTool(GridConfig grid)
{
    /// <summary>Rows and columns to the neighbour above, below, left and right.</summary>
    protected static readonly IReadOnlyList<(int Row, int Col)> Sides = [(1, 0), (-1, 0), (0, -1), (0, 1)];

    protected GridConfig Grid { get; } = grid;

    protected IEnumerable<CellConfig> AllCells => Grid.cells.SelectMany(row => row).OfType<CellConfig>();

    /// <summary>The odd id under which both ends of a portal go.</summary>
    protected static int PairOf(int teleporterId) => teleporterId - 1 + (teleporterId % 2);

    protected static bool Meets(CollectionConfig hidden, int row, int col, int rows = 1, int cols = 1) =>
        hidden.row < row + rows && row < hidden.row + hidden.rowSpan && hidden.col < col + cols
            && col < hidden.col + hidden.colSpan;

    /// <summary>Nothing for a hole, and beside the board.</summary>
    protected CellConfig? At(int row, int col) => Grid.GetCell(row, col) is { enable: true } cell ? cell : null;

    protected bool Fits(int row, int col, int rows, int cols) => row + rows <= Grid.rowSpan && col + cols <= Grid.colSpan;

    /// <summary>Makes a hole or a shaft an ordinary cell.</summary>
    protected CellConfig PrepareCell(int row, int col)
    {
        var cell = Grid.cells[row][col] ??= new();
        cell.enable = true;
        cell.isShaft = false;
        return cell;
    }

    /// <summary>Puts an empty cell in place of whatever is there.</summary>
    protected CellConfig ResetCell(int row, int col)
    {
        ClearCollectionWhileChangeElement(row, col);
        return Grid.cells[row][col] = new() { enable = true };
    }

    /// <summary>A box takes its mouse or antique with it.</summary>
    protected void ClearCollectionWhileChangeElement(int row, int col)
    {
        if (At(row, col)?.element?.type is not (ElementType.MiceBox or ElementType.AntiqueBox)) return;
        RemoveFirst(hidden => hidden.row == row && hidden.col == col
            && hidden.type is CollectionType.Mice or CollectionType.Antique);
    }

    protected bool RemoveFirst(Predicate<CollectionConfig> fits) =>
        Grid.collections.Find(fits) is { } hidden && Grid.collections.Remove(hidden);

    /// <summary>The keys of the wall on one side of a cell; nothing where no ordinary cell lies beyond it.</summary>
    protected (int Row, int Col)? WallAt(int row, int col, int side) =>
        At(row + Sides[side].Row, col + Sides[side].Col) is { isShaft: false }
            ? ((2 * row) + Sides[side].Row, (2 * col) + Sides[side].Col)
            : null;
}
