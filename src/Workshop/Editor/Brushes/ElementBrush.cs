/*
 * Puts a piece on a cell and clears whatever a large piece would overlap. Paint gets the piece
 * from its BrushKind, makes all its checks before it changes anything, and then writes to the grid
 * through the helpers of BoardTool. A large piece is stored only in the cell with its lowest row
 * and column, so IsLarge and IsCovered work out from there which other cells it takes up.
 */
namespace orvel.game;

/// <summary>Paints pieces.</summary>
public sealed class ElementBrush(GridConfig grid) : BoardTool(grid)
{
    /// <summary>The piece for a kind and the value of its variant; nothing for kinds without a brush.</summary>
    public static ElementConfig? PieceOf(ElementType type, int value) => BrushKind.Of(type)?.MakePiece(value);

    public void Paint(int row, int col, ElementType type, int value)
    {
        if (BrushKind.Of(type) is not { } kind) return;
        var piece = kind.MakePiece(value);
        if (!Fits(row, col, piece.rowSpan, piece.colSpan)) return;
        // Painting the same variant again would otherwise reset the piece and, for a box, remove
        // what is hidden in it.
        if (At(row, col)?.element is { } there && kind.IsSameVariant(piece, there)) return;
        // Carriages and stations stand only on a cell that already has a track.
        if (type is ElementType.TrainCarriage or ElementType.TrainStation && At(row, col)?.roadNode == null) return;
        // The cell that stores a large piece is not refused, so a small piece can replace the
        // large one there.
        if (piece.rowSpan == 1 && IsCovered(row, col)) return;

        var cell = PrepareCell(row, col);
        // Must come before the new piece is set, because it looks at the old one to see whether it
        // was a box.
        ClearCollectionWhileChangeElement(row, col);
        cell.element = piece;
        if (piece.rowSpan == 1) return;
        for (var r = row - 1; r <= row + 1; r++)
        {
            for (var c = col - 1; c <= col + 1; c++)
            {
                // Painting at (4, 4) always empties (4, 5), (5, 4) and (5, 5). The five cells with
                // a lower row or column are emptied only if they store a large piece, as that
                // would reach into the new one: one at (3, 5) covers (4, 5).
                if (r < row || c < col ? IsLarge(r, c) : (r, c) != (row, col)) ResetCell(r, c);
            }
        }
    }

    private bool IsLarge(int row, int col) =>
        At(row, col)?.element is { } piece && ElementRules.Of(piece.type).Span > 1;

    /// <summary>
    /// Looks back one row, one column and both: a large piece stored at (2, 2) covers (2, 3), (3,
    /// 2) and (3, 3).
    /// </summary>
    private bool IsCovered(int row, int col) => IsLarge(row - 1, col) || IsLarge(row, col - 1) || IsLarge(row - 1, col - 1);
}
