using Stage;
using Stage.MonoGame;

namespace Benchmarks;

/// <summary>What every drawn benchmark pays for reading its picture back, and a window does not.</summary>
internal sealed class EmptyPictureBenchmark : Benchmark
{
    private byte[]? _pixels;

    public override string Name => "board on screen: without it, an empty picture";

    public override void SetUp(World world) => world.Screen.Resize(1280, 720);

    public override void Run(World world) => _pixels = OffscreenStage.Shared.Take(world, _pixels).Pixels;
}
