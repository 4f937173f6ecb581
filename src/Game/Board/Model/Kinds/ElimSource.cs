namespace orvel.game;

/// <summary>What hit a cell or an item. One hit may carry several.</summary>
[Flags]
public enum ElimSource
{
    None = 0,
    Undefined = 1,
    Match = 2,
    /// <summary>A match beside it.</summary>
    Side = 4,
    Bomb = 8,
    FireWork = 16,
    Spoon = 32,
    ColorBomb = 64,
    Umbrella = 128,
    Lawnmower = 256,
}
