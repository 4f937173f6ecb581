using Game.Tests.Board;
using Stage;

namespace Benchmarks;

/// <summary>Pieces go all the time all over a large board, so that most of the others fall.</summary>
internal sealed class BusyBoardBenchmark : Benchmark
{
    private const int HitsAFrame = 4;

    private readonly Chance _chance = new(1);
    private Engine _engine = null!;

    public override string Name => "board: a frame of a busy cascade, 9 × 12";

    public override void SetUp(World world) => _engine = new TextBoard(Boards.Empty(9, 12), "r b g y p", world: world).Engine;

    public override void Run(World world)
    {
        if (!_engine.isRoundRunning) _engine.Run();
        for (var i = 0; i < HitsAFrame; i++)
            _engine.EliminateCell(_engine.grid.GetCellAt(_chance.Int(0, 4), _chance.Int(0, 12)), ElimSource.FireWork);
        world.Step(1 / 60.0);
    }
}
