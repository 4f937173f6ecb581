/*
 * Checks what boosters do to the cell they are used on and to the rest of the board. A board is
 * drawn, a booster or a direct hit is applied through the engine, and the board runs until it is
 * at rest; the drawing, the goals or the hit points left are then compared.
 */
namespace Game.Tests.Board.Elimination;

public sealed class BoosterTests
{
    /// <summary>
    /// In the last case all three reds go. The b above them falls to the bottom of the middle
    /// column, and the g at the top left slides sideways into the cell over it.
    /// </summary>
    [Theory]
    // Pretzel, piece and ice go one after the other, then pieces fall in from above.
    [InlineData(PropsType.Spoon, "g\nr/Pz2/i2\nb", "_\ng\nb")]
    [InlineData(PropsType.Spoon, "W3\nS2\nb", "W3\n_\nb")]
    // The colour bomb it sets off clears the most frequent colour.
    [InlineData(PropsType.Spoon, "g g\n* b\nb r", "_ _\n_ g\ng r")]
    [InlineData(PropsType.Cross, "W3 W3 W3\nW3 r W3\nW3 W3 W3", "W3 W2 W3\nW2 _ W2\nW3 W2 W3")]
    [InlineData(PropsType.ColorBomb, "g b g\nb r y\np r/i r", "_ _ _\nb g g\np b y")]
    public void A_booster_clears_its_cell_and_more(PropsType prop, string before, string after)
    {
        using var board = new TextBoard(before);
        // The two boards that are three cells wide are hit in their centre, the others in the left
        // cell of the middle row.
        var cell = board[1, before.StartsWith("W3 W3") || before.StartsWith("g b") ? 1 : 0];

        Assert.True(cell.CanUseProp(prop));
        board.Engine.UseProps(prop, cell);
        board.Settle();

        Assert.Equal(after, board.ToString());
        // A board starts with 20 moves unless told otherwise, so the booster has cost none.
        Assert.Equal(20, board.Level.moves);
    }

    [Fact]
    public void The_color_booster_takes_a_piece_that_is_falling_through_its_cell()
    {
        using var board = new TextBoard("r\n_\nb");
        board.Engine.Run();
        // A short run gets the piece moving but not yet down, so the booster meets it on its way
        // out of the top cell.
        board.World.Run(0.05);
        board.Engine.TriggerColorProp(board[2, 0]);
        board.Settle();
        Assert.Equal("_\n_\nb", board.ToString());
    }

    [Theory]
    [InlineData("Ab3", "Ab", true)]
    [InlineData("Mb3", "Mb", false)]
    public void A_box_taken_at_one_blow_counts_with_all_its_layers(string box, string goal, bool bySpoon)
    {
        // The goal equals the three layers: a box counted as one piece would leave the level
        // incomplete.
        using var board = new TextBoard(box + " W3", targets: $$"""{ "{{goal}}": 3 }""");
        if (bySpoon) board.Engine.UseProps(PropsType.Spoon, board[0, 0]);
        else board.Engine.ClearCell(board[0, 0], 0);
        board.Play();
        Assert.Equal("_ W3", board.ToString());
        Assert.True(board.Level.isComplete);
    }

    [Fact]
    public void A_firework_emptied_by_quick_hits_fires_once()
    {
        using var board = new TextBoard("Fw3 . W6 W6 W6 W6 W6 W6");
        board.Engine.UseProps(PropsType.Spoon, board[0, 0]);
        board.Settle();
        // Six waffles of 6 make 36 and one firing takes 3. A second firing would take more.
        Assert.Equal(36 - 3, board.Grid.AllCells().Sum(cell => cell.element?.hp ?? 0));
    }
}
