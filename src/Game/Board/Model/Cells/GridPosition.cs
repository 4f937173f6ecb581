namespace orvel.game;

/// <summary>A cell of a board. Row 0 is the bottom row, column 0 the leftmost column.</summary>
public readonly struct GridPosition(int row, int col) : IEquatable<GridPosition>
{
    public static readonly GridPosition invalid = new(-1, -1);

    public readonly int row = row;
    public readonly int col = col;

    public static bool operator ==(GridPosition a, GridPosition b) => a.row == b.row && a.col == b.col;

    public static bool operator !=(GridPosition a, GridPosition b) => !(a == b);

    public GridPosition Add(int dRow, int dCol) => new(row + dRow, col + dCol);

    /// <summary>Steps along rows and columns.</summary>
    public int DistanceTo(int r, int c) => Math.Abs(row - r) + Math.Abs(col - c);

    public bool Equals(GridPosition other) => this == other;

    public override bool Equals(object? obj) => obj is GridPosition other && this == other;

    public override int GetHashCode() => row ^ (col << 2);

    public override string ToString() => $"[GridPosition:({row},{col})]";
}
