using System.Numerics;

namespace Stage;

/// <summary>Pictures of the screen, for showing them in the game.</summary>
public sealed class Snapshots
{
    /// <summary>
    /// Draws the world in a width and a height, four bytes a point and the top row first. Set by whatever shows the world.
    /// </summary>
    public Func<int, int, byte[]>? Paint { get; set; }

    /// <summary>Gives a picture's memory back.</summary>
    public static void Free(Sprite picture)
    {
        (picture.Texture.Device as IDisposable)?.Dispose();
        picture.Texture.Device = null;
    }

    /// <summary>None where nothing draws.</summary>
    public Sprite? Take()
    {
        var width = World.Current.Screen.Width;
        var height = World.Current.Screen.Height;
        if (Paint?.Invoke(width, height) is not { } pixels) return null;
        for (var alpha = 3; alpha < pixels.Length; alpha += 4) pixels[alpha] = byte.MaxValue;
        return new("snapshot", new("snapshot", width, height, () => pixels), new(0, 0, width, height), new Vector2(0.5f));
    }
}
