namespace OrvelCore;

/// <summary>How the picture of a check box looks in one of its states.</summary>
public sealed record ImageOptions
{
    public Color m_Color { get; init; } = Color.White;

    public SpriteShape.Mode m_ImageType { get; init; } = SpriteShape.Mode.Sliced;

    public bool m_PreserveAspect { get; init; }

    /// <summary>From which side, or which way round, a filled picture grows.</summary>
    public SpriteShape.FillFrom m_FillMethod { get; init; }

    public float m_FillAmount { get; init; } = 0.5f;

    public void SynchronousToImage(Image srcImage)
    {
        srcImage.Tint = m_Color;
        srcImage.KeepsAspect = m_PreserveAspect;
        srcImage.Shape = new() { How = m_ImageType, From = m_FillMethod, Amount = m_FillAmount };
    }
}
