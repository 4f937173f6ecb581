namespace orvel.game;

/// <summary>Wants popcorn buckets, less so while there is popcorn on the board.</summary>
public sealed class PopcornBucketFinder() : TargetFinder(COLLECT_TARGET)
{
    private bool _hasPopcorn;

    public override void Setup() => _hasPopcorn =
        engine.ActiveCells().Any(cell => cell.element is { IsJellyOrMarkedJelly: true, color: ElementColor.Purple });

    public override int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        if (cell.element is not { type: ElementType.PopcornBucket }) return -1;
        return _hasPopcorn ? Priority - 1 : Priority;
    }
}
