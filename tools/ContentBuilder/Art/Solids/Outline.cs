/*
 * Turns an SVG path into a table of signed distances, negative inside, and answers from it. The
 * constructor cuts the path into short edges and measures each grid point against all of them,
 * which is the slow part; Distance only reads the finished grid. A mirrored outline is the right
 * half of a profile, with X = 0 as its axis.
 */
using System.Numerics;
using SkiaSharp;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

/// <summary>The distances to an SVG path, measured once on a grid.</summary>
internal sealed class Outline
{
    private const int Rim = 8;
    private readonly float[,] _grid;
    private readonly float _cell;

    public Outline(string data, bool mirrored)
    {
        using var path = SKPath.ParseSvgPathData(data) ?? throw new FormatException($"\"{data}\" is no path.");
        var area = path.TightBounds;
        Area = mirrored ? area with { Left = -area.Right } : area;
        // An area of 110 by 110 gets cells of 1, and cells never shrink below 0.25.
        _cell = Max(0.25f, Sqrt(Area.Width * Area.Height) / 110);
        var edges = new List<(Vector2 From, Vector2 To)>();
        // A profile may stay open: Measure counts crossings outward from the axis, so no edge
        // along the axis is needed.
        using var measure = new SKPathMeasure(path, forceClosed: !mirrored, resScale: 16);
        do
        {
            var count = (int)(measure.Length / _cell / 2) + 3;
            var points = Enumerable.Range(0, count + 1)
                .Select(i => (Vector2)measure.GetPosition(measure.Length * i / count)).ToList();
            edges.AddRange(points.Zip(points.Skip(1)));
        }
        while (measure.NextContour());

        _grid = new float[(int)(Area.Width / _cell) + (2 * Rim), (int)(Area.Height / _cell) + (2 * Rim)];
        for (var i = 0; i < _grid.GetLength(0); i++)
        {
            for (var j = 0; j < _grid.GetLength(1); j++)
            {
                var p = new Vector2(Area.Left + ((i - Rim) * _cell), Area.Top + ((j - Rim) * _cell) + 1e-3f);
                _grid[i, j] = Measure(edges, mirrored ? p with { X = Abs(p.X) } : p);
            }
        }
    }

    public SKRect Area { get; }

    public float Distance(float x, float y)
    {
        var p = (new Vector2(x - Area.Left, y - Area.Top) / _cell) + new Vector2(Rim);
        // The 1.01 leaves room for the next index that Between reads. Beyond the grid, the way
        // back to its edge is added.
        var q = Vector2.Clamp(p, default, new(_grid.GetLength(0) - 1.01f, _grid.GetLength(1) - 1.01f));
        return Between(_grid, q) + ((p - q).Length() * _cell);
    }

    private static float Measure(List<(Vector2 From, Vector2 To)> edges, Vector2 p)
    {
        float least = float.MaxValue, sign = 1;
        foreach (var (from, to) in edges)
        {
            Vector2 along = to - from, off = p - from;
            var squared = (off - (along * Unit(Vector2.Dot(off, along) / (along.LengthSquared() + 1e-9f)))).LengthSquared();
            if (squared < least) least = squared;
            // An edge that crosses the point's height to its right flips the sign, so an odd count
            // means inside. Level edges fail the first test, which spares a division by 0.
            if (from.Y > p.Y != to.Y > p.Y && off.X < along.X * off.Y / along.Y) sign = -sign;
        }

        return sign * Sqrt(least);
    }
}
