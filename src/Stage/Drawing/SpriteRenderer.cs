using System.Numerics;

namespace Stage;

/// <summary>Draws a sprite, its pivot standing on the object.</summary>
public sealed class SpriteRenderer : Renderer
{
    public SpriteRenderer()
    {
    }

    public SpriteRenderer(Sprite? sprite) => Sprite = sprite;

    public Sprite? Sprite { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>In local units; the sprite's own size where none is given.</summary>
    public Vector2? Size { get; set; }

    public SpriteShape Shape { get; set; }

    public override void Draw(DrawBrush brush)
    {
        if (Sprite == null) return;
        var toWorld = Object.ToWorld;
        if (FlipX) (toWorld.M11, toWorld.M12, toWorld.M13) = (-toWorld.M11, -toWorld.M12, -toWorld.M13);
        if (FlipY) (toWorld.M21, toWorld.M22, toWorld.M23) = (-toWorld.M21, -toWorld.M22, -toWorld.M23);
        var place = Sprite.Bounds;
        if (Size is { } size) place = new(-Sprite.Pivot.X * size.X, -Sprite.Pivot.Y * size.Y, size.X, size.Y);
        SpriteMesh.Draw(brush, Sprite, place, 1 / Sprite.PixelsPerUnit, Shape, toWorld, Color.White);
    }
}
