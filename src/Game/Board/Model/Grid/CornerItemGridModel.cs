namespace orvel.game;

/// <summary>
/// For every point where four cells meet, which of them carry the item. A point is named by the cell up and right of it.
/// Bit 1 stands for the cell up and left, 2 up and right, 4 down and left, 8 down and right.
/// </summary>
public sealed class CornerItemGridModel(CornerItemChecker itemChecker)
{
    private readonly Dictionary<GridPosition, int> _cornerItemID = [];

    public CornerItemChecker itemChecker { get; } = itemChecker;

    /// <summary>At most one cell meets the point.</summary>
    public static bool isIdAngle(int code) => (code & (code - 1)) == 0;

    public int GetItemID(GridPosition corner) => _cornerItemID.GetValueOrDefault(corner);

    /// <summary>Looks again at every corner of the cells in a range.</summary>
    public void Refresh(GridRange range)
    {
        for (var row = range.minRow; row <= range.maxRow + 1; row++)
        {
            for (var col = range.minCol; col <= range.maxCol + 1; col++)
            {
                var code = Code(row, col);
                if (code == 0) _cornerItemID.Remove(new(row, col));
                else _cornerItemID[new(row, col)] = code;
            }
        }
    }

    private int Code(int row, int col) =>
        Bit(row, col - 1, 1) | Bit(row, col, 2) | Bit(row - 1, col - 1, 4) | Bit(row - 1, col, 8);

    private int Bit(int row, int col, int bit) => itemChecker.VerifyCornerItem(row, col) ? bit : 0;
}
