namespace orvel.game;

/// <summary>One of the ways in which a line explosion runs away from its origin.</summary>
internal sealed class BlastArm(int dRow, int dCol, Direction side, CellModel? jamSourceCell)
{
    private static readonly Vector2[] RowNeighbours = [new(0, 1), new(0, -1)];
    private static readonly Vector2[] ColumnNeighbours = [new(1, 0), new(-1, 0)];

    public int DRow => dRow;

    public int DCol => dCol;

    /// <summary>The side on which the blast leaves a cell.</summary>
    public Direction Side => side;

    /// <summary>The steps to the cells beside the line.</summary>
    public Vector2[] Beside => dRow == 0 ? RowNeighbours : ColumnNeighbours;

    /// <summary>Jam spreads from here to the next cell that is hit.</summary>
    public CellModel? JamSourceCell { get; private set; } = jamSourceCell;

    public bool IsDone { get; set; }

    public static List<BlastArm> Of(BombType type, CellModel? jamSourceCell)
    {
        List<BlastArm> arms = [];
        if (type is BombType.Horizontal or BombType.Cross)
        {
            arms.Add(new(0, -1, Direction.Left, jamSourceCell));
            arms.Add(new(0, 1, Direction.Right, jamSourceCell));
        }

        if (type is BombType.Vertical or BombType.Cross)
        {
            arms.Add(new(-1, 0, Direction.Down, jamSourceCell));
            arms.Add(new(1, 0, Direction.Up, jamSourceCell));
        }

        return arms;
    }

    public bool IsBeyond(GridRange window, int row, int col) => side switch
    {
        Direction.Left => col < window.minCol,
        Direction.Right => col > window.maxCol,
        Direction.Down => row < window.minRow,
        _ => row > window.maxRow,
    };

    /// <summary>The blast has passed a cell: jam goes on from there, and jumps over holes and shafts.</summary>
    public void UpdateJamSourceCell(CellModel? cell)
    {
        if (cell is { available: true }) JamSourceCell = cell;
    }
}
