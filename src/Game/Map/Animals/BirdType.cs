namespace orvel.game;

/// <summary>The kinds of bird. The sparrows live here; the others come with bonus levels. Saves hold these numbers.</summary>
public enum BirdType
{
    GraySparrow,
    BlueSparrow,
    YellowSparrow,
    BlackMagpie,
    WhiteHomer,
    Flamingo,
    Peacock,
    BaldEagle,
}
