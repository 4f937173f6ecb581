/*
 * Checks what the grid's views draw for a given model: walls, obstacles, special pieces, hole
 * covers, masks, outlines and guides. Most tests build a ShownBoard from text, change the model or
 * call a view, run the world for a set time and then read skins, animations or positions. In that
 * text the last line is row 0, and a view's local Y grows with its row. Where a test changes hit
 * points by hand, it lowers them first and calls OnHPChange afterwards.
 */
namespace Game.Tests.Board.View;

public sealed class GridTests
{
    [Fact]
    public void Walls_are_drawn_beyond_the_first_screen_and_go_when_they_break()
    {
        // Wall coordinates count in half cells: (8, 1) lies at y 4 and x 0.5, between the two
        // columns of row 4. That row is beyond the three shown ones. The two pieces drawn for it
        // stand half a cell below and above that middle.
        var wall = new BorderModel(8, 1, new() { isSteady = false, hp = 1 });
        using var board = new ShownBoard("r b\ng y\nr b\ng/@1 y\nr b", shownRows: 3, prepare: grid => grid.SetBorder(8, 1, wall));
        var holder = board.View.GetHolder(GridHolderType.Borders);
        Assert.Equal([new(0.5f, 3.5f, 0), new(0.5f, 4.5f, 0)], holder.Children.Select(piece => piece.LocalPosition));
        wall.Hp = 0;
        // The model is changed by hand and the command is queued after it. Play then carries the
        // command out, and both pieces must be gone from the holder.
        board.Text.Grid.RemoveBorder(8, 1);
        board.Text.Engine.commander.AddCommand(new ElimBorderCmd(wall));
        board.Text.Play();
        Assert.Empty(holder.Children);
    }

    [Fact]
    public void A_pretzel_shows_what_is_left_a_second_after_each_hit_and_is_gone_after_the_last()
    {
        using var board = new ShownBoard("r/Pz2");
        var pretzel = board.Text[0, 0].obstacle!;
        var view = board.View.GetObstacle(pretzel)!;
        pretzel.hp--;
        view.OnHPChange();
        // At 0.9 s the break animation still plays on the old skin. The new skin is there at 1.1
        // s, so the change falls in between.
        board.World.Run(0.9);
        Assert.Equal(("Pretzel_2", "Pretzel2_break"), (view.animSkin, view.anim!.CurrentAnimation));
        board.World.Run(0.2);
        Assert.Equal("Pretzel_1", view.animSkin);
        pretzel.hp--;
        view.OnHPChange();
        board.World.Run(1.1);
        Assert.False(view.Exists());
    }

    [Fact]
    public void A_second_hit_on_a_waffle_first_shows_the_one_before_and_starts_the_wait_anew()
    {
        using var board = new ShownBoard("W4");
        var view = board.PieceAt(0, 0);
        // The hits come 0.5 s apart and take the waffle from 4 to 2. Half a second after the
        // second one the skin is Waffle3, the state left by the first hit, and Waffle2 follows
        // within another 0.3 s.
        for (var hit = 0; hit < 2; hit++)
        {
            view.model!.hp--;
            view.OnHPChange();
            board.World.Run(0.5);
        }

        Assert.Equal(("Waffle3", "Waffle_broken_3"), (view.animSkin, view.anim!.CurrentAnimation));
        board.World.Run(0.3);
        Assert.Equal("Waffle2", view.animSkin);
    }

    [Theory]
    [InlineData("-", "brick0_heng", false, false)]
    [InlineData("#", "bomb_square", true, false)]
    [InlineData("+", "bomb_cross", false, true)]
    public void A_special_piece_burns_its_own_fuse_and_lives_on_after_a_fall(string mark, string skin, bool fuse, bool wick)
    {
        using var board = new ShownBoard(mark);
        var view = board.PieceAt(0, 0);
        view.ShowDroppedAnim(-Vector2.UnitY);
        board.World.Run(0.5);
        // The groups are compared in child order, the fuse first and the wick second, so
        // reordering the children of childNode would break this.
        Assert.Equal([fuse, wick], view.childNode!.Children.Select(group => group.ActiveSelf));
        Assert.Equal(
            (skin, "Bomb_still", "alive"), (view.animSkin, view.anim!.CurrentAnimation, view.anim.Current(1)?.Animation));
    }

