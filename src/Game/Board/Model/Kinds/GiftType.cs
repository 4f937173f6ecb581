namespace orvel.game;

/// <summary>What a gift holds.</summary>
public enum GiftType
{
    None = 0,
    Item = 1,
    Bobm = 2,
    Fish = 3,
}
