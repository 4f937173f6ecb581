using Stage;

namespace ContentBuilder.Art;

/// <summary>Finds the strips that hold a picture. What is seen at a slant fills only about half of its rectangle.</summary>
internal static class Outliner
{
    private const int SmallestSide = 96, StripWidth = 56, MostStrips = 20;

    /// <summary>Pixels kept round what is painted, for the blur of smaller mipmaps.</summary>
    private const int Margin = 4;

    /// <summary>The last breath of a shadow, out of 255.</summary>
    private const int Unseen = 2;

    private const float WorthIt = 0.85f;

    private static readonly float[] Slopes = [0, 0.25f, -0.25f, 0.5f, -0.5f, 1, -1];

    /// <summary>None for a picture that is small, or nearly fills its rectangle.</summary>
    public static SpriteStrip[]? Of(Picture picture)
    {
        int width = picture.KeptWidth, height = picture.KeptHeight;
        if (Math.Min(width, height) < SmallestSide) return null;
        var columns = Enumerable.Range(0, width).Select(x => Painted(picture, x)).ToArray();
        var count = Math.Clamp(width / StripWidth, 2, MostStrips);
        var strips = new List<SpriteStrip>();
        for (var i = 0; i < count; i++)
        {
            int left = width * i / count, right = width * (i + 1) / count;
            var near = Enumerable.Range(left - Margin, right - left + (2 * Margin))
                .Where(x => x >= 0 && x < width && columns[x].High > 0).ToList();
            if (near.Count == 0) continue;
            var (highLeft, highRight) = Roof([.. near.Select(x => (x - left, columns[x].High))], right - left, height);
            var (lowLeft, lowRight) = Roof([.. near.Select(x => (x - left, height - columns[x].Low))], right - left, height);
            strips.Add(new((float)left / width, (float)right / width, 1 - lowLeft, 1 - lowRight, highLeft, highRight));
        }

        return strips.Count > 0 && strips.Sum(strip => strip.Area) < WorthIt ? [.. strips] : null;
    }

    /// <summary>Where the paint of a column begins and ends, from below; both 0 where it has none.</summary>
    private static (int Low, int High) Painted(Picture picture, int x)
    {
        int low = 0, high = 0;
        for (var y = 0; y < picture.KeptHeight; y++)
        {
            if (picture.Pixels[((((picture.KeptHeight - 1 - y) * picture.KeptWidth) + x) * 4) + 3] <= Unseen) continue;
            if (high == 0) low = y;
            high = y + 1;
        }

        return (low, high);
    }

    /// <summary>
    /// The lowest straight line over all points that stays inside the picture: its two ends, as shares of the height.
    /// </summary>
    private static (float Left, float Right) Roof(List<(int X, int Y)> points, int width, int height) => Slopes
        .Select(slope => (Start: points.Max(point => point.Y - (slope * point.X)) + Margin, Rise: slope * width))
        .Select(line => (Left: line.Start / height, Right: (line.Start + line.Rise) / height))
        .Where(line => line is { Left: >= 0 and <= 1, Right: >= 0 and <= 1 })
        .Append((Left: 1, Right: 1))
        .MinBy(line => line.Left + line.Right);
}
