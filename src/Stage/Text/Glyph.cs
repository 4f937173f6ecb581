using System.Numerics;

namespace Stage;

/// <summary>
/// The shape of one letter, in hundredths of the text size, baseline at 0. Our own letters are centre lines that a round
/// pen follows; letters of other fonts are filled outlines. The lines are read when the letter is first drawn.
/// </summary>
public sealed class Glyph
{
    /// <summary>The pen that our letters are spaced for.</summary>
    internal const float UsualPen = 6;

    private readonly Lazy<(Vector2[][] Lines, float[] Thinner, Rect Bounds)> _shape;

    /// <param name="read">
    /// Gives the points of the lines, one array for each stroke or contour, and by how much the pen is thinner on each. It
    /// may run on any thread.
    /// </param>
    /// <param name="isFilled">True for outlines: closed lines that don't cross, with holes in them.</param>
    public Glyph(Func<(Vector2[][] Lines, float[] Thinner)> read, bool isFilled = false)
    {
        IsFilled = isFilled;
        _shape = new(() =>
        {
            var (lines, thinner) = read();
            return (lines, thinner, Measure(lines));
        });
    }

    public Vector2[][] Lines => _shape.Value.Lines;

    public float[] Thinner => _shape.Value.Thinner;

    public bool IsFilled { get; }

    /// <summary>Round all points of the lines, without the pen.</summary>
    public Rect Bounds => _shape.Value.Bounds;

    public bool IsEmpty => Lines.Length == 0;

    private static Rect Measure(Vector2[][] lines)
    {
        if (lines.Length == 0) return default;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var line in lines)
        {
            foreach (var point in line)
            {
                low = Vector2.Min(low, point);
                high = Vector2.Max(high, point);
            }
        }

        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}
