namespace orvel.game;

/// <summary>Why a scene was started.</summary>
[Flags]
public enum CutsceneStartType
{
    None = 0,
    Task = 1,
    Event = 2,
    Tutor = 4,

    /// <summary>These take the screen, one at a time.</summary>
    Block = Task | Event | Tutor,

    /// <summary>Somebody has arrived at a point.</summary>
    Point = 8,

    /// <summary>Answers a click, or goes with a line of a dialogue.</summary>
    Feedback = 16,

    /// <summary>Follows another scene.</summary>
    MapNext = 256,
    OtherNoBlock = 65536,
}
