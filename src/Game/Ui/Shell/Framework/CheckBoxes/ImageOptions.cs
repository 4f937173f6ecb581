namespace OrvelCore;

/// <summary>How the picture of a check box looks in one of its states.</summary>
public record ImageOptions
{
    /// <summary>The ways in which a filled picture grows.</summary>
    public enum FillMethod
    {
        Horizontal,
        Vertical,
        Radial90,
        Radial180,
        Radial360,
    }

    public Color m_Color { get; init; } = Color.White;

    /// <summary>None draws it plainly.</summary>
    public ImageMaterial? m_Material { get; init; }

    public SpriteShape.Mode m_ImageType { get; init; } = SpriteShape.Mode.Sliced;

    public bool m_PreserveAspect { get; init; }

    public FillMethod m_FillMethod { get; init; }

    /// <summary>
    /// Where it begins: 0 is left, below or the lower left corner, and the others follow clockwise.
    /// </summary>
    public int m_FillOrigin { get; init; }

    public bool m_Clockwise { get; init; } = true;

    public float m_FillAmount { get; init; } = 0.5f;

    private SpriteShape.FillFrom From => (m_FillMethod, m_FillOrigin) switch
    {
        (FillMethod.Horizontal, 0) => SpriteShape.FillFrom.Left,
        (FillMethod.Horizontal, _) => SpriteShape.FillFrom.Right,
        (FillMethod.Vertical, 0) => SpriteShape.FillFrom.Bottom,
        (FillMethod.Vertical, _) => SpriteShape.FillFrom.Top,
        _ => m_Clockwise ? SpriteShape.FillFrom.Clockwise : SpriteShape.FillFrom.Counterclockwise,
    };

    public void SynchronousToImage(Image srcImage)
    {
        var material = m_Material ?? new();
        srcImage.Tint = m_Color;
        srcImage.Additive = material.Additive;
        srcImage.Grey = material.Grey;
        srcImage.Highlight = material.Highlight;
        srcImage.KeepsAspect = m_PreserveAspect;
        srcImage.Shape = new()
        {
            How = m_ImageType,
            From = From,
            Amount = m_FillAmount,
            Round = m_FillMethod switch
            {
                FillMethod.Radial90 => SpriteShape.Sector.Corner,
                FillMethod.Radial180 => SpriteShape.Sector.Side,
                _ => SpriteShape.Sector.Middle,
            },

            // Round the middle it is counted from the top.
            Turns = m_FillMethod == FillMethod.Radial360 ? m_FillOrigin + 2 : m_FillOrigin,
        };
    }
}
