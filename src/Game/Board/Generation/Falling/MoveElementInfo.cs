namespace orvel.game;

/// <summary>One planned step of a fall. A slide comes diagonally from beside the stream, a new piece from a generator.</summary>
public readonly record struct MoveElementInfo(
    ElementModel element, CellModel targetCell, Vector2 direction, bool isFlank = false, CellModel? generatorCell = null)
{
    public override string ToString() =>
        $"[ElementMoveInfo: type={element.type}, color={element.color}, ({element.row},{element.col}) -> "
        + $"({targetCell.row},{targetCell.col}), direction={direction}, isFlank={isFlank}]";
}
