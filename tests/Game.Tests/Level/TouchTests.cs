/*
 * Feeds touches straight into the level controller on a small drawn board and reads back the
 * chosen cells and the moves left. A touch is given as column first, then row, in units of cells,
 * while the expected cells are given as row and column. The tests that need boxes, hints or
 * effects open the level with its views; the others do without them. Five moves are the usual
 * start, so 4 means that a swap or a blast was paid for.
 */
namespace Game.Tests.Level;

/// <summary>What fingers on the board mean.</summary>
public sealed class TouchTests
{
    /// <summary>The lower left piece matches the reds by going up; to the right it makes nothing.</summary>
    private const string Board = """
        g b g b -
        b r r g b
        r g b b g
        """;

    /// <summary>
    /// So many reds that one match can't win the level and end the attempt under the test.
    /// </summary>
    private const string Endless = """{ "r": 90 }""";

    /// <summary>
    /// The pair -1, -1 stands for no partner. Going up, 0.45 is still in the own cell and 0.55 is
    /// in the next. The fourth point is nearest to the diagonal cell, yet the partner is the one
    /// above. The last point lies off the board.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0.45f, -1, -1)]
    [InlineData(0.1f, 0.55f, 1, 0)]
    [InlineData(0.55f, 0.1f, 0, 1)]
    [InlineData(1.4f, 0.6f, 1, 0)]
    [InlineData(-0.8f, 0, -1, -1)]
    public void A_drag_swaps_once_it_reaches_another_cell(float x, float y, int row, int col)
    {
        using var level = new TextLevel(Board, "g b y p", Endless).Open();
        level.Play.OnTouchBegan(new(0, 0));
        level.Play.OnTouchMoved(new(x, y));
        Assert.Equal((row, col), level.Play.swapPassiveCell is { } cell ? (cell.row, cell.col) : (-1, -1));
    }

    [Fact]
    public void A_flick_that_is_over_within_one_frame_swaps()
    {
        using var level = new TextLevel(Board, "g b y p", Endless).Open();
        level.Play.OnTouchBegan(new(0, 0));
        // No move is reported between the two touches, so the end itself has to make the swap. It
        // lies past the middle of row 1 and still costs a single move, 5 to 4.
        level.Play.OnTouchEnded(new(0, 1.3f));
        level.World.Run(0.3);
        Assert.Equal(4, level.Play.level.moves);
    }

    [Fact]
    public void A_piece_that_is_dragged_onto_something_fixed_stays_and_is_not_chosen()
    {
        // The replaced text occurs in the bottom row alone, so the fixed thing stands at row 0,
        // column 1, right beside the dragged piece.
        using var level = new TextLevel(Board.Replace("r g b b", "r W b b"), "g b y p", Endless).Open();
        level.Play.OnTouchBegan(new(0, 0));
        level.Play.OnTouchEnded(new(1, 0));
        level.World.Run(0.4);
        Assert.Equal((null, 5, true), (level.Play.swapActiveCell, level.Play.level.moves, level.Play.IsOperatable(true)));
    }

    [Theory]
    [InlineData(1, 0, 4)]
    [InlineData(0, 1, 5)]
    [InlineData(1, 1, 5)]
    public void Two_taps_cost_a_move_only_where_neighbours_match(int row, int col, int movesLeft)
    {
        using var level = new TextLevel(Board, "g b y p", Endless).Open();
        level.Tap(0, 0);
        level.Tap(row, col);
        level.World.Run(0.4);
        // The first paid move also counts the attempt as a try, hence 5 - 4 = 1 play. A swap that
        // matches nothing, or a diagonal second tap, leaves it at 0.
        Assert.Equal((movesLeft, 5 - movesLeft), (level.Play.level.moves, level.User.LevelStatus.PlayCount));
        Assert.Equal(movesLeft == 5, level.Play.IsOperatable(true));
    }

    [Theory]
    [InlineData(0.5, 4)]
    [InlineData(1.2, 5)]
    public void A_quick_second_tap_sets_a_special_piece_off_and_leaves_nothing_chosen(double pause, int movesLeft)
    {
        using var level = new TextLevel(Board, "g b y p", Endless).Open();
        // Row 2, column 4 is the special piece at the top right. After 0.5 seconds the second tap
        // sets it off for one move; after 1.2 seconds it comes too late, and a cell stays chosen.
        level.Tap(2, 4);
        level.World.Run(pause);
        level.Tap(2, 4);
        Assert.Equal((movesLeft, movesLeft == 4), (level.Play.level.moves, level.Play.swapActiveCell == null));
    }

    [Fact]
    public void A_finger_that_was_down_before_a_box_opened_swaps_nothing()
    {
        // The question needs the templates that OpenSeen registers. The touch begins before the
        // box and goes on under it.
        using var level = new TextLevel(Board, "g b y p", Endless).OpenSeen();
        level.Play.OnTouchBegan(new(0, 0));
        LevelScreens.AskBeforeQuitting();
        level.World.Run(0.2);
        level.Play.OnTouchMoved(new(0, 1));
        level.Play.OnTouchEnded(new(0, 1));
        level.World.Run(0.5);
        Assert.Equal((5, null), (level.Play.level.moves, level.Play.swapActiveCell));
    }

    [Fact]
    public void Without_a_swap_the_special_piece_is_chosen_that_a_tap_sets_off()
    {
        using var level = new TextLevel("+/Ib . |", targets: Endless).Open();
        RobotPlayer.DoSimSwap(level.Play);
        level.Until(() => level.Play.isMoveAble());
        // What is left over is listed: the special piece in column 0 is still there and one move
        // is gone, so the robot has used up the other one.
        Assert.Equal([0], level.Play.level.currentGrid!.GetSortedBombs().Select(cell => cell.col));
        Assert.Equal(4, level.Play.level.moves);
    }

    [Fact]
    public void A_hint_comes_after_a_while_and_goes_with_the_next_move()
    {
        using var level = new TextLevel(Board, "g b y p", Endless).OpenSeen();
        level.Play.StartSwapHint();
        // Looks 0.1 seconds before the interval is over and 0.1 seconds after it.
        level.World.Run(GameConfig.HINT_INTERVAL - 0.1);
        Assert.Null(level.Play.swapHintPair);
        level.World.Run(0.2);
        Assert.NotNull(level.Play.swapHintPair);
        level.Swap(0, 0, 1, 0);
        Assert.Null(level.Play.swapHintPair);
    }

    [Fact]
    public void Praise_is_there_until_it_has_played_whatever_the_player_does()
    {
        // With a single move the swap ends the attempt, so a box opens while the praise is still
        // playing.
        using var level = new TextLevel(Board, "g b y p", Endless, moves: 1).OpenSeen();
        level.Swap(0, 0, 1, 0);
        var seconds = level.Play.ShowCombAnim("big");
        var praise = level.Play.board!.effects.gridEffectsHolder!.GetComponentInChildren<ComboAnim>()!;
        level.World.Run(0.7);
        level.World.Input.TouchMove(0, new(140, 100));
        // 0.7 and then the length less 0.8 make 0.1 seconds before the end; the next 0.2 lead to
        // 0.1 seconds after it.
        level.World.Run(seconds - 0.8);
        Assert.True(praise.Object.IsActive && LevelScreens.IsAnyOpen);
        level.World.Run(0.2);
        Assert.False(praise.Object.IsActive);
    }
}
