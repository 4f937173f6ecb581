/*
 * Checks how the grid camera moves, what its window counts as visible and how the shake treats the
 * main camera. Most tests move the camera between the numbered points of a drawn board, run the
 * world for a set time and read the viewport. Its start is the first visible row and its end the
 * one after the last, so three rows around row 5 are 4 to 7.
 */
namespace Game.Tests.Board.View;

public sealed class CameraTests
{
    /// <summary>Points 1, 2 and 3 lie in the rows 1, 5 and 21 of one column.</summary>
    private static ShownBoard Tower(string tour = "") => new(
        string.Join('\n', Enumerable.Range(0, 23).Reverse().Select(
            row => "rb"[row % 2] + row switch { 1 => "/@1", 5 => "/@2", 21 => "/@3", _ => "" })),
        shownRows: 3,
        prepare: grid => grid.cameraInfo.InitCameraSequenceLevelBegin(tour));

    [Theory]
    [InlineData(2, 5, 1.233)]
    [InlineData(3, 21, 3.113)]
    public void A_short_move_only_speeds_up_and_brakes_and_a_long_one_cruises_between(int point, int row, double seconds)
    {
        using var board = Tower();
        var camera = board.Scene.gridCamera;
        camera.LookAt(point, false);
        // Just before the expected end the camera must still move, and 0.08 s after it must stand.
        // This pins the time from both sides.
        board.World.Run(seconds - 0.02);
        Assert.True(camera.isMoving);
        board.World.Run(0.1);
        Assert.Equal((false, row - 1, row + 2), (camera.isMoving, camera.viewport.start.row, camera.viewport.end.row));
        // The holder stands in scene units, so the row is multiplied by the board's scale.
        Assert.Equal(row * board.Scene.boardScale, camera.cameraHolder!.Position.Y, 0.001f);
    }

    [Fact]
    public void A_tour_is_one_move_for_its_listeners_and_aims_at_the_end_of_each_stretch()
    {
        using var board = Tower("3|-2|1");
        var camera = board.Scene.gridCamera;
        var track = board.Text.Grid.cameraInfo;
        List<string> heard = [];
        camera.MoveStartEvent += _ => heard.Add("start");
        camera.MovingEvent += _ => heard.Add($"to {track.curCameraTarget}");
        camera.MoveCompleteEvent += _ => heard.Add($"complete {camera.isLevelBeginSequenceOver}");
        camera.MoveCompleteEventLevelBegin += _ => heard.Add($"begin {camera.isLevelBeginSequenceOver}");
        // The first point of the tour is where the camera already stands, so 2 and 1 are the
        // targets heard.
        camera.LookAtSequenceExceptFirst(track.cameraSequenceLevelBegin);
        board.World.Run(6);
        // Moving is reported again and again, so repeats are dropped and the order of first calls
        // is compared. The general completion comes while the opening tour still counts as
        // unfinished, the one for the level's beginning after that. As this would also hide a
        // second start, the next line counts the starts.
        Assert.Equal(["start", "to 2", "to 1", "complete False", "begin True"], heard.Distinct());
        Assert.Single(heard, "start");
    }

    [Fact]
    public void After_an_unreadable_tour_the_camera_stands_at_the_first_point_and_nobody_waits_for_it()
    {
        using var board = Tower("3|x");
        // Row 0 is the lowest of the three rows around point 1.
        Assert.Equal((0, true), (board.Scene.gridCamera.viewport.start.row, board.Scene.gridCamera.isLevelBeginSequenceOver));
        Assert.Single(board.Text.Errors);
    }

