/*
 * Checks where a mouse goes when its box is hit, and when it counts as caught. The engine is
 * started before a cell is eliminated, and the world then has to be stepped or settled, because a
 * run takes time. MouseInSight stands in for the view and remembers the last call it received.
 */
namespace Game.Tests.Board;

public sealed class MiceTests
{
    [Fact]
    public void A_startled_mouse_runs_from_box_to_box_until_none_is_left()
    {
        using var board = new TextBoard("r Mb/Mo Mb2 g", targets: """{ "Mo": 1 }""");
        Hit(1);
        Assert.Equal((false, true), (board[0, 1].HasMice, board[0, 2].HasMice));
        Hit(2);
        // No other box is left to run to, so the mouse stays; the next hit takes it and meets the
        // target of 1.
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
    public void A_mouse_startled_again_at_the_door_stays_in_sight()
    {
        using var board = new TextBoard("Mb/Mo Mb2 Mb2");
        var view = new MouseInSight();
        board.Engine.currGridView = view;
        board.Engine.Run();
        board.Engine.EliminateCell(board[0, 0], ElimSource.Bomb);
        while (!board[0, 1].HasMice) board.World.Step(1 / 60.0);
        // Hits the second box as soon as it holds the mouse, while the first run may still be
        // shown. Its end must not hide the mouse during the second run, which the next 20 frames,
        // a third of a second, check.
        board.Engine.EliminateCell(board[0, 1], ElimSource.Undefined);
        for (var frames = 0; frames < 20; frames++) board.World.Step(1 / 60.0);
        Assert.True(view.IsShown);
        board.Settle();
        Assert.Equal((true, false), (board[0, 2].HasMice, view.IsShown));
    }

    [Fact]
    public void The_spoon_catches_a_mouse_at_once()
    {
        using var board = new TextBoard("r Mb/Mo Mb2 g", targets: """{ "Mo": 1 }""");
        board.Engine.Run();
        board.Engine.EliminateCell(board[0, 1], ElimSource.Spoon);
        // There is no Settle before this check, and a second box was free to run to.
        Assert.True(board.Level.isComplete);
    }

    private sealed class MouseInSight : IBoardView
    {
        public bool IsShown { get; private set; }

        public void ShowMouseRun(CollectionModel mouse, CellModel from, CellModel to) => IsShown = true;

        public void HideCollection(CollectionModel collection, CellModel? at) => IsShown = false;
    }
}
