using System.Buffers.Binary;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuilder.Art;

/// <summary>Paints a drawing as the icon that a system shows for a program: .ico for Windows, .icns for macOS.</summary>
internal static class IconFile
{
    private static readonly int[] WindowsSides = [16, 32, 48, 64, 128, 256];

    /// <summary>What macOS calls each size.</summary>
    private static readonly (string Kind, int Side)[] MacSides = [("ic07", 128), ("ic08", 256), ("ic09", 512)];

    public static void Write(string drawing, string target)
    {
        using var svg = new SKSvg();
        using var picture = svg.Load(drawing) ?? throw new InvalidDataException($"{drawing} can't be drawn.");
        File.WriteAllBytes(target, target.EndsWith(".icns", StringComparison.Ordinal) ? ForMac(picture) : ForWindows(picture));
    }

    private static byte[] ForWindows(SKPicture picture)
    {
        const int HeadLength = 6;
        const int EntryLength = 16;
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (var number in new[] { 0, 1, WindowsSides.Length }) writer.Write((short)number);
        var images = WindowsSides.Select(side => Paint(picture, side)).ToList();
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

    private static byte[] ForMac(SKPicture picture)
    {
        var parts = MacSides.Select(size => Part(size.Kind, Paint(picture, size.Side)));
        return Part("icns", [.. parts.SelectMany(part => part)]);
    }

    /// <summary>A name of four letters, the length with these eight bytes, and what it holds.</summary>
    private static byte[] Part(string name, byte[] content)
    {
        var length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, content.Length + 8);
        return [.. System.Text.Encoding.ASCII.GetBytes(name), .. length, .. content];
    }

    private static byte[] Paint(SKPicture picture, int side)
    {
        using var bitmap = new SKBitmap(side, side);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Scale(side / picture.CullRect.Width, side / picture.CullRect.Height);
            canvas.DrawPicture(picture);
        }

        using var packed = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return packed.ToArray();
    }
}
