/*
 * Follows a line from the point towards greater X and flips the answer at each edge it crosses, so
 * an odd number of crossings means inside.
 */
using System.Numerics;

namespace Stage;

/// <summary>A touchable shape with straight edges.</summary>
public sealed class PolygonCollider : Collider
{
    /// <summary>Its corners in order, in local units.</summary>
    public IReadOnlyList<Vector2> Corners { get; set; } = [];

    protected override bool ContainsLocal(Vector2 point)
    {
        var isInside = false;
        for (int i = 0, before = Corners.Count - 1; i < Corners.Count; before = i++)
        {
            Vector2 a = Corners[before], b = Corners[i];
            // Only edges with one end above the point pass the first test, so level ones never
            // reach the division by zero.
            if (a.Y > point.Y != b.Y > point.Y && point.X < float.Lerp(a.X, b.X, (point.Y - a.Y) / (b.Y - a.Y)))
            {
                isInside = !isInside;
            }
        }

        return isInside;
    }
}
