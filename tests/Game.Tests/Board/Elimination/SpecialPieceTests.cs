namespace Game.Tests.Board;

public sealed class SpecialPieceTests
{
    /// <summary>
    /// The piece on the left, in the middle of the board, is swapped with the one on its right: x marks what was hit. All
    /// round them stand waffles, which stay.
    /// </summary>
    [Theory]
    [InlineData("- R", """
        . . . . . . .
        . . . . . . .
        . . . . . . .
        x x x x x x x
        . . . . . . .
        . . . . . . .
        . . . . . . .
        """)]
    [InlineData("| R", """
        . . . . x . .
        . . . . x . .
        . . . . x . .
        . . . . x . .
        . . . . x . .
        . . . . x . .
        . . . . x . .
        """)]
    [InlineData("# R", """
        . . . . . . .
        . . . . . . .
        . . . . x . .
        . . . x x x .
        . . . . x . .
        . . . . . . .
        . . . . . . .
        """)]
    [InlineData("+ R", """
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
    public void SwappedPiecesHitTheirShape(string pair, string expected)
    {
        var row = string.Join(' ', Enumerable.Repeat("W3", 7)) + '\n';
        using var board = new TextBoard($"{row}{row}{row}W3 W3 W3 {pair} W3 W3\n{row}{row}{row}");

        Assert.True(board.Swap(3, 3, Direction.Right));

        var hit = board.Grid.cells.Reverse()
            .Select(line => string.Join(' ', line.Select(cell => cell!.element is { hp: 3 } or { isJelly: true } ? '.' : 'x')));
        Assert.Equal(expected, string.Join('\n', hit));
    }

    [Theory]
    // A plain partner: its colour goes, whatever else is there stays.
    [InlineData("R G B R\n* R G G\nB G R B", "_ _ _ _\n_ G B G\nB G G B")]
    // The partner also makes a match of four: the line piece of that match is born all the same.
    [InlineData("G R * R R\nB B R G B", "G _ _ _ _\nB B | G B")]
    public void AColorBombClearsTheColorOfItsPartner(string before, string after)
    {
        using var board = new TextBoard(before);
        var bomb = board.Grid.AllCells().First(cell => cell.element!.isColorBomb);

        Assert.True(board.Swap(bomb.row, bomb.col, bomb.row == 1 && bomb.col == 2 ? Direction.Down : Direction.Right));

        Assert.Equal(after, board.ToString());
    }
}
