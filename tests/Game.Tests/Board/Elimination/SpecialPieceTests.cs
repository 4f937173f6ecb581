/*
 * Checks the shapes that special pieces clear, alone, in pairs and with a colour bomb, whether
 * swapped or tapped. For the shapes the board is filled with waffles of three hit points, the swap
 * is made and Hits turns the result into a map of dots and crosses, which is compared with a drawn
 * one. The remaining tests compare whole boards as text, because there it matters what falls, what
 * is born and what is spared.
 */
namespace Game.Tests.Board.Elimination;

/// <summary>
/// In the drawings - and | are line pieces, # and + clear an area and * is the colour bomb.
/// </summary>
public sealed class SpecialPieceTests
{
    /// <summary>
    /// The piece on the left, in the middle of the board, is swapped with the one on its right: x marks what was hit. All
    /// round them stand waffles, which stay.
    /// </summary>
    [Theory]
    [InlineData("- r", """
        . . . . . . .
        . . . . . . .
        . . . . . . .
        x x x x x x x
        . . . . . . .
        . . . . . . .
        . . . . . . .
        """)]
    [InlineData("| r", """
        . . . . x . .
        . . . . x . .
        . . . . x . .
        . . . . x . .
        . . . . x . .
        . . . . x . .
        . . . . x . .
        """)]
    [InlineData("# r", """
        . . . . . . .
        . . . . . . .
        . . . . x . .
        . . . x x x .
        . . . . x . .
        . . . . . . .
        . . . . . . .
        """)]
    [InlineData("+ r", """
        . . . . . . .
        . . . x x x .
        . . x x x x x
        . . x x x x x
        . . x x x x x
        . . . x x x .
        . . . . . . .
        """)]
    [InlineData("- |", """
        . . . . x . .
        . . . . x . .
        . . . . x . .
        x x x x x x x
        . . . . x . .
        . . . . x . .
        . . . . x . .
        """)]
    [InlineData("# |", """
        . . . . x . .
        . . . . x . .
        . . . . x . .
        x x x x x x x
        . . . . x . .
        . . . . x . .
        . . . . x . .
        """)]
    [InlineData("# #", """
        . . . . . . .
        . . . x x x .
        . . x x x x x
        . . x x x x x
        . . x x x x x
        . . . x x x .
        . . . . . . .
        """)]
    [InlineData("+ -", """
        . . . x x x .
        . . . x x x .
        x x x x x x x
        x x x x x x x
        x x x x x x x
        . . . x x x .
        . . . x x x .
        """)]
    [InlineData("+ #", """
        . . . x x x .
        . . . x x x .
        x x x x x x x
        x x x x x x x
        x x x x x x x
        . . . x x x .
        . . . x x x .
        """)]
    [InlineData("+ +", """
        . . . x x x .
        . . x x x x x
        . x x x x x x
        . x x x x x x
        . x x x x x x
        . . x x x x x
        . . . x x x .
        """)]
    [InlineData("* *", """
        x x x x x x x
        x x x x x x x
        x x x x x x x
        x x x x x x x
        x x x x x x x
        x x x x x x x
        x x x x x x x
        """)]
    public void Swapped_pieces_hit_their_shape(string pair, string expected) => Assert.Equal(expected, HitBy(pair));

    /// <summary>Which way a line piece points, and which of the two the player drags, makes no difference.</summary>
    [Theory]
    [InlineData("- |", "- -", "| |", "| -", "# -", "- #", "| #")]
    [InlineData("+ -", "+ |", "- +", "| +", "# +")]
    public void Pairs_of_one_kind_hit_alike(string drawn, params string[] others) =>
        Assert.All(others, pair => Assert.Equal(HitBy(drawn), HitBy(pair)));

    /// <summary>Red is the most frequent colour: each red piece becomes the partner and goes off.</summary>
    [Theory]
    [InlineData("#", """
        . x . . . . .
        x x x . . . .
        . x . . . x .
        . . . . x x x
        . . . . . x .
        """)]
    [InlineData("+", """
        x x x . . . .
        x x x . . . .
        x x x . x x x
        . . . . x x x
        . . . . x x x
        """)]
    public void A_color_bomb_turns_a_colour_into_its_partner(string partner, string expected)
    {
        // The bomb and its partner stand in a row of their own, with holes around them, so their
        // own cells stay out of the picture. Two reds and one blue make red the most frequent
        // colour.
        using var board = new TextBoard($"""
            W3        W3        W3        W3        W3        W3        W3        .         .
            W3        r         W3        W3        W3        b         W3        .         .
            W3        W3        W3        W3        W3        W3        W3        .         .
            W3        W3        W3        W3        W3        r         W3        .         .
            W3        W3        W3        W3        W3        W3        W3        .         .
            .         .         .         .         .         .         .         *         {partner}
            """);
        Assert.True(board.Swap(0, 7, Direction.Right));
        // Leaves out the bottom row and the two columns of holes. A + made this way clears three
        // by three cells around each red, less than one that is swapped by itself.
        Assert.Equal(expected, Hits(board.Grid.cells.Skip(1).Select(line => line.Take(7))));
    }

