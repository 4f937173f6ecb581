/*
 * Times GameConfig.LoadNow, with a new world opened around each call and closed after it.
 */
using orvel.game;
using Stage;

namespace Benchmarks;

/// <summary>What reading and initialising all tables adds to the start.</summary>
internal sealed class TablesBenchmark : Benchmark
{
    private TimeSpan _first;

    public override string Name => "all configuration tables";

    public override int Rounds => 20;

    public override string Note => $"the first time, with compiling: {_first.TotalMilliseconds:0} cpu ms";

    public override void SetUp(World world)
    {
        // SetUp comes before the runner's warm-up, so this is the place to catch the cost of a
        // first call, which Note then reports.
        var before = Environment.CpuUsage.TotalTime;
        Run(world);
        _first = Environment.CpuUsage.TotalTime - before;
    }

    public override void Run(World world)
    {
        using var fresh = new World();
        GameConfig.Instance.LoadNow();
    }
}
