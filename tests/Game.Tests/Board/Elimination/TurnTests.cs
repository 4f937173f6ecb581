/*
 * Plays moves without a real swap and checks how pieces that count, open, ring or spread change
 * from one move to the next. EndMove marks the round as a swap and plays it out; Hit strikes a
 * cell in row 0 without playing, so its effect belongs to the move that the next EndMove ends. The
 * order of Hit and EndMove calls is therefore the timeline of each test.
 */
namespace Game.Tests.Board.Elimination;

/// <summary>What happens on the board at the end of every move.</summary>
public sealed class TurnTests
{
    [Fact]
    public void Alarm_clocks_run_out_and_go_on_with_more_moves()
    {
        using var board = new TextBoard("Cl:r2 Cl:r2/Ch W3");
        var play = new Lost();
        board.Engine.levelPlay = play;

        EndMove(board);
        // The free clock counts down from 2 to 1 while the chained one stands still. The level is
        // lost when the first reaches 0 in the next move.
        Assert.Equal((1, 2, false), (board[0, 0].element!.subType, board[0, 1].element!.subType, play.ByClock));
        EndMove(board);
        Assert.True(play.ByClock);

        Assert.True(board.Engine.TryTriggerClockCountUp(7));
        board.Settle();
        // The extra 7 is added to what each clock shows: 0 becomes 7 and the chained 2 becomes 9.
        Assert.Equal((7, 9), (board[0, 0].element!.subType, board[0, 1].element!.subType));
    }

    [Theory]
    [InlineData(-1, 9)]
    [InlineData(4, 4)]
    public void A_clock_that_falls_shows_the_highest_number_drawn_or_else_its_own(int drawn, int shown)
    {
        using var board = new TextBoard(
            """{ "moves": 9, "targets": { "r": 9 }, "falling": { "Cl:r9": 1000 }, "board": ["_"] }""");
        // This must be set before Play, because the board starts empty and the clock is created
        // while playing. With -1 it keeps its own 9.
        board.Level.maxClockCountDownNumber = drawn;
        board.Play();
        Assert.Equal(shown, board[0, 0].element!.subType);
    }

    /// <summary>
    /// One hit lowers hp to 1, and a move without a hit restores 2. Hits in two successive moves
    /// remove the clock.
    /// </summary>
    [Fact]
    public void Cuckoo_clocks_close_again_when_the_next_move_spares_them()
    {
        using var board = new TextBoard("Ck2 W3 Ck2");

        Hit(board, 0);
        EndMove(board);
        Assert.Equal(1, board[0, 0].element!.hp);
        EndMove(board);
        Assert.Equal(2, board[0, 0].element!.hp);

        Hit(board, 2);
        EndMove(board);
        Hit(board, 2);
        EndMove(board);
        Assert.Equal("Ck2 W3 _", board.ToString());
    }

    /// <summary>
    /// The ring starts at column 0 and moves on with each EndMove. The first hit on column 1 and
    /// the later one on column 0 come out of turn and do nothing. After column 2 the ring returns
    /// to 0 and then skips the empty column 1.
    /// </summary>
    [Fact]
    public void Only_the_telephone_that_rings_can_be_hit()
    {
        using var board = new TextBoard("Te Te Te");

        Hit(board, 1);
        EndMove(board);
        Hit(board, 0);
        Hit(board, 1);
        EndMove(board);
        Assert.Equal("Te _ Te", board.ToString());

        EndMove(board);
        Hit(board, 0);
        EndMove(board);
        Hit(board, 2);
        Assert.Equal("_ _ _", board.ToString());
    }

    [Fact]
    public void Curtains_alternators_and_mushrooms_change_with_every_move()
    {
        using var board = new TextBoard("W3 W3 W3 W3 W3\nW3 W3 W3 Al:1 Al:1/Ch\no/Cc b W3 Mu:2 b");
        var curtain = board[2, 2].Curtain!;
        // A local function, so each call reads the current state. The chained alternator stays
        // false throughout, and the mushroom needs two moves to become swappable.
        bool[] States() => [curtain.isOpen, board[1, 3].element!.isInvincible, board[1, 4].element!.isInvincible,
            board[0, 3].isSwappable];

        Assert.Equal([false, false, false, false], States());
        EndMove(board);
        Assert.Equal([true, true, false, false], States());
        // The alternator is invincible at this point, so the bomb hit must leave it in place to
        // change back in the next move.
        board.Engine.EliminateCell(board[1, 3], ElimSource.Bomb);
        EndMove(board);
        Assert.Equal([false, false, false, true], States());
    }

    /// <summary>
    /// The second row also shows that one candy grows per move: Fo takes the * beside it, so Fs
    /// leaves its r alone.
    /// </summary>
    [Theory]
    // From a neighbour, over sweets first; from a creator where there is none; never over other things.
    [InlineData("W3 * Fo r W3", "W3 * Fo Fo W3")]
    [InlineData("W3 * Fo W3 Fs r", "W3 Fo Fo W3 Fs r")]
    [InlineData("W3 W3 Fs r W3", "W3 W3 Fs Fo W3")]
    [InlineData("W3 Fo r/Pz W3", "W3 Fo r/Pz W3")]
    public void Cotton_candy_spreads(string before, string after)
    {
        using var board = new TextBoard(before);
        EndMove(board);
        Assert.Equal(after, board.ToString());
    }

    [Fact]
    public void Cotton_candy_that_was_hit_waits_a_move_and_then_the_goal_grows_with_it()
    {
        using var board = new TextBoard("Fo W3 W3 Fo r", targets: """{ "Fo": "all" }""");
        Hit(board, 0);
        EndMove(board);
        // The goal counted both candies at the start, including the one that was hit. It rises to
        // 3 when a new one grows.
        Assert.Equal(("_ W3 W3 Fo r", 2), (board.ToString(), board.Level.targets[0].numReq));
        EndMove(board);
        Assert.Equal(("_ W3 W3 Fo Fo", 3), (board.ToString(), board.Level.targets[0].numReq));
    }

    /// <summary>
    /// The color arrives with a hit from the side. None and MushroomColor are not colors of sweets,
    /// so the copier stays as it is.
    /// </summary>
    [Theory]
    [InlineData(ElementColor.Green, "g")]
    [InlineData(ElementColor.None, "Cp")]
    [InlineData(ElementColor.MushroomColor, "Cp")]
    public void A_color_copier_takes_a_color_that_sweets_have(ElementColor beside, string after)
    {
        using var board = new TextBoard("Cp W3");
        board.Engine.EliminateCell(board[0, 0], ElimSource.Side, sideElimData: new(beside, new(0, 1)));
        board.Play();
        Assert.Equal(after + " W3", board.ToString());
    }

    private static void Hit(TextBoard board, int col) => board.Engine.EliminateCell(board[0, col], ElimSource.None);

    /// <summary>A move after which nothing falls or matches any more.</summary>
    private static void EndMove(TextBoard board)
    {
        // Needed before every Play, since the features tested here act after a swap.
        board.Engine.round.isSwapDoneThisRound = true;
        board.Play();
    }

    private sealed class Lost : ILevelPlay
    {
        public bool ByClock { get; private set; }

        public void OnClockTimeUp() => ByClock = true;
    }
}
