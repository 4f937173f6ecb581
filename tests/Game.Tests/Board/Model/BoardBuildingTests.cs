/*
 * Checks how a GridModel is built from its configuration and how the parts of the finished board
 * behave. Most tests change single cells through Build and then read the streams, walls, belts or
 * pieces that result; some create the grid from a Board of their own to add borders. Row 0 is the
 * bottom, and a stream runs from its head to its tail. Where the configuration does not fit, the
 * grid is still built and the problem is read from Errors.
 */
namespace Game.Tests.Board.Model;

public sealed class BoardBuildingTests : ModelTest
{
    [Fact]
    public void Pieces_fall_from_the_generator_through_shafts_to_the_bottom()
    {
        var grid = Build(5, 1, cells =>
        {
            cells[4][0]!.generatorId = 1;
            cells[2][0]!.isShaft = true;
        });
        Assert.Equal([(4, 0)], Places(grid.heads));
        Assert.Equal([(0, 0)], Places(grid.tails));
        // The shaft in row 2 gets no place in the count: rows 0, 1, 3 and 4 weigh 0 to 3, and the
        // cell above it leads straight to the one below.
        Assert.Equal([0, 1, 2, 3], new[] { 0, 1, 3, 4 }.Select(row => grid[row, 0]!.posWeight));
        Assert.Same(grid[1, 0], grid[3, 0]!.next);
        Assert.True(grid[4, 0]!.generatorEnable);
    }

    [Fact]
    public void Portals_join_streams_and_a_wall_at_their_mouth_blocks_them()
    {
        var conf = Board(3, 2, cells =>
        {
            cells[0][0]!.teleporterId = 3;
            cells[2][1]!.teleporterId = 4;
        });
        // Border row -1 lies under cell row 0, so this wall closes the way out of the portal at
        // 0_0.
        conf.borders[-1] = new() { [0] = new BorderConfig() };
        var grid = GridModel.Create(conf, Context);
        Assert.Same(grid[2, 1], grid[0, 0]!.next);
        // The cell 2_1 is fed through the portal and is no head, although nothing lies above it.
        Assert.Equal([(2, 0)], Places(grid.heads));
        Assert.True(grid.IsBorderBlock(grid[0, 0], grid[2, 1]));
        Assert.False(grid.IsBorderBlock(grid[2, 1], grid[1, 1]));
    }

    [Fact]
    public void A_ring_of_fall_directions_ends_where_it_began()
    {
        // The portal leads from 0_0 up to 1_0, which falls back to 0_0. The stream has to be cut
        // somewhere, or following next would not end.
        var grid = Build(2, 1, cells =>
        {
            cells[0][0]!.teleporterId = 1;
            cells[1][0]!.teleporterId = 2;
        });
        Assert.Contains("ring", Assert.Single(Errors));
        Assert.Equal([(1, 0)], Places(grid.heads));
        Assert.Equal([(0, 0)], Places(grid.tails));
    }

    [Fact]
    public void Water_turns_the_streams_below_its_level_round()
    {
        var grid = Build(4, 1);
        grid.water.SetWaterLevel(2);
        // Setting the level is not enough; this call lays the streams anew. At level 2 rows 3 and
        // 2 still run down, while rows 0 and 1 run up, so both streams end at the surface.
        grid.UpdateWaterLevel();
        Assert.Equal([(3, 0), (0, 0)], Places(grid.heads));
        Assert.Equal([(2, 0), (1, 0)], Places(grid.tails));
    }

    [Fact]
    public void Large_pieces_and_curtains_cover_their_cells_and_tell_of_holes()
    {
        // The table covers 0_0 to 2_2 and replaces the jelly in its middle. The curtain reaches
        // from 1_1 over three rows and columns, so its last corner meets the hole at 3_3.
        var grid = Build(4, 4, cells =>
        {
            cells[0][0]!.element = new(ElementType.Table, ElementColor.None, 8, 0);
            cells[1][1]!.element = new(ElementType.Jelly, ElementColor.Red, 1, 0);
            cells[1][1]!.curtain = new();
            cells[3][3] = null;
        });
        Assert.Same(grid[0, 0]!.element, grid[1, 1]!.element);
        Assert.Same(grid[1, 1]!.Curtain, grid[3, 2]!.Curtain);
        Assert.Equal(
        [
            "[GridModel InitCells] largeElement = Table: [0_0],[2_2], replaceElement = JellyRed: [1_1],[1_1]",
            "[GridModel InitCells] curtain placed on holes:[GridPosition:(3,3)]",
        ],
        Errors);
    }

