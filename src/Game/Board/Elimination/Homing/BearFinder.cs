namespace orvel.game;

/// <summary>Wants boxes with an antique in them, first those about to open.</summary>
public sealed class BearFinder() : TargetFinder(COLLECT_TARGET)
{
    public override int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        if (cell is not { element: { isAntiqueBox: true } box, collectionModel.type: CollectionType.Antique }) return -1;
        return box.hp == 1 ? Priority : Priority - 1;
    }
}
