namespace orvel.game;

/// <summary>Wants what a target of the level still needs; with the dynamic flag, the more the more is needed.</summary>
public abstract class CollectFinder(bool isDynamic) : TargetFinder(COLLECT_TARGET)
{
    private const int MostNeeded = 99;

    public override int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        var needed = CountNeeded(cell);
        if (needed < 1) return -1;
        return isDynamic ? Priority + Math.Min(needed, MostNeeded) : Priority;
    }

    /// <summary>How many more of the cell's item the level needs.</summary>
    protected abstract int CountNeeded(CellModel cell);
}
