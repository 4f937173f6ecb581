namespace orvel.game;

/// <summary>Sub type of a special piece.</summary>
public enum BombType
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
    Square = 3,
    Color = 4,
    Dye = 5,
    Cross = 6,
    EightDirection = 7,
    BigBomb2x2 = 8,
}
