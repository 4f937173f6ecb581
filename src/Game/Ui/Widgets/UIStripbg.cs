namespace orvel.game;

/// <summary>
/// Fills its rectangle with one large strip of a pattern, which can be pushed along and comes in again at the other end.
/// </summary>
public sealed class UIStripbg : Graphic
{
    public required Sprite strip { get; set; }

    /// <summary>The least that a strip measures; it is never smaller than the rectangle.</summary>
    public int stripWidth { get; set; } = -1;

    public int stripHeight { get; set; } = -1;

    public int stripOffsetX { get; set; }

    public int stripOffsetY { get; set; }

    private Vector2 StripSize => Vector2.Max(Rect.Size, new(stripWidth, stripHeight));

    /// <summary>Where in the strip a point of the rectangle lies, from 0 to 1 each way. Whole numbers stay as they are.</summary>
    public Vector2 PositionInStrip(Vector2 point)
    {
        var size = StripSize;
        return new(Wrap(((point.X + (stripOffsetX % size.X)) / size.X) + 0.5f),
            Wrap(((point.Y + (stripOffsetY % size.Y)) / size.Y) + 0.5f));

        static float Wrap(float share) => share == MathF.Floor(share) ? share : share - MathF.Floor(share);
    }

    public override void Draw(DrawBrush brush)
    {
        var place = Object.GetUiRect().Rect;
        var size = StripSize;
        var offset = new Vector2(stripOffsetX % size.X, stripOffsetY % size.Y);
        foreach (var (col, row) in from col in Enumerable.Range(-1, 3) from row in Enumerable.Range(-1, 3) select (col, row))
        {
            var whole = Stage.Rect.Around(place.Center + (size * new Vector2(col, row)) - offset, size);
            var part = whole.Cut(place);
            if (part.Width <= 0 || part.Height <= 0) continue;
            var scale = strip.Pixels.Size / size;
            var from = (new Vector2(part.X, part.Y) - new Vector2(whole.X, whole.Y)) * scale;
            var pixels = new Rect(strip.Pixels.X + from.X, strip.Pixels.Y + from.Y, part.Width * scale.X, part.Height * scale.Y);
            brush.Quad(strip.Texture, pixels, part, Object.ToWorld, Color.White);
        }
    }
}
