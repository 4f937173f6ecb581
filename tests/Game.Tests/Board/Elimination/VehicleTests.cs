namespace Game.Tests.Board.Elimination;

/// <summary>What drives over the board or carries its pieces.</summary>
public sealed class VehicleTests
{
    [Theory]
    [InlineData("R R S2\n> W3 . S2 M B", "_ _ S2\n_ _ . _ M _", true)]
    // Straight out of the board: it has mown nothing and does not count.
    [InlineData("R R W3\nW3 W3 >", "_ _ W3\nW3 W3 _", false)]
    public void AFullLawnmowerClearsItsWay(string before, string after, bool counts)
    {
        using var board = new TextBoard(Pad(before), targets: """[{"type":3,"subType":37,"num":1}]""", legend: Features.Legend);

        board.Engine.EliminateCell(board[1, 0], ElimSource.None);
        board.Play();
        Assert.Equal(1, board.Grid.AllCells().Single(cell => cell.element is { type: ElementType.Lawnmower })
            .element!.currentCount);
        board.Engine.EliminateCell(board[1, 1], ElimSource.None);
        board.Play();

        Assert.Equal(Pad(after), board.ToString());
        Assert.Equal(counts, board.Level.isComplete);
    }

    [Fact]
    public void ALawnmowerDrivesOnBeyondTheWindow()
    {
        using var board = new TextBoard("v$1 R\nW W3\nW W3\nW W3\nW W3", shownRows: 2, legend: Features.Legend);
        Assert.False(board.Grid.IsActiveCell(board[0, 0]));

        board.Engine.EliminateCell(board[4, 1], ElimSource.None);
        board.Play();

        Assert.Equal("_ _\n_ W3\n_ W3\n_ W3\n_ W3", board.ToString());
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
    public void ANoteThatAClimberBringsToAnExitLeavesOnceItIsThere()
    {
        using var board = new TextBoard("M\ny!", targets: """[{"type":3,"subType":6,"num":1}]""", legend: Features.Legend);

        StartEndOfMove(board, 0.8);
        Assert.False(board.Level.isComplete);
        board.Settle();

        Assert.True(board.Level.isComplete);
    }

    [Fact]
    public void NothingFallsOntoABeltUntilItStands()
    {
        using var board = new TextBoard("B .\n1 2\n4 3", legend: Features.Legend);
        var sweet = board[2, 0].element!;
        while (board[0, 0].element != null) board.Engine.EliminateCell(board[0, 0], ElimSource.Spoon);
        board.Play();

        StartEndOfMove(board, ConveyorMoveCmd.CONVEYOR_MOVE_START_DELAY + 0.12);
        Assert.Equal((false, 2), (sweet.isMoving, sweet.row));
        board.Settle();

        Assert.Equal("_ .\nB W\nW3 W2", board.ToString());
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

    [Fact]
    public void NothingFallsOntoATrainThatDrivesIntoItsStation()
    {
        using var board =
            new TextBoard("R G .\nt t h", targets: """[{"type":3,"subType":41,"num":1}]""", legend: Features.Legend);
        board.Grid.trainModel.ticketCount = 1;

        StartEndOfMove(board, 1.3);
        Assert.Equal("R G .\nTrainCarriage _ TrainStation", board.ToString());
        board.Settle();

        Assert.Equal("_ _ .\nR G TrainStation", board.ToString());
        Assert.Equal(1, board.Level.targets[0].numElim);
    }

    [Theory]
    [InlineData(1, 0.917)]
    [InlineData(5, 2.833)]
    public void ACarriageSpeedsUpAndBrakes(int cells, double seconds)
    {
        var ride = new CarriageRide(cells, 0, 0);
        var time = 0.0;
        for (; !ride.IsOver; time += 0.001)
        {
            var before = ride.Distance;
            ride.Update(0.001f);
            Assert.InRange(ride.Distance - before, 0, 0.0021);
        }

        Assert.Equal(seconds, time, 0.003);
        Assert.Equal(cells, ride.Distance);
    }

    private static void StartEndOfMove(TextBoard board, double seconds)
    {
        board.Engine.round.isSwapDoneThisRound = true;
        board.Engine.Run();
        board.World.Run(seconds);
    }

    /// <summary>Fills short rows with holes.</summary>
    private static string Pad(string drawing)
    {
        var rows = drawing.Split('\n').Select(row => row.Split(' ')).ToArray();
        var width = rows.Max(row => row.Length);
        return string.Join('\n', rows.Select(row => string.Join(' ', row.Concat(Enumerable.Repeat(".", width - row.Length)))));
    }
}
