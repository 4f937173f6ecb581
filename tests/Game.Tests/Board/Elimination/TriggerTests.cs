/*
 * Sets off single board features directly, without a player's swap, and compares the board that
 * results with a drawing, a count or a goal. Most tests draw a small board, strike pieces through
 * EliminateCell or queue a command on the engine's commander, then let Play run until the board
 * rests. Tests that also care about what is displayed use a ShownBoard, whose Text is the same
 * board as a model and whose View holds the visible objects. Effects that belong to the end of a
 * move need isSwapDoneThisRound set before Play.
 */
using Game.Tests.Board.View;

namespace Game.Tests.Board.Elimination;

/// <summary>Buckets, nozzles and fly mobs, and what else is started on a board that rests.</summary>
public sealed class TriggerTests
{
    /// <summary>
    /// In the first row r and one b are plain, p is already purple and g is covered, so the third
    /// popcorn has to come from a marked b'. In the second, two buckets take six of seven sweets.
    /// The W3 between sweets keep new popcorn from lining up in threes.
    /// </summary>
    [Theory]
    // Plain sweets first and marked ones to fill up; never purple or covered ones.
    [InlineData("Pb101 r W3 b' W3 p W3 g/Pz W3 b W3 b'", 3, 1)]
    [InlineData("Pb101 r W3 b W3 g W3 y W3 r W3 b W3 g Pb101", 6, 0)]
    [InlineData("Pb101 p W3", 0, 0)]
    public void A_bucket_turns_three_sweets_into_popcorn(string drawing, int turned, int marked)
    {
        using var board = new TextBoard(drawing);
        // The set must be filled before the hit, because Pieces is lazy and would otherwise read
        // the changed board. Popcorn is then whatever piece object was not there before.
        var before = Pieces(board).ToHashSet();
        Hit(board, ElementType.PopcornBucket);
        var popcorn = Pieces(board).Except(before).ToList();
        Assert.Equal((turned, marked), (popcorn.Count, popcorn.Count(piece => piece.isMarkedJelly)));
        Assert.All(popcorn, piece => Assert.Equal(ElementColor.Purple, piece.color));
        Assert.Equal(3, board[0, 0].element!.triggerCD);
    }

    /// <summary>
    /// Two nozzles find seven sweets and wrap six. In the second row W3 and the covered b are
    /// passed over, which leaves r and g, so one nozzle makes two bubbles instead of three.
    /// </summary>
    [Theory]
    [InlineData("Bn101 r b g y r b g Bn101", 6)]
    [InlineData("Bn101 r W3 b/Pz g", 2)]
    public void Nozzles_blow_three_bubbles_each_and_never_two_on_one_cell(string drawing, int bubbles)
    {
        using var shown = new ShownBoard(drawing);
        Hit(shown.Text, ElementType.BubbleNozzle);
        Assert.Equal(bubbles, shown.Text.Engine.GetBubbleWrappedCells().Count);
        // Model and view are counted separately: a bubble wrapped twice would leave a surplus
        // view, and one without a view would be missing here.
        Assert.Equal(bubbles, shown.View.items.Keys.Count(item => item is ObstacleModel { type: ObstacleType.Bubble }));
        Assert.All(shown.Text.Engine.GetBubbleWrappedCells(),
            cell => Assert.Equal(Vector3.One, shown.View.GetObstacle(cell.obstacle)!.Object.LocalScale));
    }

    /// <summary>
    /// No bubble is drawn, so the three that the goal asks for must come from the nozzle. The first
    /// hit wraps r, b and g, and the second strikes those sweets to burst the bubbles.
    /// </summary>
    [Fact]
    public void A_goal_of_bubbles_can_be_met_with_a_nozzle_alone()
    {
        using var board = new TextBoard(
            "Bn101 r b g", targets: """{ "Bb": 3 }""");
        Hit(board, ElementType.BubbleNozzle);
        Hit(board, ElementType.Jelly);
        Assert.True(board.Level.isComplete);
    }

