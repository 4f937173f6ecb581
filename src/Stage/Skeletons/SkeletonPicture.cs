/*
 * Fits a sprite to its bone once, as a corner and two edges in the bone's pixels, so that
 * SkeletonMesh only has to take these through the bone's matrix.
 */
using System.Numerics;

namespace Stage;

/// <summary>A sprite as a skin hangs it on a bone.</summary>
public sealed class SkeletonPicture
{
    /// <summary>Rows of a picture that bends.</summary>
    public const int BendRows = 6;

    internal SkeletonPicture(string name, Sprite sprite, BonePose place, Color color)
    {
        Name = name;
        Sprite = sprite;
        Color = color;
        var bounds = sprite.Inner(sprite.Bounds);
        var toBone = place.ToParent();
        // Scaling comes first, so a width of 0.5 units becomes 50 pixels while the offset in
        // place, already in pixels, is left alone.
        toBone = Matrix3x2.CreateScale(100) * toBone;
        LowLeft = Vector2.Transform(new(bounds.X, bounds.Y), toBone);
        // Edges are directions, so the offset must not be added to them.
        Across = Vector2.TransformNormal(new(bounds.Width, 0), toBone);
        Up = Vector2.TransformNormal(new(0, bounds.Height), toBone);

        (TextureLow, TextureHigh) = QuadWriter.TextureCorners(sprite);
    }

    /// <summary>How slots call it.</summary>
    public string Name { get; }

    public Sprite Sprite { get; }

    public Color Color { get; }

    internal Vector2 LowLeft { get; }

    internal Vector2 Across { get; }

    internal Vector2 Up { get; }

    internal Vector2 TextureLow { get; }

    internal Vector2 TextureHigh { get; }
}
