/*
 * Puts a shape into the world and answers there for distance, ray span, normal and colour. World
 * points go through the inverse matrix to the shape, and distances come back through the scale.
 * The constructor works out the boxes and widens the sheets of its paints, so it must run before
 * they are drawn, and Colour after. Cuts are solids in world space too, asked through the same
 * methods.
 */
using System.Numerics;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

/// <summary>A shape in its place, with its style.</summary>
internal sealed class Solid
{
    private readonly Shape _shape;
    private readonly Matrix4x4 _toLocal;
    private readonly float _scale;
    private readonly int _seed;

    public Solid(Shape shape, Style style, int seed)
    {
        _shape = shape;
        Style = style;
        _seed = seed;
        _toLocal = Inverse(style.ToWorld);
        Matrix4x4.Decompose(style.ToWorld, out var scale, out _, out _);
        // Of unequal scales the least is taken, so that scaling does not overstate a distance: at
        // 1, 2 and 2, a local 5 stays 5.
        _scale = Least(Vector3.Abs(scale));
        Corners = [.. shape.Bounds.Grown(0.5f).Corners().Select(corner => Vector3.Transform(corner, style.ToWorld))];
        Bounds = Bounds.Of(Corners);
        Shadow = Bounds.Of(Corners.Select(View.AlongSun));
        foreach (var (sheet, toLocal) in style.Paints)
            sheet.Cover(Bounds.Of(Corners.Select(corner => Vector3.Transform(corner, toLocal))));
    }

    public Style Style { get; }

    public Vector3[] Corners { get; }

    public Bounds Bounds { get; }

    public Bounds Shadow { get; }

    public float Distance(Vector3 p)
    {
        var distance = _shape.Distance(Vector3.Transform(p, _toLocal)) * _scale;
        foreach (var (cut, soft, _) in Style.Cuts)
        {
            // This far from the cut's box even its soft edge changes nothing, so the costlier call
            // is spared.
            if (cut.Bounds.Distance(p) > soft - Min(distance, 0)) continue;
            // The turned signs make a removal out of a union: what is left lies inside the solid
            // and outside the cut.
            distance = -Blend(-distance, cut.Distance(p), soft);
        }

        return distance;
    }

    /// <summary>The stretch of a ray that lies within a margin of this solid's box.</summary>
    public (float From, float To) Span(Vector3 origin, Vector3 direction, float margin)
    {
        var start = Vector3.Transform(origin, _toLocal);
        // The addend avoids dividing by 0 on rays along an axis. Step is not normalised, so the
        // results count in lengths of the world direction, and From above To means a miss.
        var step = Vector3.TransformNormal(direction, _toLocal) + new Vector3(1e-7f);
        var box = _shape.Bounds.Grown(margin / _scale);
        Vector3 a = (box.Min - start) / step, b = (box.Max - start) / step;
        return (-Least(-Vector3.MinNative(a, b)), Least(Vector3.MaxNative(a, b)));
    }

    /// <summary>From 1 at the solid's upper left to -1 at its lower right: a painter leaves no face flat.</summary>
    public float Slope(Vector3 p)
    {
        var way = new Vector3(-0.6f, -0.15f, 1.5f);
        return Vector3.Dot((2 * p) - Bounds.Min - Bounds.Max, way) / Vector3.Dot(Bounds.Max - Bounds.Min, Vector3.Abs(way));
    }

    public Vector3 Normal(Vector3 p)
    {
        // Four samples at the corners of a tetrahedron give the slope. Where they cancel out, this
        // tiny start makes the normal point up.
        var sum = new Vector3(0, 0, 1e-9f);
        foreach (var k in (ReadOnlySpan<Vector3>)[new(1, -1, -1), new(-1, -1, 1), new(-1, 1, -1), new(1, 1, 1)])
            sum += k * Distance(p + (k * 0.25f));
        return Vector3.Normalize(sum);
    }

    /// <summary>The colour of a point before any light falls on it.</summary>
    public Vector3 Colour(Vector3 p, Vector3 normal)
    {
        var colour = Style.Colour;
        foreach (var (sheet, toLocal) in Style.Paints)
            colour = sheet.Over(colour, Vector3.Transform(p, toLocal), Vector3.TransformNormal(normal, toLocal));
        foreach (var (cut, soft, shows) in Style.Cuts)
        {
            // Near the hollow's surface its colour replaces colour and paints, and the darkening
            // below still comes on top.
            if (shows && cut.Bounds.Distance(p) < soft && cut.Distance(p) < soft / 3) colour = cut.Colour(p, normal);
        }

        var darker = Style.Vary * Hash(_seed, 7, 3);
        if (_shape.Groove != null) darker += 0.26f * Smooth(-0.3f, 0.9f, _shape.Groove(Vector3.Transform(p, _toLocal)));
        if (Style.Stuff.Mottle > 0) darker += Style.Stuff.Mottle * Noise(p / 5);
        if (Style.Stuff.Grain)
        {
            var size = _shape.Bounds.Max - _shape.Bounds.Min;
            // Noise stretched 20 times more along the longest side makes streaks that run with it.
            // Faces that look mostly that way are ends and get none.
            var stretch = new Vector3(3);
            if (size.X >= Max(size.Y, size.Z)) stretch.X = 60;
            else if (size.Y > size.Z) stretch.Y = 60;
            else stretch.Z = 60;
            var streak = Smooth(0.1f, 0.45f, Noise((Vector3.Transform(p, _toLocal) / stretch) + new Vector3(_seed * 7.3f)));
            var isEnd = Abs(Vector3.Dot(Vector3.TransformNormal(normal, _toLocal), stretch)) > 45;
            if (!isEnd) darker += 0.12f * (streak - 0.3f);
        }

        if (Style.Worn > 0)
        {
            var grey = Vector3.Dot(colour, new(0.3f, 0.55f, 0.15f));
            var blotch = Noise(p / 34) + (0.4f * Noise(p / 11)) + (0.16f * Noise(p / 3));
            colour = Vector3.Lerp(colour, new Vector3(0.9f, 0.83f, 0.76f) * (0.12f + (0.8f * grey)), 0.55f * Style.Worn);
            // Dust lies on faces that look up where blotch is below 0.3, and the darkening two
            // steps on starts above 0.3, so they do not overlap.
            var dust = Smooth(0.5f, 0.9f, normal.Z) * Smooth(0.3f, -0.5f, blotch);
            colour = Vector3.Lerp(colour, new(0.8f, 0.75f, 0.68f), 0.26f * Style.Worn * dust);
            darker += 0.15f * Style.Worn * Smooth(0.3f, 0.38f, blotch);
        }

        // Blue loses most and red least, so shade turns warm: a darker of 0.2 leaves 0.84, 0.79
        // and 0.74. Below 0 it lightens, hence the cap at 1.
        return Vector3.Min(Vector3.One, colour * (Vector3.One - (darker * new Vector3(0.8f, 1.05f, 1.3f))));
    }
}
