namespace orvel.game;

/// <summary>
/// What special pieces ask of the board: the cells round a place, the most frequent colour, the pieces of a colour.
/// </summary>
public sealed partial class Engine
{
    /// <summary>
    /// The visible cells of the square that reaches so far from its middle, the bottom row first. Without corners, cells
    /// nearer to a corner than the corner size are left out. An amount above 0 takes that many at random.
    /// </summary>
    public List<CellModel> GetAdjacentCells(
        int row, int col, int distance, int amount, CellFilter? filter, bool includeSelf, bool includeCorner, int cornerSize)
    {
        List<CellModel> found = [];
        for (var dRow = -distance; dRow <= distance; dRow++)
        {
            for (var dCol = -distance; dCol <= distance; dCol++)
            {
                if (!includeSelf && dRow == 0 && dCol == 0) continue;
                var toCorner = (2 * distance) - Math.Abs(dRow) - Math.Abs(dCol);
                if (!includeCorner && toCorner < cornerSize) continue;
                if (grid.GetActiveCellAt(row + dRow, col + dCol) is { } cell && (filter == null || filter(cell))) found.Add(cell);
            }
        }

        if (amount <= 0 || amount >= found.Count) return found;
        chance.Shuffle(found);
        found.RemoveRange(amount, found.Count - amount);
        return found;
    }

    /// <summary>The colour that most jellies show, the first seen where several are as frequent.</summary>
    public ElementColor GetMajorColor(IReadOnlyCollection<ElementColor>? exceptColors, bool isOtherComplex)
    {
        Span<int> counts = stackalloc int[(int)ElementColor.Popcorn + 1];
        List<ElementColor> seen = [];
        foreach (var cell in ActiveCells())
        {
            var color = cell.showedJellyColor;
            if (color == ElementColor.None || cell.element!.isElimLocked || (isOtherComplex && cell.HasObstacle)
                || exceptColors?.Contains(color) == true) continue;
            if (counts[(int)color]++ == 0) seen.Add(color);
        }

        var major = ElementColor.None;
        foreach (var color in seen)
        {
            if (major == ElementColor.None || counts[(int)color] > counts[(int)major]) major = color;
        }

        return major;
    }

    /// <summary>Adds the pieces that a colour bomb of this colour reaches.</summary>
    public List<ElementModel> GetColorBombTargets(ElementColor targetColor, List<ElementModel>? targets, bool isOtherComplex)
    {
        targets ??= [];
        if (targetColor == ElementColor.None) return targets;
        foreach (var cell in ActiveCells())
        {
            if (cell.showedColor != targetColor || !cell.isElimByBomb) continue;
            if (cell.element is not { isElimLocked: false, isMatchElement: true } element) continue;
            if (isOtherComplex && (cell.HasObstacle || !element.IsJellyOrMarkedJelly)) continue;
            targets.Add(element);
        }

        return targets;
    }

    /// <summary>The visible cells, the bottom row first.</summary>
    internal IEnumerable<CellModel> ActiveCells()
    {
        var range = grid.activeRange;
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (grid.GetActiveCellAt(row, col) is { } cell) yield return cell;
            }
        }
    }
}
