namespace orvel.game;

/// <summary>
/// A mushroom leaves two little ones: at its sides, then behind it as seen from the hit, and last in its own cell.
/// </summary>
public sealed class MushroomSplitCmd(CellModel originCell, CellModel sourceCell) : BaseCommand
{
    private const int Offspring = 2, MovesToGrow = 2;

    public override string ToString() => "MushroomSplitCmd";

    public override void Start()
    {
        var dRow = sourceCell.row - originCell.row;
        var dCol = sourceCell.col - originCell.col;
        GridPosition[] around =
            [originCell.pos.Add(-dCol, dRow), originCell.pos.Add(dCol, -dRow), originCell.pos.Add(-dRow, -dCol)];
        var pieces = around.Select(place => engine.grid.GetCellAt(place)?.element)
            .Where(piece => piece is { isJelly: true, isMovable: true }).Append(originCell.element);
        foreach (var piece in pieces.OfType<ElementModel>().Take(Offspring).ToList())
            engine.ReplaceElement(piece, new(ElementType.Mushroom, MovesToGrow), true, true);
    }

    public override void Update(float deltaTime) => Done();
}
