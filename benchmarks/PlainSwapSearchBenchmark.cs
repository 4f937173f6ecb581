/*
 * Counts the swaps that would make a match on a 9 × 9 board by trying neighbouring cells one pair
 * after another, as a yardstick for the engine's own search. SetUp copies the colours of a text
 * board into an array and throws where the engine's count differs, so nothing is measured unless
 * both agree. Run repeats the count on that array, which each trial leaves as it found it.
 */
using Game.Tests.Board;
using Stage;

namespace Benchmarks;

/// <summary>The same search as plain as can be, to compare with: every swap is made and the whole board looked at.</summary>
internal sealed class PlainSwapSearchBenchmark : Benchmark
{
    private ElementColor[,] _colors = new ElementColor[0, 0];

    public override string Name => "board: all possible swaps by brute force";

    public override int Rounds => 1000;

    public override void SetUp(World world)
    {
        var board = new TextBoard(Boards.Empty(9, 9), "r b g y p", world: world);
        _colors = new ElementColor[9, 9];
        foreach (var cell in board.Grid.AllCells()) _colors[cell.row, cell.col] = cell.showedColor;
        var ours = board.Engine.GetAllSwapablePairs(board.Grid.activeRange)?.Count ?? 0;
        var plain = Count();
        if (ours != plain) throw new InvalidOperationException($"The engine finds {ours} swaps, brute force {plain}:\n{board}");
    }

    public override void Run(World world) => Count();

    private int Count()
    {
        var found = 0;
        for (var row = 0; row < 9; row++)
        {
            for (var col = 0; col < 9; col++)
            {
                // A cell is paired only with the one below and the one to its right, so no pair is
                // tried twice: 72 vertical and 72 horizontal ones.
                if (row < 8 && Matches(row, col, row + 1, col)) found++;
                if (col < 8 && Matches(row, col, row, col + 1)) found++;
            }
        }

        return found;
    }

    private bool Matches(int row1, int col1, int row2, int col2)
    {
        (_colors[row1, col1], _colors[row2, col2]) = (_colors[row2, col2], _colors[row1, col1]);
        // The answer is kept until the colours are back in place, since the next pair starts from
        // the same array.
        var matches = HasMatch();
        (_colors[row1, col1], _colors[row2, col2]) = (_colors[row2, col2], _colors[row1, col1]);
        return matches;
    }

    private bool HasMatch()
    {
        for (var row = 0; row < 9; row++)
        {
            for (var col = 0; col < 9; col++)
            {
                if (Same(row, col, 0, 1) && Same(row, col, 0, 2)) return true;
                // Downwards, three in a column match, and so does a 2 × 2 square with this cell in
                // its upper left corner.
                if (Same(row, col, 1, 0) && (Same(row, col, 2, 0) || (Same(row, col, 0, 1) && Same(row, col, 1, 1)))) return true;
            }
        }

        return false;
    }

    private bool Same(int row, int col, int dRow, int dCol) =>
        row + dRow < 9 && col + dCol < 9 && _colors[row, col] == _colors[row + dRow, col + dCol];
}