    /// <summary>
    /// The number left is the count at the start, corrected for changes nobody hit. Four bubbles
    /// lose the two at the head of their streams, leaving 2; one bubble plus three from the nozzle
    /// makes 4; candy or popcorn that replaces the r leaves 0. Ru:b recolors one of two r, leaving
    /// 1, while Ru:r changes nothing and leaves 2.
    /// </summary>
    [Theory]
    [InlineData("r/Bb .\nb/Bb g/Bb\nW3 y/Bb", "Bb", 2)]
    [InlineData("Lo:r b/Ch:r g/Ch:r W3", "Ch", 0)]
    [InlineData("W3 W3 W3 W3 W3\nBn101 r b g y/Bb", "Bb", 4)]
    [InlineData("Fo r W3", "r", 0)]
    [InlineData("Pb101 r W3", "r", 0)]
    [InlineData("r/Ru:b r", "r", 1)]
    [InlineData("r/Ru:r r", "r", 2)]
    public void A_goal_of_all_there_is_follows_what_comes_and_goes_without_a_hit(string drawing, string goal, int left)
    {
        using var board = new TextBoard(drawing, targets: $$"""{ "{{goal}}": "all" }""");
        foreach (var cell in board.Grid.AllCells().Where(cell => cell.element is { isElementLock: true } or { isTrigger: true }))
            board.Engine.EliminateCell(cell, ElimSource.None);
        // Without this the round does not count as a swap, and the changes at the end of a move,
        // such as spreading candy, would get no turn.
        board.Engine.round.isSwapDoneThisRound = true;
        board.Play();
        Assert.Equal(left, board.Level.targets[0].GetRemainNum());
    }

    /// <summary>
    /// The note starts on the exit inside a bubble. Once the bubble is gone the note must leave,
    /// which shows as r dropping into its cell and a new b entering above.
    /// </summary>
    [Fact]
    public void A_note_that_leaves_its_bubble_keeps_the_exit_open()
    {
        using var board = new TextBoard("r\nNo:1/Bb/X", "b");
        board.Play();
        Assert.Equal("b\nr", board.ToString());
    }

    [Fact]
    public void A_belt_takes_a_piece_through_its_tunnel_and_leaves_no_copy()
    {
        using var shown = new ShownBoard("r/i b g", prepare: grid =>
        {
            foreach (var cell in grid.AllCells())
            {
                // Columns 0 and 2 share tunnel id 1, which closes the row into a loop: what leaves
                // on the right comes back on the left.
                var tunnel = cell.col switch { 0 => ",\"teleOutId\":1", 2 => ",\"teleInId\":1", _ => "" };
                cell.conveyor = new(new(CustomJSON.Deserialize($"{{\"inDirection\":4,\"outDirection\":4{tunnel}}}", false)!));
                cell.conveyor.SetPosition(cell.row, cell.col);
            }
        });
        var pieces = shown.View.GetHolder(GridHolderType.Elements).Children;
        shown.View.ShowBeltMove([.. shown.Text.Grid.AllCells()], 0.2f);
        shown.World.Run(0.1);
        // Halfway through the 0.2 seconds the pieces stand near -0.5, 0.5, 1.5 and 2.5, which
        // round up to 0, 1, 2 and 3. The fourth is the copy that shows the same piece at both ends
        // of the tunnel.
        Assert.Equal([0, 1, 2, 3], pieces.Select(piece => (int)MathF.Ceiling(piece.LocalPosition.X)).Order());
        shown.World.Run(0.2);
        // The copy is gone, and the piece from column 2 itself stands at the left end.
        Assert.Equal((3, 0), (pieces.Count, shown.PieceAt(0, 2).Object.LocalPosition.X));
    }

    /// <summary>
    /// Here r is the top of its column and g lies directly under a hole, so both head a stream. The
    /// bubbles on b and y have a piece above them and stay.
    /// </summary>
    [Fact]
    public void Only_bubbles_at_the_head_of_their_stream_pop_when_a_move_ends()
    {
        using var board = new TextBoard("r/Bb .\nb/Bb g/Bb\nW3 y/Bb");
        board.Engine.round.isSwapDoneThisRound = true;
        board.Play();
        Assert.Equal("r .\nb/Bb g\nW3 y/Bb", board.ToString());
    }

