/*
 * Checks how boards get their colours and how a stuck board is dealt again. Boards are drawn as
 * text with the top row first, while cells are indexed from the bottom row; an o is a piece whose
 * colour the board picks from the given palette. The tests then ask the engine's matcher for
 * matches and CheckSwappable for a possible swap. Seeds make the random cases repeatable.
 */
namespace Game.Tests.Board;

public sealed class ColouringTests
{
    [Theory]
    [InlineData("r b g", 0.1f)]
    [InlineData("r b g y", 0)]
    [InlineData("r b g y p", 0.15f)]
    public void A_new_board_has_swaps_but_no_match(string colors, float holes)
    {
        for (var seed = 1ul; seed <= 20; seed++)
        {
            var chance = new Chance(seed);
            // Draws from the one generator of this seed, so the nine rows differ from each other
            // but come out the same on each run.
            string Row() => string.Join(' ', Enumerable.Range(0, 9).Select(_ => chance.Value < holes ? "." : "o"));
            using var board = new TextBoard(string.Join('\n', Enumerable.Range(0, 9).Select(_ => Row())), colors, seed);
            // The matcher answers null, not an empty list, when nothing matches.
            Assert.Null(board.Engine.matcher.GetCollapseMatchInfos(board.Grid, board.Grid.activeRange));
            Assert.True(board.Engine.CheckSwappable(), board.ToString());
            Assert.All(board.Grid.AllCells(), cell => Assert.NotEqual(ElementColor.None, cell.element!.color));
        }
    }

    [Fact]
    public void Given_colours_stay_and_small_boards_get_three_of_one()
    {
        using var given = new TextBoard("r r r\nb o b");
        Assert.StartsWith("r r r\nb ", given.ToString(), StringComparison.Ordinal);
        // Six cells and five colours could easily come out without three of a kind, and then no
        // swap would be possible.
        using var small = new TextBoard("o o o\no o o", "r b g y p");
        Assert.True(small.Engine.CheckSwappable(), small.ToString());
    }

    [Fact]
    public void A_piece_for_which_no_colour_is_left_takes_the_one_that_harms_least()
    {
        using var board = new TextBoard(". . b . .\n. . b . .\nr r o r .", "r b");
        // Red would join the bottom row into a line of four, blue makes a column of three. Both
        // match, so the smaller match wins and an error is logged.
        Assert.Equal(ElementColor.Blue, board[0, 2].element!.color);
        Assert.Contains("NoColorToDie", Assert.Single(board.Errors), StringComparison.Ordinal);
    }

    [Fact]
    public void The_colouring_can_still_be_asked_once_its_pieces_are_gone()
    {
        using var board = new TextBoard("r r o", "r b g");
        var node = board.Engine.unmatcher.GetGraph(board.Grid)!.nodes[0, 2]!;
        // The node has to answer from what the graph holds, as the cells are empty by now. Red
        // would still complete r r r, blue would not.
        foreach (var cell in board.Grid.AllCells()) cell.element = null;
        Assert.Equal((false, true), (node.CanFormColor(ElementColor.Red), node.CanFormColor(ElementColor.Blue)));
    }

    [Fact]
    public void A_stuck_board_is_dealt_anew_with_the_same_pieces()
    {
        using var board = new TextBoard("""
            r b g y r
            g y r b g
            r b g y r
            g y S b g
            r b g y r
            """);
        Assert.False(board.Engine.CheckSwappable());
        var before = Pieces(board);
        var cells = board.Engine.Shuffle();
        Assert.True(board.Engine.CheckSwappable());
        Assert.Null(board.Engine.matcher.GetCollapseMatchInfos(board.Grid, board.Grid.activeRange));
        // Compared as sets, since the pieces must be the same but may stand in other cells.
        Assert.Equal(before.ToHashSet(), [.. Pieces(board)]);
        Assert.All(board.Grid.AllCells(), cell => Assert.Equal(cell.pos, cell.element!.position));
        // Moving any piece changes at least two cells, and of the 25 cells the one with the stone
        // stays out, which leaves 24.
        Assert.InRange(cells.Count, 2, 24);
        Assert.InRange(board.Engine.GetAllSwapablePairs(board.Grid.activeRange)!.Count, 3, 40);
        Assert.Equal("S", board.ToString().Split('\n')[3].Split(' ')[2]);
    }

    [Fact]
    public void Pieces_under_a_closed_curtain_may_be_dealt_but_the_new_swap_is_in_the_open()
    {
        for (var seed = 1ul; seed <= 20; seed++)
        {
            using var board = new TextBoard("""
                r b g y r
                g y r b g
                r/Cc b g y r
                """, seed: seed);
            board.Engine.round.shuffleType = ShuffleType.ContainCellsUnderCurtains;
            Assert.NotEmpty(board.Engine.Shuffle());
            // Set back before the check, so that the swap has to exist under the normal type too
            // and not only with the covered cell counted in.
            board.Engine.round.shuffleType = ShuffleType.Normal;
            Assert.True(board.Engine.CheckSwappable(), board.ToString());
        }
    }

    [Theory]
    [InlineData("r r S r r")]
    [InlineData("r b g y p")]
    [InlineData("r b")]
    public void A_hopeless_board_stays_as_it_is(string cells)
    {
        // No deal can help here: the stone keeps two reds on either side, the second row has one
        // piece of each colour, and the third has only two cells.
        using var board = new TextBoard(cells);
        Assert.Empty(board.Engine.Shuffle());
        Assert.Equal(cells, board.ToString());
    }

    private static List<ElementModel> Pieces(TextBoard board) => board.Grid.AllCells().Select(cell => cell.element!).ToList();
}
