namespace orvel.game;

/// <summary>What coins were spent on.</summary>
public enum UseCashSourceType
{
    Cheat = -1,
    PropBuy,
    EnergyBuy,
    AddFiveMoves,
    BuildingSpeedUp,
    ChangeSkin,
    BuyStar,
    Dailybonus,
    BeachActivityEnergyBuy,
}
