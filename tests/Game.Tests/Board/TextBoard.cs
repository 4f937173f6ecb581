namespace Game.Tests.Board;

/// <summary>
/// A board drawn as text and played without views. The marks are those of the levels, which content/levels/README.md lists:
/// r b g y p sweets, - | # + * special pieces, o a sweet without a colour yet, _ no piece, . a hole, b/i2 ice under a sweet.
/// </summary>
internal sealed class TextBoard : IDisposable
{
    private readonly List<string> _errors = [];

    /// <param name="cells">The board, the top row first, or the text of a whole level file.</param>
    /// <param name="falling">Sweets that fall from the top of every column, as in "r b g"; without any, gaps stay.</param>
    /// <param name="targets">As in a level file: { "r": 9 }.</param>
    /// <param name="shownRows">Rows that the camera shows at a time; all unless given.</param>
    /// <param name="world">The world to play in; a new one where none is given.</param>
    /// <param name="settings">Members of the seed's record, each with a comma behind it.</param>
    /// <param name="marks">The drawing's own marks, as in a level file.</param>
    public TextBoard(
        string cells, string falling = "", ulong seed = 1, string targets = "{}", int moves = 20, int shownRows = 0,
        World? world = null, string settings = "", string marks = "{}")
    {
        World = world ?? new World { Log = { Rethrows = true } };
        World.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) _errors.Add(text);
        };

        var conf = DrawnLevel.Read(cells, falling, targets, moves, seed: settings, marks: marks);
        if (!DrawnLevel.IsFile(cells)) ShowRows(conf, shownRows);
        Level = new LevelModel(conf, 0, new BoardContext(new Chance(seed)));
        Level.SetCurrentGrid(0);
        Engine = Engine.Instance;
        Engine.StateChangeEvent += state =>
        {
            if (state == EngineState.RoundRunning) Level.SetupGenerators(Engine.round.isSwapDoneThisRound, true);
        };
        Engine.Init(Level);
    }

    public World World { get; }

    /// <summary>Frames a second while a move settles.</summary>
    public int FrameRate { get; set; } = 60;

    public LevelModel Level { get; }

    public Engine Engine { get; }

    public GridModel Grid => Engine.grid;

    /// <summary>Everything that was logged as an error.</summary>
    public IReadOnlyList<string> Errors => _errors;

    public CellModel this[int row, int col] =>
        Grid.GetCellAt(row, col) ?? throw new ArgumentException($"No cell at {row}, {col}.");

    public void Dispose() => World.Dispose();

    /// <summary>
    /// Swaps the piece at a row (from the bottom) and column with its neighbour that way, and waits until the board has
    /// settled. False if the swap is refused.
    /// </summary>
    public bool Swap(int row, int col, Direction way)
    {
        if (!StartSwap(row, col, way)) return false;
        Settle();
        return true;
    }

    /// <summary>The same, written like "0,2 Up".</summary>
    public bool Swap(string swap)
    {
        var parts = swap.Split(',', ' ');
        return Swap(int.Parse(parts[0]), int.Parse(parts[1]), Enum.Parse<Direction>(parts[2]));
    }

    /// <summary>Starts the move of a swap without waiting for its end.</summary>
    public bool StartSwap(int row, int col, Direction way)
    {
        var step = DirectionUtil.dirToV2(way);
        if (Engine.TrySwapping(this[row, col], this[row + (int)step.Y, col + (int)step.X]) is not { } pair) return false;
        Engine.DoSwapping(pair);
        Level.moves--;
        return true;
    }

    /// <summary>Runs a move without a swap: pieces fall, matches go.</summary>
    public void Play()
    {
        Engine.Run();
        Settle();
    }

    /// <summary>Runs frames until the move has ended, which it must within so many seconds.</summary>
    public void Settle(double seconds = 120)
    {
        for (var frames = seconds * FrameRate; Engine.isRoundRunning; frames--)
        {
            if (frames <= 0) throw new TimeoutException($"The move does not end: {Engine.commander}\n{this}");
            World.Step(1.0 / FrameRate);
        }
    }

    /// <summary>The camera shows so many rows at a time; 0 for the whole board.</summary>
    public static void ShowRows(LevelConfig conf, int rows)
    {
        var board = conf.seeds![0].grids[0];
        board.cameraRowCount = rows > 0 ? rows : board.rowSpan;
        board.cameraColCount = board.colSpan;
    }

    /// <summary>
    /// Its pieces, covers and layers, drawn like a level: they can be pasted into another test. Belts, jam, exits and what hides
    /// are left out; where these matter, paste the level's file.
    /// </summary>
    public override string ToString() =>
        string.Join('\n', Grid.cells.Reverse().Select(row => string.Join(' ', row.Select(MarkWriter.Draw))));
}
