namespace orvel.game;

/// <summary>The layer an eliminated or targeted item belongs to.</summary>
public enum ItemType
{
    None = 0,
    Collection = 1,
    Addition = 2,
    Element = 3,
    Obstacle = 4,
    OutElement = 5,
    Jam = 7,
}
