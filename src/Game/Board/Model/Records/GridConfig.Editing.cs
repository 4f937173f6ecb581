namespace orvel.game;

public sealed partial class GridConfig
{
    /// <summary>For a hole, and outside the board, a new disabled cell that the board does not keep.</summary>
    public CellConfig GetCell(int row, int col) =>
        (row >= 0 && row < rowSpan && col >= 0 && col < colSpan ? cells[row][col] : null) ?? new CellConfig();

    /// <summary>Grows or shrinks at the top and on the right. What hides outside the new size goes.</summary>
    public void ChangeSize(int rows, int cols)
    {
        if (rows < rowSpan || cols < colSpan) collections.RemoveAll(hidden => hidden.row >= rows || hidden.col >= cols);
        var resized = new CellConfig?[rows][];
        for (var row = 0; row < rows; row++)
        {
            resized[row] = new CellConfig?[cols];
            for (var col = 0; col < cols; col++) resized[row][col] = GetCell(row, col);
        }

        cells = resized;
        rowSpan = rows;
        colSpan = cols;
    }
}
