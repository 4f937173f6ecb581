using Stage;
using Stage.MonoGame;

namespace Benchmarks;

/// <summary>A full board on the screen: time and again a third of its sweets burst, and explosions run through it.</summary>
internal class ShownBoardBenchmark : Benchmark
{
    private const int FramesBetweenWaves = 36;
    private const int BurstsAWave = 30;

    private readonly Chance chance = new(1);
    private Engine engine = null!;
    private int frame;
    private int mostDrawCalls;

    public override string Name => "board on screen: a frame of a cascade";

    public override string Note => $"at most {mostDrawCalls} draw calls";

    public override void SetUp(World world)
    {
        TemplateBook.RegisterAll(world);
        world.Screen.Resize(1280, 720);
        engine = DemoBoard.OpenDrawing(Boards.Empty(9, 12));
    }

    public override void Run(World world)
    {
        if (!engine.isRoundRunning) engine.Run();
        if (frame++ % FramesBetweenWaves == 0) StartWave();
        world.Step(1 / 60.0);
        Draw(world);
        mostDrawCalls = Math.Max(mostDrawCalls, world.Drawing.Batches.Count);
    }

    protected virtual void Draw(World world) => world.Drawing.Collect();

    private void StartWave()
    {
        for (var i = 0; i < BurstsAWave; i++) engine.EliminateCell(engine.grid.GetCellAt(chance.Int(0, 9), chance.Int(0, 12)), ElimSource.Match);
        engine.commander.AddCommand(new ElimStripedCmd(chance.Int(0, 9), chance.Int(0, 12), BombType.Cross));
    }
}

/// <summary>The same with the drawing, and with reading the picture back, which a window does not do.</summary>
internal sealed class DrawnBoardBenchmark : ShownBoardBenchmark
{
    public override string Name => "board on screen: the same, drawn 1280 × 720";

    protected override void Draw(World world) => Picture.Of(world);
}
