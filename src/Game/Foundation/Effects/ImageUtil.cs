using System.Buffers.Binary;

namespace Velkit.Utils;

/// <summary>Sizes of pictures, and smaller pictures made of them.</summary>
public static class ImageUtil
{
    private const int Channels = 4;

    private static ReadOnlySpan<byte> Png => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];

    /// <summary>Makes an image as large as its sprite, also one that was stretched over its parent.</summary>
    public static void SetSizeAsSpriteNativeSize(Image? image)
    {
        if (!image.Exists() || image.Sprite == null) return;
        image.Rect.AnchorMax = image.Rect.AnchorMin;
        image.SetNativeSize();
    }

    public static void SetImageWithSpriteNativeSize(Image? image, Sprite? sprite)
    {
        image?.Sprite = sprite;
        SetSizeAsSpriteNativeSize(image);
    }

    /// <summary>
    /// Reads the size from the head of a PNG, JPEG or GIF file. False for any other, and for one that is missing or too
    /// short.
    /// </summary>
    public static bool GetImageSize(string imgPath, out int width, out int height)
    {
        width = 0;
        height = 0;
        if (!File.Exists(imgPath)) return false;
        using var file = File.OpenRead(imgPath);
        Span<byte> head = stackalloc byte[25];
        head = head[..file.ReadAtLeast(head, head.Length, false)];
        if (head.StartsWith(Png) && head.Length > 24)
        {
            width = BinaryPrimitives.ReadInt32BigEndian(head[16..]);
            height = BinaryPrimitives.ReadInt32BigEndian(head[20..]);
        }
        else if (head.StartsWith("GIF"u8) && head.Length > 10)
        {
            width = BinaryPrimitives.ReadUInt16LittleEndian(head[6..]);
            height = BinaryPrimitives.ReadUInt16LittleEndian(head[8..]);
        }
        else
            return head is [0xFF, 0xD8, 0xFF, ..] && FindJpegFrame(file, ref width, ref height);
        return true;
    }

    /// <summary>Each new pixel is the average of the area that it covers. The texture itself where its size would stay.</summary>
    public static Texture ScaleTexture2D(Texture srcTex, float wScale, float hScale)
    {
        var width = (int)Math.Round(srcTex.Width * wScale);
        var height = (int)Math.Round(srcTex.Height * hScale);
        if (width == srcTex.Width && height == srcTex.Height) return srcTex;
        var source = srcTex.Pixels.ToArray();
        var columns = Footprints(srcTex.Width, width);
        var rows = Footprints(srcTex.Height, height);
        return Paint(srcTex, width, height, (x, y, channel) => (byte)Math.Round(rows[y].Sum(row =>
            row.Share * columns[x].Sum(column => column.Share * source[At(srcTex, column.Index, row.Index, channel)]))));
    }

    /// <summary>
    /// Cuts the empty rims off, or as much on both sides as the narrower one has. An empty texture stays as it is.
    /// </summary>
    public static Texture TrimTexture2D(Texture srcTex, bool symmetric)
    {
        var source = srcTex.Pixels.ToArray();
        var left = int.MaxValue;
        var right = int.MaxValue;
        var top = int.MaxValue;
        var bottom = int.MaxValue;
        for (var i = 0; i < srcTex.Width * srcTex.Height; i++)
        {
            if (source[(i * Channels) + 3] == 0) continue;
            var (y, x) = Math.DivRem(i, srcTex.Width);
            left = Math.Min(left, x);
            right = Math.Min(right, srcTex.Width - 1 - x);
            top = Math.Min(top, y);
            bottom = Math.Min(bottom, srcTex.Height - 1 - y);
        }

        if (left == int.MaxValue) return srcTex;
        if (symmetric)
        {
            left = right = Math.Min(left, right);
            top = bottom = Math.Min(top, bottom);
        }

        return Paint(srcTex, srcTex.Width - left - right, srcTex.Height - top - bottom,
            (x, y, channel) => source[At(srcTex, left + x, top + y, channel)]);
    }

    private static bool FindJpegFrame(FileStream file, ref int width, ref int height)
    {
        int Word() => (file.ReadByte() << 8) | file.ReadByte();
        file.Position = 2;
        for (int sign; (sign = file.ReadByte()) >= 0;)
        {
            if (sign != 0xFF) continue;
            var marker = file.ReadByte();
            if (marker is 0xD9 or 0xDA || file.Position + 7 > file.Length) break;
            var length = Word();
            if (marker is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC))
            {
                file.Position++;
                height = Word();
                width = Word();
                return true;
            }

            file.Position += Math.Max(0, length - 2);
        }

        return false;
    }

    /// <summary>For each new pixel of a line, the old ones under it and their shares.</summary>
    private static (int Index, double Share)[][] Footprints(int before, int after) =>
        [.. Enumerable.Range(0, after).Select(pixel => Footprint(1.0 * pixel * before / after, (pixel + 1.0) * before / after))];

    private static (int Index, double Share)[] Footprint(double from, double to) =>
    [
        .. Enumerable.Range((int)from, (int)Math.Ceiling(to) - (int)from)
            .Select(index => (index, (Math.Min(index + 1, to) - Math.Max(index, from)) / (to - from))),
    ];

    private static int At(Texture texture, int x, int y, int channel) => (((y * texture.Width) + x) * Channels) + channel;

    private static Texture Paint(Texture source, int width, int height, Func<int, int, int, byte> valueAt)
    {
        var pixels = new byte[width * height * Channels];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = valueAt(i / Channels % width, i / Channels / width, i % Channels);
        return new(source.Name, width, height, () => pixels);
    }
}
