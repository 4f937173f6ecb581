using System.Numerics;

namespace Stage;

/// <summary>The nine places where something can stand in a rectangle.</summary>
public enum Alignment
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

/// <summary>Alignments as numbers.</summary>
public static class AlignmentShares
{
    /// <summary>The share of the free space that stays to the left and above: (0, 0) for the upper left corner.</summary>
    public static Vector2 FromUpperLeft(this Alignment alignment) => new((int)alignment % 3 * 0.5f, (int)alignment / 3 * 0.5f);
}
