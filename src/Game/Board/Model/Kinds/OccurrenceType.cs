namespace orvel.game;

/// <summary>Whether a collection takes part in the random choice of collections.</summary>
public enum OccurrenceType
{
    Possible = 0,
    Inevitable = 1,
    Impossible = 2,
}
