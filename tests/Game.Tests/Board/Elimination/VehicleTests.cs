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
        Assert.Equal(1, board.Grid.AllCells().Single(cell => cell.element is { type: ElementType.Lawnmower })
            .element!.currentCount);
        board.Engine.EliminateCell(board[1, 1], ElimSource.None);
        board.Play();

        Assert.Equal(Pad(after), board.ToString());
        Assert.True(board.Level.isComplete);
    }

    [Theory]
    // Climbers rise together, and the piece above them comes down.
    [InlineData("B\ny\ny", 1, "Climber\nClimber\nB")]
    // At the top it flies away; while the level wants more, another takes its place.
    [InlineData("B\ny", 2, "_\nClimber")]
    [InlineData("W3\ny", 1, "W3\nClimber")]
    [InlineData("d d%", 1, "R B%")]
    [InlineData("1 2\n4 3", 1, "W4 W\nW3 W2")]
    [InlineData("1 2\n5 3", 1, "W W2\nButton W3")]
    public void ThingsMoveAtTheEndOfAMove(string before, int moves, string after)
    {
        using var board = new TextBoard(before, targets: """[{"type":3,"subType":23,"num":9}]""", legend: Features.Legend);

        for (var i = 0; i < moves; i++)
        {
            board.Engine.round.isSwapDoneThisRound = true;
            board.Play();
        }

        Assert.Equal(after, board.ToString());
        Assert.All(board.Grid.AllCells(), cell => Assert.True(cell.element == null || cell.element.position == cell.pos));
    }

    [Fact]
    public void TicketsTakeTheTrainToItsStation()
    {
        using var board =
            new TextBoard("t t p p h\nx x x x W3", targets: """[{"type":3,"subType":41,"num":1}]""", legend: Features.Legend);
        var train = board.Grid.trainModel;

        UseTickets(0, 1);
        Assert.Equal("_ _ TrainCarriage TrainCarriage TrainStation\nB B TrainTicket TrainTicket W3", board.ToString());
        UseTickets(2);
        Assert.Equal("_ _ _ _ TrainStation\nB B _ TrainTicket W3", board.ToString());
        Assert.True(board.Level.isComplete);
        UseTickets(3);
        Assert.Equal((true, false), (train.collected, train.IsActive()));

        void UseTickets(params int[] cols)
        {
            foreach (var col in cols) board.Engine.EliminateCell(board[0, col], ElimSource.Bomb);
            board.Play();
        }
    }

    /// <summary>Fills short rows with holes.</summary>
    private static string Pad(string drawing)
    {
        var rows = drawing.Split('\n').Select(row => row.Split(' ')).ToArray();
        var width = rows.Max(row => row.Length);
        return string.Join('\n', rows.Select(row => string.Join(' ', row.Concat(Enumerable.Repeat(".", width - row.Length)))));
    }
}
