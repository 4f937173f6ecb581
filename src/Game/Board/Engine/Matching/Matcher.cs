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

    /// <summary>Swaps that a reshuffle plants where there is room for them.</summary>
    public const int MAX_SHUFFLE_MATCH_CHECK = 4;

    private const MatchType BothLines = MatchType.Horizontal | MatchType.Vertical;

    /// <summary>Cells that an earlier match of the same search for cascades has taken.</summary>
    private readonly HashSet<CellModel> _collapseMatchCellModels = [];

    /// <summary>The setting only: a line of five stands alone, so no shape forms a dye bomb either way.</summary>
    public static bool CanMatchDyeBomb => GameConfig.MATCH_DYE_BOMB;

    /// <summary>Squares count only where no two lines cross and no line is longer than three.</summary>
    public static bool CanMatchFourSquare(MatchType shape, int hCount, int vCount) =>
        GameConfig.MATCH_FOURSQUARE && shape != BothLines && hCount < SPECIAL_MATCH_COUNT && vCount < SPECIAL_MATCH_COUNT;

    /// <summary>Whether a cell can be part of a match now.</summary>
    public bool IsCellValidForMatch(CellModel cell) =>
        cell.available && cell.isElimByMatch && (_collapseMatchCellModels.Count == 0 || !_collapseMatchCellModels.Contains(cell));

    /// <summary>
    /// The match at a cell, or none. The special piece is born at the target position; with an invalid one the shape chooses.
    /// </summary>
    public MatchInfo? GetMatchAt(GridModel grid, CellModel? cell, GridPosition targetPos)
    {
        List<MatchModel>? models = null;
        return GetMatchModelAt(grid, cell, ref models) ? Gather(grid, models!, targetPos) : null;
    }

    /// <summary>
    /// Adds the lines and squares through a cell. Most cells have none, so the list is made only for the first.
    /// </summary>
    public bool GetMatchModelAt(GridModel grid, CellModel? cell, ref List<MatchModel>? models)
    {
        if (cell is not { showedColor: not ElementColor.None and var color } || !IsCellValidForMatch(cell)) return false;
        var across = LineThrough(grid, cell, color, MatchType.Horizontal);
        var along = LineThrough(grid, cell, color, MatchType.Vertical);

        // A line of five stands alone; of two the horizontal one.
        var shape = MatchType.None;
        if (across.Count >= MIN_MATCH_COUNT && (along.Count < MAX_MATCH_COUNT || across.Count == MAX_MATCH_COUNT))
            shape |= AddLine(grid, cell, MatchType.Horizontal, ref models);
        if (along.Count >= MIN_MATCH_COUNT && across.Count < MAX_MATCH_COUNT)
            shape |= AddLine(grid, cell, MatchType.Vertical, ref models);
        if (across.Count > 1 && along.Count > 1 && CanMatchFourSquare(shape, across.Count, along.Count))
            AddSquares(grid, cell, ref models);
        return models is { Count: > 0 };
    }

    /// <summary>
    /// The row or column of one colour through a cell, up to five cells; none where no neighbour has the colour.
    /// </summary>
    public List<CellModel>? GetMatchCellsAt(GridModel grid, CellModel cell, ElementColor color, MatchType type)
    {
        var line = LineThrough(grid, cell, color, type);
        if (line.Count < 2 || color == ElementColor.None) return null;
        var (dRow, dCol) = StepOf(type);
        List<CellModel> cells = new(line.Count);
        for (var k = -line.Before; k <= line.After; k++) cells.Add(grid.GetCellAt(cell.row + (k * dRow), cell.col + (k * dCol))!);
        return cells;
    }

    /// <summary>The cells of a rectangle that show a colour and can match, the bottom row first.</summary>
    public List<CellModel> GetCollapseMatchCellsInRange(GridModel grid, GridRange range, ElementColor color)
    {
        List<CellModel> cells = new(SPECIAL_MATCH_COUNT);
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (Shows(grid, row, col, color)) cells.Add(grid.GetCellAt(row, col)!);
            }
        }

        return cells;
    }

    /// <summary>Deals the plain pieces of a stuck board anew. False, with nothing changed, where that can't help.</summary>
    public bool Shuffle(GridModel grid, out List<CellModel> cells)
    {
        cells = new ShuffleSolver(grid, engine.chance).Solve();
        return cells.Count > 0;
    }

    private static (int Row, int Col) StepOf(MatchType line) => line == MatchType.Vertical ? (1, 0) : (0, 1);

    /// <summary>Walks outwards on both sides in turn, so that a long run is cut to the five cells nearest to this one.</summary>
    private Line LineThrough(GridModel grid, CellModel cell, ElementColor color, MatchType type)
    {
        var (dRow, dCol) = StepOf(type);
        var before = 0;
        var after = 0;
        var openBefore = true;
        var openAfter = true;
        for (var k = 1; k < MAX_MATCH_COUNT && (openBefore || openAfter); k++)
        {
            openBefore = openBefore && Shows(grid, cell.row - (k * dRow), cell.col - (k * dCol), color);
            if (openBefore) before++;
            if (before + after == MAX_MATCH_COUNT - 1) break;
            openAfter = openAfter && Shows(grid, cell.row + (k * dRow), cell.col + (k * dCol), color);
            if (openAfter) after++;
            if (before + after == MAX_MATCH_COUNT - 1) break;
        }

        return new(before, after);
    }

    private MatchType AddLine(GridModel grid, CellModel cell, MatchType type, ref List<MatchModel>? models)
    {
        (models ??= []).Add(new(type, cell.showedColor, GetMatchCellsAt(grid, cell, cell.showedColor, type)!));
        return type;
    }

    private void AddSquares(GridModel grid, CellModel cell, ref List<MatchModel>? models)
    {
        var color = cell.showedColor;
        foreach (var diagonal in Engine.DIAGONAL_DIRECTIONS)
        {
            var corner = cell.pos.Add((int)diagonal.Y, (int)diagonal.X);
            if (!Shows(grid, corner.row, corner.col, color)) continue;
            var square = GetCollapseMatchCellsInRange(grid, GridRange.Get(cell.pos, corner), color);
            if (square.Count == SPECIAL_MATCH_COUNT) (models ??= []).Add(new(MatchType.Foursquare, color, square));
        }
    }

    private bool Shows(GridModel grid, int row, int col, ElementColor color) =>
        grid.GetActiveCellAt(row, col) is { } cell && cell.showedColor == color && IsCellValidForMatch(cell);

    /// <summary>How many cells of a line stand on each side of the examined cell.</summary>
    private readonly record struct Line(int Before, int After)
    {
        public int Count => Before + After + 1;
    }
}
