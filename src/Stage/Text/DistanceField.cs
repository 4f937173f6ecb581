using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>
/// The lines of a letter turned into distances: what a texture holds where a letter is drawn from it. One field serves every
/// pen, since a pen of another width only draws the line of another distance.
/// </summary>
internal sealed class DistanceField
{
    /// <summary>The widest pen, in hundredths of the text size. Alpha falls from 1 on the line to 0 at this distance.</summary>
    public const float Reach = 20;

    /// <summary>Hundredths of the text size in one pixel.</summary>
    public const float PixelSize = 1.5f;

    private const float Rim = Reach / PixelSize;

    private static readonly Vector<float> Count = Vector<float>.Indices;

    private readonly Glyph _glyph;
    private readonly int _stride;
    private readonly float[] _squares;
    private readonly byte[]? _turns;

    /// <summary>Works the distances out. It may run on any thread.</summary>
    public DistanceField(Glyph glyph)
    {
        _glyph = glyph;
        Width = (int)MathF.Ceiling((glyph.Bounds.Width + (2 * Reach)) / PixelSize) + 1;
        Height = (int)MathF.Ceiling((glyph.Bounds.Height + (2 * Reach)) / PixelSize) + 1;
        _stride = Width + Vector<float>.Count;
        _squares = new float[_stride * Height];
        _turns = glyph.IsFilled ? new byte[_stride * Height] : null;
        Array.Fill(_squares, Reach * Reach);

        // From here on in pixels of the field, y downward.
        var corner = new Vector2(glyph.Bounds.X - Reach, glyph.Bounds.Top + Reach);
        for (var i = 0; i < glyph.Lines.Length; i++)
        {
            var line = glyph.Lines[i];
            for (var j = 1; j < line.Length; j++)
            {
                var from = (line[j - 1] - corner) * new Vector2(1, -1) / PixelSize;
                var to = (line[j] - corner) * new Vector2(1, -1) / PixelSize;
                Measure(from, to, glyph.IsFilled ? 0 : glyph.Thinner[i]);
                if (glyph.IsFilled) CountTurns(from, to);
            }
        }
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The alpha at which a pen of this radius ends.</summary>
    public static float Edge(float pen) => 1 - (pen / Reach);

    /// <summary>Writes the distances, rows from the top, as premultiplied white.</summary>
    public void Write(byte[] pixels, int textureWidth, int left, int top)
    {
        for (var y = 0; y < Height; y++)
        {
            var isInside = false;
            for (var x = 0; x < Width; x++)
            {
                var distance = MathF.Sqrt(_squares[(y * _stride) + x]);
                if (_turns != null)
                {
                    isInside ^= (_turns[(y * _stride) + x] & 1) != 0;
                    distance = Glyph.UsualPen + _glyph.Thinner[0] + (isInside ? -distance : distance);
                }

                var alpha = (byte)((Math.Clamp(1 - (distance / Reach), 0, 1) * 255) + 0.5f);
                pixels.AsSpan(((((top + y) * textureWidth) + left + x) * 4), 4).Fill(alpha);
            }
        }
    }

    /// <summary>Keeps the distance to one more piece of line wherever it is the smallest, several pixels at a time.</summary>
    /// <remarks>Such code can't be compiled ahead of time, and would at first be compiled in a hurry.</remarks>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Measure(Vector2 from, Vector2 to, float thinner)
    {
        var low = Vector2.Min(from, to) - new Vector2(Rim);
        var high = Vector2.Max(from, to) + new Vector2(Rim);
        int x0 = Math.Max(0, (int)low.X), x1 = Math.Min(Width - 1, (int)high.X + 1);
        int y0 = Math.Max(0, (int)low.Y), y1 = Math.Min(Height - 1, (int)high.Y + 1);
        var way = to - from;
        var scale = way.LengthSquared() > 0 ? 1 / way.LengthSquared() : 0;
        for (var y = y0; y <= y1; y++)
        {
            // A pixel's value stands for its middle.
            var up = new Vector<float>(y + 0.5f - from.Y);
            for (var x = x0; x <= x1; x += Vector<float>.Count)
            {
                var across = Count + new Vector<float>(x + 0.5f - from.X);
                var along = Vector.Clamp(((across * way.X) + (up * way.Y)) * scale, Vector<float>.Zero, Vector<float>.One);
                across -= along * way.X;
                var over = up - (along * way.Y);
                var square = ((across * across) + (over * over)) * (PixelSize * PixelSize);
                if (thinner != 0)
                {
                    var distance = Vector.Max(Vector.SquareRoot(square) + new Vector<float>(thinner), Vector<float>.Zero);
                    square = distance * distance;
                }

                var best = _squares.AsSpan((y * _stride) + x, Vector<float>.Count);
                Vector.Min(square, new Vector<float>(best)).CopyTo(best);
            }
        }
    }

    /// <summary>Notes where an outline crosses the rows, so that what lies inside can be told from left to right.</summary>
    private void CountTurns(Vector2 from, Vector2 to)
    {
        if (from.Y == to.Y) return;
        if (from.Y > to.Y) (from, to) = (to, from);
        var last = Math.Min(Height - 1, (int)MathF.Ceiling(to.Y - 0.5f) - 1);
        for (var y = Math.Max(0, (int)MathF.Ceiling(from.Y - 0.5f)); y <= last; y++)
        {
            var x = from.X + ((to.X - from.X) * (y + 0.5f - from.Y) / (to.Y - from.Y));
            _turns![(y * _stride) + Math.Clamp((int)MathF.Ceiling(x - 0.5f), 0, Width)]++;
        }
    }
}
