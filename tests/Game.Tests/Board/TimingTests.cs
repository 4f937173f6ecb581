/*
 * Measures how long the engine takes for blasts, falls, boosters, the bonus phase and cascades.
 * Each test starts something on a small board and hands a condition to AssertAfter, which steps
 * the world frame by frame until it holds. Time counts from that call, so several calls in a row
 * measure the gaps between events and not the time since the start.
 */
namespace Game.Tests.Board;

/// <summary>When things happen, in the board's own time.</summary>
public sealed class TimingTests
{
    private const double Frame = 1 / 60.0;

    /// <summary>The left piece of the pair is swapped into the middle of nine by nine waffles.</summary>
    [Theory]
    [InlineData("- r", 4, 8, 4 / 19.0)]
    [InlineData("# r", 4, 5, 0)]
    [InlineData("- |", 8, 4, 0.7 + (4 / 19.0))]
    [InlineData("+ +", 7, 4, 0.7)]
    [InlineData("+ -", 3, 8, 0.2 + (4 / 19.0))]
    [InlineData("+ -", 8, 3, 0.8 + (4 / 19.0))]
    [InlineData("* *", 8, 8, 2.7 + (4 / 12.0))]
    public void A_blast_reaches_a_cell_in_its_time(string pair, int row, int col, double seconds)
    {
        // Four rows above and four below put the pair into row 4, columns 3 and 4. The swap to the
        // right brings the blast to (4, 4), so the cell (4, 8) is four cells away.
        var waffles = string.Concat(Enumerable.Repeat("W3 W3 W3 W3 W3 W3 W3 W3 W3\n", 4));
        using var board = new TextBoard($"{waffles}W3 W3 W3 {pair} W3 W3 W3 W3\n{waffles}");
        board.StartSwap(4, 3, Direction.Right);
        AssertAfter(seconds, board, () => board[row, col].element!.hp < 3);
    }

    [Theory]
    [InlineData("r r g\nb g r", 0.334)]
    [InlineData("r r g r\nb g r b", 0.4)]
    public void Nothing_falls_into_a_match_before_it_was_shown(string cells, double seconds)
    {
        // The red from row 0 completes a row of three in the first case and of four in the second,
        // which is shown longer.
        using var board = new TextBoard(cells, "y p");
        board.StartSwap(0, 2, Direction.Up);
        AssertAfter(seconds, board, () => board[1, 0].isWaitReceive);
    }

    [Fact]
    public void A_colour_bomb_shoots_waits_and_sets_its_new_pieces_off_from_the_last_to_the_first()
    {
        // The holes keep the reds apart, so nothing but the colour bomb can set them off.
        using var board = new TextBoard("* # . r . r . r");
        board.StartSwap(0, 0, Direction.Right);

        // The third laser leaves after 0.15 s and needs 0.2 s for six cells.
        AssertAfter(0.35, board, () => board.ToString().EndsWith("# . # . #", StringComparison.Ordinal));
        // Counted from the last new piece, so the one in column 7 goes about 0.95 s after the
        // swap, and columns 5 and 3 follow at 1.15 and 1.35 s.
        AssertAfter(0.6, board, () => board[0, 7].element == null);
        AssertAfter(0.2, board, () => board[0, 5].element == null);
        AssertAfter(0.2, board, () => board[0, 3].element == null);
        // With 0 seconds, the lock must be gone as soon as the piece is, give or take the frames
        // allowed.
        AssertAfter(0, board, () => !board[0, 3].isDropLocked);
    }

    [Theory]
    [InlineData(PropsType.Spoon, 1.3)]
    [InlineData(PropsType.Cross, 0.8)]
    [InlineData(PropsType.ColorBomb, 0.4 + 1.55 + 0.6)]
    public void A_booster_takes_its_piece_after_its_picture(PropsType prop, double seconds)
    {
        using var board = new TextBoard("r b");
        board.Engine.UseProps(prop, board[0, 0]);
        AssertAfter(seconds, board, () => board[0, 0].element == null);
    }

    [Fact]
    public void The_bonus_plants_ever_faster_counts_every_move_down_and_then_fires()
    {
        // Seven moves meet four sweets, so there are more moves than places to plant. All seven
        // must still be counted down.
        using var board = new TextBoard("r . . b . . g . . y", moves: 7);
        board.Engine.StartRoutine(board.Engine.ShowGrandFinalBoom());
        AssertAfter(0.4, board, () => Planted() == 1);
        AssertAfter(0.25, board, () => Planted() == 2);
        AssertAfter(0.4, board, () => Planted() == 3);
        AssertAfter(0.25, board, () => Planted() == 4);
        // The count falls from here on: the planted pieces go off one after another.
        AssertAfter(0.45, board, () => Planted() == 3);
        Assert.Equal(0, board.Level.moves);
        AssertAfter(0.3, board, () => Planted() == 2);

        int Planted() => board.ToString().Count(mark => mark == '+');
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(4, 1.1)]
    [InlineData(9, 1.3)]
    public void Long_cascades_fall_faster_until_the_move_ends(int waves, double scale)
    {
        using var board = new TextBoard("r r r");
        board.Engine.Run();
        // Sets the counter by hand to one below the wave under test, in place of a real cascade.
        // The frame after it then applies the speed: 28 * 1.1 = 30.8 for wave 4.
        board.Engine.round.collapseTimes = waves - 1;
        board.World.Step(Frame);
        Assert.Equal(28 * scale, board.Engine.elemMoveSpeedController.Acceleration, 0.001);
        board.Settle();
        // The next move must begin at the plain speed again.
        Assert.Equal(28, board.Engine.elemMoveSpeedController.Acceleration);
    }

    /// <summary>Every wait ends on a frame, so a chain of them may be a few frames late.</summary>
    private static void AssertAfter(double seconds, TextBoard board, Func<bool> hasHappened)
    {
        var time = 0.0;
        // A condition that holds already gives a time of 0 without a frame. One that never holds
        // stops at 10 s and fails the range below.
        for (; !hasHappened() && time < 10; time += Frame) board.World.Step(Frame);
        // Two frames early and five late are allowed: 0.4 s may be 0.367 to 0.483 s.
        Assert.InRange(time, seconds - (2 * Frame), seconds + (5 * Frame));
    }
}
