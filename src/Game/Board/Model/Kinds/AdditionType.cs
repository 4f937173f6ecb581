namespace orvel.game;

/// <summary>What lies under a piece.</summary>
public enum AdditionType
{
    None = 0,
    IceLayer = 1,
    Honey = 2,
    Cloud = 3,
    Tiles = 4,
    RedCarpet = 5,
}
