using static orvel.game.LevelEditorEngine;

namespace orvel.game;

/// <summary>Takes things off the board.</summary>
public sealed class Erasers(GridConfig grid) : BoardTool(grid)
{
    /// <summary>With it goes the way down that reading a generator's cell fills in.</summary>
    public static bool RemoveGenerator(CellConfig cell)
    {
        if (cell.generatorId <= 0) return false;
        cell.generatorId = -1;
        if (cell.direction == -Vector2.UnitY) cell.direction = Vector2.Zero;
        return true;
    }

    /// <summary>False where there was nothing to erase.</summary>
    public bool Erase(int row, int col, EraserMode mode, int side)
    {
        if (mode == EraserMode.eEraserCollection) return RemoveFirst(hidden => Meets(hidden, row, col));
        if (At(row, col) is not { } cell) return false;
        if (mode == EraserMode.eEraserElement && cell.element?.type is ElementType.MiceBox or ElementType.AntiqueBox)
            RemoveFirst(hidden => hidden.row == row && hidden.col == col);
        return mode switch
        {
            EraserMode.eEraserElement => Take(ref cell.element),
            EraserMode.eEraserAddtion => Take(ref cell.addition),
            EraserMode.eEraserObstacle => Take(ref cell.obstacle),
            EraserMode.eEraserDyeRug => Take(ref cell.dyeRug),
            EraserMode.eEraserConveyors => Take(ref cell.conveyor),
            EraserMode.eEraserRoad => Take(ref cell.roadNode),
            EraserMode.eEraserCurtain => Take(ref cell.curtain),
            EraserMode.eEraserGenerator => RemoveGenerator(cell),
            EraserMode.eEraserTeleporters => RemovePortal(cell.teleporterId),
            EraserMode.eEraserBorder => WallAt(row, col, side) is { } key && RemoveWall(key.Row, key.Col),
            _ => false,
        };
    }

    /// <summary>The cells stay, with their curtains and exits.</summary>
    public void ClearAll()
    {
        Grid.collections.Clear();
        Grid.borders.Clear();
        foreach (var cell in AllCells)
        {
            cell.element = null;
            cell.addition = null;
            cell.obstacle = null;
            cell.dyeRug = null;
            cell.conveyor = null;
            cell.roadNode = null;
            cell.teleporterId = 0;
            RemoveGenerator(cell);
        }
    }

    /// <summary>Cells name a generator by its place in the list, so those behind a deleted one move up.</summary>
    public void ForgetGenerator(int position)
    {
        foreach (var cell in AllCells)
        {
            if (cell.generatorId == position) RemoveGenerator(cell);
            else if (cell.generatorId > position) cell.generatorId--;
        }
    }

    /// <summary>
    /// Gives the board another size. The cells keep to the anchor, 0 to 8 from the upper left, and walls and hidden things to
    /// their cells.
    /// </summary>
    /// <returns>How far the cells have moved, as a row and a column.</returns>
    public Vector2 Resize(int rows, int cols, int anchor)
    {
        var (up, right) = ShiftOf(rows, cols, anchor);
        Grid.cells =
        [
            .. Enumerable.Range(0, rows).Select(row => Enumerable.Range(0, cols)
                .Select(col => Grid.cells.ElementAtOrDefault(row - up)?.ElementAtOrDefault(col - right)).ToArray()),
        ];
        Grid.rowSpan = rows;
        Grid.colSpan = cols;
        foreach (var hidden in Grid.collections)
        {
            hidden.row = hidden.row + up;
            hidden.col = hidden.col + right;
        }

        Grid.collections.RemoveAll(hidden =>
            hidden.row < 0 || hidden.col < 0 || !Fits(hidden.row, hidden.col, hidden.rowSpan, hidden.colSpan));
        Grid.borders = Moved(Grid.borders, up, rows);
        foreach (var (row, line) in Grid.borders.ToList())
        {
            Grid.borders[row] = Moved(line, right, cols);
            if (Grid.borders[row].Count == 0) Grid.borders.Remove(row);
        }

        return new(up, right);

        static Dictionary<int, T> Moved<T>(Dictionary<int, T> walls, int by, int span) => walls
            .Select(wall => KeyValuePair.Create(wall.Key + (2 * by), wall.Value))
            .Where(wall => wall.Key >= 0 && wall.Key <= 2 * (span - 1)).ToDictionary();
    }

    /// <summary>How many cells another size would cut off.</summary>
    public int CutOffBy(int rows, int cols, int anchor)
    {
        var (up, right) = ShiftOf(rows, cols, anchor);
        var before = new GridRange(0, 0, Grid.rowSpan, Grid.colSpan);
        var after = new GridRange(0, 0, rows, cols);
        return before.Positions().Count(place => Grid.GetCell(place.row, place.col) != null
            && !after.Contains(place.row + up, place.col + right));
    }

    /// <summary>Takes away the end of a portal that has no other. False where there is none.</summary>
    public bool RemoveLonelyPortal() => new FeatureBrushes(Grid).LonelyPortal() is > 0 and var id && RemovePortal(id);

    private (int Up, int Right) ShiftOf(int rows, int cols, int anchor) =>
        ((rows - Grid.rowSpan) * (2 - (anchor / 3)) / 2, (cols - Grid.colSpan) * (anchor % 3) / 2);

    private static bool Take<T>(ref T? item) where T : class => Interlocked.Exchange(ref item, null) != null;

    private bool RemovePortal(int id)
    {
        if (id < 1) return false;
        foreach (var end in AllCells.Where(end => end.teleporterId > 0 && PairOf(end.teleporterId) == PairOf(id)))
            end.teleporterId = 0;
        return true;
    }

    private bool RemoveWall(int row, int col)
    {
        if (!Grid.borders.TryGetValue(row, out var line) || !line.Remove(col)) return false;
        if (line.Count == 0) Grid.borders.Remove(row);
        return true;
    }
}
