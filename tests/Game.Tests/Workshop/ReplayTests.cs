/*
 * Checks what GamePlayTracker records of an attempt and what ReplayScene shows of it. Some tests
 * play a level and read the record; others put a hand-made GridStateItem into it and look at the
 * pieces the replay shows. Both sides meet in the static GamePlayTracker.Instance, so a state has
 * to be added before the replay scene is opened.
 */
using Game.Tests.Level;

namespace Game.Tests.Workshop;

public class ReplayTests
{
    [Fact]
    public void A_cell_is_packed_into_one_word()
    {
        using var world = new World();
        DemoSet.Open(nameof(LevelDemo), world, FileAssetStore.Find());
        world.Run(0.1);
        var cell = LevelController.Current!.level.currentGrid!.AllActiveCells()
            .First(cell => cell.HasElement && !cell.HasAddition);
        // Element, obstacle and conveyor are all replaced, so the word, 65929 in sum, doesn't
        // depend on which of them the demo level had put there.
        cell.element = ElementModel.CreateJelly(ElementColor.Red);
        cell.obstacle = new(ObstacleType.Pretzel, 2, 1, 1, ElementColor.None);
        cell.conveyor = new(Vector2.UnitX, Vector2.UnitX, 0, 0);
        Assert.Equal(1ul + 8 + (2 * 64) + 256 + 65536, CellWord.Of(cell).Value);
    }

