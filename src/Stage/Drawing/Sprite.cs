using System.Numerics;

namespace Stage;

/// <summary>A part of a texture that is drawn as one picture.</summary>
/// <param name="Name">How code and content call it.</param>
/// <param name="Texture">Where its pixels are.</param>
/// <param name="Pixels">Its rectangle in pixels, counted from the lower left corner of the texture.</param>
/// <param name="Pivot">The point that stands on its object, as a share of its size; (0.5, 0.5) is the middle.</param>
/// <param name="PixelsPerUnit">How many of its pixels make one world unit.</param>
public sealed record Sprite(string Name, Texture Texture, Rect Pixels, Vector2 Pivot, float PixelsPerUnit = 100)
{
    /// <summary>A plain white area of one unit.</summary>
    public static Sprite White => World.Current.Drawing.White;

    /// <summary>A sprite for where nobody will look.</summary>
    public static Sprite Blank { get; } =
        new("blank", new Texture("blank", 1, 1, static () => new byte[4]), new(0, 0, 1, 1), default);

    /// <summary>The fixed rims of a nine-slice in pixels: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Empty rims in pixels that the texture leaves out: left, bottom, right, top. They count in its size.</summary>
    public Vector4 Trim { get; init; }

    /// <summary>
    /// Strips that hold all that is painted, where that is much less than its rectangle. Drawing only them saves time.
    /// </summary>
    public SpriteStrip[]? Outline { get; init; }

    public Vector2 Size => new Vector2(Pixels.Width + Trim.X + Trim.Z, Pixels.Height + Trim.Y + Trim.W) / PixelsPerUnit;

    /// <summary>Its corners round its pivot, in local units.</summary>
    public Rect Bounds => new(-Pivot.X * Size.X, -Pivot.Y * Size.Y, Size.X, Size.Y);

    /// <summary>The same without its empty rims, round its middle.</summary>
    public Sprite Painted => this with { Trim = default, Pivot = new(0.5f, 0.5f) };

    /// <summary>The part of a place that its pixels cover when the whole sprite fills it.</summary>
    public Rect Inner(Rect place)
    {
        if (Trim == default) return place;
        var pixel = place.Size / (Size * PixelsPerUnit);
        return new(place.X + (Trim.X * pixel.X), place.Y + (Trim.Y * pixel.Y), Pixels.Width * pixel.X, Pixels.Height * pixel.Y);
    }

    /// <summary>A part of it as a sprite of its own: a rectangle in units of its drawing, from the lower left corner.</summary>
    public Sprite Cut(string name, Rect part, Vector2 pivot)
    {
        var scale = PixelsPerUnit / 100;
        float x = Pixels.X - Trim.X + (part.X * scale), y = Pixels.Y - Trim.Y + (part.Y * scale);
        return new(name, Texture, new(x, y, part.Width * scale, part.Height * scale), pivot, PixelsPerUnit);
    }
}