    [Fact]
    public void Nozzles_on_the_rim_wrap_as_many_pieces_as_asked()
    {
        // Four nozzles sit in row -1, below the board, yet the number passed to SprayOutBubbles
        // decides how many pieces are wrapped.
        using var shown = new ShownBoard("W3 r g b", prepare: grid =>
            grid.outBubbleNozzles.AddRange(Enumerable.Range(0, 4).Select(col => new OutBubbleNozzleModel(new(-1, col, 1)))));
        shown.Text.Engine.SprayOutBubbles(2);
        shown.Text.Play();
        Assert.Equal(2, shown.Text.Engine.GetBubbleWrappedCells().Count(cell => shown.View.GetObstacle(cell.obstacle) != null));
    }

    [Fact]
    public void Fly_mobs_come_in_while_there_is_room_eat_their_color_and_recover()
    {
        using var shown = new ShownBoard("Fm:r W3 r W3 b W3 b", prepare: grid => grid.conf.maxActiveFlyMobNum = 2);
        var board = shown.Text;
        var engine = shown.Text.Engine;
        // Three are waiting but two may be active, so the first call brings in two and the third
        // stays in the list.
        board.Level.flyMobCreateList.AddRange(Enumerable.Repeat(ElementColor.Blue, 3));
        Assert.True(engine.CreateAlternateFlyMobs(true));
        Assert.Equal(2, engine.alternateFlyMobs.Count(mob => shown.View.GetElement(mob) != null));

        Assert.True(engine.FlyMobsAction());
        board.Play();
        // The red mob has left column 0 and eaten the r in column 2. With it on the board there is
        // room for one blue mob, so one of the two alternates moves in and one keeps waiting.
        Assert.StartsWith("_ W3 Fm2", board.ToString());
        Assert.Equal((2, 1), (Pieces(board).Count(piece => piece.isFlyMob), engine.alternateFlyMobs.Count));
        Assert.Equal((2, 0), (shown.PieceAt(0, 2).Object.LocalPosition.X, shown.PieceAt(0, 2).Object.LocalAngle));

        var stunned = board[0, 2].element!;
        // A mob with one hp left sits out the next action and is back at 2 after the one that
        // follows. The Play between them lets the first action finish.
        stunned.hp = 1;
        engine.FlyMobsAction();
        Assert.Equal(1, stunned.hp);
        board.Play();
        engine.FlyMobsAction();
        Assert.Equal(2, stunned.hp);
    }

    /// <summary>
    /// The road cell (1,2) touches both bulbs, at (0,2) and (1,3). The first bulb to light consumes
    /// the road, so the other stays dark and (1,2) is no longer linked to the power.
    /// </summary>
    [Fact]
    public void A_bulb_uses_up_the_road_that_lights_it()
    {
        using var board = new TextBoard("Ps r b Bl\ng y Bl W3");
        var roads = board.Engine.lightRoads;
        roads.LightRoad(new(1, 1), true, LightRoads.Waiting);
        roads.LightRoad(new(1, 2), true, LightRoads.Waiting);
        board.Engine.CheckRoadLight();
        board.Play();
        Assert.Equal((1, 0), (board[0, 2].element!.subType, board[1, 3].element!.subType));
        Assert.False(roads.CheckLinkWithPower(new GridPosition(1, 2)));
    }

    [Fact]
    public void The_water_takes_the_gathered_change_within_the_window()
    {
        using var board = new TextBoard("W3\nW3\nW3");
        Assert.False(board.Engine.UpdateWaterLevel());
        // The offset of 9 exceeds the three rows. The level stops at 3, the remainder is dropped
        // instead of being kept for later, and the top row counts as filled.
        board.Grid.water.SetWaterOffset(9);
        Assert.True(board.Engine.UpdateWaterLevel());
        Assert.Equal((3, 0, true), (board.Grid.water.CurrentWaterLevel, board.Grid.water.WaterOffset, board[2, 0].isFill));
    }

