/*
 * Times the engine's own search for swaps, on a board set up with the same arguments as the one
 * that PlainSwapSearchBenchmark searches by brute force.
 */
using Game.Tests.Board;
using Stage;

namespace Benchmarks;

internal sealed class SwapSearchBenchmark : Benchmark
{
    private Engine _engine = null!;

    public override string Name => "board: all possible swaps, 9 × 9";

    public override int Rounds => 5000;

    public override void SetUp(World world) => _engine = new TextBoard(Boards.Empty(9, 9), "r b g y p", world: world).Engine;

    public override void Run(World world) => _engine.GetAllSwapablePairs(_engine.grid.activeRange);
}
