namespace orvel.game;

/// <summary>Something hidden in the board. It is free once nothing covers it any more; mice run away instead.</summary>
public sealed class CollectionModel
{
    /// <summary>Its record, which several boards may share.</summary>
    public CollectionConfig conf { get; private set; } = new();

    public string name { get; private set; } = "";

    /// <summary>The cells that still cover it.</summary>
    public HashSet<GridPosition> cellPos { get; } = [];

    /// <summary>Lowest row and leftmost column. Mice run and belts carry antiques, so they change.</summary>
    public int row { get; set; }

    public int col { get; set; }

    public CollectionType type => conf.type;

    // These four are the record's own: only the editor changes them.
    public Vector2 dir { get => conf.dir; set => conf.dir = value; }

    public int rowSpan { get => conf.rowSpan; set => conf.rowSpan = value; }

    public int colSpan { get => conf.colSpan; set => conf.colSpan = value; }

    public OccurrenceType occurrence { get => conf.occurrence; set => conf.occurrence = value; }

    public GridPosition pos => new(row, col);

    public GridRange range => new(row, col, rowSpan, colSpan);

    /// <param name="cells">The cells of the board by row. Without them nothing covers it.</param>
    public static CollectionModel Create(CollectionConfig conf, CellModel?[][]? cells = null)
    {
        var collection = new CollectionModel();
        collection.Init(conf, cells);
        return collection;
    }

    public void Init(CollectionConfig record, CellModel?[][]? cells)
    {
        conf = record;
        row = record.row;
        col = record.col;
        name = NameAt(row, col);
        cellPos.Clear();
        foreach (var place in range.Positions())
        {
            if (cells?.ElementAtOrDefault(place.row)?.ElementAtOrDefault(place.col) is { } cell && Covers(cell))
            {
                cellPos.Add(place);
            }
        }
    }

    /// <summary>The cell covers it no longer. Returns whether it is free now.</summary>
    public bool CleanAddition(CellModel? cell)
    {
        if (cell == null) return false;
        cellPos.Remove(cell.pos);
        return cellPos.Count == 0 && type is CollectionType.ToyUnicorn or CollectionType.ToyDuck or CollectionType.Antique;
    }

    /// <summary>It was carried to another place: an antique is now covered by the cell it lies in.</summary>
    public void RefreshName()
    {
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
