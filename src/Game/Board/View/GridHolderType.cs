namespace orvel.game;

/// <summary>The layers of a board on screen, from back to front. Each lies a unit before the one below it.</summary>
public enum GridHolderType
{
    None = -1,
    Tiles = 1,
    Conveyors = 2,
    Collection = 3,
    DyeRug = 4,
    Road = 5,
    Jams = 6,
    Addition = 7,
    RedCarpet = 8,
    Elements = 9,
    Foams = 10,
    Obstacles = 11,
    Locks = 12,
    Borders = 13,
    Guides = 14,
    OutElements = 15,
    GridEffects = 16,
    Curtains = 17,
    EditRuleShow = 18,
    TutorTileMasked = 19,
}
