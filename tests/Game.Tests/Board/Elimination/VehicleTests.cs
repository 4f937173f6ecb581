namespace Game.Tests.Board;

/// <summary>What drives over the board or carries its pieces.</summary>
public sealed class VehicleTests
{
    [Theory]
    [InlineData("R R S2\n> W3 . S2 M B", "_ _ S2\n_ _ . _ M _")]
    // Straight out of the board: it counts all the same.
    [InlineData("R R W3\nW3 W3 >", "_ _ W3\nW3 W3 _")]
    public void AFullLawnmowerClearsItsWay(string before, string after)
    {
        using var board = new TextBoard(Pad(before), targets: """[{"type":3,"subType":37,"num":1}]""", legend: Features.Legend);

        board.Engine.EliminateCell(board[1, 0], ElimSource.None);
        board.Play();
        Assert.Equal(1, board.Grid.AllCells().Single(cell => cell.element is { type: ElementType.Lawnmower }).element!.currentCount);
        board.Engine.EliminateCell(board[1, 1], ElimSource.None);
        board.Play();

        Assert.Equal(Pad(after), board.ToString());
        Assert.True(board.Level.isComplete);
    }

    /// <summary>Fills short rows with holes.</summary>
    private static string Pad(string drawing)
    {
        var rows = drawing.Split('\n').Select(row => row.Split(' ')).ToArray();
        var width = rows.Max(row => row.Length);
        return string.Join('\n', rows.Select(row => string.Join(' ', row.Concat(Enumerable.Repeat(".", width - row.Length)))));
    }
}
