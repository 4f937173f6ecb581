namespace orvel.game;

/// <summary>Base of the table classes that keep the rows of their tables as they stand.</summary>
public abstract class RowTables(params string[] tables)
{
    private readonly Dictionary<string, JSONMap> _rows = [];

    public void Init()
    {
        foreach (var table in tables) _rows[table] = ConfigSheet.Read(table, $"{GetType().Name}::Init: Config") ?? [];
    }

    /// <summary>Rows by id in the table's order; of the first table unless another is named.</summary>
    public IReadOnlyDictionary<string, CustomJSONObject?> Rows(string? table = null) =>
        _rows.GetValueOrDefault(table ?? tables[0]) ?? [];
}
