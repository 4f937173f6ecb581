/*
 * Carries two spans as one immutable value, compared by both of them, from which GridRange.Get can
 * build a range; neither span is checked.
 */
namespace orvel.game;

/// <summary>The size of a rectangle of cells.</summary>
public readonly struct GridSize(int rowSpan, int colSpan) : IEquatable<GridSize>
{
    public static readonly GridSize zero = new(0, 0);
    public static readonly GridSize foursquare = new(2, 2);
    public readonly int rowSpan = rowSpan;
    public readonly int colSpan = colSpan;

    public static bool operator ==(GridSize a, GridSize b) => a.rowSpan == b.rowSpan && a.colSpan == b.colSpan;

    public static bool operator !=(GridSize a, GridSize b) => !(a == b);

    public bool Equals(GridSize other) => this == other;

    public override bool Equals(object? obj) => obj is GridSize other && this == other;

    /// <summary>
    /// Equal sizes hash alike, but so may different ones: (2,2) and (10,0) both give 10.
    /// </summary>
    public override int GetHashCode() => rowSpan ^ (colSpan << 2);

    public override string ToString() => $"[GridSize:({rowSpan},{colSpan})]";
}
