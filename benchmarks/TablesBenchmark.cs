using orvel.game;
using Stage;

namespace Benchmarks;

/// <summary>What reading and initialising all tables adds to the start.</summary>
internal sealed class TablesBenchmark : Benchmark
{
    public override string Name => "all configuration tables";

    public override int Rounds => 20;

    public override void SetUp(World world)
    {
    }

    public override void Run(World world)
    {
        using var fresh = new World();
        GameConfig.Instance.LoadNow();
    }
}
