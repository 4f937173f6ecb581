namespace orvel.game;

/// <summary>Repeats the sprite of its object as often as the object is scaled, in place of stretching it.</summary>
public sealed class SpriteTile : Component
{
    /// <summary>The size of one tile in pixels; the sprite's own where either is 0.</summary>
    public int PrimitiveSizeX { get; set; }

    public int PrimitiveSizeY { get; set; }

    /// <summary>In tiles.</summary>
    public Vector2 Offset { get; set; }

    protected override void OnFirstFrame()
    {
        if (GetComponent<SpriteRenderer>() is not { Sprite: { } sprite } renderer) return;
        var repeat = new Vector2(Object.LocalScale.X, Object.LocalScale.Y);
        if (PrimitiveSizeX != 0 && PrimitiveSizeY != 0)
            repeat *= sprite.Size * sprite.PixelsPerUnit / new Vector2(PrimitiveSizeX, PrimitiveSizeY);
        renderer.Tiles = new(Offset.X, Offset.Y, repeat.X, repeat.Y);
    }
}
