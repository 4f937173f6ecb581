namespace Game.Tests.Board.Elimination;

/// <summary>The rules that the game does not play by: special pieces have colours, here a red area piece.</summary>
public sealed class ColoredRulesTests
{
    [Theory]
    // Four in a row leave no special piece.
    [InlineData("W6 W6 r W6|r r b r", "1,2 Down", "W5 W5 _ W5|_ _ b _")]
    // Two area pieces reach two cells, twice.
    [InlineData("W6 Bo:r3 Bo:r3 W6 W6 W6", "0,1 Right", "W4 _ _ W4 W4 W6")]
    public void A_swap_goes_by_them(string before, string swap, string after)
    {
        using var board = Open(before);
        Assert.True(board.Swap(swap));
        Assert.Equal(after.Replace('|', '\n'), board.ToString());
    }

    [Fact]
    public void An_area_piece_is_not_fired_by_a_swap_alone_and_leaves_its_cell_to_the_piece_that_waits()
    {
        using var board = Open("W6 Bo:r3 b W6");
        Assert.False(board.Swap("0,1 Right"));
        board.Engine.AddDelayBornElement(board[0, 1].element!, ElementModel.CreateJelly(ElementColor.Green));
        board.Engine.EliminateCell(board[0, 1], ElimSource.Undefined);
        board.Play();
        Assert.Equal("W4 g _ W6", board.ToString());
    }

    private static TextBoard Open(string drawing)
    {
        var world = new World { Log = { Rethrows = true } };
        world.Single<ColoredRules>();
        return new(drawing.Replace('|', '\n'), world: world);
    }
}
