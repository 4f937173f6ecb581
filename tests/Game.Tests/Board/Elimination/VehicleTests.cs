/*
 * Checks lawnmowers, climbers, belts and trains, which move pieces or clear a path. Most tests set
 * one off by striking a piece or by marking a swap as done, let the board rest and compare it with
 * a drawing. Where timing matters, StartEndOfMove stops partway so that the board can be examined
 * before Settle finishes the move. Rows count from the bottom.
 */
namespace Game.Tests.Board.Elimination;

/// <summary>What drives over the board or carries its pieces.</summary>
public sealed class VehicleTests
{
    /// <summary>
    /// The mower counts reds that are hit anywhere, not just beside it, and starts at the second.
    /// It removes W3, S2 and b at one pass, crosses the hole and leaves No standing.
    /// </summary>
    [Theory]
    [InlineData("r r S2\nLm2:r> W3 . S2 No b", "_ _ S2\n_ _ . _ No _", true)]
    // Straight out of the board: it has mown nothing and does not count.
    [InlineData("r r W3\nW3 W3 Lm2:r>", "_ _ W3\nW3 W3 _", false)]
    public void A_full_lawnmower_clears_its_way(string before, string after, bool counts)
    {
        using var board = new TextBoard(Pad(before), targets: """{ "Lm": 1 }""");

        board.Engine.EliminateCell(board[1, 0], ElimSource.None);
        board.Play();
        Assert.Equal(1, board.Grid.AllCells().Single(cell => cell.element is { type: ElementType.Lawnmower })
            .element!.currentCount);
        board.Engine.EliminateCell(board[1, 1], ElimSource.None);
        board.Play();

        Assert.Equal(Pad(after), board.ToString());
        Assert.Equal(counts, board.Level.isComplete);
    }

    /// <summary>
    /// Two of five rows are shown. Striking the r fills the mower, which has to clear its column
    /// down to row 0 although that row is outside the window.
    /// </summary>
    [Fact]
    public void A_lawnmower_drives_on_beyond_the_window()
    {
        using var board = new TextBoard("Lm:rv/@1 r\nW W3\nW W3\nW W3\nW W3", shownRows: 2);
        Assert.False(board.Grid.IsActiveCell(board[0, 0]));

        board.Engine.EliminateCell(board[4, 1], ElimSource.None);
        board.Play();

        Assert.Equal("_ _\n_ W3\n_ W3\n_ W3\n_ W3", board.ToString());
    }

    /// <summary>
    /// In the second row the climber reaches the top in the first move and leaves in the second,
    /// when the b below becomes the next climber. W3 above a climber holds it in place. The belt
    /// turns its four pieces by one cell, but stands still when Bu lies on it.
    /// </summary>
    [Theory]
    // Climbers rise together, and the piece above them comes down.
    [InlineData("b\nCm:r\nCm:r", 1, "Cm:r\nCm:r\nb")]
    // At the top it flies away; while the level wants more, another takes its place.
    [InlineData("b\nCm:r", 2, "_\nCm:b")]
    [InlineData("W3\nCm:r", 1, "W3\nCm:r")]
    [InlineData("b/Ru:r b/Ru:r/Pz", 1, "r b/Pz")]
    [InlineData("W/^> W2/>v\nW4/<^ W3/v<", 1, "W4 W\nW3 W2")]
    [InlineData("W/^> W2/>v\nBu/<^ W3/v<", 1, "W W2\nBu W3")]
    public void Things_move_at_the_end_of_a_move(string before, int moves, string after)
    {
        using var board = new TextBoard(before, targets: """{ "Cm": 9 }""");

        for (var i = 0; i < moves; i++)
        {
            board.Engine.round.isSwapDoneThisRound = true;
            board.Play();
        }

        Assert.Equal(after, board.ToString());
        // Cell and piece each record the position, and both must agree after a piece has been
        // carried.
        Assert.All(board.Grid.AllCells(), cell => Assert.True(cell.element == null || cell.element.position == cell.pos));
    }

