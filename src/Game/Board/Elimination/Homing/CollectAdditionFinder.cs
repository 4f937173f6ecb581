namespace orvel.game;

/// <summary>Wants layers that the level still needs, where nothing lies over their piece.</summary>
public sealed class CollectAdditionFinder(bool isDynamic) : CollectFinder(isDynamic)
{
    protected override int CountNeeded(CellModel cell) => cell is { obstacle: null, addition: { } addition }
        ? engine.level.CheckThenGetRemainNumOfTarget(ItemType.Addition, (int)addition.type, ElementColor.None)
        : 0;
}
