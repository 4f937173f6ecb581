namespace Game.Tests.Board.Elimination;

public sealed class BoosterTests
{
    [Theory]
    // Pretzel, piece and ice go one after the other, then pieces fall in from above.
    [InlineData(PropsType.Spoon, "G\nR%2~2\nB", "_\nG\nB")]
    [InlineData(PropsType.Spoon, "W3\nS2\nB", "W3\n_\nB")]
    // The colour bomb it sets off clears the most frequent colour.
    [InlineData(PropsType.Spoon, "G G\n* B\nB R", "_ _\n_ G\nG R")]
    [InlineData(PropsType.Cross, "W3 W3 W3\nW3 R W3\nW3 W3 W3", "W3 W2 W3\nW2 _ W2\nW3 W2 W3")]
    [InlineData(PropsType.ColorBomb, "G B G\nB R Y\nP R~ R", "_ _ _\nB G G\nP B Y")]
    public void ABoosterClearsItsCellAndMore(PropsType prop, string before, string after)
    {
        using var board = new TextBoard(before);
        var cell = board[1, before.StartsWith("W3 W3") || before.StartsWith("G B") ? 1 : 0];

        Assert.True(cell.CanUseProp(prop));
        board.Engine.UseProps(prop, cell);
        board.Settle();

        Assert.Equal(after, board.ToString());
        Assert.Equal(20, board.Level.moves);
    }

    [Fact]
    public void TheColorBoosterTakesAPieceThatIsFallingThroughItsCell()
    {
        using var board = new TextBoard("R\n_\nB");
        board.Engine.Run();
        board.World.Run(0.05);
        board.Engine.TriggerColorProp(board[2, 0]);
        board.Settle();
        Assert.Equal("_\n_\nB", board.ToString());
    }

    [Fact]
    public void AFireworkEmptiedByQuickHitsFiresOnce()
    {
        using var board = new TextBoard("f . W6 W6 W6 W6 W6 W6", legend: new() { ['f'] = "\"element\":{\"type\":99,\"hp\":3}" });
        board.Engine.UseProps(PropsType.Spoon, board[0, 0]);
        board.Settle();
        Assert.Equal(36 - 3, board.Grid.AllCells().Sum(cell => cell.element?.hp ?? 0));
    }
}
