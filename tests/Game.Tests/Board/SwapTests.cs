/*
 * Checks how the engine judges swaps on small drawn boards: their type and weight, their order and
 * what forbids them. TrySwapping and GetAllSwapablePairs are asked without carrying a swap out,
 * and two tests make sure that such questions leave no trace on the board or on what falls later.
 * Rows count from the bottom, so the top row of a drawing has the highest index.
 */
namespace Game.Tests.Board;

public sealed class SwapTests
{
    [Theory]
    [InlineData("r\n#\nb/@1\ng", true)]
    [InlineData("#\nr\nb/@1\ng", false)]
    public void Only_special_pieces_in_sight_keep_a_board_going(string cells, bool goesOn)
    {
        // Point 1 is in row 1, so the window shows rows 0 to 2. The square is in row 2 in the
        // first case and in row 3, out of sight, in the second.
        using var board = new TextBoard(cells, shownRows: 3);
        Assert.Equal((3, goesOn), (board.Grid.activeRange.rowSpan, board.Grid.HasAnyTriggerableElement()));
    }

    /// <summary>The first two cells of the top row are swapped, beside a red square that a red piece may join.</summary>
    [Theory]
    [InlineData("g b", SwapType.None, 0)]
    [InlineData("- b", SwapType.Striped_Normal, 20000)]
    [InlineData("g #", SwapType.Square_Normal, 10000)]
    [InlineData("+ g", SwapType.Cross_Normal, 30000)]
    [InlineData("* g", SwapType.Color, 330000)]
    [InlineData("* Ca", SwapType.None, 0)]
    [InlineData("| -", SwapType.Striped_Striped, 120000)]
    [InlineData("# -", SwapType.Square_Striped, 240000)]
    [InlineData("+ #", SwapType.Cross_Square, 260000)]
    [InlineData("* +", SwapType.Color_Cross, 410000)]
    [InlineData("* *", SwapType.Color_Color, 480000)]
    [InlineData("S *", SwapType.None, 0)]
    [InlineData("g/Ch *", SwapType.None, 0)]
    [InlineData("Fi Fi", SwapType.None, 0)]
    public void The_two_pieces_decide_what_a_swap_is(string pieces, SwapType type, int weight)
    {
        using var board = new TextBoard(pieces + " y\np y b");
        var before = board.ToString();
        var pair = board.Engine.TrySwapping(board[1, 0], board[1, 1]);
        Assert.Equal((type, weight), (pair?.type ?? SwapType.None, pair?.weight ?? 0));
        Assert.Equal(before, board.ToString());
    }

    [Fact]
    public void Looking_for_a_swap_changes_nothing_that_falls_later()
    {
        // Both boards have the same seed. If looking used up random draws, other sweets would fall
        // after three looks.
        Assert.Equal(Refilled(looks: 0), Refilled(looks: 3));

        static string Refilled(int looks)
        {
            using var board = new TextBoard("_ _ _ _\n_ _ _ _\nr b g y", "r b g y p n");
            for (var i = 0; i < looks; i++) board.Engine.CheckSwappable();
            board.Play();
            return board.ToString();
        }
    }

    [Fact]
    public void The_best_swap_comes_first_and_walls_forbid_one()
    {
        using var board = new TextBoard("""
            r r b r r
            b b r y p
            y p y g -
            """);
        var pairs = board.Engine.GetAllSwapablePairs(board.Grid.activeRange)!;
        // Swapping the middle blue of the top row with the red below it makes five reds and three
        // blues at once, so the passive side has a match too.
        var both = Assert.Single(pairs, pair => pair is { type: SwapType.Normal, passiveMatchInfo: not null });
        Assert.Equal(50000 + 3200 + 5 + 1000 + 3, both.weight);
        Assert.Equal(SwapType.Normal, pairs[0].type);
        Assert.Equal(pairs.OrderByDescending(pair => pair.weight), pairs);
        Assert.Null(board.Engine.GetAllSwapablePairs(new(0, 0, 1, 1)));
        // Four rows are more than the board has. As with the single cell above, the answer is null
        // and not an empty list.
        Assert.Null(board.Engine.GetAllSwapablePairs(new(0, 0, 4, 5)));

        // The odd key 3 is the edge between rows 1 and 2, and 4 is column 2: just where the best
        // swap would go.
        board.Grid.SetBorder(3, 4, new BorderModel(3, 4, new BorderConfig()));
        Assert.Null(board.Engine.TrySwapping(board[2, 2], board[1, 2]));
    }
}
