namespace Velkit.Actions;

/// <summary>How a sequence repeats.</summary>
public enum LoopType
{
    /// <summary>Jumps back and plays the same again.</summary>
    Restart,

    /// <summary>Plays back and forth.</summary>
    Yoyo,

    /// <summary>Goes on from where the last round ended.</summary>
    Incremental,
}
