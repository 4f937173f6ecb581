/*
 * Exercises board features through the engine and then checks their views: water, sideways flow,
 * cotton candy, belts, the fairy, walls and the lawnmower. Tests of moving things start the
 * engine, run the world part of the way to look at the state in between, and then settle or run on
 * to check the end. In the board text the last line is row 0. Only the test of sideways flow uses
 * a plain TextBoard without views.
 */
namespace Game.Tests.Board.View;

/// <summary>What the board can do and show, though no level asks for it.</summary>
public sealed class SpareViewTests
{
    [Fact]
    public void Pieces_rise_in_water_up_to_its_line_which_a_broken_pot_lowers()
    {
        using var shown = new ShownBoard("_ Wp:r\n_ W6\nr W6");
        var board = shown.Text;
        // With the water at 2 the piece rises from row 0 to row 1, the upper of the two flooded
        // rows.
        board.Grid.water.SetWaterOffset(2);
        board.Engine.UpdateWaterLevel();
        board.Play();
        Assert.Equal("_ Wp:r\nr W6\n_ W6", board.ToString());
        Assert.Equal(1, shown.PieceAt(1, 0).Object.LocalPosition.Y);

        // Row 2 is the first line of the text, so this hits the pot. The level then drops from 2
        // to 1.
        board.Engine.EliminateCell(board[2, 1], ElimSource.Bomb);
        Assert.True(board.Engine.UpdateWaterLevel());
        board.Play();
        Assert.Equal((1, false, true), (board.Grid.water.CurrentWaterLevel, board[1, 0].isFill, board[0, 0].isFill));
    }

    [Fact]
    public void A_neighbour_that_flows_into_a_cell_from_the_side_can_give_its_piece_unless_it_is_held()
    {
        using var board = new TextBoard("r _ b");
        board[0, 0].ChangeDirection(Vector2.UnitX);
        // The results are dropped here. The calls are made for what they leave in the grid, before
        // the engine is asked for a cell that can give its piece.
        foreach (var side in Engine.SIDE_DIRECTIONS) board.Grid.FindSidePrev(board[0, 1], side);
        Assert.Same(board[0, 0], board.Engine.GetMovableSidePrevCell(board[0, 1]));
        board[0, 0].AddOneDropLocker();
        Assert.Null(board.Engine.GetMovableSidePrevCell(board[0, 1]));
    }

    [Fact]
    public void Cotton_candy_grows_behind_a_mask_and_only_its_changed_corners_are_drawn_anew()
    {
        using var shown = new ShownBoard("Fo r");
        // Both corner views are fetched before the growth, because the assertions below compare
        // references: an untouched corner must remain the same object and a changed one must be
        // another.
        var kept = shown.View.GetCornerView(new(0, 0));
        var changed = shown.View.GetCornerView(new(0, 1));
        var foams = shown.View.GetHolder(GridHolderType.Foams);
        shown.Text.Engine.SprawlCottonCandy();
        shown.Text.Engine.Run();
        shown.World.Run(0.1);
        Assert.Equal(2, foams.GetComponentsInChildren<SpriteRenderer>().Count(corner => corner.Clip != null));
        shown.World.Run(1);
        Assert.Same(kept, shown.View.GetCornerView(new(0, 0)));
        Assert.NotSame(changed, shown.View.GetCornerView(new(0, 1)));
        // Two cells side by side have 3 by 2 corners, hence six.
        Assert.Equal(6, foams.Children.Count);
    }

    [Fact]
    public void Cotton_candy_rides_a_belt_by_itself_and_is_foam_again_where_it_stops()
    {
        using var shown = new ShownBoard("_ _\nFo/^> _/>v\n_/<^ _/v<");
        var cloud = shown.PieceAt(1, 0).Object;
        Assert.False(cloud.IsActive);
        shown.Text.Engine.ConveyorsRun();
        shown.Text.Engine.Run();
        shown.World.Run(0.8);
        // During the ride the piece's own cloud is shown, and the corner at its old place is
        // already gone.
        Assert.Equal((true, null), (cloud.IsActive, shown.View.GetCornerView(new(2, 0))));
        shown.Text.Settle();
        Assert.False(cloud.IsActive);
        // The candy has moved from column 0 to column 1. Its outer corner is therefore no longer
        // at column 0 but at column 2.
        Assert.Equal([false, true], new[] { 0, 2 }.Select(col => shown.View.GetCornerView(new(2, col)) != null));
    }

    [Fact]
    public void A_belt_that_ends_at_another_one_dives_under_it()
    {
        using var shown = new ShownBoard("_ _ W/^> W2/>v\no/>)1 o/>(1 W4/<^ W3/v<");
        var piece = shown.PieceAt(0, 1);
        var belts = shown.View.GetHolder(GridHolderType.Conveyors);
        Assert.Equal(7, belts.Children.Count);
        shown.Text.Engine.ConveyorsRun();
        shown.Text.Engine.Run();
        shown.World.Run(0.8);
        // A greater Z than that of the belts puts the piece beneath them. After settling it lies
        // in front again, at the start of its line, X 0.
        Assert.True(piece.Object.Position.Z > belts.Position.Z);
        shown.Text.Settle();
        shown.World.Run(0.1);
        Assert.Equal((0, true), (piece.Object.LocalPosition.X, piece.Object.Position.Z < belts.Position.Z));

        var belt = shown.View.GetConveyorView(new(0, 0))!;
        belt.ChangeForm();
        Assert.Equal(ConveyorView.WATER_FLOW, belt.form);
    }

    [Fact]
    public void The_fairy_a_lone_wall_and_a_lawnmower_have_what_they_may_be_asked_for()
    {
        using var shown = new ShownBoard("Fa Lm2:r>");
        List<string> missed = [];
        // Attached before the first move, so that every animation name that the fairy lacks is
        // collected.
        shown.View.AnimMissed += (_, name) => missed.Add(name);
        var fairy = shown.View.GetShip()!;
        foreach (var way in Enum.GetValues<NextRoadNodeDirection>()) fairy.Walk(way);
        fairy.ShowPortalAnim();
        fairy.ShowEnterAnim();
        fairy.ShowCheersAnim();
        Assert.Empty(missed);

        var wall = AssetUtility.CreateBorderView(new(1, 2, new()), true);
        wall.ShowAnim("still");
        // Wall coordinates are halved: row 1 gives Y 0.5 and column 2 gives X 1.
        Assert.Equal(new Vector3(1, 0.5f, 0), wall.Object.LocalPosition);
        Assert.Equal(("BarrierWall", "still"), (wall.anim!.Skin, wall.anim.CurrentAnimation));

        var mower = (ElementLawnmower)shown.PieceAt(0, 1);
        // Two calls with the same argument differ: the second, on the right, answers 0.08 more
        // than the first. A call therefore affects the next one, and evaluating it an extra time
        // would change the result.
        Assert.Equal(-0.08f, mower.CorrectFlyTime(1) - mower.CorrectFlyTime(1), 0.001f);
        Assert.Empty(shown.Text.Errors);
    }
}
