using System.Diagnostics;
using orvel.game;
using Stage;
using Stage.MonoGame;

namespace Benchmarks;

/// <summary>The pan with the drawing, and with reading the picture back, which a window does not do.</summary>
internal sealed class DrawnHomeBenchmark : HomeBenchmark
{
    private byte[]? _pixels;

    public override string Name => "home: the same, drawn 1280 × 720";

    public override string Note => $"aim: 16.7 and 25 ms; the program holds {Environment.WorkingSet >> 20} MB (aim, alone: 900)";

    public override void SetUp(World world)
    {
        base.SetUp(world);
        Draw(world);

        // What loading and the benchmarks before this one leave behind, the game would have given back by now.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, true, true);
    }

    protected override void Draw(World world) => _pixels = OffscreenStage.Shared.Take(world, _pixels).Pixels;
}

/// <summary>
/// From the start to a Play button that can be pressed. Only chosen by itself does it begin as cold as the game.
/// </summary>
internal sealed class StartBenchmark : Benchmark
{
    private string _note = "";

    public override string Name => "home: from the start to Play";

    public override int Rounds => 60;

    public override string Note => _note;

    public override void SetUp(World world)
    {
        var before = Environment.CpuUsage.TotalTime;
        world.Screen.Resize(1280, 720);
        GameStart.Run(world, AssetStore.Current);
        new WorldDriver(world).Until("Btn_Play", 60);
        OffscreenStage.Shared.Take(world);
        var spent = Environment.CpuUsage.TotalTime - before;
        _note = $"frames of the title; the start took {spent.TotalMilliseconds:0} cpu ms (aim: 3000)";
    }
}

/// <summary>All frames from a level to the finished home behind its opening curtain, and those of the way back in.</summary>
internal sealed class HomecomingBenchmark : Benchmark
{
    private TimeSpan _longest;

    public override string Name => "home: into a level and home again";

    public override int Rounds => 5;

    public override string Note => $"the longest way home took {_longest.TotalMilliseconds:0} ms (aim: 1000)";

    public override void SetUp(World world) => HomeBenchmark.ComeHome(world);

    public override void Run(World world)
    {
        var game = GameManager.Instance;
        var driver = new WorldDriver(world);
        game.GoToPlayScene(1);
        driver.Until(() => !game.HasProgressScene);
        var start = Stopwatch.GetTimestamp();
        game.ReturnFromLevel();
        driver.Until(() => !game.HasProgressScene);
        if (Stopwatch.GetElapsedTime(start) is var spent && spent > _longest) _longest = spent;
    }
}
