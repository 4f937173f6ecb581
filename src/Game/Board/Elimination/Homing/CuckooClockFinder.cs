namespace orvel.game;

/// <summary>Wants cuckoo clocks that the level still needs, first those about to go.</summary>
public sealed class CuckooClockFinder() : TargetFinder(COLLECT_TARGET)
{
    public override int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        if (cell is not { obstacle: null, element: { type: ElementType.CuckooClock } clock }) return -1;
        if (engine.level.CheckThenGetRemainNumOfTarget(ItemType.Element, (int)clock.type, clock.color) < 1) return -1;
        return clock.hp switch { 1 => Priority + 1, 2 => Priority, _ => -1 };
    }
}
