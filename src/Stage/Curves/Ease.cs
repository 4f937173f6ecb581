namespace Stage;

/// <summary>How a change runs from its start to its end.</summary>
public enum Ease : byte
{
    Linear,

    /// <summary>Stays at the start and jumps at the end.</summary>
    Hold,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,

    /// <summary>Swings out before it goes.</summary>
    InBack,

    /// <summary>Goes too far and comes back.</summary>
    OutBack,
    InOutBack,
    InElastic,

    /// <summary>Swings round the end until it rests.</summary>
    OutElastic,
    InOutElastic,
    InBounce,

    /// <summary>Falls on the end and jumps a few times.</summary>
    OutBounce,
    InOutBounce,
}
