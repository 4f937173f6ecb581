using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

/// <summary>Finds the nearest solid at each point of the picture, lights it, and inks the outlines.</summary>
internal sealed class Studio(Model model, float scale)
{
    private const float Far = 3000; // where rays begin
    private const float Reach = 22; // how far a solid darkens its neighbours
    private const float Coarse = 2.5f; // the grid of the ground's shadow, in drawing units
    private const int PatchHeight = 48, PatchWidth = 120;
    private const int Tile = 6; // samples along each side
    private const float Pen = 1.15f, OuterPen = 1.6f;
    private static readonly Vector3 Cream = new(1, 0.97f, 0.84f), Dusk = new(0.24f, 0.09f, 0.15f);
    private static readonly Vector3 Glint = Vector3.Normalize(View.Sun + View.Eye);

    private readonly Solid[] _solids = [.. model.Solids];
    private readonly int _fine = Fineness(scale);
    private readonly (int X, int Y)[] _pen = Circle(Pen, scale), _outerPen = Circle(OuterPen, scale);
    private SKRect _area;
    private float[,] _shadow = new float[0, 0];

    public (byte[] Png, SKRect Area) Shoot()
    {
        var corners = _solids.SelectMany(solid => solid.Corners).ToList();
        var cast = model.Grounds.Count == 0 ? [] : corners.Select(corner => FirstGround(corner, -View.Sun).Point);
        _area = Frame(corners.Concat(cast), model.Source.Number("margin", 34));
        var info = new SKImageInfo(
            (int)Round(_area.Width * scale), (int)Round(_area.Height * scale), SKColorType.Rgba8888, SKAlphaType.Premul);
        if (SvgPainter.FaultOf(info.Width, info.Height) is { } tooLarge) throw new InvalidDataException(tooLarge);
        var pixels = new byte[info.BytesSize];
        CastShadow();

        // Patch by patch, or the samples of a whole wall would take half a gigabyte. Patches overlap by a pen's width.
        var rim = (int)(OuterPen * scale) + 2;
        var inside = SKRectI.Inflate(info.Rect, -rim, -rim);
        var columns = (info.Width / PatchWidth) + 1;
        Parallel.For(0, ((info.Height / PatchHeight) + 1) * columns, index =>
        {
            var place = SKRectI.Create(index % columns * PatchWidth, index / columns * PatchHeight, PatchWidth, PatchHeight);
            var patch = SKRectI.Intersect(inside, place);
            if (!patch.IsEmpty) Shoot(patch, rim, pixels, info.Width);
        });
        using var image = SKImage.FromPixelCopy(info, pixels);
        using var all = image.PeekPixels();
        using var png = all.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1))!;
        return (png.ToArray(), _area);
    }

    /// <summary>The four tones of a colour, from 0 to 1: outline, dark, full and light. Shade is warm, never grey.</summary>
    private static Vector3 Tone(Vector3 full, float light)
    {
        var rich = full * full / (-Least(-full) + 1e-3f);
        var dark = Vector3.Lerp(full, rich, 0.42f) * new Vector3(0.84f, 0.73f, 0.76f - (0.17f * Least(full)));
        var outline = (rich * new Vector3(0.46f, 0.3f, 0.3f - (0.14f * Least(full)))) + new Vector3(0.05f, 0.025f, 0.05f);
        var bright = Vector3.Lerp(Vector3.Min(full * 1.2f, Vector3.One), Cream, 0.2f);
        if (light < 0.38f) return Vector3.Lerp(outline, dark, Unit(light / 0.38f));
        if (light < 0.76f) return Vector3.Lerp(dark, full, (light - 0.38f) / 0.38f);
        return Vector3.Lerp(full, bright, Min(1.4f, (light - 0.76f) / 0.24f));
    }

    /// <summary>Samples along each side of a pixel.</summary>
    private static int Fineness(float scale) => scale < 1.5f ? 3 : 2;

    private static (int, int)[] Circle(float units, float scale)
    {
        var radius = units * scale * Fineness(scale);
        var angles = Enumerable.Range(0, 12).Select(i => i * Tau / 12);
        return [.. angles.Select(angle => ((int)Round(radius * Cos(angle)), (int)Round(radius * Sin(angle))))];
    }

    private static SKRect Frame(IEnumerable<Vector3> points, float margin)
    {
        var box = Bounds.Of(points.Select(p => new Vector3(View.Project(p), 0))).Grown(margin);
        return new(Floor(box.Min.X), Floor(box.Min.Y), Ceiling(box.Max.X), Ceiling(box.Max.Y));
    }

    private static void Each(int columns, int rows, Action<int, int> work) => Parallel.For(0, rows, y =>
    {
        for (var x = 0; x < columns; x++) work(x, y);
    });

    /// <summary>How far a thick ray gets before it nearly touches the solid; null where it passes.</summary>
    private static Vector3? Approach(Solid solid, Vector3 start, float radius)
    {
        for (var (t, end) = solid.Span(start, -View.Eye, 0.3f + radius); t < end;)
        {
            var point = start - (View.Eye * t);
            var room = solid.Distance(point) - radius;
            if (room < 0.1f) return point;
            t += room * 0.85f;
        }

        return null;
    }

    /// <summary>Walks a ray up to the solid, by steps as long as the distance that is left.</summary>
    private static float? Hit(Solid solid, Vector3 start, float t, float end)
    {
        for (float before = 0, step = 0; t < end; t += step)
        {
            var distance = solid.Distance(start - (View.Eye * t));
            if (distance < 0.04f) return t + distance;

            // Close by, a face is as good as flat, and the last step tells how far it is along the ray.
            var aimed = distance < 1 && distance < before ? step * (distance - 0.03f) / (before - distance) : 0;
            before = distance;
            step = Max(distance * 0.85f, Min(aimed, distance * 3));
        }

        return null;
    }

    /// <summary>Makes the pixels of a patch. Its samples reach further, by a rim.</summary>
    private void Shoot(SKRectI patch, int rim, byte[] pixels, int width)
    {
        using var samples = new Samples(SKRectI.Inflate(patch, rim, rim), _fine);
        foreach (var solid in _solids) Find(samples, solid);
        for (var y = patch.Top - rim; y < patch.Bottom + rim; y++)
        {
            for (var x = patch.Left - rim; x < patch.Right + rim; x++) Light(samples, x, y);
        }

        for (var y = patch.Top; y < patch.Bottom; y++)
        {
            for (var x = patch.Left; x < patch.Right; x++) Develop(samples, x, y, pixels.AsSpan(((y * width) + x) * 4, 4));
        }
    }

    private Vector3 RayStart(int x, int y) =>
        View.FloorAt(new Vector2(_area.Left, _area.Top) + (new Vector2(x + 0.5f, y + 0.5f) / (scale * _fine))) + (View.Eye * Far);

    private (Vector3 Point, Vector3 Normal) FirstGround(Vector3 from, Vector3 direction)
    {
        var nearest = float.MaxValue;
        var normal = Vector3.UnitZ;
        foreach (var ground in model.Grounds)
        {
            var approach = -Plane.DotNormal(ground, direction);
            if (approach > 0 && Plane.DotCoordinate(ground, from) / approach is var t && t < nearest)
            {
                nearest = t;
                normal = ground.Normal;
            }
        }

        return (from + (direction * nearest), normal);
    }

    /// <summary>Most of a solid's box is empty, so the rays of a tile first go together, as one thick ray.</summary>
    private void Find(Samples samples, Solid solid)
    {
        var frame = Frame(solid.Corners, 0);
        frame.Offset(-_area.Left, -_area.Top);
        var density = scale * _fine;
        int right = Math.Min(samples.Right, (int)Ceiling(frame.Right * density));
        int bottom = Math.Min(samples.Bottom, (int)Ceiling(frame.Bottom * density));

        // Tiles count from the solid's left edge in every patch, so that patches fit together.
        var left = (int)(frame.Left * density);
        left += Math.Max(0, samples.Left - left) / Tile * Tile;

        // Half as wide again as the tile, because some shapes overstate their distance.
        var radius = 0.1f + (0.7f * Tile / density);
        for (var y = Math.Max(samples.Top, (int)(frame.Top * density)); y < bottom; y += Tile)
        {
            for (var x = left; x < right; x += Tile)
            {
                var middle = (RayStart(x, y) + RayStart(x + Tile - 1, y + Tile - 1)) / 2;
                if (Approach(solid, middle, radius) is { } near)
                    Trace(samples, solid,
                        new(Math.Max(x, samples.Left), y, Math.Min(x + Tile, right), Math.Min(y + Tile, bottom)), near);
            }
        }
    }

    /// <summary>Sends the rays of a tile on one by one, from the depth of a point.</summary>
    private void Trace(Samples samples, Solid solid, SKRectI tile, Vector3 near)
    {
        for (var y = tile.Top; y < tile.Bottom; y++)
        {
            for (var x = tile.Left; x < tile.Right; x++)
            {
                ref var sample = ref samples[x, y];
                var start = RayStart(x, y);
                float free = Vector3.Dot(start - near, View.Eye), hidden = sample.Solid == null ? float.MaxValue : sample.Depth;
                if (free >= hidden) continue;
                var (t, end) = solid.Span(start, -View.Eye, 0.3f);
                if (Hit(solid, start, Max(t, free), Min(end, hidden)) is { } depth)
                {
                    sample.Solid = solid;
                    sample.Depth = depth;
                }
            }
        }
    }

    /// <summary>Shadows are soft, so the samples of one solid within a pixel share theirs.</summary>
    private void Light(Samples samples, int pixelX, int pixelY)
    {
        Solid? last = null;
        float sun = 1, open = 1;
        for (var i = 0; i < _fine * _fine; i++)
        {
            int x = (pixelX * _fine) + (i % _fine), y = (pixelY * _fine) + (i / _fine);
            ref var sample = ref samples[x, y];
            if (sample.Solid is not { } solid)
            {
                sample.Colour = new Vector4(Dusk, 1) * Between(_shadow, new Vector2(x, y) / (scale * _fine * Coarse));
                continue;
            }

            var point = RayStart(x, y) - (View.Eye * sample.Depth);
            var normal = solid.Normal(point);
            if (solid != last)
            {
                last = solid;
                sun = Sunlit(point + (normal * 1.2f));
                open = Openness(point, normal, model.Grounds);
            }
            var colour = solid.Colour(point, normal);
            sample.Colour = new(Shade(colour, solid.Style, normal, sun, open, solid.Slope(point)), 1);
            sample.Line = Tone(Vector3.Lerp(colour, solid.Style.Colour, 0.5f), 0.03f);
        }
    }

    /// <summary>Sky, sun and slope add up to one number, which picks a tone; the highlight lies on top.</summary>
    private static Vector3 Shade(Vector3 colour, Style style, Vector3 normal, float sun, float open, float slope)
    {
        var stuff = style.Stuff;
        var rim = 1 - Unit(Vector3.Dot(normal, View.Eye));
        if (stuff.Glows) return Tone(colour, 1 - (0.6f * rim));

        var facing = Unit((Vector3.Dot(normal, View.Sun) + 0.25f) / 1.1f) - (0.35f * Unit(-normal.Z));
        var light = (0.47f * (0.15f + (0.85f * open))) + (0.39f * facing * (0.3f + (0.7f * sun)) * (0.5f + (0.5f * open)));
        light += 0.11f * slope;
        light += stuff.Sheen * rim * rim * 2 * open;
        if (stuff.Mirrors) light += 0.16f * Sin((normal.Z * 5) + ((normal.Y - normal.X) * 3));
        var glint = Pow(Unit(Vector3.Dot(normal, Glint)), stuff.Tight);
        if (stuff.Gloss > 0.5f) glint = Smooth(0.25f, 0.6f, glint);
        glint *= stuff.Gloss * (0.3f + (0.7f * sun)) * (1 - (0.7f * style.Worn));
        return Vector3.Lerp(Tone(colour, light), stuff.Gloss > 0.5f ? Vector3.One : Cream, glint);
    }

    /// <summary>The shadow on floor and wall is measured on a coarse grid and blurred, which hides its streaks.</summary>
    private void CastShadow()
    {
        int columns = (int)(_area.Width / Coarse) + 2, rows = (int)(_area.Height / Coarse) + 2;
        _shadow = new float[columns, rows];
        if (model.Grounds.Count == 0) return;

        var sharp = new float[columns, rows];
        Each(columns, rows, (x, y) =>
        {
            var screen = new Vector2(_area.Left, _area.Top) + (new Vector2(x, y) * Coarse);
            var (point, normal) = FirstGround(View.FloorAt(screen) + (View.Eye * Far), -View.Eye);
            var sun = Vector3.Dot(normal, View.Sun) > 0 ? Sunlit(point + (normal * 0.5f)) : 1;
            sharp[x, y] = 1 - ((0.68f + (0.32f * sun)) * (0.42f + (0.58f * Openness(point, normal, []))));
        });
        Each(columns - 4, rows - 4, (x, y) =>
        {
            for (var i = 0; i < 25; i++)
                _shadow[x + 2, y + 2] += sharp[x + (i % 5), y + (i / 5)] * (3 - Abs((i % 5) - 2)) * (3 - Abs((i / 5) - 2)) / 81;
        });
    }

    /// <summary>How much of the sun a point sees: a ray that passes close to a solid is half in its shadow.</summary>
    private float Sunlit(Vector3 point)
    {
        var clear = 1f;
        var foot = View.AlongSun(point);
        foreach (var solid in _solids)
        {
            var blur = 1 + (0.12f * (solid.Bounds.Max.Z - point.Z) / View.Sun.Z);
            if (blur < 1 || solid.Style.Stuff.Glows) continue;
            if (solid.Shadow.Distance(foot with { Z = solid.Shadow.Max.Z }) > blur * 1.3f) continue;
            var (t, end) = solid.Span(point, View.Sun, blur);
            for (t = Max(t, 0.5f); t < end && clear > -1;)
            {
                var distance = solid.Distance(point + (View.Sun * t));
                clear = Min(clear, distance / (0.6f + (0.12f * t)));
                t += Max(Abs(distance) * 0.7f, 0.6f + (0.03f * t));
            }
        }

        return Smooth(-1, 1, clear);
    }

    /// <summary>How much sky a point sees: 1 in the open, less in creases and under things.</summary>
    private float Openness(Vector3 point, Vector3 normal, List<Plane> grounds)
    {
        var hidden = 0f;
        foreach (var reach in (ReadOnlySpan<float>)[2, 5, 11, Reach])
        {
            var probe = point + (normal * reach);
            var room = reach;
            foreach (var ground in grounds) room = Min(room, Plane.DotCoordinate(ground, probe) + (reach / 3));
            foreach (var solid in _solids)
            {
                if (solid.Bounds.Distance(probe) < room) room = Min(room, solid.Distance(probe));
            }

            hidden += Smooth(0.95f, -0.2f, room / reach) / 3.6f;
        }

        return Unit(1 - hidden);
    }

    /// <summary>A pixel is the mean of its samples.</summary>
    private void Develop(Samples samples, int x, int y, Span<byte> pixel)
    {
        var sum = Vector4.Zero;
        for (var i = 0; i < _fine * _fine; i++) sum += Ink(samples, (x * _fine) + (i % _fine), (y * _fine) + (i / _fine));
        for (var i = 0; i < 4; i++) pixel[i] = (byte)(Unit(sum[i] / (_fine * _fine)) * 255.5f);
    }

    /// <summary>A sample next to a nearer solid takes that solid's darkest tone.</summary>
    private Vector4 Ink(Samples samples, int x, int y)
    {
        ref var own = ref samples[x, y];
        var line = Vector4.Zero;
        var hits = 0;
        foreach (var (dx, dy) in own.Solid == null ? _outerPen : _pen)
        {
            ref var other = ref samples[x + dx, y + dy];
            var step = other.Solid == own.Solid ? 9 : 0; // within one solid, only a fold this deep gets a line
            if (other.Solid == null || (own.Solid != null && other.Depth > own.Depth - step)) continue;
            line += Vector4.Lerp(own.Colour, new(other.Line, 1), other.Solid.Style.Line * (own.Solid == null ? 1 : 0.75f));
            hits++;
        }

        return hits == 0 ? own.Colour : Vector4.Lerp(own.Colour, line / hits, Unit(hits / 2f));
    }

    /// <summary>Fields, because the loops that read them are too large for the compiler to fold properties in.</summary>
    private struct Sample
    {
        public Solid? Solid;
        public float Depth;
        public Vector4 Colour;
        public Vector3 Line;
    }

    /// <summary>The samples of some pixels. Their room is used again and again, and left empty.</summary>
    private sealed class Samples : IDisposable
    {
        private static readonly ConcurrentBag<Sample[]> Free = [];

        private readonly Sample[] _samples;
        private readonly int _width;

        public Samples(SKRectI pixels, int fine)
        {
            Left = pixels.Left * fine;
            Top = pixels.Top * fine;
            Right = pixels.Right * fine;
            Bottom = pixels.Bottom * fine;
            _width = Right - Left;
            var count = _width * (Bottom - Top);
            _samples = Free.TryTake(out var room) && room.Length >= count ? room : new Sample[count];
        }

        public int Left { get; }

        public int Top { get; }

        public int Right { get; }

        public int Bottom { get; }

        public ref Sample this[int x, int y] => ref _samples[((y - Top) * _width) + x - Left];

        public void Dispose()
        {
            Array.Clear(_samples, 0, _width * (Bottom - Top));
            Free.Add(_samples);
        }
    }
}
