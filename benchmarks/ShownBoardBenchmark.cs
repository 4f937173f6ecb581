using Stage;
using Stage.MonoGame;

namespace Benchmarks;

/// <summary>A full board on the screen: time and again a third of its sweets burst, and explosions run through it.</summary>
internal class ShownBoardBenchmark : Benchmark
{
    private const int FramesBetweenWaves = 36;
    private const int BurstsAWave = 30;

    private readonly Chance _chance = new(1);
    private Engine _engine = null!;
    private int _frame;
    private int _mostDrawCalls;

    public override string Name => "board on screen: a frame of a cascade";

    public override string Note => $"at most {_mostDrawCalls} draw calls";

    public override void SetUp(World world)
    {
        TemplateBook.RegisterAll(world);
        OpenPools(world);
        world.Screen.Resize(1280, 720);
        _engine = DemoBoard.OpenDrawing(Boards.Empty(9, 12));
    }

    public override void Run(World world)
    {
        if (!_engine.isRoundRunning) _engine.Run();
        if (_frame++ % FramesBetweenWaves == 0) StartWave();
        world.Step(1 / 60.0);
        Draw(world);
        _mostDrawCalls = Math.Max(_mostDrawCalls, world.Drawing.Batches.Count);
    }

    protected virtual void Draw(World world) => world.Drawing.Collect();

    /// <summary>As behind the loading screen of a level.</summary>
    private static void OpenPools(World world)
    {
        PoolList.Mark(world.Templates);
        var pools = new GameObjectPoolManager { poolConfig = PoolList.Entries() };
        foreach (var entry in pools.poolConfig[PoolPlace.Level]) entry.countReal = entry.countConfig;
        new SceneObject("Pools").AddComponent(pools);
        pools.OnSceneLoad(PoolPlace.Level);
        while (pools.preloadProgress < 1) world.Step(1 / 60.0);
    }

    private void StartWave()
    {
        for (var i = 0; i < BurstsAWave; i++)
        {
            _engine.EliminateCell(_engine.grid.GetCellAt(_chance.Int(0, 9), _chance.Int(0, 12)), ElimSource.Match);
        }

        _engine.commander.AddCommand(new ElimStripedCmd(_chance.Int(0, 9), _chance.Int(0, 12), BombType.Cross));
    }
}

/// <summary>The same with the drawing, and with reading the picture back, which a window does not do.</summary>
internal sealed class DrawnBoardBenchmark : ShownBoardBenchmark
{
    private byte[]? _pixels;

    public override string Name => "board on screen: the same, drawn 1280 × 720";

    protected override void Draw(World world) => _pixels = OffscreenStage.Shared.Take(world, _pixels).Pixels;
}
