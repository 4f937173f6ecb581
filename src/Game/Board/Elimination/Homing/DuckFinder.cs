namespace orvel.game;

/// <summary>Wants what still covers a duck, while the level needs one.</summary>
public sealed class DuckFinder() : TargetFinder(COLLECT_TARGET)
{
    protected override bool Wants(CellModel cell) =>
        cell.collectionModel is { type: CollectionType.ToyDuck } duck && duck.cellPos.Contains(cell.pos)
        && engine.level.CheckThenGetRemainNumOfTarget(ItemType.Collection, (int)duck.type, ElementColor.None) > 0;
}
