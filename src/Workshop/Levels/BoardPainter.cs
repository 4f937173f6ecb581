namespace orvel.game;

/// <summary>Puts the pictures of a board together: the first says which cells there are, the others lay more on them.</summary>
internal sealed class BoardPainter
{
    private const string Nothing = ".";

    private readonly MarkReader _marks;
    private readonly Faults _faults;

    /// <summary>By row from the bottom; nothing for a hole.</summary>
    private readonly CustomJSONObject?[][] _cells;

    public BoardPainter(DataNode board, MarkReader marks, Faults faults)
    {
        _marks = marks;
        _faults = faults;
        var rows = board.Items;
        if (rows.Count == 0) throw board.Error("The board has no rows. Draw each as a text, such as \"r b . g\".");

        // Where one row has a mark too many or too few, the others are right.
        var width = rows.CountBy(row => Split(row).Length).MaxBy(same => same.Value).Key;
        _cells = new CustomJSONObject?[rows.Count][];
        for (var row = 0; row < _cells.Length; row++) _cells[row] = new CustomJSONObject?[width];
        Draw(board, (row, col) => _cells[row][col] = CustomJSONObject.CreateDict());
    }

    public void Add(DataNode layer) => Draw(layer, (row, col) => _cells[row][col]);

    /// <summary>The record of the board.</summary>
    /// <param name="isFed">Without any generator on it, the first one feeds each column that no portal feeds.</param>
    public CustomJSONObject Finish(bool isFed)
    {
        if (isFed && !_cells.Any(row => row.Any(cell => cell?.TryGet("generatorId", out _) == true))) FeedColumns();
        var borders = CustomJSONObject.CreateDict();
        for (var row = 0; row < _cells.Length; row++)
        {
            for (var col = 0; col < _cells[row].Length; col++)
            {
                TakeWall(borders, row, col, "wall^", 1, 0);
                TakeWall(borders, row, col, "wallv", -1, 0);
                TakeWall(borders, row, col, "wall<", 0, -1);
                TakeWall(borders, row, col, "wall>", 0, 1);
            }
        }

        var json = CustomJSONObject.CreateDict();
        json.Add("id", 0);
        json.Add("startRow", 0);
        json.Add("startCol", 0);
        json.Add("rowSpan", _cells.Length);
        json.Add("colSpan", _cells[0].Length);
        json.Add("borders", borders);
        json.Add("cells", _cells.SelectMany(row => row).WriteList(item => item));
        return json;
    }

    private static string[] Split(DataNode row) => row.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private void Draw(DataNode picture, Func<int, int, CustomJSONObject?> cellAt)
    {
        if (picture.Items.Count != _cells.Length)
        {
            throw picture.Error($"This layer has {picture.Items.Count} rows, but the board {_cells.Length}. Draw one for each.");
        }

        for (var row = 0; row < _cells.Length; row++)
        {
            var line = picture.Items[^(row + 1)];
            var drawn = Split(line);
            if (drawn.Length != _cells[row].Length)
                _faults.Add(line.Error($"This row has {drawn.Length} marks, but the board is {_cells[row].Length} cells wide."));

            for (var col = 0; col < Math.Min(drawn.Length, _cells[row].Length); col++)
            {
                if (drawn[col] == Nothing) continue;
                string? problem = null;
                if (cellAt(row, col) is not { } cell) problem = "has no cell under it";
                else if (!_marks.AddTo(cell, drawn[col])) problem = "is unknown, or its place in the cell is taken";
                if (problem != null)
                {
                    _faults.Add(line.Error($"The mark {drawn[col]} in column {col} from the left (from 0) {problem}."));
                }
            }
        }
    }

    /// <summary>The end of a portal has an even number.</summary>
    private static bool IsWayOut(CustomJSONObject cell) => cell.TryGet("teleId", out var id) && id.i % 2 == 0;

    private void FeedColumns()
    {
        for (var col = 0; col < _cells[0].Length; col++)
        {
            var top = _cells.Select(row => row[col]).LastOrDefault(cell => cell is not null);
            if (top != null && !IsWayOut(top)) top.Add("generatorId", 1);
        }
    }

    /// <summary>Walls stand between cells: twice the row and column, one more or less across the wall.</summary>
    private void TakeWall(CustomJSONObject borders, int row, int col, string side, int up, int right)
    {
        if (_cells[row][col]?.TryGet(side, out var wall) != true) return;
        _cells[row][col]!.Remove(side);
        var key = $"{(2 * row) + up}";
        if (!borders.TryGet(key, out var line)) borders.Add(key, line = CustomJSONObject.CreateDict());
        line.Set($"{(2 * col) + right}", wall);
    }
}
