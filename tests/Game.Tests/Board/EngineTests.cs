/*
 * Checks how the engine runs a move: its command queue, its round states, refilling from above and
 * the errors it reports when something goes wrong. Some tests drive the commander or the world
 * frame by frame, while others let Settle or Play finish the move. The second argument of
 * TextBoard supplies the pieces that enter. Diarist is a small command that records when it is
 * started and stepped.
 */
namespace Game.Tests.Board;

public sealed class EngineTests
{
    [Fact]
    public void Commands_start_at_once_or_later_and_step_from_the_next_frame_on()
    {
        using var board = new TextBoard("r");
        var queue = board.Engine.commander;
        var diary = new List<string>();
        queue.AddCommand(new Diarist(diary, "first", () => queue.AddCommand(new Diarist(diary, "inner"))));
        queue.AddCommand(new Diarist(diary, "late"), 0.15f);
        queue.AddCommand(new Diarist(diary, "end"), delayStart: true);
        for (var i = 0; i < 3; i++)
        {
            diary.Add("|");
            queue.Update(0.1f);
        }

        // A command added during an update starts at once but steps in the next frame. The 0.15
        // delay runs out in the second frame of 0.1. With delayStart, Start comes after the steps
        // of the frame, its own included.
        Assert.Equal(
            "first starts,|,first steps,inner starts,end steps,end starts,|,late starts,inner steps,|,late steps",
            string.Join(',', diary));
        Assert.True(queue.isEmpty);

        board[0, 0].element = null;
        // The longer delay wins: the later 0.1 does not shorten 0.25, so the cell is still closed
        // after 0.2 seconds and opens by 0.3.
        queue.SetCellRecvDelayTime(board[0, 0], 0.25f);
        queue.SetCellRecvDelayTime(board[0, 0], 0.1f);
        queue.Update(0.2f);
        Assert.Equal((false, false), (queue.isEmpty, board[0, 0].isAllowReceive));
        queue.Update(0.1f);
        Assert.Equal((true, true), (queue.isEmpty, board[0, 0].isAllowReceive));
    }

    /// <summary>
    /// Only the first of the two assignments changes anything, so one round starts, one ends and
    /// the step count is 1.
    /// </summary>
    [Fact]
    public void Unsettling_the_board_starts_one_move_however_often_it_is_done()
    {
        using var board = new TextBoard("r");
        List<EngineState> states = [];
        board.Engine.StateChangeEvent += states.Add;
        board.Engine.isStable = false;
        board.Engine.isStable = false;
        board.Settle();
        Assert.Equal([EngineState.RoundRunning, EngineState.RoundEnded], states);
        Assert.Equal((true, 1), (board.Engine.isStable, board.Engine.round.step));
    }

    [Theory]
    [InlineData("swap", true)]
    [InlineData("booster", false)]
    [InlineData("winning swap", false)]
    public void Features_have_their_turn_only_after_a_swap_that_does_not_win(string move, bool hasTurn)
    {
        // The swap completes three r in the upper row. A goal of 3 is therefore won by that swap,
        // while 9 leaves the level running and gives the alternator its turn.
        var targets = $$"""{ "r": {{(move == "winning swap" ? 3 : 9)}} }""";
        using var board = new TextBoard("r r g . Al:1\ng b r . S", targets: targets);
        var alternator = board[1, 4].element!;
        if (move == "booster") board.Engine.UseProps(PropsType.Spoon, board[0, 0]);
        else board.StartSwap(0, 2, Direction.Up);
        board.Settle();
        Assert.Equal(hasTurn, alternator.isInvincible);
    }

