using System.Text;

namespace Game.Tests.Board;

/// <summary>
/// A board drawn as text and played without views. The top row comes first, cells are divided by spaces.
/// A cell is its piece and then whatever else is in it:
/// <list type="bullet">
/// <item>pieces: R B G Y P N K jellies (red, blue, green, yellow, purple, brown, pink), - | # + * the special pieces (row,
/// column, square, cross, colour), ? a jelly without a colour yet, _ none, . a hole, : a shaft, and those of <see
/// cref="Pieces"/>;</item>
/// <item>layers with their hit points: see <see cref="Layers"/>;</item>
/// <item>^ a generator, ! an exit, @1 the entrance and @2 the exit of a portal, $1 the first camera point.</item>
/// </list>
/// </summary>
internal sealed class TextBoard : IDisposable
{
    private const string Colors = "?RBGYPNK";
    private const string Bombs = " -|#*d+";

    /// <summary>Other pieces, with their hit points behind them: S2.</summary>
    private static readonly Dictionary<char, ElementType> Pieces = new()
    {
        ['S'] = ElementType.Stone,
        ['W'] = ElementType.Waffle,
        ['C'] = ElementType.CupCake,
        ['M'] = ElementType.MusicNote,
        ['F'] = ElementType.Fish,
    };

    private static readonly Dictionary<char, ObstacleType> Obstacles = new()
    {
        ['%'] = ObstacleType.Pretzel,
        ['o'] = ObstacleType.Bubble,
        ['x'] = ObstacleType.Chain,
        ['['] = ObstacleType.Container,
        ['&'] = ObstacleType.IceBlock,
    };

    private static readonly Dictionary<char, AdditionType> Layers = new()
    {
        ['~'] = AdditionType.IceLayer,
        ['='] = AdditionType.Tiles,
        ['h'] = AdditionType.Honey,
        ['t'] = AdditionType.RedCarpet,
    };

    private readonly List<string> _errors = [];

