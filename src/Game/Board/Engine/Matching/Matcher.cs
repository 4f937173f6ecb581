namespace orvel.game;

/// <summary>
/// Decides which cells a match eliminates. It starts from one cell: the lines of one colour through it and the squares of
/// two by two around it make one match together.
/// </summary>
public sealed partial class Matcher(Engine engine)
{
    public const int MIN_MATCH_COUNT = 3;

    /// <summary>Matches from this size on may form a special piece.</summary>
    public const int SPECIAL_MATCH_COUNT = 4;

    /// <summary>A longer line is cut to this.</summary>
    public const int MAX_MATCH_COUNT = 5;

    /// <summary>Cells that an earlier match of the same search for cascades has taken.</summary>
    private readonly HashSet<CellModel> _claimed = [];

    /// <summary>Whether a cell can be part of a match now.</summary>
    public bool IsCellValidForMatch(CellModel cell) =>
        cell.available && cell.isElimByMatch && (_claimed.Count == 0 || !_claimed.Contains(cell));

    /// <summary>
    /// The match at a cell, or none. The special piece is born at the target position; with an invalid one the shape chooses.
    /// </summary>
    public MatchInfo? GetMatchAt(GridModel grid, CellModel? cell, GridPosition targetPos)
    {
        if (cell == null || !IsCellValidForMatch(cell)) return null;
        var color = cell.showedColor;
        if (color == ElementColor.None) return null;

        var across = LineThrough(grid, cell, color, 0, 1);
        var along = LineThrough(grid, cell, color, 1, 0);
        if (across.Count < 2 && along.Count < 2) return null;

        // A line of five stands alone; of two the horizontal one.
        var shape = MatchType.None;
        if (across.Count >= MIN_MATCH_COUNT && (along.Count < MAX_MATCH_COUNT || across.Count == MAX_MATCH_COUNT))
            shape |= MatchType.Horizontal;
        if (along.Count >= MIN_MATCH_COUNT && across.Count < MAX_MATCH_COUNT) shape |= MatchType.Vertical;

        // The squares come first: they are larger than the one line of three that can stand beside them.
        List<GridRange>? parts = null;
        if (CanMatchFourSquare(shape, across.Count, along.Count)) AddSquares(grid, cell, color, across, along, ref parts);
        if (parts != null) shape |= MatchType.Foursquare;
        if (shape == MatchType.None) return null;

        parts ??= [];
        if (shape.HasFlag(MatchType.Horizontal)) parts.Add(new(cell.row, cell.col - across.Before, 1, across.Count));
        if (shape.HasFlag(MatchType.Vertical))
            parts.Insert(along.Count > across.Count ? 0 : parts.Count, new(cell.row - along.Before, cell.col, along.Count, 1));
        return Form(grid, cell, shape, Math.Max(across.Count, along.Count), parts, targetPos);
    }

    /// <summary>Deals the plain pieces of a stuck board anew. False, with nothing changed, where that can't help.</summary>
    public bool Shuffle(GridModel grid, out List<CellModel> cells)
    {
        cells = new ShuffleSolver(grid, engine.chance).Solve();
        return cells.Count > 0;
    }

    /// <summary>Squares count only where no two lines cross and no line is longer than three.</summary>
    private static bool CanMatchFourSquare(MatchType shape, int across, int along) =>
        shape != (MatchType.Horizontal | MatchType.Vertical) && across < SPECIAL_MATCH_COUNT && along < SPECIAL_MATCH_COUNT;

    /// <summary>The line of one colour through a cell: outwards on both sides in turn, up to five cells.</summary>
    private Line LineThrough(GridModel grid, CellModel cell, ElementColor color, int dRow, int dCol)
    {
        var (before, after) = (0, 0);
        var (openBefore, openAfter) = (true, true);
        for (var k = 1; k < MAX_MATCH_COUNT && (openBefore || openAfter); k++)
        {
            openBefore = openBefore && Shows(grid, cell.row - (k * dRow), cell.col - (k * dCol), color);
            if (openBefore && ++before + after == MAX_MATCH_COUNT - 1) break;
            openAfter = openAfter && Shows(grid, cell.row + (k * dRow), cell.col + (k * dCol), color);
            if (openAfter && ++after + before == MAX_MATCH_COUNT - 1) break;
        }

        return new(before, after);
    }

    private void AddSquares(
        GridModel grid, CellModel cell, ElementColor color, Line across, Line along, ref List<GridRange>? parts)
    {
        foreach (var (dRow, dCol) in Corners)
        {
            if ((dCol > 0 ? across.After : across.Before) == 0 || (dRow > 0 ? along.After : along.Before) == 0) continue;
            if (!Shows(grid, cell.row + dRow, cell.col + dCol, color)) continue;
            (parts ??= []).Add(GridRange.Get(cell.pos, cell.pos.Add(dRow, dCol)));
        }
    }

    private bool Shows(GridModel grid, int row, int col, ElementColor color) =>
        grid.GetActiveCellAt(row, col) is { } cell && cell.showedColor == color && IsCellValidForMatch(cell);

    private static readonly (int Row, int Col)[] Corners = [(1, 1), (1, -1), (-1, 1), (-1, -1)];

    /// <summary>How many cells of a line stand on each side of the examined cell.</summary>
    private readonly record struct Line(int Before, int After)
    {
        public int Count => Before + After + 1;
    }
}
