namespace Stage;

/// <summary>
/// An upright strip of a sprite outside which nothing is painted. All numbers are shares of the sprite's pixels, from their lower
/// left corner.
/// </summary>
public readonly record struct SpriteStrip(float Left, float Right, float LowLeft, float LowRight, float HighLeft, float HighRight)
{
    /// <summary>Its share of the whole rectangle.</summary>
    public float Area => (Right - Left) * (HighLeft + HighRight - LowLeft - LowRight) / 2;
}
