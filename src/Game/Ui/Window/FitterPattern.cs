namespace orvel.game;

/// <summary>How a background is fitted to what the camera sees.</summary>
public enum FitterPattern
{
    /// <summary>As <see cref="Width"/>.</summary>
    Default,

    /// <summary>Both ways, out of its proportions.</summary>
    Full,
    Width,
    Height,

    /// <summary>All of it is seen.</summary>
    Min,

    /// <summary>It leaves no gap.</summary>
    Max,
}
