namespace orvel.game;

/// <summary>The picture in a bar.</summary>
public static class BarFill
{
    /// <summary>A picture that can be filled is; any other is stretched from its left edge.</summary>
    public static void FillTo(this Image fill, float share)
    {
        share = Math.Clamp(share, 0, 1);
        if (fill.Shape.How == SpriteShape.Mode.Filled) fill.FillAmount = share;
        else fill.Rect.AnchorMax = fill.Rect.AnchorMax with { X = share };
        fill.Enabled = share > 0;
    }
}
