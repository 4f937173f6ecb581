/*
 * Plays 25 moves a round on a new 9 × 9 board. Building the board is part of the measured time.
 */
using Game.Tests.Board;
using Stage;

namespace Benchmarks;

/// <summary>A whole level of 25 moves: the player always takes the best swap.</summary>
internal sealed class LevelBenchmark : Benchmark
{
    private ulong _seed;

    public override string Name => "board: a level of 25 moves played through";

    public override int Rounds => 200;

    public override void SetUp(World world)
    {
    }

    public override void Run(World world)
    {
        // Counted up first, so round 1 has seed 1 and each round gets a seed of its own.
        using var board = new TextBoard(Boards.Empty(9, 9), "r b g y p", ++_seed);
        for (var move = 0; move < 25; move++)
        {
            // Without a possible swap, a shuffle uses up the move.
            if (board.Engine.GetAllSwapablePairs(board.Grid.activeRange) is { } pairs) board.Engine.DoSwapping(pairs[0]);
            else board.Engine.Shuffle();
            board.Settle();
        }
    }
}
