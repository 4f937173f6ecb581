using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>Keeps the device's copy of textures, with all their smaller versions.</summary>
internal static class TextureUpload
{
    public static Texture2D Get(GraphicsDevice device, Texture texture)
    {
        if (texture.Device is Upload known && known.Version == texture.Version && known.Picture.GraphicsDevice == device && !known.Picture.IsDisposed)
            return known.Picture;

        var picture = (texture.Device as Upload)?.Picture;
        if (picture == null || picture.IsDisposed || picture.GraphicsDevice != device)
            picture = new Texture2D(device, texture.Width, texture.Height, true, SurfaceFormat.Color);
        texture.Device = new Upload(picture, texture.Version);
        Fill(picture, texture);
        texture.Release();
        return picture;
    }

    private static void Fill(Texture2D picture, Texture texture)
    {
        var pixels = texture.Pixels;
        int width = texture.Width, height = texture.Height;
        for (var level = 0; ; level++)
        {
            picture.SetData(level, null, pixels, 0, width * height * 4);
            if (width == 1 && height == 1) return;
            pixels = Half(pixels, width, height);
            width = Math.Max(1, width / 2);
            height = Math.Max(1, height / 2);
        }
    }

    private static byte[] Half(byte[] from, int width, int height)
    {
        int newWidth = Math.Max(1, width / 2), newHeight = Math.Max(1, height / 2);
        int right = width > 1 ? 4 : 0, below = height > 1 ? width * 4 : 0;
        var to = new byte[newWidth * newHeight * 4];
        for (var y = 0; y < newHeight; y++)
        {
            var source = y * 2 * width * 4;
            var target = y * newWidth * 4;
            for (var x = 0; x < newWidth; x++, source += 8, target += 4)
            {
                for (var part = 0; part < 4; part++)
                {
                    var at = source + part;
                    to[target + part] = (byte)((from[at] + from[at + right] + from[at + below] + from[at + below + right] + 2) / 4);
                }
            }
        }

        return to;
    }

    private sealed record Upload(Texture2D Picture, int Version);
}
