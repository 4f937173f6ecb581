namespace Stage;

/// <summary>What a timeline is doing.</summary>
public enum TimelineState
{
    Inactive,
    Playing,
    Paused,

    /// <summary>Items fire as time jumps over them; none of them waits.</summary>
    Skipping,

    /// <summary>The same, on the way to the end state of a scene that was seen before.</summary>
    Replaying,
}
