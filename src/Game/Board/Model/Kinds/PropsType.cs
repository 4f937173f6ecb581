namespace orvel.game;

/// <summary>Boosters used during a level.</summary>
public enum PropsType
{
    None = 0,
    Spoon = 1,
    Cross = 2,
    ColorBomb = 3,
    Add5Moves = 4,
    /// <summary>The number of kinds.</summary>
    Count = 5,
}
