namespace orvel.game;

/// <summary>The colour of a piece or of a target. Weight lists hold one weight for each colour from Red to Popcorn.</summary>
public enum ElementColor
{
    None = 0,
    Red = 1,
    Blue = 2,
    Green = 3,
    Yellow = 4,
    Purple = 5,
    Brown = 6,
    Pink = 7,
    MagicMirror = 8,
    AlternaterColor = 9,
    MushroomColor = 10,
    Popcorn = 11,
}
