/*
 * Supplies CollectFinder with the remaining count for the cell's obstacle type; a cell without an
 * obstacle counts 0, which becomes priority -1.
 */
namespace orvel.game;

/// <summary>Wants obstacles that the level still needs.</summary>
public sealed class CollectObstacleFinder(bool isDynamic) : CollectFinder(isDynamic)
{
    protected override int CountNeeded(CellModel cell) => cell.obstacle is { } obstacle
        ? engine.level.CheckThenGetRemainNumOfTarget(ItemType.Obstacle, (int)obstacle.type, ElementColor.None)
        : 0;
}
