/*
 * Builds the distance functions for the kinds of solid. Read picks one by the element's name,
 * wraps it in the reliefs that the element asks for, and bends the result last. Each step captures
 * the function before it, so one call of Distance runs back through all of them. The boxes must
 * grow with whatever pushes the surface outward, since Solid takes its corners and ray spans from
 * them.
 */
using System.Numerics;
using System.Xml.Linq;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

/// <summary>A shape is the distance from any point to its surface, negative inside, and a box round it.</summary>
internal sealed record Shape(Func<Vector3, float> Distance, Bounds Bounds)
{
    /// <summary>How deep in its relief a point lies, from -1 to 1. Grooves are painted darker.</summary>
    public Func<Vector3, float>? Groove { get; init; }

    public static Shape Read(XElement e, List<Solid> inside)
    {
        var soft = e.Number("soft", 8);
        var shape = e.Name.LocalName switch
        {
            "box" => Box(e.Vector("size") / 2, e.Number("round", 1.2f), e.Number("puff"), pinch: 0),
            "cushion" => Cushion(e.Vector("size") / 2),
            "ball" => Ball(e.Vector("size") / 2 * new Vector3(1, 1, e.Numbers("size").Length == 1 ? 0.82f : 1)),
            "lathe" => Lathe(new(e.Text("d")!, mirrored: true), e.Number("round", 0.5f)),
            "slab" => Slab(new(e.Text("d")!, mirrored: false), e.Text("on") ?? "front",
                e.Number("depth") / 2, e.Number("round", 1), e.Number("puff")),
            "tube" => Tube([.. e.Numbers("through").Chunk(3).Select(n => new Vector3(n))], e.Numbers("radius")),
            "melt" => new(p => Melted(inside, p, soft),
                Bounds.Of(inside.SelectMany(solid => solid.Corners)).Grown(soft / 2)),
            var name => throw new FormatException($"There is no solid <{name}>."),
        };
        Relief("folds", (p, n) => Sin((p.X * Tau / n) + (1.3f * Sin((p.X * 2.3f / n) + (p.Z / 45)))));
        // Here n counts the flutes round the Z axis, while in the other reliefs it is a spacing in
        // units.
        Relief("flutes", (p, n) => 1 - (2 * Hump(Atan2(p.Y, p.X) * n / 2)));
        Relief("quilt", (p, n) => 1 - Hump((p.X + p.Z) * PI / n) - Hump((p.X - p.Z) * PI / n));
        Relief("lumps", (p, n) => Noise(p / n));
        return e.Numbers("bend") is [var alongX, var alongZ] ? shape.Bent(new Vector3(alongX, 0, alongZ) / 2500) : shape;

        static float Hump(float angle) => Sqrt((Sin(angle) * Sin(angle)) + 0.01f);

        void Relief(string name, Func<Vector3, float, float> height)
        {
            if (e.Numbers(name) is not [var spacing, var depth]) return;
            // Captured first, for shape is replaced next and the lambda would otherwise call
            // itself. A height above 0 sinks the surface and one below 0 raises it. Points farther
            // off than 4 times the depth skip the height and its cost.
            var plain = shape.Distance;
            shape = new(p => plain(p) is var d && d > 4 * depth ? d : d + (depth * height(p, spacing)), shape.Bounds.Grown(depth))
            {
                Groove = name == "lumps" ? null : p => height(p, spacing),
            };
        }
    }

    /// <summary>
    /// Shifts Y by the squares of X and Z: bend="10 0" moves a point at X = 50 by 10. The division
    /// by the slope of that shift keeps the sheared distance from coming out too long.
    /// </summary>
    private Shape Bent(Vector3 bend)
    {
        var reach = Vector3.Max(Bounds.Min * Bounds.Min, Bounds.Max * Bounds.Max) * bend;
        Vector3 back = new(0, Min(reach.X, 0) + Min(reach.Z, 0), 0), forth = new(0, Max(reach.X, 0) + Max(reach.Z, 0), 0);
        return this with
        {
            Distance = p => Distance(p with { Y = p.Y - Vector3.Dot(p * p, bend) }) / Sqrt(1 + (2 * p * bend).LengthSquared()),
            Bounds = new(Bounds.Min + back, Bounds.Max + forth),
        };
    }

    /// <summary>The distance to a rounded corner, from how far a point lies beyond each of its three faces.</summary>
    private static float Rounded(Vector3 beyond, float round)
    {
        // Adding round first and taking it off last leaves the faces in place and cuts only the
        // corners. Outside, the length counts; inside, the greatest of the three, which is at most
        // 0.
        var q = beyond + new Vector3(round);
        return Vector3.MaxNative(q, default).Length() + float.MinNative(-Least(-q), 0) - round;
    }

    private static float Melted(List<Solid> solids, Vector3 p, float soft)
    {
        var distance = 1e4f;
        foreach (var solid in solids) distance = Blend(distance, solid.Distance(p), soft);
        return distance;
    }

