/*
 * Takes a point already counted from the collider's middle and allows half of Size to each side,
 * edges included.
 */
using System.Numerics;

namespace Stage;

/// <summary>A touchable rectangle.</summary>
public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set; } = Vector2.One;

    protected override bool ContainsLocal(Vector2 point) =>
        MathF.Abs(point.X) <= Size.X / 2 && MathF.Abs(point.Y) <= Size.Y / 2;
}
