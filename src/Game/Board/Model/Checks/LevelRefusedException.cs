namespace orvel.game;

/// <summary>Why a level cannot be played, and where in it the fault lies.</summary>
public sealed class LevelRefusedException(string message, int? seed, int row = -1) : Exception(message)
{
    /// <summary>The place of the seed in its list; none where the targets are at fault.</summary>
    public int? Seed { get; } = seed;

    /// <summary>The row of the cell, or -1.</summary>
    public int Row { get; } = row;
}