    /// <param name="cells">The board.</param>
    /// <param name="refill">Colours that the generators make; without any, the top row gets none of its own.</param>
    /// <param name="targets">The level's targets as in a level file.</param>
    /// <param name="legend">Other letters of the drawing, with the members of their cells as in a level file.</param>
    /// <param name="shownRows">Rows that the camera shows at a time; all unless given.</param>
    /// <param name="world">The world to play in; a new one where none is given.</param>
    /// <param name="settings">Other members of the seed as in a level file, each with a comma behind it.</param>
    public TextBoard(
        string cells, string refill = "", ulong seed = 1, string targets = "[]", int moves = 20, int shownRows = 0,
        World? world = null, Dictionary<char, string>? legend = null, string settings = "")
    {
        World = world ?? new World { Log = { Rethrows = true } };
        World.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) _errors.Add(text);
        };

        var conf = new LevelConfig(CustomJSON.Deserialize($$"""{"id":1,"moves":{{moves}},"targets":{{targets}}}""", false)!);
        conf.SetSeeds(CustomJSON.Deserialize($"[{Seed(cells, refill, shownRows, legend, settings)}]", false));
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

    public override string ToString()
    {
        var lines = Grid.cells.Reverse().Select(row => string.Join(' ', row.Select(Draw)));
        return string.Join('\n', lines);
    }

    /// <summary>The board as a seed of a level file.</summary>
    public static string Seed(string cells, string refill, int shownRows = 0, Dictionary<char, string>? legend = null, string settings = "")
    {
        var rows = cells.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        var cols = rows[0].Length;
        if (Array.Exists(rows, row => row.Length != cols)) throw new ArgumentException($"Rows of different lengths:\n{cells}");

        var hasTopGenerators = refill.Length > 0 && !cells.Contains('^');
        var entries = rows.Reverse()
            .SelectMany((row, i) => row.Select(cell => Cell(cell, hasTopGenerators && i == rows.Length - 1, legend)));
        var weights = Enumerable.Range(1, 11).Select(color => color < Colors.Length && refill.Contains(Colors[color]) ? 1000 : 0);
        return $$"""
            {"id":0,{{settings}}"levelGenerator":{"colorWeight":[{{string.Join(',', weights)}}]},
            "generators":[{"id":0,"elements":[{"type":1,"weight":1000}]}],
            "grids":[{"id":0,"startRow":0,"startCol":0,"rowSpan":{{rows.Length}},"colSpan":{{cols}},
            "cameraRowCount":{{(shownRows > 0 ? shownRows : rows.Length)}},"cameraColCount":{{cols}},
            "cells":[{{string.Join(',', entries)}}]}]}
            """;
    }

    private static string Cell(string text, bool hasGenerator, Dictionary<char, string>? legend)
    {
        if (text[0] == '.') return "null";
        List<string> members = ["\"enable\":true"];
        if (legend?.TryGetValue(text[0], out var own) == true) members.Add(own);
        else if (Piece(text) is { } piece) members.Add($"\"element\":{piece}");
        if (text[0] == ':') members.Add("\"isShaft\":true");
        for (var i = 1; i < text.Length; i++)
        {
            var number = i + 1 < text.Length && char.IsDigit(text[i + 1]) ? text[i + 1] - '0' : 1;
            if (Obstacles.TryGetValue(text[i], out var obstacle)) members.Add($$"""
                "obstacle":{"type":{{(int)obstacle}},"hp":{{number}}}
                """);
            else if (Layers.TryGetValue(text[i], out var layer)) members.Add($$"""
                "addition":{"type":{{(int)layer}},"hp":{{number}}}
                """);
            else if (text[i] == '^') hasGenerator = true;
            else if (text[i] == '!') members.Add("\"isExit\":true");
            else if (text[i] == '$') members.Add($"\"cameraTarget\":{number}");
            else if (text[i] == '@') members.Add($"\"teleId\":{number}");
            else if (!char.IsDigit(text[i])) throw new ArgumentException($"Cell {text}: what is {text[i]}?");
        }

        if (hasGenerator) members.Add("\"generatorId\":0");
        return $"{{{string.Join(',', members)}}}";
    }

    private static string? Piece(string text)
    {
        if (text[0] is '_' or ':') return null;
        if (Colors.IndexOf(text[0]) is >= 0 and var color) return $$"""{"type":1,"color":{{color}}}""";
        if (Bombs.IndexOf(text[0]) is > 0 and var bomb) return $$"""{"type":2,"subType":{{bomb}}}""";
        var hp = text.Length > 1 && char.IsDigit(text[1]) ? text[1] : '1';
        return Pieces.TryGetValue(text[0], out var type)
            ? $$"""{"type":{{(int)type}},"hp":{{hp}}}"""
            : throw new ArgumentException($"No piece is drawn as {text[0]}.");
    }

    private static string Draw(CellModel? cell)
    {
        if (cell == null) return ".";
        if (cell.isShaft) return ":";
        var text = new StringBuilder(Draw(cell.element));
        if (cell.obstacle is { } obstacle)
            text.Append(Obstacles.First(entry => entry.Value == obstacle.type).Key).Append(Number(obstacle));
        if (cell.addition is { } layer) text.Append(Layers.First(entry => entry.Value == layer.type).Key).Append(Number(layer));
        return text.ToString();
    }

    private static string Draw(ElementModel? piece) => piece switch
    {
        null => "_",
        { isJelly: true, color: ElementColor.MagicMirror } => "Mirror",
        { isJelly: true } => Colors[(int)piece.color].ToString(),
        { isBomb: true, subType: < 7 } => Bombs[piece.subType].ToString(),
        _ when Pieces.ContainsValue(piece.type) => Pieces.First(entry => entry.Value == piece.type).Key + Number(piece),
        _ => piece.type.ToString(),
    };

    private static string Number(ItemModel item) => item.hp > 1 ? item.hp.ToString() : "";
}