    [Fact]
    public void What_reaches_off_the_board_is_left_out()
    {
        // The door starts in the last column and the curtain is larger than the board. Each gives
        // one error and leaves no trace in the cells.
        var grid = Build(2, 2, cells =>
        {
            cells[0][1]!.element = new(ElementType.Door, ElementColor.None, 1, 0);
            cells[0][0]!.curtain = new();
        });

        Assert.All(grid.AllCells(), cell => Assert.True(cell is { isEmpty: true, isAllowReceive: true, HasCurtain: false }));
        Assert.Equal((2, null), (Errors.Count, grid.GetDoor()));
    }

    [Fact]
    public void Belts_run_in_a_circle_or_not_at_all()
    {
        // Each cell's way out is the way in of the next: up to 1_0, right to 1_1, down to 0_1 and
        // left back to the start, which is clockwise.
        var ring = Build(2, 2, cells =>
        {
            cells[0][0]!.conveyor = Belt(Direction.Left, Direction.Up);
            cells[1][0]!.conveyor = Belt(Direction.Up, Direction.Right);
            cells[1][1]!.conveyor = Belt(Direction.Right, Direction.Down);
            cells[0][1]!.conveyor = Belt(Direction.Down, Direction.Left);
        });
        var belt = Assert.Single(ring.conveyorBelts);
        Assert.Equal([(0, 0), (1, 0), (1, 1), (0, 1)], Places(belt.conveyorCells));
        Assert.True(belt.isActive && ring[1, 1]!.conveyor!.isClockWise);

        var open = Build(1, 2, cells => cells[0][0]!.conveyor = Belt(Direction.Right, Direction.Right));
        // The way out leads to a cell without a belt. The belt is still listed, but it does not
        // run.
        Assert.False(Assert.Single(open.conveyorBelts).isActive);
        Assert.Contains("does not close", Assert.Single(Errors));
    }

    [Fact]
    public void A_broken_wall_stands_again_in_the_next_attempt()
    {
        var conf = Board(2, 2);
        conf.borders[1] = new() { [0] = new BorderConfig { isSteady = false, hp = 1 } };
        var first = GridModel.Create(conf, Context);
        // Looking up from 0_0 finds the same wall as position 1,0. Its one hit point goes here,
        // which makes it removable.
        first.GetBorder(0, 0, Direction.Up)!.Hp--;
        Assert.True(first.GetBorder(1, 0)!.CanRemove && first.RemoveBorder(1, 0));
        Assert.False(first.IsBorderBlock(0, 0, 1, 0));
        // The same configuration is used again, so damage to a wall must stay in the grid and not
        // reach the configuration. The last two numbers are a step, here one row down.
        Assert.True(GridModel.Create(conf, Context).IsBorderBlock(1, 0, -1, 0));
    }

    /// <summary>
    /// Walls sit at odd numbers between cells at even ones: 1,0 is above the start and 0,1 to its
    /// right, while 2,1 and 1,2 guard the second half of each way round. The step is blocked when
    /// both ways have a wall; 1,0 and 2,1 lie on the same way, so the other stays open.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 0 }, false)]
    [InlineData(new[] { 1, 0, 1, 2 }, true)]
    [InlineData(new[] { 1, 0, 0, 1 }, true)]
    [InlineData(new[] { 1, 0, 2, 1 }, false)]
    public void A_diagonal_step_needs_one_way_round_the_corner(int[] walls, bool isBlocked)
    {
        var grid = Build(2, 2);
        for (var i = 0; i < walls.Length; i += 2) grid.SetBorder(walls[i], walls[i + 1], new(walls[i], walls[i + 1], new()));
        Assert.Equal(isBlocked, grid.IsBorderBlock(0, 0, 1, 1));
    }

