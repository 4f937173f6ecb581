using System.Numerics;

namespace Stage;

/// <summary>A picture in a rectangle; without a sprite a plain area.</summary>
public sealed class Image : Graphic, ILayoutContent
{
    private Sprite? _sprite;

    public Image()
    {
    }

    public Image(Sprite? sprite) => Sprite = sprite;

    /// <summary>Sprites with rims are drawn as nine-slices unless the shape says otherwise.</summary>
    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value) return;
            _sprite = value;
            AskForLayout();
        }
    }

    public SpriteShape Shape { get; set; }

    /// <summary>How much of it is there, from 0 to 1, while its shape is filled.</summary>
    public float FillAmount
    {
        get => Shape.Amount;
        set => Shape = Shape with { Amount = value };
    }

    /// <summary>True keeps the sprite's proportions and leaves the rest of the rectangle free.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>How large the pixels of rims and tiles are drawn.</summary>
    public float PixelScale { get; set; } = 1;

    /// <summary>The sprite's own size in canvas units.</summary>
    public Vector2 NativeSize => _sprite == null ? default : _sprite.Size * 100;

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public Image SetNativeSize()
    {
        if (_sprite != null) Rect.Size = NativeSize;
        return this;
    }

    public LayoutSize Measure(int axis) => new(0, NativeSize[axis]);

    public override void Draw(DrawBrush brush)
    {
        var place = Object.UiRect!.Rect;
        if (_sprite == null)
        {
            brush.Quad(Sprite.White, place, Object.ToWorld, Color.White);
            return;
        }

        if (KeepsAspect)
        {
            var scale = Math.Min(place.Width / _sprite.Size.X, place.Height / _sprite.Size.Y);
            place = Stage.Rect.Around(place.Center, _sprite.Size * scale);
        }

        var shape = Shape.How == SpriteShape.Mode.Simple && _sprite.Border != default ? SpriteShape.Sliced : Shape;
        SpriteMesh.Draw(brush, _sprite, place, 100 / _sprite.PixelsPerUnit * PixelScale, shape, Object.ToWorld, Color.White);
    }
}
