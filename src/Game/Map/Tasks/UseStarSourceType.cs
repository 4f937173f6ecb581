namespace orvel.game;

/// <summary>What stars were spent on.</summary>
public enum UseStarSourceType
{
    Cheat = -1,
    Task,
    Dailybonus,
}
