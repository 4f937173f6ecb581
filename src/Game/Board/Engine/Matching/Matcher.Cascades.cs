namespace orvel.game;

/// <summary>
/// Finding every match that stands on a settled board. Each cell is weighed by the lines and squares through it; the
/// heaviest cells are examined first, so that crossing lines become one match.
/// </summary>
public sealed partial class Matcher
{
    private const int SquareWeight = 2;

    /// <summary>The matches in a range, or null on a stable board. No two share a cell.</summary>
    public List<MatchInfo>? GetCollapseMatchInfos(GridModel grid, GridRange range)
    {
        var weighed = GenerateCellMatchInfos(grid, range);
        if (!Array.Exists(weighed, info => info.matchWeight > 0)) return null;

        List<MatchInfo> matches = [];
        foreach (var info in weighed.Where(info => info.matchWeight > 0).OrderByDescending(info => info.matchWeight))
        {
            if (GetMatchAt(grid, grid.GetActiveCellAt(info.row, info.col), GridPosition.invalid) is not { } match) continue;
            matches.Add(match);
            _collapseMatchCellModels.UnionWith(match.matchCells);
        }

        _collapseMatchCellModels.Clear();
        return matches.Count > 0 ? matches : null;
    }

    /// <summary>Notes for every cell, the bottom row first, which lines and squares run through it.</summary>
    private static CellMatchInfo[] GenerateCellMatchInfos(GridModel grid, GridRange range)
    {
        var width = range.colSpan;
        var infos = new CellMatchInfo[Math.Max(0, range.rowSpan) * Math.Max(0, width)];
        for (var i = 0; i < infos.Length; i++)
        {
            var row = range.minRow + (i / width);
            var col = range.minCol + (i % width);
            infos[i].row = row;
            infos[i].col = col;
            if (grid.GetActiveCellAt(row, col) is not { matchable: true, element.color: not ElementColor.None and var color })
                continue;
            var right = infos[i].hMatchCount > 0 ? 0 : RunFrom(grid, range, row, col, 0, 1, color);
            var up = infos[i].vMatchCount > 0 ? 0 : RunFrom(grid, range, row, col, 1, 0, color);
            for (var k = 0; k < right; k++) infos[i + k].hMatchCount = right;
            for (var k = 0; k < up; k++) infos[i + (k * width)].vMatchCount = up;

            var shape = (right > 0 ? MatchType.Horizontal : 0) | (up > 0 ? MatchType.Vertical : 0);
            if (infos[i].fMatchCount > 0 || !CanMatchFourSquare(shape, right, up) || !CanMatch(grid, range, row, col + 1, color)
                || !CanMatch(grid, range, row + 1, col, color) || !CanMatch(grid, range, row + 1, col + 1, color)) continue;
            foreach (var corner in (ReadOnlySpan<int>)[0, 1, width, width + 1]) infos[i + corner].fMatchCount = SquareWeight;
        }

        return infos;
    }

    /// <summary>The length of the line that begins at a cell, up to five; 0 where it is too short to match.</summary>
    private static int RunFrom(GridModel grid, GridRange range, int row, int col, int dRow, int dCol, ElementColor color)
    {
        var length = 1;
        while (length < MAX_MATCH_COUNT && CanMatch(grid, range, row + (length * dRow), col + (length * dCol), color)) length++;
        return length < MIN_MATCH_COUNT ? 0 : length;
    }

    private static bool CanMatch(GridModel grid, GridRange range, int row, int col, ElementColor color) =>
        range.Contains(row, col) && grid.GetActiveCellAt(row, col) is { } cell && cell.CanMatch(color);

    private record struct CellMatchInfo(int row, int col, int hMatchCount, int vMatchCount, int fMatchCount)
    {
        public readonly int matchWeight => hMatchCount + vMatchCount + fMatchCount;
    }
}
