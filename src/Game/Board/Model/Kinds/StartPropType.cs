namespace orvel.game;

/// <summary>Boosters chosen before a level.</summary>
public enum StartPropType
{
    None = 0,
    Stripe = 1,
    Square = 2,
    ColorBomb = 3,
    /// <summary>The number of kinds.</summary>
    Count = 4,
}
