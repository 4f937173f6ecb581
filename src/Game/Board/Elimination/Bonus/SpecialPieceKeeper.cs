namespace orvel.game;

/// <summary>Chooses where the special pieces of one part of the board go on the next.</summary>
public sealed class SpecialPieceKeeper(GridModel gridModel, UnMatchHandler unmatcher)
{
    /// <summary>Which cell's piece goes to which cell: the best pieces first, as many as there is room for.</summary>
    public List<(CellModel From, CellModel To)> GetKeepDictionary(GridRange fromRange, GridRange toRange)
    {
        List<(CellModel From, CellModel To)> kept = [];
        var targets = GetReplaceableCells(toRange);
        foreach (var cell in GetSpecialPiecesToKeep(fromRange, toRange))
        {
            var index = targets.FindIndex(target => Suits(cell.element!, target));
            if (index < 0) continue;
            kept.Add((cell, targets[index]));
            targets.RemoveAt(index);
        }

        return kept;
    }

    /// <summary>Plain pieces that may give way, in random order.</summary>
    private List<CellModel> GetReplaceableCells(GridRange range)
    {
        var cells = Cells(range)
            .Where(cell => cell is { obstacle: null, element.isJelly: true } && NodeOf(cell) is { ColorLocked: false }).ToList();
        gridModel.context.Chance.Shuffle(cells);
        return cells;
    }

    /// <summary>Special pieces that leave the screen, the best first.</summary>
    private IEnumerable<CellModel> GetSpecialPiecesToKeep(GridRange range, GridRange toRange) => Cells(range)
        .Where(cell => cell is { obstacle: null, element.isComplex: true } && !toRange.Contains(cell.pos))
        .OrderBy(cell => GetCellPriority(cell.element!));

    /// <summary>The lower, the sooner it is carried on.</summary>
    private static int GetCellPriority(ElementModel element) => (element.isBomb ? 0 : 10) + (BombType)element.subType switch
    {
        BombType.Color => 0,
        BombType.Square => 1,
        BombType.Horizontal or BombType.Vertical => 2,
        _ => 3,
    };

    /// <summary>A piece without a colour fits anywhere, others where they make no match.</summary>
    private bool Suits(ElementModel piece, CellModel target) =>
        piece.color == ElementColor.None || NodeOf(target)!.CanFormColor(piece.color);

    private Node? NodeOf(CellModel cell) =>
        unmatcher.GetGraph(gridModel)?.nodes[cell.row - gridModel.range.minRow, cell.col - gridModel.range.minCol];

    private IEnumerable<CellModel> Cells(GridRange range) => gridModel.AllCells().Where(cell => range.Contains(cell.pos));
}
