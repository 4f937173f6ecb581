namespace orvel.game;

/// <summary>Paints walls, portals, rugs, belts, roads, curtains and generators.</summary>
public sealed class FeatureBrushes(GridConfig grid) : BoardTool(grid)
{
    private static readonly Vector2 Up = new(0, 1), Down = new(0, -1), Left = new(-1, 0), Right = new(1, 0);

    /// <summary>
    /// The way in which a belt or a road comes into a cell and leaves it: straight on, then turning right, then left.
    /// </summary>
    public static readonly IReadOnlyList<(Vector2 In, Vector2 Out)> Shapes =
    [
        (Up, Up), (Down, Down), (Left, Left), (Right, Right), (Up, Right), (Right, Down), (Down, Left), (Left, Up),
        (Left, Down), (Down, Right), (Right, Up), (Up, Left),
    ];

    public static Vector2 WayOf(NextRoadNodeDirection side) => side switch
    {
        NextRoadNodeDirection.Up => Up,
        NextRoadNodeDirection.Down => Down,
        NextRoadNodeDirection.Left => Left,
        NextRoadNodeDirection.Right => Right,
        _ => Vector2.Zero,
    };

    /// <summary>The id that a portal lacks to be a pair, or 0.</summary>
    public int LonelyPortal()
    {
        var ids = AllCells.Select(cell => cell.teleporterId).Where(id => id > 0).ToList();
        return ids.Select(id => id % 2 == 1 ? id + 1 : id - 1).FirstOrDefault(other => !ids.Contains(other));
    }

    public void Border(int row, int col, int side)
    {
        if (WallAt(row, col, side) is not { } key) return;
        Grid.borders.TryAdd(key.Row, []);
        Grid.borders[key.Row].TryAdd(key.Col, new());
    }

    /// <summary>One click sets an entrance, the next its exit.</summary>
    public void Portal(int row, int col)
    {
        if (At(row, col) is not { teleporterId: <= 0 } cell) return;
        var id = LonelyPortal();
        for (var free = 1; id == 0; free += 2)
        {
            if (!AllCells.Any(other => other.teleporterId == free)) id = free;
        }

        cell.teleporterId = id;
        if (id % 2 == 0) Erasers.RemoveGenerator(cell);
    }

    public void DyeRug(int row, int col, int color) => PrepareCell(row, col).dyeRug ??= new(color);

    /// <summary>The entrance of a belt is where its pieces come out of the tunnel.</summary>
    public void Conveyor(int row, int col, int shape, int inId, int outId) => PrepareCell(row, col).conveyor =
        new() { inDirection = Shapes[shape].In, outDirection = Shapes[shape].Out, teleInId = outId, teleOutId = inId };

    public void Road(int row, int col, int shape) =>
        PrepareCell(row, col).roadNode = new(SideOf(-Shapes[shape].In), SideOf(Shapes[shape].Out));

    public void Curtain(int row, int col)
    {
        if (!Fits(row, col, 3, 3) || PrepareCell(row, col).curtain != null) return;
        foreach (var near in new GridRange(row - 2, col - 2, 5, 5).Positions()) At(near.row, near.col)?.curtain = null;
        PrepareCell(row, col).curtain = new() { isOpen = true };
    }

    public void Generator(int row, int col, int position)
    {
        if (position < 1 || At(row, col) is not { } cell || cell.generatorId == position) return;
        if (cell.teleporterId == 0 || cell.teleporterId % 2 == 1) PrepareCell(row, col).generatorId = position;
    }

    private static NextRoadNodeDirection SideOf(Vector2 way) =>
        Enum.GetValues<NextRoadNodeDirection>().First(side => WayOf(side) == way);
}
