namespace orvel.game;

/// <summary>Putting a match together, and the special piece that its shape forms.</summary>
public sealed partial class Matcher
{
    private MatchInfo Gather(GridModel grid, List<MatchModel> models, GridPosition targetPos)
    {
        models.Sort((a, b) => a.count != b.count ? b.count - a.count : a.type - b.type);
        List<CellModel> cells = new(MAX_MATCH_COUNT + 2);
        var shape = MatchType.None;
        var common = models[0].range;
        var longest = 0;
        foreach (var model in models)
        {
            shape |= model.type;
            common = common.intersection(model.range);
            if (model.type != MatchType.Foursquare) longest = Math.Max(longest, model.count);
            foreach (var cell in model.cells)
            {
                if (!cells.Contains(cell)) cells.Add(cell);
            }
        }

        if (shape.HasFlag(MatchType.Foursquare) && cells.Count == 5
            && TryFindExtraElimCellForFiveSquareMatches(grid, cells) is { } sixth) cells.Add(sixth);
        if (cells.Count < SPECIAL_MATCH_COUNT || GameConfig.BRUME_TYPE != 0) return new MatchInfo(cells);

        if (targetPos == GridPosition.invalid) targetPos = CalculateTargetPosition(cells[0].direction, common);
        var target = grid.GetActiveCellAt(targetPos.row, targetPos.col);
        if (CheckPosToFormComplex(cells, target) is not { } birth) return new MatchInfo(cells);
        var complex = FormComplex(shape, longest, models[0].color);
        complex.SetPosition(birth.row, birth.col);
        return new MatchInfo(cells, complex, target, birth);
    }

    /// <summary>A line of three and a square beside it cover five cells of a block of six: the last joins if it can.</summary>
    private CellModel? TryFindExtraElimCellForFiveSquareMatches(GridModel grid, List<CellModel> cells)
    {
        var block = GridRange.Get(
            cells.Min(cell => cell.row), cells.Min(cell => cell.col), cells.Max(cell => cell.row), cells.Max(cell => cell.col));
        for (var row = block.minRow; row <= block.maxRow; row++)
        {
            for (var col = block.minCol; col <= block.maxCol; col++)
            {
                if (grid.GetActiveCellAt(row, col) is { matchable: true } cell && !cells.Contains(cell))
                    return cell.showedColor == cells[0].showedColor && IsCellValidForMatch(cell) ? cell : null;
            }
        }

        return null;
    }

    /// <summary>Where the shape wants its special piece: the end to which pieces fall, else anywhere but the last cell.</summary>
    private GridPosition CalculateTargetPosition(Vector2 flow, GridRange common)
    {
        return new(
            Choose(common.minRow, common.rowSpan, flow == Vector2.UnitY, flow == -Vector2.UnitY),
            Choose(common.minCol, common.colSpan, flow == Vector2.UnitX, flow == -Vector2.UnitX));

        int Choose(int first, int span, bool toEnd, bool toStart)
        {
            if (span < 2 || toStart) return first;
            return first + (toEnd ? span - 1 : engine.chance.Int(0, span - 1));
        }
    }

    /// <summary>
    /// The target cell if its piece makes room, else the last cell whose piece does, square bombs after all others.
    /// </summary>
    private static CellModel? CheckPosToFormComplex(List<CellModel> cells, CellModel? target)
    {
        if (target is { CanCellFormComplex: true } && cells.Contains(target)) return target;
        return cells.FindLast(cell => cell.CanCellFormComplex) ?? cells.FindLast(cell => cell.CanDelayFormComplex);
    }

    private static ElementModel FormComplex(MatchType shape, int longest, ElementColor color)
    {
        if (shape.HasFlag(BothLines))
            return ElementModel.CreateBomb(BombType.Cross, ElementColor.None);
        return longest switch
        {
            MAX_MATCH_COUNT => ElementModel.CreateBomb(BombType.Color, color),
            SPECIAL_MATCH_COUNT => ElementModel.CreateBomb(
                shape.HasFlag(MatchType.Horizontal) ? BombType.Vertical : BombType.Horizontal, ElementColor.None),
            _ => ElementModel.CreateBomb(BombType.Square, ElementColor.None),
        };
    }
}
