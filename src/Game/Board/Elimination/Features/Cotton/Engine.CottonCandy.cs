namespace orvel.game;

/// <summary>Cotton candy spreads after every move that left it alone. Where there is none, its creators make the first.</summary>
public sealed partial class Engine
{
    internal bool SprawlCottonCandy()
    {
        var sources = GetActiveCells(grid, ElementType.CottonCandy, ElementColor.None, false, int.MaxValue)
            ?? GetActiveCells(grid, ElementType.CottonCandyCreator, ElementColor.None, false, int.MaxValue);
        if (sources == null) return false;

        Dictionary<CellModel, CellModel> sourceOf = [];
        foreach (var source in sources)
        {
            foreach (var side in SIDE_DIRECTIONS)
            {
                if (grid.GetActiveCellByDirection(source.row, source.col, side) is { } beside && CanTakeCotton(beside)
                    && !grid.IsBorderBlock(source, beside))
                    sourceOf.TryAdd(beside, source);
            }
        }

        // Special pieces are spared as long as there is anything else.
        var targets = sourceOf.Keys.Where(cell => cell.element!.isJelly).ToList();
        if (targets.Count == 0) targets = [.. sourceOf.Keys];
        if (targets.Count == 0) return false;
        var target = targets[chance.Int(0, targets.Count)];
        commander.AddCommand(sourceOf[target].element is { type: ElementType.CottonCandyCreator } creator
            ? new SprawlCottonFromCreatorCmd(target, creator)
            : new SprawlCottonCmd(target));
        return true;
    }

    private static bool CanTakeCotton(CellModel cell) =>
        cell is { available: true, obstacle: null, HasConveyor: false, element: { isJelly: true } or { isBomb: true } };
}