    [Fact]
    public void Doors_lawnmowers_and_telephones_take_turns()
    {
        var grid = Build(2, 6, cells =>
        {
            cells[0][0]!.element = new(ElementType.Door, ElementColor.None, 1, 2);
            cells[0][2]!.element = new(ElementType.Door, ElementColor.None, 2, 1);
            cells[0][4]!.element = new(ElementType.Telephone, ElementColor.None, 1, 0);
            cells[0][5]!.element = new(ElementType.Telephone, ElementColor.None, 1, 0);
            cells[1][5]!.element = new(ElementType.Lawnmower, ElementColor.Red, 2, 0);
        });
        var late = grid[0, 0]!.element;
        var early = grid[0, 2]!.element;
        // The door with the lower last number goes first and is handed out twice for its 2, then
        // the other once for its 1, and then none is left.
        Assert.Equal([early, early, late, null], [grid.GetDoor(), grid.GetDoor(), grid.GetDoor(), grid.GetDoor()]);
        Assert.NotNull(grid.GetLawnmower(ElementColor.Red));
        // Asking whether there is a lawnmower uses nothing up: both of its 2 turns can still be
        // taken.
        Assert.True(grid.HasSpecifiedLawnmower(ElementColor.Red));
        Assert.NotNull(grid.GetLawnmower(ElementColor.Red));
        Assert.Null(grid.GetLawnmower(ElementColor.Red));

        var first = grid[0, 4]!.element!;
        var second = grid[0, 5]!.element!;
        Assert.Equal((false, true), (first.isInvincible, second.isInvincible));
        first.Eliminate();
        // Called twice, because with one telephone left the turn has to stay with it instead of
        // running past the end.
        grid.NextTelephone();
        grid.NextTelephone();
        Assert.True(grid.IsCurrentTelephone(second) && !second.isInvincible);
    }

    [Fact]
    public void The_train_rolls_towards_its_station_as_far_as_tickets_and_pieces_let_it()
    {
        var grid = Build(1, 5, cells =>
        {
            for (var col = 0; col < 5; col++)
            {
                cells[0][col]!.roadNode = new(NextRoadNodeDirection.Left, NextRoadNodeDirection.Right);
            }

            cells[0][0]!.element = new(ElementType.TrainCarriage, ElementColor.None, 1, 0);
            cells[0][1]!.element = new(ElementType.TrainCarriage, ElementColor.None, 1, 0);
            cells[0][2]!.element = new(ElementType.Jelly, ElementColor.Red, 1, 0);
            cells[0][4]!.element = new(ElementType.TrainStation, ElementColor.None, 1, 0);
        });
        var train = grid.trainModel;
        train.ticketCount = 5;
        var head = train.GetTrainHead();
        var pushed = grid[0, 2]!.element;
        Assert.True(train.MoveTrainFordwardOneCell());
        // The head moves from column 1 to 2, and the piece that was there ends up in column 0,
        // which the last carriage has left.
        Assert.Equal((head, pushed), (grid[0, 2]!.element, grid[0, 0]!.element));
        Assert.True(train.MoveTrainFordwardOneCell());
        // The head stands in column 3, right before the station, so there is no further step.
        // Reaching the goal has also cleared the tickets that two steps had not used.
        Assert.False(train.MoveTrainFordwardOneCell());
        Assert.Equal((true, 0, true), (train.win, train.ticketCount, grid[0, 1]!.isDropLocked));
        // Cells the train has passed stay locked until this call, and then take pieces again.
        train.ClearLockedCells();
        Assert.Equal((false, true), (grid[0, 1]!.isReciveLocked, grid[0, 1]!.isAllowReceive));
    }

    [Fact]
    public void Foam_corners_name_the_cells_that_meet()
    {
        var grid = Build(3, 3, cells => cells[1][1]!.element = new(ElementType.CottonCandy, ElementColor.None, 1, 0));
        grid.cornerModel!.Refresh(new(1, 1, 1, 1));
        // A corner bears the numbers of the cell to its upper right and meets four cells. The
        // number tells where foam lies: 1 upper left, 2 upper right, 4 lower left, 8 lower right.
        // For the foam at 1_1 the corner 1,1 gives 2.
        Assert.Equal(
            [2, 1, 8, 4], new GridPosition[] { new(1, 1), new(1, 2), new(2, 1), new(2, 2) }.Select(grid.cornerModel.GetItemID));
    }

    private static ConveyorConfig Belt(Direction inDirection, Direction outDirection) =>
        new() { inDirection = DirectionUtil.dirToV2(inDirection), outDirection = DirectionUtil.dirToV2(outDirection) };

    /// <summary>
    /// Keeps the order of the cells, so the comparisons also check the order of heads, tails and
    /// belts.
    /// </summary>
    private static IEnumerable<(int, int)> Places(IEnumerable<CellModel> cells) => cells.Select(cell => (cell.row, cell.col));
}
