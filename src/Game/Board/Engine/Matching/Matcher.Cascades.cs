namespace orvel.game;

/// <summary>
/// Finding every match that stands on a settled board. Each cell is weighed by the lines and squares through it; the
/// heaviest cells are examined first, so that crossing lines become one match.
/// </summary>
public sealed partial class Matcher
{
    private const int SquareWeight = 2;

    private int[] _across = [];
    private int[] _along = [];
    private bool[] _inSquare = [];

    /// <summary>The matches in a range, or null on a stable board. No two share a cell.</summary>
    public List<MatchInfo>? GetCollapseMatchInfos(GridModel grid, GridRange range)
    {
        if (!Weigh(grid, range)) return null;

        var order = Enumerable.Range(0, range.rowSpan * range.colSpan)
            .Where(i => WeightOf(i) > 0)
            .OrderByDescending(WeightOf);
        List<MatchInfo> matches = [];
        foreach (var i in order)
        {
            var cell = grid.GetActiveCellAt(range.minRow + (i / range.colSpan), range.minCol + (i % range.colSpan));
            if (GetMatchAt(grid, cell, GridPosition.invalid) is not { } match) continue;
            matches.Add(match);
            _claimed.UnionWith(match.matchCells);
        }

        _claimed.Clear();
        return matches.Count > 0 ? matches : null;
    }

    private int WeightOf(int i) => _across[i] + _along[i] + (_inSquare[i] ? SquareWeight : 0);

    /// <summary>Notes for every cell how long the lines through it are. False if there is no match at all.</summary>
    private bool Weigh(GridModel grid, GridRange range)
    {
        var size = range.rowSpan * range.colSpan;
        if (_across.Length < size) (_across, _along, _inSquare) = (new int[size], new int[size], new bool[size]);
        Array.Clear(_across);
        Array.Clear(_along);
        Array.Clear(_inSquare);

        var found = false;
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (grid.GetActiveCellAt(row, col) is not { matchable: true } cell) continue;
                var color = cell.element!.color;
                if (color == ElementColor.None) continue;

                var i = ((row - range.minRow) * range.colSpan) + col - range.minCol;
                var right = _across[i] > 0 ? 0 : RunFrom(grid, range, row, col, 0, 1, color);
                if (right >= MIN_MATCH_COUNT) Mark(_across, i, 1, right);
                var up = _along[i] > 0 ? 0 : RunFrom(grid, range, row, col, 1, 0, color);
                if (up >= MIN_MATCH_COUNT) Mark(_along, i, range.colSpan, up);
                found |= right >= MIN_MATCH_COUNT || up >= MIN_MATCH_COUNT;

                if (_inSquare[i] || right is 1 or > MIN_MATCH_COUNT || up is 1 or > MIN_MATCH_COUNT) continue;
                if (!CanMatch(grid, range, row, col + 1, color) || !CanMatch(grid, range, row + 1, col, color)
                    || !CanMatch(grid, range, row + 1, col + 1, color)) continue;
                _inSquare[i] = _inSquare[i + 1] = _inSquare[i + range.colSpan] = _inSquare[i + range.colSpan + 1] = found = true;
            }
        }

        return found;
    }

    /// <summary>How many cells of a colour follow one another from this one on, itself included, up to five.</summary>
    private static int RunFrom(GridModel grid, GridRange range, int row, int col, int dRow, int dCol, ElementColor color)
    {
        var length = 1;
        while (length < MAX_MATCH_COUNT && CanMatch(grid, range, row + (length * dRow), col + (length * dCol), color)) length++;
        return length;
    }

    private static bool CanMatch(GridModel grid, GridRange range, int row, int col, ElementColor color) =>
        range.Contains(row, col) && grid.GetActiveCellAt(row, col) is { matchable: true } cell && cell.element!.color == color;

    private static void Mark(int[] weights, int from, int step, int length)
    {
        for (var k = 0; k < length; k++) weights[from + (k * step)] = length;
    }
}
