/*
 * Clips a polygon against the left, right, lower and upper border in turn, each pass reading what
 * the one before wrote, with two buffers swapping roles. Where an edge crosses a border, a new
 * corner is blended from its two ends.
 */
using System.Numerics;

namespace Stage;

/// <summary>Cuts polygons to an upright rectangle, one side after the other.</summary>
internal static class PolygonCut
{
    /// <summary>Returns how many corners are left. A polygon of four can have eight.</summary>
    public static int Cut(ReadOnlySpan<Vertex> polygon, Rect rect, Span<Vertex> result)
    {
        // A convex polygon gains at most one corner a side, so four become at most 5, 6, 7, then
        // 8; result needs that room too.
        Span<Vertex> other = stackalloc Vertex[8];
        var count = Side(polygon, other, new(1, 0), rect.X);
        count = Side(other[..count], result, new(-1, 0), -rect.Right);
        count = Side(result[..count], other, new(0, 1), rect.Y);
        return Side(other[..count], result, new(0, -1), -rect.Top);
    }

    private static int Side(ReadOnlySpan<Vertex> from, Span<Vertex> to, Vector2 inward, float border)
    {
        var count = 0;
        for (var i = 0; i < from.Length; i++)
        {
            ref readonly var corner = ref from[i];
            ref readonly var next = ref from[(i + 1) % from.Length];
            // Distance to the border, positive inside: for the right side it is Right - x.
            var here = (corner.Position.X * inward.X) + (corner.Position.Y * inward.Y) - border;
            var there = (next.Position.X * inward.X) + (next.Position.Y * inward.Y) - border;
            if (here >= 0) to[count++] = corner;
            // Here 3 and there -1 give a share of 0.75. Differing signs keep the divisor from
            // being zero.
            if (here >= 0 != there >= 0) to[count++] = Between(corner, next, here / (here - there));
        }

        return count;
    }

    private static Vertex Between(in Vertex from, in Vertex to, float share) => new()
    {
        Position = Vector3.Lerp(from.Position, to.Position, share),
        Texture = Vector2.Lerp(from.Texture, to.Texture, share),
        Color = from.Color == to.Color ? from.Color : Mix(from.Color, to.Color, share),
        Effect = Vector4.Lerp(from.Effect, to.Effect, share),
    };

    private static uint Mix(uint from, uint to, float share)
    {
        uint mixed = 0;
        for (var shift = 0; shift < 32; shift += 8)
        {
            float a = (from >> shift) & 255, b = (to >> shift) & 255;
            // The 0.5 rounds to the nearest: 0 to 255 at half gives 128.
            mixed |= (uint)(a + ((b - a) * share) + 0.5f) << shift;
        }

        return mixed;
    }
}
