/*
 * Compares squared lengths, which spares a root; a point exactly on the rim counts as inside.
 */
using System.Numerics;

namespace Stage;

/// <summary>A touchable disc.</summary>
public sealed class CircleCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    protected override bool ContainsLocal(Vector2 point) => point.LengthSquared() <= Radius * Radius;
}
