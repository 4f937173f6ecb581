/*
 * Flattens a glyph's path into closed rows of points. Read first shrinks the shape by the rounding
 * and gives, beside the lines, the offset that tells of it. ReadLines then walks the path's verbs
 * and gathers one contour at a time in a list, to which Curve adds points and which Close stores
 * and empties.
 */
using System.Numerics;
using SkiaSharp;

namespace Stage.MonoGame;

/// <summary>Turns the outline of a letter into plain lines, with y growing upward.</summary>
internal static class GlyphOutline
{
    private const int StepsPerCurve = 6;

    /// <summary>Corners are rounded by this much, in hundredths of the text size, so that the letters suit our own.</summary>
    private const float Rounding = 2.2f;

    public static (Vector2[][] Lines, float[] Thinner) Read(SKPath path)
    {
        // Eaten away on all sides and then drawn that much fatter, a shape is the same but for its corners.
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 2 * Rounding, StrokeJoin = SKStrokeJoin.Miter };
        using var rim = pen.GetFillPath(path);
        using var inside = path.Op(rim, SKPathOp.Difference);
        // A shape nowhere wider than 4.4, twice the rounding, is eaten up whole; it keeps its own
        // outline, with offset 0.
        return inside is { IsEmpty: false }
            ? (ReadLines(inside), [-Rounding])
            : (ReadLines(path), [0]);
    }

    private static Vector2[][] ReadLines(SKPath path)
    {
        var contours = new List<Vector2[]>();
        var line = new List<Vector2>();
        using var steps = path.CreateRawIterator();
        Span<SKPoint> points = stackalloc SKPoint[4];
        for (var verb = steps.Next(points); verb != SKPathVerb.Done; verb = steps.Next(points))
        {
            // A close verb needs no case: the next move ends the contour, or the call after the
            // loop.
            switch (verb)
            {
                case SKPathVerb.Move:
                    Close(contours, line);
                    line.Add(Flip(points[0]));
                    break;
                case SKPathVerb.Line:
                    line.Add(Flip(points[1]));
                    break;
                case SKPathVerb.Quad or SKPathVerb.Conic:
                    // Two thirds of the way to the single control point make an equal cubic: ends
                    // 0 and 6 with control 3 give 2 and 4.
                    Curve(line, Flip(points[0]), Flip(points[1]), Flip(points[1]), Flip(points[2]), 2 / 3f);
                    break;
                case SKPathVerb.Cubic:
                    Curve(line, Flip(points[0]), Flip(points[1]), Flip(points[2]), Flip(points[3]), 1);
                    break;
            }
        }

        Close(contours, line);
        return [.. contours];
    }

    private static void Curve(List<Vector2> line, Vector2 from, Vector2 first, Vector2 second, Vector2 to, float reach)
    {
        first = Vector2.Lerp(from, first, reach);
        second = Vector2.Lerp(to, second, reach);
        // Step 0 is left out, since the line already ends there; the last step lands on the end
        // point.
        for (var step = 1; step <= StepsPerCurve; step++)
        {
            var t = step / (float)StepsPerCurve;
            var u = 1 - t;
            line.Add((from * u * u * u) + (first * 3 * u * u * t) + (second * 3 * u * t * t) + (to * t * t * t));
        }
    }

    private static void Close(List<Vector2[]> contours, List<Vector2> line)
    {
        // Fewer than three points enclose nothing and are dropped, as is the empty line before the
        // first move.
        if (line.Count > 2)
        {
            line.Add(line[0]);
            contours.Add([.. line]);
        }

        line.Clear();
    }

    private static Vector2 Flip(SKPoint point) => new(point.X, -point.Y);
}