    [Fact]
    public void Pieces_out_of_sight_include_those_still_entering()
    {
        using var board = new TextBoard("_\n_\nb", "r");
        Assert.Null(Unseen());
        board.Engine.Run();
        board.World.Step(1 / 60.0);
        // After one frame the new r is in row 3, just above the three rows drawn. It no longer
        // counts once it has fallen in.
        Assert.Equal(3, Assert.Single(Unseen()!).row);
        board.Settle();
        Assert.Null(Unseen());

        ElementModel[]? Unseen() => board.Engine.GetUnActiveCells(board.Grid, ElementType.Jelly, ElementColor.Red, false, 9);
    }

    /// <summary>
    /// The g appears in the gap under b/Ib, which stays where it was drawn although it sits on the
    /// entrance of the portal.
    /// </summary>
    [Fact]
    public void A_new_piece_that_enters_below_a_portal_leaves_the_ice_there_where_it_is()
    {
        using var board = new TextBoard("b/Ib/In1 .\n_/G1 .\n. y/Out1", "g");
        board.Play();
        Assert.Equal("b/Ib .\ng .\n. y", board.ToString());
    }

    [Fact]
    public void A_command_that_fails_is_dropped_and_the_move_ends()
    {
        using var board = new TextBoard("r");
        // Lets the log collect the exception instead of throwing it into the test. The command
        // fails before it reaches Done, so the queue itself has to drop it for the move to end.
        board.World.Log.Rethrows = false;
        board.Engine.Run();
        board.Engine.commander.AddCommand(new Diarist([], "broken", () => throw new InvalidOperationException("broken")));
        board.Settle(1);
        Assert.Contains("broken", Assert.Single(board.Errors), StringComparison.Ordinal);
    }

    /// <summary>
    /// The swap clears both rows, and every new piece is r, so each refill matches again. The
    /// engine has to break off and report one error.
    /// </summary>
    [Fact]
    public void A_board_that_always_matches_ends_its_move_all_the_same()
    {
        using var board = new TextBoard("r b r\nb r b", "r");
        board.Swap("0,1 Up");
        Assert.Contains("never stops matching", Assert.Single(board.Errors), StringComparison.Ordinal);
    }

    [Fact]
    public void A_cell_that_was_left_closed_is_filled_all_the_same()
    {
        using var board = new TextBoard("r\nb", "g");
        // Removing the piece directly leaves the cell closed. The engine reports that and still
        // lets r fall and g enter.
        board[0, 0].element = null;
        board.Play();
        Assert.Equal("g\nr", board.ToString());
        Assert.Contains("left closed", Assert.Single(board.Errors), StringComparison.Ordinal);
    }

    [Fact]
    public void Pieces_speed_up_over_several_cells_and_new_ones_follow_a_cell_apart()
    {
        using var board = new TextBoard("r\n_\n_\n_\n_\n_", "g b");
        var first = board[5, 0].element!;
        board.Engine.Run();
        board.World.Step(1 / 60.0);
        board.World.Step(1 / 60.0);
        // The piece sets off at 3.3 and has gained one frame of acceleration, 28/60 or about
        // 0.467, which gives about 3.767.
        Assert.Equal(3.3f + (28 / 60f), first.moveInfo.velocity, 0.001f);

        while (first.row > 1) board.World.Step(1 / 60.0);
        Assert.InRange(first.moveInfo.velocity, 12, 18);
        // Rearranged, this says that the following piece is one cell higher, give or take 0.2.
        Assert.Equal(1, first.moveInfo.position.Y + 1 - board[first.row + 1, 0].element!.moveInfo.position.Y + 1, 0.2f);
        board.Settle();
        Assert.Equal((0f, 0), (first.moveInfo.velocity, first.row));
        Assert.DoesNotContain("_", board.ToString(), StringComparison.Ordinal);
    }

    private sealed class Diarist(List<string> diary, string name, Action? step = null) : BaseCommand
    {
        public override void Start() => diary.Add($"{name} starts");

        public override void Update(float deltaTime)
        {
            diary.Add($"{name} steps");
            // Runs before Done, so a step that throws leaves the command unfinished.
            step?.Invoke();
            Done();
        }
    }
}
