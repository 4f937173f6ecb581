namespace Game.Tests.Board;

/// <summary>
/// Draws a random board for a <see cref="TextBoard"/>: plain and special pieces, and with others all kinds of things.
/// </summary>
internal sealed class RandomDrawing(Chance chance, int rows, int cols, bool hasGaps, bool hasOthers)
{
    private const string Specials = "-|#*+";

    /// <summary>Things that the other additions leave alone: large pieces with their empty cells, locks and chains.</summary>
    private const string Fixed = "_QDO0lr1234«»tph";

    private static readonly string[] Others =
    [
        "S2", "W3", "W1", "C", "?%", "?%2", "?&", "?[2", "_[", "?~2", "?=3", "-%", "#~", ":", "M", "?!",
        "b", "c", "i", "k", "e", "f", "a", "q", "m", "n", "A", "U", "T", "V", "j", "X", ">", "v", "s", "y", "w", "J", "E", "H",
        "d", "I", "L",
        "x", "(", ")",
        "?o", "-o", "Z", "o", "6", "7", "8", "9", "{",
        "<", "}", "]", "/", ";", ",", "'", "`",
    ];

    private readonly string[,] _cells = new string[rows, cols];

    public string Draw()
    {
        for (var row = 0; row < rows; row++)
        {
            for (var col = 0; col < cols; col++) _cells[row, col] = Cell(isTop: row == 0);
        }

        if (hasOthers)
        {
            AddLarge("QDO0"[chance.Int(0, 4)]);
            AddLock(chance.Int(1, rows), chance.Int(0, cols - 2));
            AddPortal(chance.Int(0, cols), chance.Int(0, cols));
            AddCurtain(chance.Int(2, rows), chance.Int(0, cols - 2));
            AddTrain(chance.Int(1, rows));
            AddBelt(chance.Int(1, rows), chance.Int(0, cols - 1));
            AddTunnel(chance.Int(1, rows), chance.Int(0, cols - 1));
            if (chance.Value < 0.3f) AddCameraPoints();
        }

        return string.Join('\n', Enumerable.Range(0, rows).Select(
            row => string.Join(' ', Enumerable.Range(0, cols).Select(col => _cells[row, col]))));
    }

    private string Cell(bool isTop)
    {
        if (hasGaps && !isTop && chance.Value < 0.08f) return ".";
        if (hasOthers && chance.Value < 0.2f) return Others[chance.Int(0, Others.Length)];
        return chance.Value < 0.06f ? Specials[chance.Int(0, Specials.Length)].ToString() : "?";
    }

    /// <summary>A piece of two by two cells, or the chest of three by three, drawn in the lower left one.</summary>
    private void AddLarge(char piece)
    {
        var span = piece == '0' ? 3 : 2;
        var (row, col) = (chance.Int(span - 1, rows), chance.Int(0, cols - span + 1));
        for (var i = 0; i < span * span; i++) _cells[row - (i / span), col + (i % span)] = i == 0 ? piece.ToString() : "_";
    }

    private void AddTunnel(int row, int col)
    {
        if (!IsFixed(row, col) && !IsFixed(row, col + 1)) (_cells[row, col], _cells[row, col + 1]) = ("«", "»");
    }

    /// <summary>A lock with two chains beside it, and now and then a second lock at their end.</summary>
    private void AddLock(int row, int col)
    {
        if (Enumerable.Range(col, 3).Any(at => IsFixed(row, at))) return;
        (_cells[row, col], _cells[row, col + 1], _cells[row, col + 2]) = ("l", "r", "r");
        if (col + 3 < cols && !IsFixed(row, col + 3) && chance.Value < 0.5f) _cells[row, col + 3] = "l";
    }

    /// <summary>A ring of two by two cells, drawn from the lower left one.</summary>
    private void AddBelt(int row, int col)
    {
        if (IsFixed(row, col) || IsFixed(row, col + 1) || IsFixed(row - 1, col) || IsFixed(row - 1, col + 1)) return;
        (_cells[row - 1, col], _cells[row - 1, col + 1], _cells[row, col + 1], _cells[row, col]) = ("1", "2", "3", "4");
    }

    /// <summary>From the left edge to the right one.</summary>
    private void AddTrain(int row)
    {
        if (chance.Value < 0.5f || Enumerable.Range(0, cols).Any(at => IsFixed(row, at))) return;
        for (var col = 0; col < cols; col++) _cells[row, col] = col < 2 ? "t" : col < cols - 1 ? "p" : "h";
    }

    /// <summary>From the foot of one column into the middle of another.</summary>
    private void AddPortal(int from, int to)
    {
        var (foot, middle) = (rows - 1, rows / 2);
        if (from == to || IsFixed(foot, from) || IsFixed(middle - 1, to) || IsFixed(middle, to)) return;
        _cells[foot, from] = "?@1";
        _cells[middle - 1, to] = ".";
        _cells[middle, to] = "?@2";
    }

    /// <summary>Over three by three cells, from the lower left one, where none is missing.</summary>
    private void AddCurtain(int row, int col)
    {
        if (IsFixed(row, col)) return;
        for (var i = 0; i < 9; i++)
        {
            if (_cells[row - (i / 3), col + (i % 3)] == ".") return;
        }

        _cells[row, col] = "z";
    }

    /// <summary>The camera begins at the foot of the board and goes on to its top.</summary>
    private void AddCameraPoints()
    {
        foreach (var (row, point) in new[] { (rows - 2, "$1"), (1, "$2") })
        {
            if (_cells[row, cols / 2] == ".") _cells[row, cols / 2] = "?";
            _cells[row, cols / 2] += point;
        }
    }

    private bool IsFixed(int row, int col) => Fixed.Contains(_cells[row, col][0]) || _cells[row, col].Contains('@');
}
