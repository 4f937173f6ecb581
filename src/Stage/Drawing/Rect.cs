/*
 * Describes an area by its lower left corner and size and derives the other edges, so moving X or
 * Y alone shifts the whole area.
 */
using System.Numerics;

namespace Stage;

/// <summary>A rectangle; y grows upward.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;

    public float Top => Y + Height;

    public Vector2 Size => new(Width, Height);

    public Vector2 Center => new(X + (Width / 2), Y + (Height / 2));

    public static Rect Around(Vector2 center, Vector2 size) =>
        new(center.X - (size.X / 2), center.Y - (size.Y / 2), size.X, size.Y);

    /// <summary>
    /// Left and lower edges belong to it, right and top don't, so areas that share an edge never
    /// both hold a point.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;

    /// <summary>The common part; of no size where there is none.</summary>
    public Rect Cut(Rect other)
    {
        var x = Math.Max(X, other.X);
        var y = Math.Max(Y, other.Y);
        // Without the clamp, spans 0 to 2 and 5 to 6 would give a width of 2 - 5 = -3.
        return new(x, y, Math.Max(0, Math.Min(Right, other.Right) - x), Math.Max(0, Math.Min(Top, other.Top) - y));
    }
}
