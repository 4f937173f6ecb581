using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Stage.MonoGame;

/// <summary>Keeps the device's copy of textures, with all their smaller versions.</summary>
internal static class TextureUpload
{
    /// <summary>A change brings this many rows along, so that the smaller versions come out even.</summary>
    private const int Band = 64;

    /// <summary>Few are unpacked ahead of the one that is sent: all at once, a whole map would be in memory twice.</summary>
    public static void SendAll(GraphicsDevice device, Texture[] textures)
    {
        const int Ahead = 2;
        for (var i = -Ahead; i < textures.Length; i++)
        {
            if (i + Ahead < textures.Length) textures[i + Ahead].Prepare();
            if (i >= 0) Get(device, textures[i]);
        }
    }

    public static Texture2D Get(GraphicsDevice device, Texture texture)
    {
        if (texture.Device is Upload known
            && known.Version == texture.Version
            && known.Picture.GraphicsDevice == device
            && !known.Picture.IsDisposed)
            return known.Picture;

        var (from, to) = texture.TakeChanged();
        var picture = (texture.Device as Upload)?.Picture;
        if (picture == null || picture.IsDisposed || picture.GraphicsDevice != device)
        {
            picture = new Texture2D(device, texture.Width, texture.Height, true, SurfaceFormat.Color);
            from = 0;
            to = texture.Height;
        }

        texture.Device = new Upload(picture, texture.Version);
        if (texture.Height % Band == 0) Fill(picture, texture, from / Band * Band, (to + Band - 1) / Band * Band);
        else Fill(picture, texture, 0, texture.Height);
        texture.Release();
        return picture;
    }

    /// <summary>Takes over what another thread has sent.</summary>
    public static void Keep(Texture texture, Texture2D picture, int version)
    {
        texture.Device = new Upload(picture, version);
        texture.Release();
    }

    /// <summary>
    /// Each pixel is the mean of four. Red and blue are worked out at once, and green with alpha. Both may be one.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Half(ReadOnlySpan<byte> from, Span<byte> to, int width, int height)
    {
        const uint EverySecond = 0x00FF00FF, Rounding = 0x00020002;
        int newWidth = Math.Max(1, width / 2), newHeight = Math.Max(1, height / 2);
        int right = width > 1 ? 1 : 0, below = height > 1 ? width : 0;
        var source = MemoryMarshal.Cast<byte, uint>(from);
        var target = MemoryMarshal.Cast<byte, uint>(to);
        for (var y = 0; y < newHeight; y++)
        {
            for (var x = 0; x < newWidth; x++)
            {
                var at = (y * 2 * width) + (x * 2);
                uint a = source[at], b = source[at + right], c = source[at + below], d = source[at + below + right];
                var some = (a & EverySecond) + (b & EverySecond) + (c & EverySecond) + (d & EverySecond) + Rounding;
                var others =
                    ((a >> 8) & EverySecond) + ((b >> 8) & EverySecond)
                        + ((c >> 8) & EverySecond) + ((d >> 8) & EverySecond) + Rounding;
                target[(y * newWidth) + x] = ((some >> 2) & EverySecond) | (((others >> 2) & EverySecond) << 8);
            }
        }
    }

    /// <summary>Sends some rows, and what becomes of them in the smaller versions.</summary>
    private static void Fill(Texture2D picture, Texture texture, int from, int to)
    {
        int width = texture.Width, height = to - from;
        var isWhole = height == texture.Height;

        // They shrink where they are, and the texture keeps its own.
        var pixels = ArrayPool<byte>.Shared.Rent(width * height * 4);
        var all = texture.Pixels;
        using (all.Pin()) all.Span.Slice(from * width * 4, width * height * 4).CopyTo(pixels);
        for (var level = 0; ; level++)
        {
            picture.SetData(level, new Rectangle(0, from >> level, width, height), pixels, 0, width * height * 4);
            if ((width == 1 && height == 1) || (!isWhole && Band >> level == 1)) break;
            Half(pixels, pixels, width, height);
            width = Math.Max(1, width / 2);
            height = Math.Max(1, height / 2);
        }

        ArrayPool<byte>.Shared.Return(pixels);
    }

    private sealed record Upload(Texture2D Picture, int Version) : IDisposable
    {
        public void Dispose() => Picture.Dispose();
    }
}
