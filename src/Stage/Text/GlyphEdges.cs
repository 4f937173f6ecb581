using System.Numerics;

namespace Stage;

/// <summary>The left and right outline of a letter, row by row, from which the distance to its neighbours follows.</summary>
internal sealed class GlyphEdges
{
    private const int Lowest = -28, RowHeight = 4, Rows = 31;

    /// <summary>Between an upright stem and the middle of the gap to the next one.</summary>
    public const float HalfStemGap = 8.75f;

    private const float StemGap = 2 * HalfStemGap;

    /// <summary>Room that lies deeper in a letter than this no longer counts.</summary>
    private const float Depth = 15;

    private readonly float[] _left = new float[Rows];
    private readonly float[] _right = new float[Rows];
    private readonly int _first = Rows;
    private readonly int _last = -1;

    public GlyphEdges(Glyph glyph, float space)
    {
        Space = space;
        if (glyph.IsEmpty) return;
        Array.Fill(_left, float.MaxValue);
        Array.Fill(_right, float.MinValue);
        for (var i = 0; i < glyph.Lines.Length; i++)
        {
            var pen = Glyph.UsualPen - glyph.Thinner[i];
            var line = glyph.Lines[i];
            for (var j = 1; j < line.Length; j++) Include(line[j - 1], line[j], pen);
        }

        Left = _left.Min();
        Right = _right.Max();
        for (var row = 0; row < Rows; row++)
        {
            if (_left[row] == float.MaxValue) continue;
            _first = Math.Min(_first, row);
            _last = row;
        }

        for (var row = 0; row < Rows; row++)
        {
            _left[row] = Math.Min(_left[row], Left + Depth);
            _right[row] = Math.Max(_right[row], Right - Depth);
        }
    }

    public float Left { get; }

    public float Right { get; }

    /// <summary>The width of a sign without ink.</summary>
    public float Space { get; }

    public static float Step(GlyphEdges one, GlyphEdges next)
    {
        if (one._last < 0) return one.Space - next.Left;
        if (next._last < 0) return one.Right;

        // Letters push each other away, the more the nearer they come: find the distance where the push is that of two stems.
        int first = Math.Max(one._first, next._first), last = Math.Min(one._last, next._last);
        if (first > last)
        {
            first = Math.Min(one._first, next._first);
            last = Math.Max(one._last, next._last);
        }
        var touching = one.Right - next.Left;
        float near = touching - (2 * Depth), far = touching + (2 * StemGap);
        for (var round = 0; round < 14; round++)
        {
            var middle = (near + far) / 2;
            if (Push(one, next, first, last, middle) > 1) near = middle;
            else far = middle;
        }

        return far;
    }

    private static float Push(GlyphEdges one, GlyphEdges next, int first, int last, float step)
    {
        var push = 0f;
        for (var row = first; row <= last; row++)
        {
            var gap = step + next._left[row] - one._right[row];
            if (gap < 4) return float.MaxValue;
            push += StemGap * StemGap / (gap * gap);
        }

        return push / (last - first + 1);
    }

    private void Include(Vector2 from, Vector2 to, float pen)
    {
        var steps = 1 + (int)(Vector2.Distance(from, to) / 2);
        for (var step = 0; step <= steps; step++)
        {
            var point = Vector2.Lerp(from, to, step / (float)steps);
            for (var row = 0; row < Rows; row++)
            {
                var away = Lowest + (row * RowHeight) - point.Y;
                if (Math.Abs(away) > pen) continue;
                var half = MathF.Sqrt((pen * pen) - (away * away));
                _left[row] = Math.Min(_left[row], point.X - half);
                _right[row] = Math.Max(_right[row], point.X + half);
            }
        }
    }
}
