namespace orvel.game;

/// <summary>The parts of a match. Together they name its shape.</summary>
[Flags]
public enum MatchType
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
    Foursquare = 4,
}
