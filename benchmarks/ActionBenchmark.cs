using System.Numerics;
using Stage;
using Velkit.Actions;

namespace Benchmarks;

/// <summary>Moves, jumps, scales and waits, some eased and some in sequences, each on an object of its own.</summary>
internal sealed class ActionBenchmark : Benchmark
{
    /// <summary>More than all rounds take together. Over a much longer time, single frames would move nothing.</summary>
    private const float Seconds = 10_000;

    public override string Name => "5,000 running actions";

    public override void SetUp(World world)
    {
        for (var i = 0; i < 5000; i++)
        {
            new SceneObject("runner").RunAction((i % 5) switch
            {
                0 => new KKMoveBy(Seconds, Vector3.One),
                1 => new KKEaseSineInOut(new KKMoveTo(Seconds, Vector3.One)),
                2 => new KKSequence(new KKScaleTo(Seconds, 2), new KDelayTime(1), new VaxoCallFunc(() => { })),
                3 => new KKJumpBy(Seconds, Vector3.One, 1, 5),
                _ => new KDelayTime(Seconds),
            });
        }
    }

    public override void Run(World world) => world.Step(1 / 60.0);
}
