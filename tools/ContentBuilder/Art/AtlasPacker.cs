using Stage;

namespace ContentBuilder.Art;

/// <summary>Finds places for rectangles on as few and small pages as it can.</summary>
internal static class AtlasPacker
{
    public const int LargestPage = 2048;

    /// <summary>Where each rectangle stands, from the upper left corner, and how large the pages are.</summary>
    /// <param name="sizes">Of the rectangles.</param>
    /// <param name="aloneFrom">So many pixels or more get a page to themselves.</param>
    public static ((int Page, int X, int Y)[] Places, List<(int Width, int Height)> Pages) Pack(
        IReadOnlyList<(int Width, int Height)> sizes, int aloneFrom = int.MaxValue)
    {
        var places = new (int, int, int)[sizes.Count];
        var pages = new List<(int, int)>();
        var left = Enumerable.Range(0, sizes.Count)
            .OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width).ThenBy(i => i).ToList();
        foreach (var i in left.FindAll(i => sizes[i].Width * sizes[i].Height >= aloneFrom))
        {
            places[i] = (pages.Count, 0, 0);
            pages.Add(sizes[i]);
            left.Remove(i);
        }

        while (left.Count > 0)
        {
            var (width, height) = PageFor(left, sizes);
            var skyline = new Skyline(width, height);
            var rest = new List<int>();
            foreach (var i in left)
            {
                if (skyline.Add(sizes[i].Width, sizes[i].Height) is { } place) places[i] = (pages.Count, place.X, place.Y);
                else rest.Add(i);
            }

            pages.Add((width, skyline.UsedHeight));
            left = rest;
        }

        return (places, pages);
    }

    /// <summary>The smallest page that takes all, or the largest page; larger for a picture that would not fit that.</summary>
    private static (int Width, int Height) PageFor(List<int> left, IReadOnlyList<(int Width, int Height)> sizes)
    {
        var widest = left.Max(i => sizes[i].Width);
        var highest = left.Max(i => sizes[i].Height);
        var best = (Width: Math.Max(LargestPage, widest), Height: Math.Max(LargestPage, highest));
        for (var width = 64; width <= LargestPage; width *= 2)
        {
            if (width < widest) continue;
            var skyline = new Skyline(width, LargestPage);
            if (!left.TrueForAll(i => skyline.Add(sizes[i].Width, sizes[i].Height) != null)) continue;
            if ((long)width * skyline.UsedHeight < (long)best.Width * best.Height) best = (width, skyline.UsedHeight);
        }

        return best;
    }

    /// <summary>The upper edge of what is placed so far: each new rectangle lies as low as it can.</summary>
    private sealed class Skyline(int width, int height)
    {
        private readonly List<(int X, int Y, int Width)> _steps = [(0, 0, width)];

        public int UsedHeight { get; private set; }

        public (int X, int Y)? Add(int wide, int high)
        {
            var best = (Index: -1, Y: int.MaxValue);
            for (var i = 0; i < _steps.Count; i++)
            {
                if (_steps[i].X + wide > width) break;
                var y = 0;
                for (var j = i; j < _steps.Count && _steps[j].X < _steps[i].X + wide; j++) y = Math.Max(y, _steps[j].Y);
                if (y + high <= height && y < best.Y) best = (i, y);
            }

            if (best.Index < 0) return null;
            var x = _steps[best.Index].X;
            var end = x + wide;
            var last = best.Index;
            while (last < _steps.Count && _steps[last].X + _steps[last].Width <= end) last++;
            if (last < _steps.Count && _steps[last].X < end)
            {
                _steps[last] = (end, _steps[last].Y, _steps[last].X + _steps[last].Width - end);
            }
            _steps.RemoveRange(best.Index, last - best.Index);
            _steps.Insert(best.Index, (x, best.Y + high, wide));
            UsedHeight = Math.Max(UsedHeight, best.Y + high);
            return (x, best.Y);
        }
    }
}
