namespace Game.Tests.Board;

/// <summary>
/// Draws a random board for a <see cref="TextBoard"/>: plain and special pieces, and with others all kinds of things.
/// </summary>
internal sealed class RandomDrawing(Chance chance, int rows, int cols, bool hasGaps, bool hasOthers)
{
    /// <summary>What the drawings need besides the marks of all levels.</summary>
    public const string Marks = """{ "Book": { "element": { "type": 17, "targetColor": 1, "targetNum": 5 } } }""";

    private const string Specials = "-|#*+";
    private const string Lock = "Lo:r", Chain = "b/Ch:r", Carriage = "Tc/=>", Track = "b/=>", Station = "Ts/=>";
    private const string PortalIn = "o/In1", PortalOut = "o/Out1", TunnelIn = "o/>(1", TunnelOut = "o/>)1";

    private static readonly string[] Large = ["Um", "Do2", "Ta3", "Tr3"];

    /// <summary>From the upper left cell on, clockwise.</summary>
    private static readonly string[] Belt = ["W/^>", "W2/>v", "W3/v<", "W4/<^"];

    /// <summary>Things that the other additions leave alone: large pieces with their empty cells, locks, ways.</summary>
    private static readonly string[] Fixed =
        ["_", .. Large, .. Belt, Lock, Chain, Carriage, Track, Station, PortalIn, PortalOut, TunnelIn, TunnelOut];

    private static readonly string[] Others =
    [
        "S2", "W3", "W", "Ca", "o/Pz", "o/Pz2", "o/Ib", "o/Ja2", "_/Ja", "o/i2", "o/t3", "-/Pz", "#/i", "Sh", "No", "o/X",
        "Bu:1", "Bu:2", "La2", "Ke:r", "Cr", "Fw", "Am:5", "Fi:r", "Mb/Mo", "Mb2", "Cl:r2", "Ck2", "Te", "Al:1", "Mu:2", "Cp",
        "Lm2:r>", "Lm:rv", "St2", "Cm:r", "b'", "Jj", "Ew", "Ab2", "b/Ru:r", "Fo", "Fs", "Tt", "Hj:1", "Hj:2",
        "o/Bb", "-/Bb", "Pb101", "Bn101", "o/j", "m", "Fm:r", "Wp:r", "Gi:g",
        "Bo3:8", "Ps", "Bl", "Book", "Fa", "Lp", "Fd", "o/~",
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
            AddLarge(Large[chance.Int(0, 4)]);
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
        return chance.Value < 0.06f ? Specials[chance.Int(0, Specials.Length)].ToString() : "o";
    }

    /// <summary>A piece of two by two cells, or the chest of three by three, drawn in the lower left one.</summary>
    private void AddLarge(string piece)
    {
        var span = piece == Large[^1] ? 3 : 2;
        var row = chance.Int(span - 1, rows);
        var col = chance.Int(0, cols - span + 1);
        for (var i = 0; i < span * span; i++) _cells[row - (i / span), col + (i % span)] = i == 0 ? piece : "_";
    }

    private void AddTunnel(int row, int col)
    {
        if (IsFixed(row, col) || IsFixed(row, col + 1)) return;
        _cells[row, col] = TunnelOut;
        _cells[row, col + 1] = TunnelIn;
    }

    /// <summary>A lock with two chains beside it, and now and then a second lock at their end.</summary>
    private void AddLock(int row, int col)
    {
        if (Enumerable.Range(col, 3).Any(at => IsFixed(row, at))) return;
        _cells[row, col] = Lock;
        _cells[row, col + 1] = Chain;
        _cells[row, col + 2] = Chain;
        if (col + 3 < cols && !IsFixed(row, col + 3) && chance.Value < 0.5f) _cells[row, col + 3] = Lock;
    }

    /// <summary>A ring of two by two cells, drawn from the lower left one.</summary>
    private void AddBelt(int row, int col)
    {
        if (IsFixed(row, col) || IsFixed(row, col + 1) || IsFixed(row - 1, col) || IsFixed(row - 1, col + 1)) return;
        _cells[row - 1, col] = Belt[0];
        _cells[row - 1, col + 1] = Belt[1];
        _cells[row, col + 1] = Belt[2];
        _cells[row, col] = Belt[3];
    }

    /// <summary>From the left edge to the right one.</summary>
    private void AddTrain(int row)
    {
        if (chance.Value < 0.5f || Enumerable.Range(0, cols).Any(at => IsFixed(row, at))) return;
        for (var col = 0; col < cols - 1; col++) _cells[row, col] = col < 2 ? Carriage : Track;
        _cells[row, cols - 1] = Station;
    }

    /// <summary>From the foot of one column into the middle of another.</summary>
    private void AddPortal(int from, int to)
    {
        var foot = rows - 1;
        var middle = rows / 2;
        if (from == to || IsFixed(foot, from) || IsFixed(middle - 1, to) || IsFixed(middle, to)) return;
        _cells[foot, from] = PortalIn;
        _cells[middle - 1, to] = ".";
        _cells[middle, to] = PortalOut;
    }

    /// <summary>Over three by three cells, from the lower left one, where none is missing.</summary>
    private void AddCurtain(int row, int col)
    {
        if (IsFixed(row, col)) return;
        for (var i = 0; i < 9; i++)
        {
            if (_cells[row - (i / 3), col + (i % 3)] == ".") return;
        }

        _cells[row, col] = "o/Cc";
    }

    /// <summary>The camera begins at the foot of the board and goes on to its top.</summary>
    private void AddCameraPoints()
    {
        foreach (var (row, point) in new[] { (rows - 2, "/@1"), (1, "/@2") })
        {
            if (_cells[row, cols / 2] == ".") _cells[row, cols / 2] = "o";
            _cells[row, cols / 2] += point;
        }
    }

    private bool IsFixed(int row, int col) => Array.Exists(Fixed, _cells[row, col].StartsWith);
}
