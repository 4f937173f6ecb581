/*
 * Checks what holds for a level as a whole: how targets match and count, how moves are announced,
 * how a seed is picked and how the camera track is read. Tests that need a LevelModel mostly get
 * it from the inherited Level, which gives it 30 moves and selects grid 0; others call the
 * chooser, the settings or GridModel directly. Listeners have to be registered before the moves
 * change, and the inherited Errors list gathers what is logged as an error during a test.
 */
namespace Game.Tests.Board.Model;

public sealed class LevelTests : ModelTest
{
    /// <summary>
    /// A target is not matched on type alone. A blue bomb counts for blue jelly, but not for a red
    /// bomb; a clock counts in another colour, while jelly has to have the colour asked for.
    /// </summary>
    [Theory]
    [InlineData(ElementType.Jelly, ElementColor.Blue, ElementType.Bomb, ElementColor.Blue, true)]
    [InlineData(ElementType.Bomb, ElementColor.Red, ElementType.Bomb, ElementColor.Blue, false)]
    [InlineData(ElementType.Clock, ElementColor.Yellow, ElementType.Clock, ElementColor.Red, true)]
    [InlineData(ElementType.Jelly, ElementColor.Yellow, ElementType.Jelly, ElementColor.Red, false)]
    public void Items_count_for_the_target_that_asks_for_them(
        ElementType asked, ElementColor askedColor, ElementType hit, ElementColor color, bool counts)
    {
        var level = Level(
            new SeedConfig { grids = [Board(1, 1)] }, new TargetConfig(ItemType.Element, (int)asked, 2, askedColor));
        // The remaining number is read before the hit is added, hence 2. The 0 returned by the
        // next call is not a remainder, since one of two is then still to go; -1 says that no
        // target took the item.
        Assert.Equal(counts ? 2 : -1, level.CheckThenGetRemainNumOfTarget(ItemType.Element, (int)hit, color));
        Assert.Equal(counts ? 0 : -1, level.TryAddElimItemToTargets(ItemType.Element, (int)hit, color));
        Assert.Equal(counts ? 1 : 0, level.targets[0].numElim);
    }

    [Fact]
    public void Targets_without_a_number_ask_for_what_is_there()
    {
        var seed = new SeedConfig { grids = [Filled(3), Filled(1)] };
        var level = Level(
            seed,
            new TargetConfig(ItemType.Element, (int)ElementType.Waffle, 0, ElementColor.None),
            new TargetConfig(ItemType.Element, (int)ElementType.Table, 0, ElementColor.None),
            new TargetConfig(ItemType.Addition, (int)AdditionType.Tiles, 0, ElementColor.None),
            new TargetConfig(ItemType.Collection, (int)CollectionType.ToyDuck, 0, ElementColor.None));
        // A target with num 0 is given the total over both grids. Waffles and tiles add up their
        // layers, 3 + 1 = 4, whereas a table counts once per grid despite its 8 hit points. The
        // ducks give 2, because the mice hidden beside them are another type.
        Assert.Equal([4, 2, 4, 2], level.targets.ConvertAll(target => target.numReq));
        Assert.True(level.TryAddReqItemToTargets(ItemType.Addition, (int)AdditionType.Tiles, ElementColor.None));
        // One more requested tile raises the 4 counted above to 5.
        Assert.Equal(5, level.targets[2].GetRemainNum());

        GridConfig Filled(int layers)
        {
            var board = Board(2, 3, cells =>
            {
                cells[0][0]!.element = new(ElementType.Waffle, ElementColor.None, layers, 0);
                cells[0][0]!.addition = new() { type = AdditionType.Tiles, hp = layers };
                cells[0][1]!.element = new(ElementType.Table, ElementColor.None, 8, 0);
            });
            foreach (var hidden in new[] { CollectionType.ToyDuck, CollectionType.Mice })
                board.collections.Add(new(hidden, Vector2.UnitY, 0, 0, 1, 1, OccurrenceType.Inevitable));
            return board;
        }
    }

    [Fact]
    public void Targets_say_what_a_level_is_about()
    {
        var modes = new LevelModeInfo(new[]
        {
            new TargetConfig(ItemType.Collection, (int)CollectionType.ToyDuck, 1, ElementColor.None),
            new TargetConfig(ItemType.Element, (int)ElementType.Door, 1, ElementColor.None),
            new TargetConfig(ItemType.Addition, (int)AdditionType.RedCarpet, 9, ElementColor.None),
            new TargetConfig(ItemType.Element, (int)ElementType.Jelly, 9, ElementColor.Red),
        }.Select(target => new TargetModel(target)));
        // The modes come out in an order of their own, as DoorAndKey leads although the collection
        // target is listed first. The jelly target adds no mode, and with no targets at all the
        // type is CollectItems.
        Assert.Equal("LevelMode: DoorAndKey ; CollectItems ; RedCarpet ; ", modes.ToString());
        Assert.Equal((LevelModeType.DoorAndKey, LevelModeType.CollectItems),
            (modes.GetLevelModeType(), new LevelModeInfo().GetLevelModeType()));
    }

