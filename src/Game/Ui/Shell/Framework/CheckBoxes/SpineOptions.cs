namespace OrvelCore;

/// <summary>How the skeleton of a check box plays in one of its states.</summary>
public sealed record SpineOptions
{
    public Color m_Color { get; init; } = Color.White;

    public bool m_Loop { get; init; } = true;

    public float m_TimeScale { get; init; } = 1;

    /// <summary>True plays on while the world's time stands still.</summary>
    public bool m_UnScaleTime { get; init; }

    /// <summary>True holds the pose.</summary>
    public bool m_Freeze { get; init; }
}