    [Theory]
    [InlineData("r b\ng y", 0)]
    [InlineData("r b g\ny . p\nr b g", 1)]
    [InlineData("r . .\nb . .\ng . .", 2)]
    public void Holes_are_covered_by_as_few_strips_as_their_shape_allows(string cells, int strips)
    {
        using var board = new ShownBoard(cells);
        var holes = GridMask.FindHoles(board.Scene.gridCamera.viewport);
        // The spans must add up to the number of dots, so a strip that reaches over a filled cell
        // or leaves a hole open shows in the sum. The 3 by 2 hole needs two strips that cover 6
        // cells together.
        Assert.Equal((strips, cells.Count('.')), (holes.Count, holes.Sum(hole => hole.rowSpan * hole.colSpan)));
    }

    [Fact]
    public void Hiding_the_bright_cells_leaves_nothing_of_them()
    {
        using var board = new ShownBoard("r b\ng y");
        var mask = board.Scene.gridMaskForUseProp;
        mask.Show([new(0, 0), new(0, 1)]);
        // Show is called again without a Hide in between, so the single Hide below has to clear
        // whatever both calls have drawn.
        mask.Show([new(0, 0), new(1, 0)]);
        Assert.Equal((3, 5, 1), mask.Count());
        mask.Hide();
        Assert.Empty(mask.Object.GetComponentsInChildren<Renderer>());
    }

    [Fact]
    public void Only_pieces_near_the_part_in_play_keep_moving()
    {
        using var world = new World();
        DemoSet.Open("levels/1", world, FileAssetStore.Find());
        world.Run(0.5);
        var board = LevelBoard.Current!.currGridView;
        var far = board.items.Values.First();
        // Row 40 is far outside the part in play. The speeds are read after the refresh, and this
        // piece must then be the only one at speed 0.
        far.Place(40, 0);
        board.RereshAllCells();
        Assert.Equal([far], board.items.Values.Where(view => view.anim!.Speed == 0));
    }

    [Fact]
    public void An_outline_round_some_cells_alternates_along_its_upright_edges()
    {
        using var board = new ShownBoard("r b\nb g\ny r");
        var outline = SteadyElementBorder.Create("outline", "board/hem");
        outline.Draw(board.Text.Grid, (_, col) => col == 0);
        // The 12 numbers read as 4 rows of 3, which fits the corners of 3 by 2 cells. The last of
        // each row is 0 because it touches no cell of column 0. The two middle rows differ, 10 5
        // and 17 16, though their surroundings are alike.
        Assert.Equal([2, 1, 0, 10, 5, 0, 17, 16, 0, 8, 4, 0], outline.mapData.Cast<int>());
    }

    [Fact]
    public void A_piece_that_makes_way_for_a_balloon_only_comes_down_to_its_cell()
    {
        using var board = new ShownBoard("W3\nb\nCm:r\nW3");
        var piece = board.PieceAt(2, 0);
        // No swap is made in this test, so the round is told by hand that one was, before the
        // engine runs.
        board.Text.Engine.round.isSwapDoneThisRound = true;
        board.Text.Engine.Run();
        for (var frame = 0; frame < 90; frame++)
        {
            board.World.Run(1 / 60.0);
            // The root bone is read on each of the 90 frames, since the animation can shift the
            // art away from its object. In board coordinates it has to stay between row 2 and row
            // 1, with a margin of 0.05.
            Assert.True(piece.anim!.TryGetBone("root", out var art));
            Assert.InRange(board.View.Object.WorldToLocal(art.Translation).Y, 0.95f, 2.05f);
        }

        Assert.Equal(1, piece.row);
    }

    [Fact]
    public void Guides_mark_the_steps_and_the_end_of_a_stream()
    {
        using var board = new ShownBoard("r\nb\ny");
        var view = new SceneObject("guided").AddComponent<Grid>();
        view.model = board.Text.Grid;
        view.debugGuidesHolder.SetActive(true);
        board.World.Run(0.05);
        // The cells stand at Y 0, 1 and 2. The guides lie half a cell below each: two between
        // cells and one at the lower end.
        Assert.Equal([-0.5f, 0.5f, 1.5f], view.debugGuidesHolder.Children.Select(guide => guide.LocalPosition.Y).Order());
    }
}