    private static Vector3 Thinnest(Vector3 size)
    {
        if (size.Z == Least(size)) return Vector3.UnitZ;
        return size.Y == Least(size) ? Vector3.UnitY : Vector3.UnitX;
    }

    /// <summary>Puff swells the box along its thinnest side; pinch draws in the middles of its edges.</summary>
    private static Shape Box(Vector3 half, float round, float puff, float pinch)
    {
        var middle = new Vector3(0, 0, half.Z);
        var thin = Thinnest(half);
        round = Min(round, Least(half));
        var bounds = new Bounds(middle - half, middle + half).Grown(puff);
        return new(puff == 0 ? p => Rounded(Vector3.Abs(p - middle) - half, round) : Puffed, bounds);

        float Puffed(Vector3 p)
        {
            var q = Vector3.Abs(p - middle);
            // Swell is 1 over the middle of the broad face and 0 at its edges, where the box keeps
            // its size. At a swell of 0.5 the face lifts by 0.5 * 1.2 = 0.6 of puff. Waist does
            // the like for the narrow sides, which pinch draws in most at their middles.
            var inner = Vector3.Max(Vector3.One - (q * q / (half * half)), thin);
            var waist = new Vector3(inner.Y * inner.Z, inner.X * inner.Z, inner.X * inner.Y);
            var swell = Vector3.Dot(waist, thin);
            var pinched = half * waist * (Vector3.One - thin) * pinch;
            return Rounded(q - half + pinched - (thin * puff * swell * (1.4f - (0.4f * swell))), round);
        }
    }

    private static Shape Cushion(Vector3 half)
    {
        var thin = Thinnest(half);
        // Half sides of 20, 20 and 8 give a seam of 20, 20 and 3 and a puff of 5, which swells
        // back to 8 in the middle. Groove then runs from 0.5 at the seam to -0.5 at the crown.
        var puff = Least(half) - 3;
        var seam = half - (thin * puff);
        return Box(seam, 3, puff, pinch: 0.07f) with
        {
            Groove = p => 0.5f - (Abs(Vector3.Dot(p - new Vector3(0, 0, seam.Z), thin)) / Least(half)),
        };
    }

    /// <summary>
    /// Exact for a sphere, where it comes to the length less the radius, and an estimate for
    /// unequal radii. The centre would divide 0 by 0, so it is answered apart.
    /// </summary>
    private static Shape Ball(Vector3 radii) => new(
        p => (p / radii).Length() is var k and > 0 ? k * (k - 1) / (p / (radii * radii)).Length() : -Least(radii),
        new(-radii, radii));

    private static Shape Lathe(Outline profile, float round)
    {
        var radius = profile.Area.Right;
        var area = profile.Area;
        // Taking off round thickens the profile by that much, so the box grows too.
        return new(p => profile.Distance(Sqrt((p.X * p.X) + (p.Y * p.Y)), p.Z) - round,
            new Bounds(new(-radius, -radius, area.Top), new(radius, radius, area.Bottom)).Grown(round));
    }

    private static Shape Slab(Outline outline, string plane, float half, float round, float puff)
    {
        var area = outline.Area;
        round = Min(round, half);
        return new(Distance, new Bounds(Back(area.Left, area.Top, 0), Back(area.Right, area.Bottom, 2 * half)).Grown(puff));

        // Undoes View.InPlane, so the two must agree on the order of axes for each plane.
        Vector3 Back(float u, float v, float w) => plane switch
        {
            "top" => new(u, v, w),
            "side" => new(w, u, v),
            _ => new(u, w, v),
        };

        float Distance(Vector3 p)
        {
            var q = View.InPlane(plane, p);
            float u = (q.X - area.MidX) * 2 / area.Width, v = (q.Y - area.MidY) * 2 / area.Height;
            var swell = puff * Max(0, 1 - (u * u)) * Max(0, 1 - (v * v));
            // The -1e4 is a third face that is never near, so just the outline and the two flat
            // sides count.
            return Rounded(new(outline.Distance(q.X, q.Y), Abs(q.Z - half) - half - swell, -1e4f), round);
        }
    }

    private static Shape Tube(Vector3[] knots, float[] radii)
    {
        // Two knots make one straight link. More are joined by a curve through them, 5 links to a
        // stretch, so 3 knots give 10 links.
        var steps = knots.Length == 2 ? 1 : 5;
        var points = Enumerable.Range(0, ((knots.Length - 1) * steps) + 1)
            .Select(i => Spline(i / steps, i % steps / (float)steps)).ToArray();
        return new(new Chain(points, radii[0], radii[^1]).Distance, Bounds.Of(points).Grown(radii.Max()));

        Vector3 Knot(int i) => knots[Math.Clamp(i, 0, knots.Length - 1)];

        Vector3 Spline(int i, float t)
        {
            Vector3 a = Knot(i - 1), b = Knot(i), c = Knot(i + 1), d = Knot(i + 2);
            return b + (t / 2 * (c - a + (t * ((2 * a) - (5 * b) + (4 * c) - d + (t * ((3 * (b - c)) + d - a))))));
        }
    }
}