    [Theory]
    [InlineData("-")]
    [InlineData("|")]
    public void Line_pieces_made_by_a_color_bomb_point_either_way(string partner)
    {
        // Eight fixed seeds are enough to see both directions, and keep the test repeatable.
        var outcomes = Enumerable.Range(1, 8).Select(seed =>
        {
            using var board = new TextBoard($"W3 W3 W3 . .\nW3 r W3 . .\nW3 W3 W3 . .\n. . . * {partner}", seed: (ulong)seed);
            board.Swap(0, 3, Direction.Right);
            return Hits(board.Grid.cells.Skip(1).Select(line => line.Take(3)));
        });
        // Both outcomes must turn up and no third one. Sorting makes the order independent of
        // which seed gave which, and a dot sorts before an x.
        Assert.Equal([". . .\nx x x\n. . .", ". x .\n. x .\n. x ."], outcomes.Distinct().Order(StringComparer.Ordinal));
    }

    [Fact]
    public void A_color_bomb_that_chooses_its_colour_spares_those_the_level_asks_for()
    {
        // Red leads with two pieces to one, so a choice by number alone would take it. As the goal
        // asks for red, the blue piece goes instead.
        using var board = new TextBoard("* # . r . r . b", targets: """{ "r": 9 }""");
        board.Swap(0, 0, Direction.Right);
        Assert.Equal("_ _ . r . r . _", board.ToString());
    }

    [Theory]
    [InlineData("- W2 | W2\nW2 W2 # W2\nW2 W2 W2 W2", true, "_ W _ W\nW2 W _ W\nW2 W2 W W2")]
    [InlineData("* r\nb r\nr b", false, "* r\nb r\nr b")]
    public void A_tap_costs_a_move_and_one_blast_sets_off_the_next(string before, bool fires, string after)
    {
        using var board = new TextBoard(before);
        // Taps the top left cell. The line piece clears its row and sets off the |, which reaches
        // the # below it. The colour bomb in the second case does not react to a tap, so the board
        // and the 20 moves stay as they were.
        Assert.Equal(fires, board.Engine.TriggerBombByClick(board[2, 0]));
        board.Settle();
        // The number of moves is compared along with the board: a tap that fires leaves 19 of 20,
        // one that is refused costs nothing.
        Assert.Equal((after, fires ? 19 : 20), (board.ToString(), board.Level.moves));
    }

    [Theory]
    // A plain partner: its colour goes, whatever else is there stays.
    [InlineData("r g b r\n* r g g\nb g r b", "_ _ _ _\n_ g b g\nb g g b")]
    // The partner also makes a match of four: the line piece of that match is born all the same.
    [InlineData("g r * r r\nb b r g b", "g _ _ _ _\nb b | g b")]
    public void A_color_bomb_clears_the_color_of_its_partner(string before, string after)
    {
        using var board = new TextBoard(before);
        var bomb = board.Grid.AllCells().First(cell => cell.element!.isColorBomb);

        // Only the bomb of the second case stands in row 1, column 2. It goes down to bring the
        // red below it up between the others, which makes four in a row; the other bomb is swapped
        // with the red on its right.
        Assert.True(board.Swap(bomb.row, bomb.col, bomb.row == 1 && bomb.col == 2 ? Direction.Down : Direction.Right));
        // In the second case the new line piece is born in the top row and falls into the cell
        // that the bomb has left.
        Assert.Equal(after, board.ToString());
    }

    /// <summary>
    /// Puts the pair in columns 3 and 4 of the middle row. The swap carries the left piece to
    /// column 4, so shapes are centred there and not in the middle of the board.
    /// </summary>
    private static string HitBy(string pair)
    {
        var row = string.Join(' ', Enumerable.Repeat("W3", 7)) + '\n';
        using var board = new TextBoard($"{row}{row}{row}W3 W3 W3 {pair} W3 W3\n{row}{row}{row}");
        // A refused swap would leave a map of dots only, so it has to fail here and not as a wrong
        // shape.
        Assert.True(board.Swap(3, 3, Direction.Right));
        return Hits(board.Grid.cells);
    }

    /// <summary>
    /// Draws a dot for a waffle with all its 3 points or a plain piece that is still there, and an
    /// x for anything else, an emptied cell included. Rows are reversed because the grid starts at
    /// the bottom and drawings at the top. The rows passed in must not contain missing cells, as
    /// each one is read without a null check.
    /// </summary>
    private static string Hits(IEnumerable<IEnumerable<CellModel?>> rows) => string.Join('\n', rows.Reverse()
        .Select(line => string.Join(' ', line.Select(cell => cell!.element is { hp: 3 } or { isJelly: true } ? '.' : 'x'))));
}
