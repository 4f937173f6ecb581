namespace Game.Tests.Board;

public sealed class EngineTests
{
    [Fact]
    public void Commands_start_at_once_or_later_and_step_from_the_next_frame_on()
    {
        using var board = new TextBoard("R");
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

        Assert.Equal(
            "first starts,|,first steps,inner starts,end steps,end starts,|,late starts,inner steps,|,late steps",
            string.Join(',', diary));
        Assert.True(queue.isEmpty);

        board[0, 0].element = null;
        queue.SetCellRecvDelayTime(board[0, 0], 0.25f);
        queue.SetCellRecvDelayTime(board[0, 0], 0.1f);
        queue.Update(0.2f);
        Assert.Equal((false, false), (queue.isEmpty, board[0, 0].isAllowReceive));
        queue.Update(0.1f);
        Assert.Equal((true, true), (queue.isEmpty, board[0, 0].isAllowReceive));
    }

    [Fact]
    public void A_command_that_fails_is_dropped_and_the_move_ends()
    {
        using var board = new TextBoard("R");
        board.World.Log.Rethrows = false;
        board.Engine.Run();
        board.Engine.commander.AddCommand(new Diarist([], "broken", () => throw new InvalidOperationException("broken")));
        board.Settle(1);
        Assert.Contains("broken", Assert.Single(board.Errors), StringComparison.Ordinal);
    }

    [Fact]
    public void A_board_that_always_matches_ends_its_move_all_the_same()
    {
        using var board = new TextBoard("R B R\nB R B", "R");
        board.Swap("0,1 Up");
        Assert.Contains("never stops matching", Assert.Single(board.Errors), StringComparison.Ordinal);
    }

    [Fact]
    public void A_cell_that_was_left_closed_is_filled_all_the_same()
    {
        using var board = new TextBoard("R\nB", "G");
        board[0, 0].element = null;
        board.Play();
        Assert.Equal("G\nR", board.ToString());
        Assert.Contains("left closed", Assert.Single(board.Errors), StringComparison.Ordinal);
    }

    [Fact]
    public void Pieces_speed_up_over_several_cells_and_new_ones_follow_a_cell_apart()
    {
        using var board = new TextBoard("R\n_\n_\n_\n_\n_", "GB");
        var first = board[5, 0].element!;
        board.Engine.Run();
        board.World.Step(1 / 60.0);
        board.World.Step(1 / 60.0);
        Assert.Equal(3.3f + (28 / 60f), first.moveInfo.velocity, 0.001f);

        while (first.row > 1) board.World.Step(1 / 60.0);
        Assert.InRange(first.moveInfo.velocity, 12, 18);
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
            step?.Invoke();
            Done();
        }
    }
}
