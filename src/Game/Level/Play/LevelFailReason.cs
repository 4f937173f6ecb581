namespace orvel.game;

/// <summary>Why an attempt at a level is lost.</summary>
public enum LevelFailReason
{
    None,
    OutOfMoves,

    /// <summary>A clock ran down.</summary>
    ClockTimeUp,
}
