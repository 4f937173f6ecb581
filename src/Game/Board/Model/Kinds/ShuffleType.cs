namespace orvel.game;

/// <summary>Which pieces a reshuffle may move. It also decides which cells count as swappable meanwhile.</summary>
public enum ShuffleType
{
    Normal = 0,
    ContainCellsUnderCurtains = 1,
}