    [Fact]
    public void An_attempt_survives_its_document_and_is_shown_again_move_for_move()
    {
        using var world = new World { Log = { Rethrows = true } };
        var complaints = new List<string>();
        world.Log.Written += (level, text) => complaints.AddRange(level == LogLevel.Error ? [text] : []);
        DemoSet.Open(nameof(ReplayDemo), world, FileAssetStore.Find());
        var driver = new WorldDriver(world);
        Assert.True(driver.Until(() => ReplayScene.Instance != null, 90));
        var record = GamePlayTracker.Instance;
        var viewer = ReplayScene.Instance!;

        // Gives the document a collection to carry, so that the comparison after parsing covers
        // one.
        record.ReplayDataGridState[0].collection.Add(new(1, 2, 1, 2, (int)CollectionType.ToyUnicorn));
        var document = CustomJSON.Serialize(record.GetJSONData(GameResult.Fail), false);
        var list = CustomJSONObject.CreateList();
        var entry = CustomJSONObject.CreateDict();
        entry.Add("snapshot", document);
        list.Add(entry);
        record.ParseJSONData(list);
        // The result now comes from the record itself instead of being given as Fail.
        Assert.Equal(document, CustomJSON.Serialize(record.GetJSONData(record.Result), false));

        viewer.StartGameReplay();
        foreach (var swap in record.ReplayDataOperation)
        {
            Assert.True(driver.Until(() => viewer.CurrentRound == swap.roundId, 30));
            // The piece is fetched before it moves and then followed, because its cell holds
            // another one after the swap. Columns are x and rows are y.
            var piece = viewer.board.PieceAt(swap.c1, swap.r1)!;
            driver.Wait(0.45);
            Assert.Equal((swap.c2, swap.r2), ((int)piece.LocalPosition.X, (int)piece.LocalPosition.Y));
        }

        viewer.PriorStep();
        Assert.True(driver.Until(() => !viewer.IsPlaying, 30));
        var board = LevelController.Current!.level.currentGrid!;
        // The replay must end on the board that the live level ended on. Cells without a jelly are
        // left out, and jellies are compared by colour.
        Assert.All(board.AllActiveCells().Where(cell => cell.element is { isJelly: true }), cell =>
            Assert.Equal(cell.element!.color, viewer.board.PieceAt(cell.col, cell.row)!.GetComponent<Element>()!.element!.color));
        Assert.Equal("Lost!", viewer.stateText.Text);
        // Once this has answered true, the replay scene must be gone a tenth of a second later.
        Assert.True(EscapeTraverse.CanEscape());
        world.Run(0.1);
        Assert.Null(ReplayScene.Instance);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_booster_belongs_to_the_record()
    {
        using var level = new TextLevel("g b g b g\nb r r g b\nr g b b g", "g b y p", """{ "r": 90 }""", number: 30);
        var record = GamePlayTracker.Instance;
        level.OpenSeen();
        level.User.AddProp(PropsType.Spoon, 1, TrackGotSource.none);
        new WorldDriver(level.World).Tap("propSpoon");
        level.Tap(2, 1);
        level.Until(() => level.Play.IsOperatable(true));
        // The pattern "is var use" matches whatever it gets and just names the single entry, so
        // the default is never taken. The tapped 2 and 1 come back as r1 and c1.
        Assert.Equal(
            (OperationItem.Booster, (int)PropsType.Spoon, 2, 1),
            Assert.Single(record.ReplayDataOperation) is var use ? (use.OperType, use.propIdx, use.r1, use.c1) : default);
    }

    [Fact]
    public void Boxes_are_replayed_as_strong_and_as_full_as_they_were()
    {
        using var world = new World { Log = { Rethrows = true } };
        // Packs a box as the replay reads it: bit 0 is set, the content starts at bit 1, the type
        // at bit 8 and the strength at bit 20. A strength of 3 thus adds 3145728.
        static ulong Box(ElementType type, ulong strength, ulong inside) =>
            1 | (inside << 1) | ((ulong)type << 8) | (strength << 20);
        // Lies above the strength in the same word. The second box carries it and must still be
        // shown with strength 1, so a reader can't take all bits from 20 upwards as strength.
        const ulong Chain = 1ul << 27;
        var state = new GridStateItem(1, 0);
        ulong[] words =
            [Box(ElementType.MiceBox, 3, 2), Box(ElementType.MiceBox, 1, 0) | Chain,
                Box(ElementType.AntiqueBox, 1, 3), Box(ElementType.AntiqueBox, 1, 0)];
        words.CopyTo(state.State, 0);
        var board = Replay(state, world);
        Assert.Equal(
            ["MiceBox_3_has", "MiceBox_1_none", "antiquebox_1_has", "antiquebox_1_none"],
            Enumerable.Range(0, 4).Select(col => board.PieceAt(col, 0)!.GetComponentInChildren<SkeletonRenderer>()!.Skin));
    }

    [Fact]
    public void Unicorns_are_replayed_as_long_as_they_were()
    {
        using var world = new World { Log = { Rethrows = true } };
        var state = new GridStateItem(1, 0);
        // The skin names the shorter side first, a toy wider than high is turned by 90 degrees,
        // and the scale is the shorter side: 3 rows by 4 columns give 3x4, 90 and 3.
        foreach (var (rows, cols) in ((int, int)[])[(1, 1), (1, 2), (3, 2), (3, 4)])
            state.collection.Add(new(0, 0, rows, cols, (int)CollectionType.ToyUnicorn));
        Assert.Equal(
            [("1x1", 0, 1), ("1x2", 90, 1), ("2x3", 0, 2), ("3x4", 90, 3)],
            Replay(state, world).additionHolder.Children.Select(toy =>
                (toy.GetComponentInChildren<SkeletonRenderer>()!.Skin, (int)toy.LocalAngle, (int)toy.LocalScale.X)));
    }

    /// <summary>
    /// Shows one state in the replay and returns its board. An error in the log fails the test with
    /// its text, and the last short run gives the new scene some frames before the caller looks at
    /// it.
    /// </summary>
    private static ReplayBoard Replay(GridStateItem state, World world)
    {
        world.Log.Written += (level, text) => Assert.True(level != LogLevel.Error, text);
        DemoSet.Open(nameof(LevelDemo), world, FileAssetStore.Find());
        world.Run(0.1);
        GamePlayTracker.Instance.ReplayDataGridState.Add(state);
        var board = ReplayScene.Open()!.board;
        world.Run(0.1);
        return board;
    }
}
