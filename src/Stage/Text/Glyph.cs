using System.Numerics;

namespace Stage;

/// <summary>
/// The shape of one letter, in hundredths of the text size, baseline at 0. Our own letters are centre lines that a round
/// pen follows; letters of other fonts are filled outlines.
/// </summary>
public sealed class Glyph
{
    /// <summary>The pen that our letters are spaced for.</summary>
    internal const float UsualPen = 6;

    /// <param name="lines">Points of the lines, one array for each stroke or contour.</param>
    /// <param name="thinner">By how much the pen is thinner on each line; one number for a whole filled shape.</param>
    /// <param name="isFilled">True for outlines: closed lines that don't cross, with holes in them.</param>
    public Glyph(Vector2[][] lines, float[]? thinner = null, bool isFilled = false)
    {
        Lines = lines;
        Thinner = thinner ?? new float[lines.Length];
        IsFilled = isFilled;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var point in lines.SelectMany(static line => line))
        {
            low = Vector2.Min(low, point);
            high = Vector2.Max(high, point);
        }

        if (lines.Length == 0) low = high = default;
        Bounds = new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    public Vector2[][] Lines { get; }

    public float[] Thinner { get; }

    public bool IsFilled { get; }

    /// <summary>Round all points of the lines, without the pen.</summary>
    public Rect Bounds { get; }

    public bool IsEmpty => Lines.Length == 0;
}