    [Fact]
    public void A_followed_thing_draws_the_camera_along_but_not_to_the_very_edge()
    {
        using var board = Tower();
        var camera = board.Scene.gridCamera;
        var thing = new SceneObject("thing") { LocalPosition = new(0, 10, 0) };
        camera.SetTracedTran(thing);
        board.World.Run(0.05);
        Assert.Equal((10, true), (camera.viewport.centerY, camera.isMoving));
        thing.LocalPosition = new(0, 22, 0);
        // No frame runs after the thing has moved, so this call alone brings the camera up to
        // date. It stops at 18, although a window around row 21 would still fit on the board.
        camera.ClearTracedTrans();
        Assert.Equal((18, false), (camera.viewport.centerY, camera.isMoving));
    }

    [Fact]
    public void A_window_that_ends_over_holes_cuts_nothing_off_the_frame()
    {
        // Point 1 is in row 5 and point 2 in row 1, with the row of holes, row 3, between them.
        // The camera goes down.
        using var board = new ShownBoard("r b g\ng y/@1 r\nr b g\n. . .\nr b g\ng y/@2 r\nr b g", shownRows: 3);
        var camera = board.Scene.gridCamera;
        camera.LookAt(2, false);
        while (camera.viewport.offsetY > 0.9f) board.World.Step(1 / 60.0);
        // From an offset of 0.9 on, the window's upper end is at 3.9 or lower, among the holes.
        for (; camera.isMoving; board.World.Step(1 / 60.0))
        {
            // Rows are centred on whole numbers, so 2.5 is the upper edge of row 2, just below the
            // holes.
            var upperEdge = board.Scene.Object.GetComponentsInChildren<SpriteRenderer>()
                .Where(piece => piece.Stencil.Reference == GridBorder.MASK_DYNAMIC && piece.Object.LocalPosition.Y == 2.5f)
                .ToList();
            Assert.Equal(4, upperEdge.Count);
            Assert.All(upperEdge, piece => Assert.Null(piece.Clip));
        }
    }

    [Fact]
    public void What_falls_in_above_the_window_stays_out_of_sight()
    {
        using var board = new ShownBoard("p b p\nb p b\np b p\nb y g\ny/@1 g y\nr r b\nb g r", shownRows: 3, falling: "p b n");
        // The red that goes up completes a row of three in row 1, so all three columns fall and
        // new pieces come in at the top.
        Assert.True(board.Text.Swap(0, 2, Direction.Up));
        // Point 1 is in row 2, so the window ends with row 3.
        var above = board.Text.Grid.AllCells().Where(cell => cell.row > 3).Select(cell => board.PieceAt(cell.row, cell.col));
        Assert.All(above, piece => Assert.True(piece.isGridMasked));
    }

    [Theory]
    [InlineData(0, 0, 0, 0, 9, 12)]
    [InlineData(2.5f, 1.25f, 1, 2, 11, 15)]
    [InlineData(2.999996f, 0, 0, 3, 9, 15)]
    public void Cells_that_the_window_cuts_count_as_visible(float x, float y, int firstRow, int firstCol, int endRow, int endCol)
    {
        using var board = new TextBoard("r");
        // The start is rounded down and the end up: from 1.25, nine rows reach 10.25, which gives
        // rows 1 to 11. An offset of 2.999996 counts as 3, so a rounding error adds no column.
        var window = new GridViewport(board.Grid, new(9, 12), x, y, 9, 12);
        Assert.Equal((new GridPosition(firstRow, firstCol), new GridPosition(endRow, endCol)), (window.start, window.end));
    }

    [Fact]
    public void A_shake_lets_no_second_one_in_and_leaves_the_camera_as_it_was()
    {
        using var board = new ShownBoard("r");
        var camera = Camera.Main!;
        var shake = CameraShake.Current!;
        var before = (camera.Object.LocalPosition, camera.Size);
        shake.StartShake(0);
        board.World.Run(0.2);
        Assert.NotEqual(before, (camera.Object.LocalPosition, camera.Size));
        // The first shake still runs and must win. Had this one started, the camera would not be
        // back in its place 0.2 s later.
        shake.StartShake(1);
        board.World.Run(0.2);
        Assert.Equal(before, (camera.Object.LocalPosition, camera.Size));
    }
}
