using System.Numerics;

namespace Stage;

/// <summary>
/// Turns the lines of a letter into distances: what a texture holds where a letter is drawn from it. One field serves every
/// pen, since a pen of another width only draws the line of another distance.
/// </summary>
internal sealed class DistanceField
{
    /// <summary>The widest pen, in hundredths of the text size. Alpha falls from 1 on the line to 0 at this distance.</summary>
    public const float Reach = 20;

    /// <summary>Hundredths of the text size in one pixel.</summary>
    public const float PixelSize = 1.5f;

    private float[] squares = [];
    private int[] turns = [];

    /// <summary>The alpha at which a pen of this radius ends.</summary>
    public static float Edge(float pen) => 1 - (pen / Reach);

    /// <summary>The size of a field, with its rims.</summary>
    public static (int Width, int Height) SizeOf(Glyph glyph) =>
        ((int)MathF.Ceiling((glyph.Bounds.Width + (2 * Reach)) / PixelSize) + 1, (int)MathF.Ceiling((glyph.Bounds.Height + (2 * Reach)) / PixelSize) + 1);

    /// <summary>Writes the distances, rows from the top, into the alpha of premultiplied white.</summary>
    public void Write(Glyph glyph, byte[] pixels, int textureWidth, int left, int top)
    {
        var (width, height) = SizeOf(glyph);
        if (squares.Length < (width + 1) * height)
        {
            squares = new float[(width + 1) * height];
            turns = new int[(width + 1) * height];
        }

        Array.Fill(squares, Reach * Reach, 0, width * height);
        Array.Clear(turns);

        // From here on in pixels of the field, y downward.
        var corner = new Vector2(glyph.Bounds.X - Reach, glyph.Bounds.Top + Reach);
        for (var i = 0; i < glyph.Lines.Length; i++)
        {
            var line = glyph.Lines[i];
            for (var j = 1; j < line.Length; j++)
            {
                var from = (line[j - 1] - corner) * new Vector2(1, -1) / PixelSize;
                var to = (line[j] - corner) * new Vector2(1, -1) / PixelSize;
                Measure(from, to, glyph.IsFilled ? 0 : glyph.Thinner[i], width, height);
                if (glyph.IsFilled) CountTurns(from, to, width, height);
            }
        }

        for (var y = 0; y < height; y++)
        {
            var turn = 0;
            for (var x = 0; x < width; x++)
            {
                var distance = MathF.Sqrt(squares[(y * width) + x]);
                if (glyph.IsFilled)
                {
                    turn += turns[(y * (width + 1)) + x];
                    distance = Glyph.UsualPen + glyph.Thinner[0] + ((turn & 1) != 0 ? -distance : distance);
                }

                var alpha = (byte)((Math.Clamp(1 - (distance / Reach), 0, 1) * 255) + 0.5f);
                pixels.AsSpan(((((top + y) * textureWidth) + left + x) * 4), 4).Fill(alpha);
            }
        }
    }

    private void Measure(Vector2 from, Vector2 to, float thinner, int width, int height)
    {
        const float Rim = Reach / PixelSize;
        var low = Vector2.Min(from, to) - new Vector2(Rim);
        var high = Vector2.Max(from, to) + new Vector2(Rim);
        int x0 = Math.Max(0, (int)low.X), x1 = Math.Min(width - 1, (int)high.X + 1);
        int y0 = Math.Max(0, (int)low.Y), y1 = Math.Min(height - 1, (int)high.Y + 1);
        var way = to - from;
        var scale = way.LengthSquared() > 0 ? 1 / way.LengthSquared() : 0;
        for (var y = y0; y <= y1; y++)
        {
            for (var x = x0; x <= x1; x++)
            {
                // A pixel's value stands for its middle.
                var offset = new Vector2(x + 0.5f, y + 0.5f) - from;
                var along = Math.Clamp(Vector2.Dot(offset, way) * scale, 0, 1);
                var square = (offset - (way * along)).LengthSquared() * (PixelSize * PixelSize);
                ref var best = ref squares[(y * width) + x];
                if (thinner != 0)
                {
                    var distance = Math.Max(0, MathF.Sqrt(square) + thinner);
                    square = distance * distance;
                }

                if (square < best) best = square;
            }
        }
    }

    /// <summary>Notes where an outline crosses the rows, so that what lies inside can be told from left to right.</summary>
    private void CountTurns(Vector2 from, Vector2 to, int width, int height)
    {
        if (from.Y == to.Y) return;
        if (from.Y > to.Y) (from, to) = (to, from);
        var last = Math.Min(height - 1, (int)MathF.Ceiling(to.Y - 0.5f) - 1);
        for (var y = Math.Max(0, (int)MathF.Ceiling(from.Y - 0.5f)); y <= last; y++)
        {
            var x = from.X + ((to.X - from.X) * (y + 0.5f - from.Y) / (to.Y - from.Y));
            turns[(y * (width + 1)) + Math.Clamp((int)MathF.Ceiling(x - 0.5f), 0, width)]++;
        }
    }
}
