namespace orvel.game;

/// <summary>What hides in the board and is set free by clearing what covers it.</summary>
public enum CollectionType
{
    None = 0,
    ToyUnicorn = 1,
    ToyDuck = 2,
    Mice = 3,
    Antique = 4,
    Bear = 101,
}
