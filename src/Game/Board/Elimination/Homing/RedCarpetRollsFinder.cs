namespace orvel.game;

/// <summary>Wants carpet rolls, less so once carpet lies on the board.</summary>
public sealed class RedCarpetRollsFinder() : TargetFinder(COLLECT_TARGET)
{
    private bool _hasCarpet;

    public override void Setup() => _hasCarpet = engine.ActiveCells().Any(RedCarpetModel.VerifyFilter);

    public override int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        if (!ElementModel.VerifyRedCarpetRollsFilter(cell)) return -1;
        return _hasCarpet ? Priority - 10 : Priority;
    }
}