    [Fact]
    public void A_mushroom_splits_sideways_first_and_a_thrown_jar_takes_its_cell()
    {
        using var shown = new ShownBoard("W3 r W3\nb Mu:2 g\nW3 W3 y");
        var board = shown.Text;
        // The left cell is passed in and its b survives. The copies replace g on the right and
        // then r above.
        board.Engine.commander.AddCommand(new MushroomSplitCmd(board[1, 1], board[1, 0]));
        board.Engine.commander.AddCommand(
            new CreateHoneyJarCmd(ElementModel.CreateHoneyJar(HoneyJarType.Vertical), board[0, 2], new(9, 9)));
        board.Play();
        Assert.Equal("W3 Mu:2 W3\nb Mu:2 Mu:2\nW3 W3 Hj:2", board.ToString());
        Assert.Equal(2, shown.PieceAt(0, 2).Object.LocalPosition.X);
    }

    /// <summary>
    /// The second lock opens while a long chain may still be coming apart, almost at once, or long
    /// after the first. Each timing must end with no chain in the model and no view left behind.
    /// </summary>
    [Theory]
    [InlineData("Lo:r b/Ch:r b/Ch:r b/Ch:r b/Ch:r b/Ch:r b/Ch:r Lo:r", 0.4)]
    [InlineData("Lo:r b/Ch:r b/Ch:r Lo:r", 0.05)]
    [InlineData("Lo:r b/Ch:r b/Ch:r Lo:r", 2)]
    public void Two_locks_leave_nothing_of_their_chain(string drawing, double between)
    {
        using var shown = new ShownBoard(drawing);
        var board = shown.Text;
        board.Engine.EliminateCell(board[0, 0], ElimSource.None);
        board.Engine.Run();
        board.World.Run(between);
        // One open lock is not enough: even after two seconds the chain still holds.
        Assert.True(board[0, 1].HasChain);
        Hit(board, ElementType.Lock);
        board.World.Run(1);
        Assert.DoesNotContain(board.Grid.AllCells(), cell => cell.HasChain);
        Assert.Empty(shown.View.GetHolder(GridHolderType.Obstacles).Children);
    }

    [Fact]
    public void The_spoon_gives_up_on_ice_under_water()
    {
        using var board = new TextBoard("_/i2");
        board[0, 0].isFill = true;
        board.Engine.UseProps(PropsType.Spoon, board[0, 0]);
        // There is no assertion. The test depends on the board coming to rest within the limit
        // given to Settle.
        board.Settle(2);
    }

    /// <summary>
    /// The turn passes from the first telephone to the third, because the spoon has removed the one
    /// between them.
    /// </summary>
    [Fact]
    public void A_silent_telephone_that_the_spoon_took_gets_no_turn()
    {
        using var board = new TextBoard("Te Te Te");
        board.Engine.UseProps(PropsType.Spoon, board[0, 1]);
        board.Settle();
        board.Grid.NextTelephone();
        Assert.Same(board[0, 2].element, board.Grid.telephoneCurrent);
    }

    /// <summary>
    /// Both keys are struck in one go, which fills the door. The view that stood on the board must
    /// be the one that flies, so the scene may hold a single ElementDoor, and it is gone after
    /// three seconds.
    /// </summary>
    [Fact]
    public void A_collected_door_is_seen_once_and_flies_itself()
    {
        using var shown = new ShownBoard("_ _ Ke:r\nDo2 _ Ke:r", """{ "Do": 1 }""");
        var door = (ElementDoor)shown.PieceAt(0, 0);
        Hit(shown.Text, ElementType.Key);
        Assert.Equal(ElementDoor.State.FlyingToTarget, door.state);
        Assert.Same(door, Assert.Single(shown.Scene.Object.GetComponentsInChildren<ElementDoor>()));
        shown.World.Run(3);
        Assert.False(door.Exists());
    }

