/*
 * Loads a drawing with its parts, lets SolidDrawing turn any solids into embedded images, then
 * rasterises the whole with Skia. Cut copies out the pixels to keep, and the result also carries
 * the full size and the origin. Faults in the content surface as ContentException with the file's
 * path, so that the message points to the drawing at hand.
 */
using System.Globalization;
using System.Numerics;
using ContentBuilder.Building;
using SkiaSharp;
using Stage;
using Svg.Skia;

namespace ContentBuilder.Art;

/// <summary>Turns an SVG file into pixels.</summary>
internal static class SvgPainter
{
    private const int Largest = 4096;

    /// <summary>Whatever paints asks before it begins: a huge picture takes minutes.</summary>
    public static string? FaultOf(int width, int height) => Math.Max(width, height) <= Largest ? null
        : $"This drawing takes {width} × {height} pixels; {Largest} is the most.";

    public static Picture Paint(SourceFile file, IReadOnlyList<SourceFile> parts, float scale, bool trims)
    {
        var drawing = Drawing.Load(file, parts);
        if (drawing.Descendants().Any(element => element is { Name.LocalName: "solids", HasElements: false }))
            throw new ContentException(file.FullPath, 1, "Nothing of this drawing is seen: there is nothing in its <solids>.");
        try
        {
            // This changes the document itself, so it has to run before the reader below hands the
            // drawing to Skia.
            Solids.SolidDrawing.Expand(drawing, scale);
        }
        catch (Exception fault) when (fault is FormatException or InvalidOperationException or InvalidDataException)
        {
            throw new ContentException(file.FullPath, 1, fault.Message);
        }

        using var svg = new SKSvg();
        SKPicture? picture;
        using (var reader = drawing.CreateReader()) picture = svg.Load(reader);
        if (picture == null || picture.CullRect.IsEmpty)
            throw new ContentException(file.FullPath, 1, "This drawing has no size: give it a width, a height and a viewBox.");

        var area = picture.CullRect;
        // Part of a pixel gets a whole one, but float noise does not: 20.2 gives 21, while 20.0005
        // still gives 20.
        int width = (int)MathF.Ceiling((area.Width * scale) - 0.001f),
            height = (int)MathF.Ceiling((area.Height * scale) - 0.001f);
        if (FaultOf(width, height) is { } tooLarge) throw new ContentException(file.FullPath, 1, tooLarge);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Scale(scale);
            // Being set after the scale, this shift is in drawing units; it brings the area's
            // corner to pixel (0, 0).
            canvas.Translate(-area.Left, -area.Top);
            canvas.DrawPicture(picture);
        }

        var box = drawing.Root!.Attribute("viewBox")?.Value.Split(' ')
            .Select(part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray();
        // The origin is where the drawing's (0, 0) lies, as a fraction of the untrimmed picture,
        // with y counted from the bottom up. A viewBox of "-50 -80 100 100" at scale 2 makes 200
        // pixels a side, so x is 100 / 200 = 0.5 and y is 1 - 160 / 200 = 0.2. Without four
        // numbers it is the top left corner.
        var origin = box is [var left, var top, _, _]
            ? new Vector2(-left * scale / width, 1 + (top * scale / height))
            : Vector2.UnitY;
        return Cut(bitmap.GetPixelSpan(), bitmap.RowBytes, width, height, trims) with { Origin = origin };
    }

    private static Picture Cut(ReadOnlySpan<byte> pixels, int rowBytes, int width, int height, bool trims)
    {
        // The bounds are inclusive and start inside out, so the first visible pixel sets them all;
        // right stays -1 if there is none, and then the whole picture is kept.
        int left = width, top = height, right = -1, bottom = -1;
        for (var y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * rowBytes, width * 4);
            for (var x = 0; x < width; x++)
            {
                // The fourth byte is alpha; even the faintest visible pixel counts.
                if (row[(x * 4) + 3] == 0) continue;
                left = Math.Min(left, x);
                right = Math.Max(right, x);
                top = Math.Min(top, y);
                bottom = y;
            }
        }

        if (!trims || right < 0)
        {
            left = 0;
            top = 0;
            right = width - 1;
            bottom = height - 1;
        }

        // One empty pixel stays where there is one, so that soft edges end softly.
        left = Math.Max(0, left - 1);
        top = Math.Max(0, top - 1);
        right = Math.Min(width - 1, right + 1);
        bottom = Math.Min(height - 1, bottom + 1);
        int keptWidth = right - left + 1, keptHeight = bottom - top + 1;
        var kept = new byte[keptWidth * keptHeight * 4];
        // Rows are copied one by one because the source may pad them, while the kept pixels are
        // packed tightly.
        for (var y = 0; y < keptHeight; y++)
            pixels.Slice(((top + y) * rowBytes) + (left * 4), keptWidth * 4).CopyTo(kept.AsSpan(y * keptWidth * 4));
        return new(width, height, left, top, keptWidth, keptHeight, kept);
    }
}
