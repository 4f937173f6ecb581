using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.MonoGame;

/// <summary>A finished picture of what a world looks like: RGBA, rows from the top.</summary>
public sealed record Picture(int Width, int Height, byte[] Pixels)
{
    /// <summary>Draws the world as it stands. It needs neither a window nor a screen.</summary>
    public static Picture Of(World world) => OffscreenStage.Shared.Take(world);

    public static Picture Load(string file)
    {
        using var bitmap = SKBitmap.Decode(
            file, SKBitmap.DecodeBounds(file).WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Unpremul))
            ?? throw new InvalidDataException($"{file} is no picture.");
        return new(bitmap.Width, bitmap.Height, bitmap.Bytes);
    }

    /// <summary>The colour of a point; x and y in pixels from the lower left corner.</summary>
    public Color At(int x, int y)
    {
        var at = (((Height - 1 - y) * Width) + x) * 4;
        return new(Pixels[at] / 255f, Pixels[at + 1] / 255f, Pixels[at + 2] / 255f, Pixels[at + 3] / 255f);
    }

    public void Save(string file)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), Pixels);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    /// <summary>
    /// The share of points, from 0 to 1, where a colour part differs by more than the tolerance (1 is from black to white).
    /// </summary>
    public double DifferenceTo(Picture other, float tolerance = 0.1f)
    {
        if (Width != other.Width || Height != other.Height) return 1;
        var limit = (int)(tolerance * 255);
        var points = MemoryMarshal.Cast<byte, uint>(Pixels);
        var others = MemoryMarshal.Cast<byte, uint>(other.Pixels);
        var different = 0;
        for (var i = 0; i < points.Length; i++)
        {
            if (points[i] != others[i] && Differs(points[i], others[i], limit)) different++;
        }

        return (double)different / points.Length;
    }

    private static bool Differs(uint one, uint other, int limit)
    {
        for (var shift = 0; shift < 24; shift += 8)
        {
            if (Math.Abs((int)((one >> shift) & 255) - (int)((other >> shift) & 255)) > limit) return true;
        }

        return false;
    }
}