    /// <summary>
    /// Two hits take each W6 in reach down to W4. Alone the piece reaches one cell to either side;
    /// paired with a second square bomb it reaches two, and column 5 stays at W6.
    /// </summary>
    [Theory]
    [InlineData(false, "W6 W4 _ W4 W6 W6")]
    [InlineData(true, "W4 W4 _ W4 W4 W6")]
    public void A_colored_area_piece_goes_off_twice(bool isPair, string after)
    {
        using var board = new TextBoard("W6 W6 # W6 W6 W6");
        var piece = board[0, 2].element!;
        board.Engine.commander.AddCommand(
            isPair ? new ElimSquareSquareCmd(piece, ElementModel.CreateBomb(BombType.Square, 0)) : new ElimSquareCmd(piece, 1));
        board.Play();
        Assert.Equal(after, board.ToString());
    }

    [Fact]
    public void A_piece_a_bubble_and_a_mouse_go_against_the_flow_and_a_missile_finds_its_piece()
    {
        using var shown = new ShownBoard("_ b Mb2\nr g/Bb Mb/Mo");
        var board = shown.Text;
        var engine = shown.Text.Engine;
        // The lock keeps the cell that r leaves from taking a piece, so r cannot drop straight
        // back after moving up.
        board[0, 0].AddOneRecieveLocker();
        engine.ReverseMove(board[0, 0], board[1, 0], 0);
        engine.commander.AddCommand(new MoveBubbleCmd([board[1, 1], board[0, 1]]));
        engine.commander.AddCommand(new MiceMoveCmd(board[0, 2], board[1, 2]));
        var sweet = board[0, 1].element!;
        var hitAt = GridPosition.invalid;
        // The position is read at the moment of impact. Getting (1,1) instead of the starting cell
        // (0,1) shows that the missile followed g while the bubble was moved.
        engine.commander.AddCommand(new FollowingMissileCmd(new(8, 0), sweet, () => hitAt = sweet.position));
        board.Play();
        Assert.Equal("r g/Bb Mb2\n_ b Mb", board.ToString());
        Assert.Equal((true, false, new GridPosition(1, 1)), (board[1, 2].HasMice, board[0, 2].HasMice, hitAt));
    }

    /// <summary>
    /// Eight W6 give 48 hp, so the missing hp are the hits. BombType.None stands for a second
    /// ordinary fish, other values for a bomb that the fish takes in.
    /// </summary>
    [Theory]
    [InlineData(BombType.None, 5)]
    [InlineData(BombType.Horizontal, 8)]
    public void Fish_that_took_in_another_piece_hit_more(BombType carried, int hits)
    {
        using var board = new TextBoard("W6 W6 W6 W6\nW6 W6 W6 W6\n_ _ . .");
        var fish = ElementModel.CreateFish(ElementColor.Red, BombType.None);
        var other = carried == BombType.None
            ? ElementModel.CreateFish(ElementColor.Red, carried) : ElementModel.CreateBomb(carried, 0);
        // Neither piece is put into a cell, so their positions have to be given by hand.
        fish.position = new(0, 0);
        other.position = new(0, 1);
        board.Engine.commander.AddCommand(new ElimFishOtherCmd(fish, other));
        board.Play();
        Assert.Equal(48 - hits, Pieces(board).Sum(piece => piece.hp));
    }

    [Fact]
    public void Keys_keep_their_distance()
    {
        var door = new Arrivals(0.2f);
        float[] flights = [1.2f, 1.2f, 1.2f, 1.1f];
        // One Arrivals remembers the earlier answers, so the order of calls matters. Equal flights
        // are pushed back by 0.2 each; 1.1 would land too close to 1.2 and is brought forward to
        // 0.8.
        Assert.Equal([1.2, 1.4, 1.6, 0.8], flights.Select(seconds => Math.Round(door.CorrectFlyTime(seconds, 0), 3)));
    }

    /// <summary>
    /// OfType drops the null of empty cells. The query is lazy and reads the board each time it is
    /// enumerated.
    /// </summary>
    private static IEnumerable<ElementModel> Pieces(TextBoard board) =>
        board.Grid.AllCells().Select(cell => cell.element).OfType<ElementModel>();

    private static void Hit(TextBoard board, ElementType type)
    {
        // The filter runs while cells are being struck, so a piece that an earlier hit removed is
        // not struck again.
        foreach (var cell in board.Grid.AllCells().Where(cell => cell.element?.type == type))
            board.Engine.EliminateCell(cell, ElimSource.None);
        board.Play();
    }
}
