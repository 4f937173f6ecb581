namespace orvel.game;

/// <summary>Where the attempt at a level stands.</summary>
public enum LevelPlayStep
{
    None = 0,

    /// <summary>The opening, before the player may swap.</summary>
    Start = 1,
    Playing = 2,

    /// <summary>All targets are met and the moves left over turn into special pieces.</summary>
    JammingTime = 3,
    Ended = 4,
}
