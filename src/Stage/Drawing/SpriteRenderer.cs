/*
 * Turns a sprite into quads around its object's position. Draw settles the matrix and the place
 * first, then takes one of three paths: a given Tiles goes to DrawTiles, an outlined sprite in
 * plain shape goes to the brush as strips, and the rest goes to SpriteMesh. Tiles wins over Shape
 * when both are set.
 */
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

    /// <summary>In local units; the sprite's own size where none is given.</summary>
    public Vector2? Size { get; set; }

    public SpriteShape Shape { get; set; }

    /// <summary>
    /// The part of an endless carpet of this sprite that fills its place, counted in sprites. None draws it in its shape.
    /// </summary>
    public Rect? Tiles { get; set; }

    public override void Draw(DrawBrush brush)
    {
        if (Sprite == null) return;
        var toWorld = Object.ToWorld;
        if (FlipX)
        {
            // Negating the matrix's first row mirrors local x; the translation sits in the fourth
            // row, so the pivot stays put.
            toWorld.M11 = -toWorld.M11;
            toWorld.M12 = -toWorld.M12;
            toWorld.M13 = -toWorld.M13;
        }
        var place = Sprite.Bounds;
        if (Size is { } size) place = new(-Sprite.Pivot.X * size.X, -Sprite.Pivot.Y * size.Y, size.X, size.Y);
        if (Tiles is { } tiles) DrawTiles(brush, Sprite, place, tiles, toWorld);
        else if (Sprite.Outline != null && Shape == default && toWorld.M12 == 0 && toWorld.M21 == 0)
        {
            // Strips are used only while the matrix doesn't mix x and y; a sprite turned in the
            // plane goes through SpriteMesh.
            brush.Outlined(Sprite, place, toWorld);
        }
        else
        {
            SpriteMesh.Draw(brush, Sprite, place, 1 / Sprite.PixelsPerUnit, Shape, toWorld, Color.White);
        }
    }

    private static void DrawTiles(DrawBrush brush, Sprite sprite, Rect place, Rect tiles, in Matrix4x4 toWorld)
    {
        // Local size of one whole tile: a place 4 wide that shows 2 tiles gives 2.
        var size = place.Size / tiles.Size;
        var pixels = sprite.Pixels;
        // Starts at the whole tile that holds the lower edge, which may be partly hidden.
        for (var row = MathF.Floor(tiles.Y); row < tiles.Top; row++)
        {
            for (var column = MathF.Floor(tiles.X); column < tiles.Right; column++)
            {
                // With tiles from 0.5 to 1.5, column 0 shows its right half and column 1 its left
                // half, each filling half the place.
                var seen = tiles.Cut(new(column, row, 1, 1));
                brush.Quad(
                    sprite.Texture,
                    new(pixels.X + ((seen.X - column) * pixels.Width), pixels.Y + ((seen.Y - row) * pixels.Height),
                        seen.Width * pixels.Width, seen.Height * pixels.Height),
                    new(place.X + ((seen.X - tiles.X) * size.X), place.Y + ((seen.Y - tiles.Y) * size.Y),
                        seen.Width * size.X, seen.Height * size.Y),
                    toWorld,
                    Color.White);
            }
        }
    }
}
