namespace orvel.game;

/// <summary>Something hidden in the board. It is free once nothing covers it any more; mice run away instead.</summary>
public sealed class CollectionModel
{
    public CollectionModel(CollectionConfig conf, CellModel?[][]? cells = null)
    {
        this.conf = conf;
        row = conf.row;
        col = conf.col;
        dir = conf.dir;
        name = NameAt(row, col);
        if (cells == null) return;
        for (var r = row; r < row + rowSpan && r < cells.Length; r++)
        {
            for (var c = col; c < col + colSpan && c < cells[r].Length; c++)
            {
                if (cells[r][c] is { } cell && Covers(cell)) cellPos.Add(cell.pos);
            }
        }
    }

    /// <summary>Its record, which several boards may share.</summary>
    public CollectionConfig conf { get; }

    public string name { get; private set; }

    /// <summary>The cells that still cover it.</summary>
    public HashSet<GridPosition> cellPos { get; } = [];

    /// <summary>Lowest row and leftmost column. Mice run and belts carry antiques, so they change.</summary>
    public int row { get; set; }

    public int col { get; set; }

    public CollectionType type => conf.type;

    public Vector2 dir { get; set; }

    public int rowSpan => conf.rowSpan;

    public int colSpan => conf.colSpan;

    public OccurrenceType occurrence => conf.occurrence;

    public GridPosition pos => new(row, col);

    public GridRange range => new(row, col, rowSpan, colSpan);

    /// <summary>The cell covers it no longer. Returns whether it is free now.</summary>
    public bool CleanAddition(CellModel? cell)
    {
        if (cell == null) return false;
        cellPos.Remove(cell.pos);
        return cellPos.Count == 0 && type is CollectionType.ToyUnicorn or CollectionType.ToyDuck or CollectionType.Antique;
    }

    /// <summary>It was carried to another place: an antique is now covered by the cell it lies in.</summary>
    public void MoveTo(GridPosition place)
    {
        (row, col) = (place.row, place.col);
        name = NameAt(row, col);
        if (type != CollectionType.Antique) return;
        cellPos.Clear();
        cellPos.Add(pos);
    }

    public string? GetResource() => type switch
    {
        CollectionType.ToyUnicorn or CollectionType.ToyDuck or CollectionType.Mice => type.ToString(),
        CollectionType.Antique => "SpineAntique",
        _ => null,
    };

    public override string ToString() => name;

    private static string NameAt(int row, int col) => $"Collection.{row}_{col}";

    private bool Covers(CellModel cell) => type switch
    {
        CollectionType.ToyUnicorn or CollectionType.ToyDuck => cell.HasAddition,
        CollectionType.Antique => cell.element is { isAntiqueBox: true },
        _ => false,
    };
}
