using System.Buffers.Binary;
using ContentBuilder.Building;
using SkiaSharp;

namespace ContentBuilder.Art;

/// <summary>Paints a drawing as the icon that a system shows for a program: .ico for Windows, .icns for macOS.</summary>
internal static class IconFile
{
    private static readonly int[] WindowsSides = [16, 32, 48, 64, 128, 256];

    /// <summary>What macOS calls each size.</summary>
    private static readonly (string Kind, int Side)[] MacSides = [("ic07", 128), ("ic08", 256), ("ic09", 512)];

    /// <param name="source">The folder of all content, since a drawing may use parts.</param>
    /// <param name="sprite">What the game calls the drawing, such as "window/icon".</param>
    /// <param name="target">The file to write.</param>
    public static void Write(string source, string sprite, string target)
    {
        var (sources, _) = new BuildState().Look(source);
        var drawing = sources.Below("art").FirstOrDefault(file => file.Name == sprite)
            ?? throw new InvalidDataException($"There is no drawing {sprite}.");
        var parts = sources.Below(ArtKind.PartsFolder).ToList();
        float width = SvgPainter.Paint(drawing, parts, 1, trims: false).Width;
        byte[] Paint(int side) => Pack(SvgPainter.Paint(drawing, parts, side / width, trims: false));
        File.WriteAllBytes(target, target.EndsWith(".icns", StringComparison.Ordinal) ? ForMac(Paint) : ForWindows(Paint));
    }

    private static byte[] ForWindows(Func<int, byte[]> paint)
    {
        const int HeadLength = 6;
        const int EntryLength = 16;
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (var number in new[] { 0, 1, WindowsSides.Length }) writer.Write((short)number);
        var images = WindowsSides.Select(paint).ToList();
        var start = HeadLength + (images.Count * EntryLength);
        for (var i = 0; i < images.Count; i++)
        {
            // A side of 256 is written as 0.
            writer.Write((byte)WindowsSides[i]);
            writer.Write((byte)WindowsSides[i]);
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(images[i].Length);
            writer.Write(start);
            start += images[i].Length;
        }

        foreach (var image in images) writer.Write(image);
        return stream.ToArray();
    }

    private static byte[] ForMac(Func<int, byte[]> paint)
    {
        var parts = MacSides.Select(size => Part(size.Kind, paint(size.Side)));
        return Part("icns", [.. parts.SelectMany(part => part)]);
    }

    /// <summary>A name of four letters, the length with these eight bytes, and what it holds.</summary>
    private static byte[] Part(string name, byte[] content)
    {
        var length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, content.Length + 8);
        return [.. System.Text.Encoding.ASCII.GetBytes(name), .. length, .. content];
    }

    private static byte[] Pack(Picture picture)
    {
        var form = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var image = SKImage.FromPixelCopy(form, picture.Pixels);
        using var packed = image.Encode(SKEncodedImageFormat.Png, 100);
        return packed.ToArray();
    }
}
