using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using ContentBuilder.Building;
using SkiaSharp;
using Stage;
using Svg.Skia;

namespace ContentBuilder.Art;

/// <summary>Turns an SVG file into pixels.</summary>
internal static partial class SvgPainter
{
    private const int Largest = 4096;

    public static Picture Paint(SourceFile file, float scale, bool trims)
    {
        var drawing = Load(file);
        using var svg = new SKSvg();
        SKPicture? picture;
        using (var reader = drawing.CreateReader()) picture = svg.Load(reader);
        if (picture == null || picture.CullRect.IsEmpty)
            throw new ContentException(file.FullPath, 1, "This drawing has no size: give it a width, a height and a viewBox.");

        var area = picture.CullRect;
        int width = (int)MathF.Ceiling((area.Width * scale) - 0.001f), height = (int)MathF.Ceiling((area.Height * scale) - 0.001f);
        if (Math.Max(width, height) > Largest)
            throw new ContentException(file.FullPath, 1, $"This drawing takes {width} × {height} pixels; {Largest} is the most.");
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Scale(scale);
            canvas.Translate(-area.Left, -area.Top);
            canvas.DrawPicture(picture);
        }

        return Cut(bitmap.GetPixelSpan(), bitmap.RowBytes, width, height, trims);
    }

    /// <summary>Reads the file, names the line of what is broken, and mends what the painter gets wrong.</summary>
    private static XDocument Load(SourceFile file)
    {
        XDocument drawing;
        try
        {
            using var stream = new MemoryStream(file.Read());
            drawing = XDocument.Load(stream, LoadOptions.SetLineInfo);
        }
        catch (XmlException fault)
        {
            throw new ContentException(file.FullPath, fault.LineNumber, fault.Message);
        }

        var byId = new Dictionary<string, XElement>();
        foreach (var element in drawing.Descendants())
        {
            if (element.Attribute("id") is { } id) byId[id.Value] = element;
        }

        var filtered = new HashSet<string>();
        foreach (var attribute in drawing.Descendants().SelectMany(element => element.Attributes()).ToList())
        {
            foreach (Match link in Link().Matches(attribute.Value))
            {
                var id = link.Groups[1].Value + link.Groups[2].Value;
                if (!byId.TryGetValue(id, out var target))
                    throw new ContentException(file.FullPath, ((IXmlLineInfo)attribute).LineNumber, $"Nothing here has the id \"{id}\".");

                // The painter gives all shapes of one filter the colour of the first, so each gets a filter of its own.
                if (target.Name.LocalName != "filter" || filtered.Add(id)) continue;
                var own = $"{id}-{filtered.Count}";
                filtered.Add(own);
                var copy = new XElement(target);
                copy.SetAttributeValue("id", own);
                target.AddAfterSelf(copy);
                attribute.Value = attribute.Value.Replace(link.Value, $"url(#{own})");
            }
        }

        return drawing;
    }

    private static Picture Cut(ReadOnlySpan<byte> pixels, int rowBytes, int width, int height, bool trims)
    {
        int left = width, top = height, right = -1, bottom = -1;
        for (var y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * rowBytes, width * 4);
            for (var x = 0; x < width; x++)
            {
                if (row[(x * 4) + 3] == 0) continue;
                left = Math.Min(left, x);
                right = Math.Max(right, x);
                top = Math.Min(top, y);
                bottom = y;
            }
        }

        if (!trims || right < 0) (left, top, right, bottom) = (0, 0, width - 1, height - 1);

        // One empty pixel stays where there is one, so that soft edges end softly.
        (left, top) = (Math.Max(0, left - 1), Math.Max(0, top - 1));
        (right, bottom) = (Math.Min(width - 1, right + 1), Math.Min(height - 1, bottom + 1));
        int keptWidth = right - left + 1, keptHeight = bottom - top + 1;
        var kept = new byte[keptWidth * keptHeight * 4];
        for (var y = 0; y < keptHeight; y++)
            pixels.Slice(((top + y) * rowBytes) + (left * 4), keptWidth * 4).CopyTo(kept.AsSpan(y * keptWidth * 4));
        return new(width, height, left, top, keptWidth, keptHeight, kept);
    }

    [GeneratedRegex(@"url\(\s*['""]?#([^)'""]+)['""]?\s*\)|^#([A-Za-z][\w-]*)$(?<!#[0-9a-fA-F]{3}|#[0-9a-fA-F]{6})")]
    private static partial Regex Link();
}