    [Fact]
    public void Moves_are_announced_and_clocks_warn_once()
    {
        var level = Level(new SeedConfig { grids = [Board(1, 1)] });
        var heard = new List<string>();
        ModelBinder.BindProp("LevelMoves", value => heard.Add($"{value}"));
        EventManager.RegisterEvent<int>("Level_Moves_View_Update_Instantly", value => heard.Add($"fell to {value}"));
        EventManager.RegisterEvent(LevelModel.MOVES_LESSTHAN_CLOCK, () => heard.Add("clock"));
        // The limit must be set before the loop, since the clock warning depends on it: 29 is not
        // yet below it, 28 is, and 27 does not warn again.
        level.maxClockCountDownNumber = 29;
        foreach (var moves in new[] { 120, 99, 29, 28, 27 }) level.moves = moves;
        // The steps 120 and 99 together give a single "99" and no fall. From 29 on, the instant
        // event comes before the bound value.
        Assert.Equal(["99", "fell to 29", "29", "fell to 28", "28", "clock", "fell to 27", "27"], heard);
    }

    [Fact]
    public void The_seed_follows_the_number_of_the_attempt()
    {
        var chooser = new DiffController();
        // The order within a group is left open, so the results are sorted before comparing.
        Assert.Equal([101, 102], new[] { 1, 2 }.Select(attempt => chooser.GetLevelSeed(1, attempt, "3:101,102;201")).Order());
        // These calls do not repeat the groups and still get 201, so the chooser keeps what it
        // read for level 1, and one instance has to serve the whole test.
        Assert.Equal([201, 201], new[] { 3, 9 }.Select(attempt => chooser.GetLevelSeed(1, attempt, "")));
        Assert.Equal([5, 6, 7], new[] { 1, 2, 3 }.Select(attempt => chooser.GetLevelSeed(2, attempt, "5,6,7")).Order());
        Assert.Equal(0, chooser.GetLevelSeed(3, 1, ""));
        Assert.Equal([8, 9], new[] { 1, 4 }.Select(attempt => chooser.GetLevelSeed(4, attempt, "3:8;;9;")));

        var level = new LevelConfig { id = 1, seeds = [Seed(3, 1), Seed(7, 2), Seed(7, 3)] };
        // Row counts tell the seeds apart. Id 7 occurs twice and gives the later one with three
        // rows; id 9 does not occur and gives the first seed, with one row.
        Assert.Equal([3, 1], new[] { 7, 9 }.Select(id => new LevelModel(level, id, Context).grids[0].rowSpan));

        static SeedConfig Seed(int id, int rows) => new() { seedId = id, grids = [Board(rows, 1)] };
    }

    [Fact]
    public void Tables_that_lack_their_numbers_give_no_coins_and_the_vase()
    {
        LevelSetConfig.Current.InitValue("BombReward", Json("[50,40,20]"));

        // Of the three numbers, Color reads 50 and Vertical reads 20, while Square finds none and
        // gets 0.
        Assert.Equal([50, 20, 0],
            new[] { BombType.Color, BombType.Vertical, BombType.Square }.Select(LevelSetConfig.Current.GetBombReward));
        Assert.Equal((6, 1), (LevelSupplyConfig.Current.GetProgressID(3), Errors.Count));
    }

    [Fact]
    public void The_camera_follows_its_points_and_unreadable_tours_count_as_none()
    {
        var conf = Board(20, 12);
        conf.gridTargets = new()
        {
            [5] = new(5, 14, 5, Direction.Right, -1),
            [3] = new(3, 4, 5, Direction.Right, -1),
            [9] = new(9, 18, 5, Direction.Right, 2),
        };
        conf.cameraMoveSequenceLevelBegin = "3|-5|8|9";
        var track = GridModel.Create(conf, Context).cameraInfo;
        // The sequence drops 8, which is no point of this board, and keeps the negative entry for
        // point 5.
        Assert.Equal([3, -5, 9], track.cameraSequenceLevelBegin);
        // Points are sorted by number, and each sees 9 rows, from 4 below its own row. Row 14
        // gives rows 10 to 18; row 18 starts at 14 and is cut to 6 rows, because the board ends at
        // row 19.
        Assert.Equal([new(0, 0, 9, 12), new(10, 0, 9, 12), new(14, 0, 6, 12)],
            track.points.ConvertAll(point => point.cellRangeBelongToThisPoint));
        track.UpdateWaterLevel(0, 4);
        // The two points made with -1 take the given level 4, while the third, made with 2, gets
        // 16.
        Assert.Equal([4, 4, 16], track.points.ConvertAll(point => point.waterLevel));

        conf.cameraMoveSequenceLevelBegin = "3|x";
        var grid = GridModel.Create(conf, Context);
        // One unreadable entry discards the whole sequence, including the valid 3 before it. The
        // camera still starts at point 3 and finds 5 as the next.
        Assert.Equal((3, false, 5),
            (grid.cameraInfo.curCameraTarget, grid.cameraInfo.HasPreview, grid.cameraInfo.GetNextSegment(grid)!.predefinedId));
        Assert.Single(Errors);
    }
}
