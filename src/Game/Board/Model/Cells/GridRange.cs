/*
 * Holds a rectangle as its lowest row and column plus two spans, and derives the upper edges from
 * them. The Get methods build a range from edges, a size or two positions, while Contains,
 * Positions and intersection treat the edges as inside. Neither the constructor nor the Get
 * methods check the spans, so a range can be empty.
 */
namespace orvel.game;

/// <summary>A rectangle of cells. A range whose spans are not above 0 contains no cell.</summary>
public struct GridRange(int minRow, int minCol, int rowSpan, int colSpan) : IEquatable<GridRange>
{
    /// <summary>
    /// The answer of an empty intersection. It still contains four positions: test <see cref="isValid"/> first.
    /// </summary>
    public static readonly GridRange invalid = new(-1, -1, 2, 2);

    public int minRow = minRow;
    public int minCol = minCol;
    public int rowSpan = rowSpan;
    public int colSpan = colSpan;

    /// <summary>
    /// The highest row inside: row 2 with a span of 3 gives 4. Setting it changes only the span, so
    /// set minRow first, as a later change of minRow moves this edge along.
    /// </summary>
    public int maxRow
    {
        readonly get => minRow + rowSpan - 1;
        set => rowSpan = value - minRow + 1;
    }

    public int maxCol
    {
        readonly get => minCol + colSpan - 1;
        set => colSpan = value - minCol + 1;
    }

    /// <summary>
    /// Tells only whether this is the marker of an empty intersection. A range with spans of 0
    /// still counts as valid.
    /// </summary>
    public readonly bool isValid => this != invalid;

    public static bool operator ==(GridRange a, GridRange b) =>
        a.minRow == b.minRow && a.minCol == b.minCol && a.rowSpan == b.rowSpan && a.colSpan == b.colSpan;

    public static bool operator !=(GridRange a, GridRange b) => !(a == b);

    public static GridRange Get(int minRow, int minCol, int maxRow, int maxCol) =>
        new(minRow, minCol, maxRow - minRow + 1, maxCol - minCol + 1);

    public static GridRange Get(int minRow, int minCol, GridSize size) => new(minRow, minCol, size.rowSpan, size.colSpan);

    /// <summary>The smallest range that holds both positions.</summary>
    public static GridRange Get(GridPosition a, GridPosition b) =>
        new(Math.Min(a.row, b.row), Math.Min(a.col, b.col), Math.Abs(b.row - a.row) + 1, Math.Abs(b.col - a.col) + 1);

    public readonly bool Contains(int row, int col) =>
        row >= minRow && row < minRow + rowSpan && col >= minCol && col < minCol + colSpan;

    public readonly bool Contains(GridPosition position) => Contains(position.row, position.col);

    /// <summary>
    /// Compares edges only, so an empty range can pass as contained.
    /// </summary>
    public readonly bool Contains(GridRange other) =>
        other.minRow >= minRow && other.maxRow <= maxRow && other.minCol >= minCol && other.maxCol <= maxCol;

    /// <summary>Row by row from the bottom.</summary>
    public readonly IEnumerable<GridPosition> Positions()
    {
        for (var row = minRow; row <= maxRow; row++)
        {
            for (var col = minCol; col <= maxCol; col++) yield return new(row, col);
        }
    }

    public readonly GridRange intersection(GridRange other)
    {
        // Rows 0 to 3 and 2 to 5 share rows 2 and 3, a span of 2. Rows 0 to 1 and 3 to 4 give 1 -
        // 3 + 1 = -1, which becomes the marker.
        var both = Get(
            Math.Max(minRow, other.minRow),
            Math.Max(minCol, other.minCol),
            Math.Min(maxRow, other.maxRow),
            Math.Min(maxCol, other.maxCol));
        return both.rowSpan > 0 && both.colSpan > 0 ? both : invalid;
    }

    public readonly bool Equals(GridRange other) => this == other;

    public override readonly bool Equals(object? obj) => obj is GridRange other && this == other;

    public override readonly int GetHashCode() => minRow ^ (rowSpan << 2) ^ (minCol >> 2) ^ (colSpan >> 1);

    public override readonly string ToString() => $"[GridRange:({minRow},{minCol}), ({maxRow},{maxCol})]";
}
