/*
 * Checks what happens when a match in the lower part of a board sends the camera to the upper
 * part: which pieces go along and what the goals still ask for. Rows count from the bottom, so
 * swapping (0,2) up puts a third r beside the two in row 0 and sets off the transfer. LostCamera
 * covers the case in which the camera takes the job but does not report back.
 */
using Game.Tests.Board.View;

namespace Game.Tests.Board.Elimination;

public sealed class TransferTests
{
    private const string TwoParts = """
        o o o o o
        o o o/@2 o o
        o o o o o
        - * + # |
        g b r/@1 g b
        r r b b g
        """;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Special_pieces_go_with_the_camera_to_the_next_part(bool cameraNeverReports)
    {
        using var board = new TextBoard(TwoParts, shownRows: 3);

        if (cameraNeverReports) board.Engine.camera = new LostCamera(board.Grid);
        board.Swap(0, 2, Direction.Up);

        Assert.Equal(3, board.Grid.activeRange.minRow);
        var carried = board.Grid.AllCells().Where(cell => cell.element is { isBomb: true }).ToList();
        Assert.Equal(5, carried.Count);
        Assert.All(carried, cell => Assert.True(board.Grid.IsActiveCell(cell)));
    }

    [Fact]
    public void Nobody_asks_for_bubbles_that_the_camera_has_left_behind()
    {
        using var board = new TextBoard(
            """
            y p y p y
            p y p/@2 y p/Bb
            y p y p y
            p y p y p
            g b r/@1 g b/Bb
            r r b b g
            """,
            targets: """{ "Bb": "all" }""", shownRows: 3);
        // One bubble is drawn in each part, at (1,4) and (4,4). Leaving the lower part lowers the
        // goal from 2 to 1 without a hit.
        Assert.Equal(2, board.Level.targets[0].numReq);
        board.Swap(0, 2, Direction.Up);
        Assert.Equal((3, 1), (board.Grid.activeRange.minRow, board.Level.targets[0].numReq));
    }

    [Fact]
    public void What_was_carried_may_bulge_over_the_edge()
    {
        using var shown = new ShownBoard(TwoParts, shownRows: 3);
        // Row 2 is masked by hand first, so that the unmasked pieces at the end show that the
        // transfer lifted the mask.
        for (var col = 0; col < 5; col++) shown.PieceAt(2, col).isGridMasked = true;
        shown.Text.Swap(0, 2, Direction.Up);
        var carried = shown.Text.Grid.AllCells().Where(cell => cell.element is { isBomb: true }).ToList();
        Assert.NotEmpty(carried);
        Assert.All(carried, cell => Assert.False(shown.PieceAt(cell.row, cell.col).isGridMasked));
    }

    private sealed class LostCamera(GridModel grid) : IBoardCamera
    {
        public bool LookAtSequence(IReadOnlyList<GridCameraPointConfig> points, Action arrived)
        {
            // The target changes but arrived is not called, so the transfer has to end without
            // that callback.
            grid.cameraInfo.curCameraTarget = points[^1].predefinedId;
            return true;
        }
    }
}