    [Fact]
    public void A_note_that_a_climber_brings_to_an_exit_leaves_once_it_is_there()
    {
        using var board = new TextBoard("No\nCm:r/X", targets: """{ "No": 1 }""");

        StartEndOfMove(board, 0.8);
        // The climber and the note are still changing places at 0.8 seconds, so the exit may not
        // collect the note yet.
        Assert.False(board.Level.isComplete);
        board.Settle();

        Assert.True(board.Level.isComplete);
    }

    [Fact]
    public void Nothing_falls_onto_a_belt_until_it_stands()
    {
        using var board = new TextBoard("b .\nW/^> W2/>v\nW4/<^ W3/v<");
        // Emptying (0,0) puts a gap on the belt. The belt carries that gap to (1,0), directly
        // under b, which must keep still until the belt has stopped.
        var sweet = board[2, 0].element!;
        while (board[0, 0].element != null) board.Engine.EliminateCell(board[0, 0], ElimSource.Spoon);
        board.Play();

        StartEndOfMove(board, ConveyorMoveCmd.CONVEYOR_MOVE_START_DELAY + 0.12);
        Assert.Equal((false, 2), (sweet.isMoving, sweet.row));
        board.Settle();

        Assert.Equal("_ .\nb W\nW3 W2", board.ToString());
    }

    [Fact]
    public void Tickets_take_the_train_to_its_station()
    {
        using var board =
            new TextBoard("Tc/=> Tc/=> b/=> b/=> Ts/=>\nTt Tt Tt Tt W3", targets: """{ "Tc": 1 }""");
        var train = board.Grid.trainModel;

        UseTickets(0, 1);
        // Two tickets move the train two cells. The sweets that were on its track end up behind it
        // and drop into the gaps the tickets left.
        Assert.Equal("_ _ Tc:2 Tc:1 Ts:1\nb b Tt Tt W3", board.ToString());
        UseTickets(2);
        // One more ticket brings the front carriage to the station, and the second follows it in
        // without another ticket.
        Assert.Equal("_ _ _ _ Ts:1\nb b _ Tt W3", board.ToString());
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
    public void Nothing_falls_onto_a_train_that_drives_into_its_station()
    {
        using var board =
            new TextBoard("r g .\nTc/=> Tc/=> Ts/=>", targets: """{ "Tc": 1 }""");
        board.Grid.trainModel.ticketCount = 1;

        StartEndOfMove(board, 1.3);
        // The first carriage is inside and (0,1) is already empty, yet g above it must wait until
        // the whole train has gone in.
        Assert.Equal("r g .\nTc:2 _ Ts:1", board.ToString());
        board.Settle();

        Assert.Equal("_ _ .\nr g Ts:1", board.ToString());
        Assert.Equal(1, board.Level.targets[0].numElim);
    }

    /// <summary>
    /// Four more cells take 1.916 seconds longer, about 2.09 cells a second at full speed. That is
    /// why no step of 0.001 seconds may exceed 0.0021, nor go backwards.
    /// </summary>
    [Theory]
    [InlineData(1, 0.917)]
    [InlineData(5, 2.833)]
    public void A_carriage_speeds_up_and_brakes(int cells, double seconds)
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

    /// <summary>
    /// Leaves the move unfinished on purpose; the caller looks at the board and then calls Settle.
    /// </summary>
    private static void StartEndOfMove(TextBoard board, double seconds)
    {
        board.Engine.round.isSwapDoneThisRound = true;
        board.Engine.Run();
        board.World.Run(seconds);
    }

    /// <summary>Fills short rows with holes.</summary>
    private static string Pad(string drawing)
    {
        // With a longest row of six, "r r S2" becomes "r r S2 . . .".
        var rows = drawing.Split('\n').Select(row => row.Split(' ')).ToArray();
        var width = rows.Max(row => row.Length);
        return string.Join('\n', rows.Select(row => string.Join(' ', row.Concat(Enumerable.Repeat(".", width - row.Length)))));
    }
}
