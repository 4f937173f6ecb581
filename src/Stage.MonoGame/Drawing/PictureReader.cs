/*
 * Decodes an image file held in memory into a texture of premultiplied RGBA pixels, or gives null
 * if it can't.
 */
using SkiaSharp;

namespace Stage.MonoGame;

/// <summary>Reads PNG, JPEG and WebP.</summary>
public sealed class PictureReader : IPictureReader
{
    private const int LongestSide = 4096;

    public Texture? Read(string name, byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        // The size comes from the header, so too large a picture is refused before its pixels take
        // memory.
        if (codec is not { Info: { Width: > 0 and <= LongestSide, Height: > 0 and <= LongestSide } info }) return null;
        using var bitmap = SKBitmap.Decode(codec, new(info.Width, info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        return bitmap?.Bytes is { } pixels ? new(name, info.Width, info.Height, () => pixels) : null;
    }
}
