namespace orvel.game;

/// <summary>What was found when the player's document was read.</summary>
public enum SaveState
{
    /// <summary>Nothing: a new player.</summary>
    New,
    Read,

    /// <summary>The last save was damaged and put aside; the one before it was read.</summary>
    Recovered,

    /// <summary>Nothing that could be read. What there was is put aside.</summary>
    Lost,
}
