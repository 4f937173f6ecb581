namespace Game.Tests.Board;

public sealed class MiceTests
{
    [Fact]
    public void A_startled_mouse_runs_from_box_to_box_until_none_is_left()
    {
        using var board = new TextBoard("R m n G", targets: """[{"type":1,"subType":3,"num":1}]""", legend: Features.Legend);
        Hit(1);
        Assert.Equal((false, true), (board[0, 1].HasMice, board[0, 2].HasMice));
        Hit(2);
        Assert.True(board[0, 2] is { HasMice: true, MouseState: MouseState.Empty });
        Assert.False(board.Level.isComplete);
        Hit(2);
        Assert.Equal((false, true), (board[0, 2].HasMice, board.Level.isComplete));

        void Hit(int col)
        {
            board.Engine.Run();
            board.Engine.EliminateCell(board[0, col], ElimSource.Bomb);
            board.Settle();
        }
    }

    [Fact]
    public void The_spoon_catches_a_mouse_at_once()
    {
        using var board = new TextBoard("R m n G", targets: """[{"type":1,"subType":3,"num":1}]""", legend: Features.Legend);
        board.Engine.Run();
        board.Engine.EliminateCell(board[0, 1], ElimSource.Spoon);
        Assert.True(board.Level.isComplete);
    }
}
