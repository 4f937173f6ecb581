namespace orvel.game;

/// <summary>Wants pieces that the level still needs. A marked one also counts as plain.</summary>
public sealed class CollectElementFinder(bool isDynamic) : CollectFinder(isDynamic)
{
    protected override int CountNeeded(CellModel cell)
    {
        if (cell is not { obstacle: null, element: { } piece }) return 0;
        var needed = engine.level.CheckThenGetRemainNumOfTarget(ItemType.Element, (int)piece.type, piece.color);
        return needed < 1 && piece.isMarkedJelly
            ? engine.level.CheckThenGetRemainNumOfTarget(ItemType.Element, (int)ElementType.Jelly, piece.color)
            : needed;
    }
}
