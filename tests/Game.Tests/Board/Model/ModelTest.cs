using System.Text.RegularExpressions;

namespace Game.Tests.Board.Model;

/// <summary>Base of tests that build boards from records: small ones by hand, with a seeded source.</summary>
public abstract partial class ModelTest : IDisposable
{
    protected ModelTest() => World.Log.Written += (level, text) =>
    {
        if (level == LogLevel.Error) Errors.Add(text);
    };

    protected World World { get; } = new();

    protected List<string> Errors { get; } = [];

    protected BoardContext Context { get; } = new(new Chance(7));

    public virtual void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static CustomJSONObject Json(string text) => CustomJSON.Deserialize(text, false)!;

    /// <summary>Texts are laid out over several lines; records are written in one.</summary>
    protected static string OneLine(string text) => LineBreaks().Replace(text, "");

    /// <summary>A board of plain cells, to which more is added.</summary>
    protected static GridConfig Board(int rows, int cols, Action<CellConfig?[][]>? add = null)
    {
        var conf = new GridConfig { rowSpan = rows, colSpan = cols, cameraRowCount = 9, cameraColCount = 12 };
        conf.cells = Enumerable.Range(0, rows)
            .Select(_ => Enumerable.Range(0, cols).Select(_ => new CellConfig { enable = true }).ToArray()).ToArray();
        conf.gridTargets[0] = new(0, (rows - 1) / 2, (cols - 1) / 2, Direction.None, 0);
        add?.Invoke(conf.cells);
        return conf;
    }

    protected GridModel Build(int rows, int cols, Action<CellConfig?[][]>? add = null) =>
        GridModel.Create(Board(rows, cols, add), Context);

    protected LevelModel Level(SeedConfig seed, params TargetConfig[] targets)
    {
        var level = new LevelModel(new LevelConfig { id = 1, moves = 30, targets = [.. targets], seeds = [seed] }, 0, Context);
        level.SetCurrentGrid(0);
        return level;
    }

    [GeneratedRegex("\n *")]
    private static partial Regex LineBreaks();
}
