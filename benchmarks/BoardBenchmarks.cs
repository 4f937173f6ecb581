/*
 * Builds one level configuration in code and measures two costs with it: constructing and
 * destroying the level model, and making pieces from its generators. Each call of Make returns a
 * new configuration with the same contents. The building benchmark keeps one for all its rounds,
 * while the generator benchmark makes one in SetUp and keeps the level built from it.
 */
using orvel.game;
using Stage;
using Velkit.Utils;

namespace Benchmarks;

/// <summary>A board of 9 × 9 cells with something in every layer of every cell.</summary>
internal static class FullBoard
{
    public static LevelConfig Make()
    {
        var board = new GridConfig { rowSpan = 9, colSpan = 9, cameraRowCount = 9, cameraColCount = 12 };
        board.gridTargets[0] = new(0, 4, 4, Direction.None, 0);
        board.cells = Enumerable.Range(0, 9).Select(row => Enumerable.Range(0, 9).Select(col => Cell(row, col)).ToArray())
            .ToArray();
        // Rows 0 to 7 fill the odd indices 1, 3 and so on to 15, each with entries at 0 and 8
        // only.
        for (var row = 0; row < 8; row++) board.borders[(2 * row) + 1] = new() { [0] = new(), [8] = new() };
        for (var col = 0; col < 9; col++)
        {
            board.collections.Add(new() { type = CollectionType.ToyDuck, col = col, rowSpan = 2, colSpan = 1 });
        }

        var sweets = new ItemGenerateConditionDefaultConfig();
        sweets.data.Add((new(ElementType.Jelly, ElementColor.Red, 1, 0), new() { maxSpawnTotal = 99998 }));
        // The generatorID of 1 has to match the generatorId that Cell gives the bottom row.
        var generators = new ItemGeneratorManagerConfig
        {
            useNewMethod = true,
            itemGenerators = [new() { generatorID = 1, defaultConfig = sweets }],
        };
        return new()
        {
            id = 1,
            moves = 25,
            targets = [new(ItemType.Element, (int)ElementType.Jelly, 30, ElementColor.Red)],
            seeds = [new() { grids = [board], itemGeneratorManager = generators }],
        };
    }

    /// <summary>
    /// Colours run along the diagonals: row 3, column 5 gives 8 % 6 = 2. The two conveyor ends of a
    /// row share the id row + 1, which keeps row 0 apart from the 0 of the columns between.
    /// </summary>
    private static CellConfig Cell(int row, int col) => new()
    {
        enable = true,
        element = new(col == 4 ? ElementType.Waffle : ElementType.Jelly, (ElementColor)((row + col) % 6), 1, 0),
        addition = new() { type = AdditionType.IceLayer, hp = 2 },
        obstacle = new(ObstacleType.Pretzel, 1),
        dyeRug = new(1 + (col % 5)),
        curtain = row % 3 == 0 && col % 3 == 0 ? new() : null,
        conveyor = new()
        {
            inDirection = DirectionUtil.dirToV2(Direction.Right),
            outDirection = DirectionUtil.dirToV2(Direction.Right),
            teleInId = col == 8 ? row + 1 : 0,
            teleOutId = col == 0 ? row + 1 : 0,
        },
        roadNode = row == 0 ? new(NextRoadNodeDirection.Left, NextRoadNodeDirection.Right) : null,
        hasJam = true,
        generatorId = row == 8 ? 1 : -1,
    };
}

internal sealed class BoardBuildingBenchmark : Benchmark
{
    /// <summary>
    /// Made once with the benchmark, so that Run does not pay for the configuration.
    /// </summary>
    private readonly LevelConfig _conf = FullBoard.Make();

    public override string Name => "building a 9 × 9 level with all its layers";

    public override void SetUp(World world)
    {
    }

    public override void Run(World world) => new LevelModel(_conf, 0).OnDestroy();
}

internal sealed class GeneratorBenchmark : Benchmark
{
    private LevelModel? _level;

    public override string Name => "1,000 pieces from the generators";

    public override void SetUp(World world)
    {
        _level = new LevelModel(FullBoard.Make(), 0);
        _level.SetCurrentGrid(0);
        // Comes after the grid is chosen; Run then needs both the current grid and its generators.
        _level.SetupGenerators(true, true);
    }

    public override void Run(World world)
    {
        // Row 8 is the only one with a generator, so i % 9 goes round its nine columns: 111 pieces
        // each, and one more for column 0.
        for (var i = 0; i < 1000; i++) _level!.GenerateOneElement(_level.currentGrid![8, i % 9]!);
    }
}
