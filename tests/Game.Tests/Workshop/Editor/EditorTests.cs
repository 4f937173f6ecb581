/*
 * Drives the whole level editor in a running world, partly through calls to its engine and partly
 * through taps on its buttons. The constructor opens the editor and loads level 1, so each test
 * begins with that level open. Tests then change the grid, save, and look at what the engine
 * holds, what GameConfig gives to the game, and what the records in the data folder say. Two kinds
 * of complaint are kept apart: the field _complaints gathers errors from the log, while the method
 * Complaints asks the engine what is wrong with the level.
 */
using static orvel.game.LevelEditorEngine;

namespace Game.Tests.Workshop.Editor;

public sealed class EditorTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _complaints = [];
    private readonly WorldDriver _mouse;
    private readonly LevelEditorEngine _engine;

    public EditorTests()
    {
        // The handler is attached before the demo opens, so that errors during the opening are
        // gathered too.
        _world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) _complaints.Add(text);
        };
        _mouse = new(_world);
        DemoSet.Open("editor/erasers", _world, FileAssetStore.Find());
        _mouse.Wait(1.5);
        _engine = _world.Scenes.FindComponent<LevelEditorEngine>()!;
        Assert.True(_engine.LoadLevelInfo(1));
    }

    /// <summary>
    /// Asked for anew at each use, because loading a level changes which grid is current. It is
    /// null when no level is open, so it can be used only while one is.
    /// </summary>
    private GridConfig Grid => _engine.GetCurrentGridConfig()!;

    /// <summary>
    /// Looked up each time as well: LayGroundFor puts a new object at (3, 3), and a reference kept
    /// from before would show the old cell.
    /// </summary>
    private CellConfig Cell => Grid.cells[3][3]!;

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Loads, chains and saves each shipped level without touching it. The list of edited levels
    /// must still be empty at the end, so saving may record only what differs from the shipped
    /// data.
    /// </summary>
    [Fact]
    public void Opening_and_saving_a_shipped_level_changes_nothing()
    {
        foreach (var level in ResourceLoader.GetConfig("levels")["levels"]!.list!.Select(entry => entry!["id"]!.i))
        {
            Assert.True(_engine.LoadLevelInfo(level), _engine.Problem);
            _engine.Steps!.Chain();
            Assert.True(_engine.Save(), _engine.Problem);
            Assert.Empty(_engine.Steps.Complaints());
            _mouse.Wait(0.02);
        }

        Assert.Empty(GameConfig.Instance.Edits!.Levels);
        Assert.Empty(_complaints);
    }

    [Fact]
    public void Every_variant_is_painted_and_has_a_picture_in_its_menu_and_on_the_board()
    {
        Tap("CB_EditMode");
        for (var layer = 0; layer < 12; layer++)
        {
            // The two menus share button names. In the menu of layers the first has no number and
            // the second is BTN_Preset1; inside a layer the kinds start at BTN_Preset1, and the
            // bare BTN_Preset leads back.
            Tap(layer == 0 ? "BTN_Preset" : $"BTN_Preset{layer}");
            foreach (var (i, kind) in BrushKind.Of((EditMode)layer).Index())
            {
                Tap($"BTN_Preset{i + 1}");
                // Choosing a kind also chooses its first value. The second index is the value plus
                // FirstCount, which is why the loop below adds it again for each variant.
                Assert.Equal((kind.Number, kind.Values[0] + kind.FirstCount),
                    (_engine.DynamicEditIndexFirst, _engine.DynamicEditIndexSecond));
                foreach (var value in kind.Values)
                {
                    _engine.DynamicEditIndexSecond = value + kind.FirstCount;
                    // The ground is laid again for each value, since otherwise the piece of the
                    // value before could make Holds true although nothing was painted.
                    LayGroundFor(kind, value);
                    _engine.Paint(3, 3);
                    Assert.True(Holds(kind), $"{kind.Text} {value} painted nothing.");
                }

                Tap("BTN_Preset");
            }

            // Paints once more after the way back from the last kind. Nothing is checked here
            // except that no error reaches the log by the end.
            _engine.Paint(3, 3);
            Tap("BTN_Preset");
        }

        Assert.Empty(_complaints.Distinct());
    }

    [Fact]
    public void What_is_saved_is_played_at_once_and_after_a_restart()
    {
        // SaveTargets saves by itself, as the next line shows. The erasing after it is work of its
        // own and needs a save of its own.
        Assert.True(_engine.SaveTargets(44, true, [1, 2, 3], _engine.GetCurrentLevelConfig()!.targets));
        Assert.False(_engine.HasUnsavedWork);
        _engine.Erase(3, 3);
        Assert.True(_engine.HasUnsavedWork);
        Assert.True(_engine.Save());

        var played = GameConfig.Instance.GetLevelWithSeeds(1)!;
        Assert.Equal((44, true), (played.moves, played.isShowDirection));
        Assert.Null(played.seeds![0].grids[0].cells[3][3]!.element);
        Assert.False(_engine.HasUnsavedWork);
        // A new EditedRecords on the data folder finds what a restart would find, whatever the
        // running game holds in memory.
        Assert.Equal([1], new EditedRecords(_world.Folders.Data).Levels);
    }

    /// <summary>
    /// Only the first seed is edited. The waffle and the added weight of 40 must turn up in all
    /// seeds, while the fifth weight, which differs from seed to seed, keeps its 1000, 600 and 350.
    /// </summary>
    [Fact]
    public void What_seeds_share_is_changed_in_all_of_them_and_what_is_their_own_stays()
    {
        Assert.True(_engine.LoadLevelInfo(31), _engine.Problem);
        var first = _engine.GetCurrentLevelConfig()!.seeds![0];
        var weights = first.itemGeneratorManager!.weightedItems.weights;
        new ElementBrush(Grid).Paint(0, 1, ElementType.Waffle, 6);
        weights.Add((new(ElementType.CupCake, ElementColor.None, 1, 0), 40));
        Assert.True(
            _engine.SaveTargets(20, false, [1, 2, 3], [new(ItemType.Element, (int)ElementType.Waffle, 0, ElementColor.None)]));
        Assert.Empty(Complaints());
        Assert.True(_engine.Save(), _engine.Problem);

        var seeds = GameConfig.Instance.GetLevelWithSeeds(31)!.seeds!;
        Assert.All(seeds, seed => Assert.Equal(ElementType.Waffle, seed.grids[0].cells[0][1]!.element!.type));
        Assert.Equal([1000, 600, 350], seeds.Select(seed => seed.itemGeneratorManager!.weightedItems.weights[4].Weight));
        Assert.All(seeds, seed => Assert.Equal(40, seed.itemGeneratorManager!.weightedItems.weights[5].Weight));
    }

    /// <summary>
    /// One fault lies in the level, two steps of the same name, and the other on the disk. Both
    /// must leave the records empty and the work marked as unsaved.
    /// </summary>
    [Theory]
    [InlineData("name")]
    [InlineData("disk")]
    public void A_save_that_fails_writes_nothing_and_keeps_the_work(string fault)
    {
        _engine.Erase(3, 3);
        if (fault == "name") _engine.GetCurrentTutorConfigList()[1].tutorName = _engine.GetCurrentTutorConfigList()[0].tutorName;
        // A folder in the place of the draft file makes it impossible to write that file.
        if (fault == "disk") Directory.CreateDirectory(SafeFile.DraftOf(GameConfig.Instance.Edits!.FilePath));

        Assert.False(_engine.Save());

        Assert.Empty(GameConfig.Instance.Edits!.Levels);
        Assert.True(_engine.HasUnsavedWork);
    }

    [Fact]
    public void A_level_that_cannot_be_played_is_saved_with_a_complaint()
    {
        new FeatureBrushes(Grid).Conveyor(3, 3, 0, 0, 0);
        new FeatureBrushes(Grid).Portal(3, 4);
        Tap("BTN_SaveLevel");

        // With (?s) the dot also matches line breaks, so both findings must stand in one message,
        // in this order. Nothing is recorded until Button1 confirms it: the list of levels is
        // empty before and holds 1 after.
        Assert.Matches("(?s)does not close.*will be left out", _mouse.Find("TB_Content").GetComponent<Label>()!.Text);
        Assert.Empty(GameConfig.Instance.Edits!.Levels);
        Tap("Button1");
        Assert.Equal([1], GameConfig.Instance.Edits!.Levels);
        Assert.Equal(0, Cell.teleporterId);
    }

    [Fact]
    public void Whoever_opens_something_else_at_once_is_asked_afterwards_whether_to_save()
    {
        _world.Drawing.IsWatched = true;
        // Click is called directly because Tap lets the world run 0.6 seconds after each button.
        // Here the second tool has to be opened before the world takes another step.
        foreach (var tool in (string[])["BTN_SaveLevel", "BTN_LevelTarget"]) _mouse.Find(tool).GetComponent<Button>()!.Click();
        _world.Drawing.IsWatched = false;
        // The cancel closes the goals, and only then can Button1 answer the question about saving
        // that has waited behind them.
        Tap("BTN_Cancel", "Button1");
        Assert.False(_engine.HasUnsavedWork);
    }

    /// <summary>
    /// Begins like the test before, but level 1 is loaded again while the question waits. The
    /// question then concerns work that is gone, so no pop-up may be left once the goals are
    /// closed.
    /// </summary>
    [Fact]
    public void Nobody_is_asked_to_save_a_level_that_he_has_opened_anew_meanwhile()
    {
        _world.Drawing.IsWatched = true;
        foreach (var tool in (string[])["BTN_SaveLevel", "BTN_LevelTarget"]) _mouse.Find(tool).GetComponent<Button>()!.Click();
        _world.Drawing.IsWatched = false;
        _mouse.Wait(0.1);
        Assert.True(_engine.LoadLevelInfo(1));
        Tap("BTN_Cancel");
        _mouse.Wait(0.5);
        Assert.Null(UI_Manager.Instance.TopPopUp);
    }

    [Fact]
    public void What_is_found_out_about_a_level_that_was_closed_meanwhile_is_dropped()
    {
        _world.Drawing.IsWatched = true;
        // The source lets the test choose when the check ends. Both callbacks wait for the same
        // task, one registered before level 2 is loaded and one after, so only the change of level
        // can account for the first being dropped.
        var check = new TaskCompletionSource<List<string>>();
        var told = new List<int>();
        _engine.WhenChecked(check.Task, _ => told.Add(1));
        Assert.True(_engine.LoadLevelInfo(2));
        _engine.WhenChecked(check.Task, _ => told.Add(2));
        check.SetResult([]);
        // The world has to run on for the callback to be called.
        _mouse.Wait(0.1);
        Assert.Equal([2], told);
    }

    [Fact]
    public void A_lesson_that_the_board_no_longer_allows_and_a_generator_without_pieces_are_told_before_saving()
    {
        var lesson = _engine.GetCurrentTutorConfigList().First(step => step.ctrlCells?.Count == 2);
        // The cells of a lesson hold the row in X and the column in Y.
        var row = (int)lesson.ctrlCells![0].X;
        var col = (int)lesson.ctrlCells[0].Y;
        var before = Grid.cells[row][col]!.element;
        Grid.cells[row][col]!.element = new(ElementType.Waffle, ElementColor.None, 1, 0);
        Assert.Contains(lesson.tutorName, Assert.Single(Complaints()));

        // The piece is put back so that the lesson is valid again before the board changes its
        // size. After both changes it must still be valid, so its cells have to move with the
        // board.
        Grid.cells[row][col]!.element = before;
        Tap("BTN_EditorGrid");
        _mouse.Find("IF_Width").GetComponent<InputField>()!.Text = "10";
        Tap("LB", "BTN_Ok");
        _engine.Resize(Grid.rowSpan + 1, Grid.colSpan, 1);
        Assert.DoesNotContain(Complaints(), complaint => complaint.Contains(lesson.tutorName));

        _engine.GetCurrentLevelConfig()!.seeds![0].itemGeneratorManager!.weightedItems.weights.Clear();
        Assert.Contains(Complaints(), complaint => complaint.Contains("can drop nothing"));
    }

    /// <summary>
    /// Takes the levels from the shipped lessons themselves, so a lesson added for another level is
    /// checked without a change here.
    /// </summary>
    [Fact]
    public void Every_shipped_lesson_can_be_done()
    {
        foreach (var level in EditedRecords.LevelsOf(ResourceLoader.GetConfig("tutoConf")["tutoConf"]!))
        {
            Assert.True(_engine.LoadLevelInfo(level), _engine.Problem);
            Assert.Empty(Complaints());
        }
    }

    [Fact]
    public void A_new_level_is_saved_played_and_opened_again()
    {
        Tap("BTN_NewLevel");
        var suggested = int.Parse(_mouse.Find("IF_String").GetComponent<InputField>()!.Text);
        Assert.Equal(GameConfig.Instance.LastReleasedLevel + 1, suggested);
        _mouse.Find("IF_String").GetComponent<InputField>()!.Text = "1";
        Tap("Button1");
        Assert.Contains("there already", _mouse.Find("TB_Content").GetComponent<Label>()!.Text);
        Assert.True(_engine.BeginLevel(250), _engine.Problem);
        _engine.Erase(3, 3);
        Assert.Contains("Nobody ever gets to this level", Assert.Single(Complaints()));
        // Level 1 is loaded in between so that level 250 has to come back from what was saved. The
        // chain stops at the first step that fails, and Problem then tells why.
        Assert.True(_engine.Save() && _engine.LoadLevelInfo(1) && _engine.LoadLevelInfo(250), _engine.Problem);

        Assert.Null(Cell.element);
        Assert.Null(GameConfig.Instance.GetLevelWithSeeds(250)!.seeds![0].grids[0].cells[3][3]!.element);
        Assert.Empty(_complaints);
    }

    [Fact]
    public void Neither_clearing_nor_closing_loses_work_unasked_and_a_closed_level_leaves_no_tool_at_hand()
    {
        _engine.Erase(3, 3);
        Tap("BTN_ClearAll", "Button2", "BTN_CloseLevel", "Button2");
        // Cell (3, 3) was erased by the test itself, so its neighbour shows whether the board was
        // cleared. Button2 declines both times; Button1 below lets the level close with its work
        // unsaved.
        Assert.NotNull(Grid.cells[3][4]!.element);

        Tap("BTN_CloseLevel", "Button1");
        Assert.Equal((0, null), (_engine.curLoadedLevelID, _engine.GetCurrentGridConfig()));
        Assert.False(_mouse.Find("BTN_LevelTarget").GetComponent<Button>()!.IsInteractable);
    }

    [Fact]
    public void Work_that_was_not_saved_when_the_program_was_ended_is_taken_up_again()
    {
        _engine.Erase(3, 3);
        _engine.Steps!.Add();
        _engine.Steps.Chain();
        // The names are noted before the program ends and compared after the draft is taken up,
        // which shows that the added step is in the draft as well as the erased cell.
        var steps = _engine.GetCurrentTutorConfigList().ConvertAll(step => step.tutorName);
        // Quit is called without asking MayQuit first, so no question is shown and the work goes
        // into the draft.
        _world.Quit();

        _engine.CloseLevel();
        Assert.Equal((1, false), (LevelOfDraft, IsDraftOutdated));
        Assert.True(_engine.TakeUpDraft(), _engine.Problem);
        Assert.Equal((true, null), (_engine.HasUnsavedWork, Cell.element));
        Assert.Equal(steps, _engine.GetCurrentTutorConfigList().ConvertAll(step => step.tutorName));
    }

    [Fact]
    public void Work_is_kept_in_case_the_power_fails_until_it_is_saved()
    {
        _engine.Erase(3, 3);
        // The draft is written while the editor runs, within these 11 seconds and without any
        // saving. LevelOfDraft gives the level it belongs to, and 0 once the save has made it
        // needless.
        _mouse.Wait(11);
        Assert.Equal(1, LevelOfDraft);

        Assert.True(_engine.Save(), _engine.Problem);
        _mouse.Wait(11);
        Assert.Equal(0, LevelOfDraft);
    }

    [Fact]
    public void The_robot_measures_what_was_saved_when_it_is_told_the_players_files()
    {
        // With 44 moves and a single jelly as the goal, the edited level leaves at least 38 moves.
        // The shipped one leaves 37 at most, so the two ranges do not meet and the result tells
        // which level was played.
        Assert.True(
            _engine.SaveTargets(44, false, [1, 2, 3], [new(ItemType.Element, (int)ElementType.Jelly, 1, (ElementColor)1)]));
        int MovesLeft(string? players) =>
            RobotRun.PlayAll([1], 1, 1, _world.Folders.Content, players: players).Games.Single().MovesLeft;
        Assert.InRange(MovesLeft(_world.Folders.Data), 38, 44);
        Assert.InRange(MovesLeft(null), 0, 37);
    }

    [Fact]
    public void An_edit_that_was_written_back_meanwhile_does_not_return_with_the_next_one()
    {
        _engine.Erase(3, 3);
        Assert.True(_engine.Save());
        // The record is removed on disk through a second object, while the running game still has
        // its own. The next save must write level 2 without bringing level 1 back, yet this run
        // goes on playing the edited level 1.
        new EditedRecords(_world.Folders.Data).Forget(1);

        Assert.True(_engine.LoadLevelInfo(2), _engine.Problem);
        _engine.Erase(3, 3);
        Assert.True(_engine.Save());

        Assert.Equal([2], new EditedRecords(_world.Folders.Data).Levels);
        Assert.Null(GameConfig.Instance.GetLevelWithSeeds(1)!.seeds![0].grids[0].cells[3][3]!.element);
    }

    [Fact]
    public void An_edit_of_an_older_version_is_told_and_can_be_given_up()
    {
        _engine.Erase(3, 3);
        Assert.True(_engine.Save());
        Assert.False(ResourceLoader.IsOutdated(1));
        // Gives the edit another shipped record for level 1 as its base, which makes it outdated
        // without any change to the shipped data.
        GameConfig.Instance.Edits!.Rebase([(EditedRecords.Seeds + 1, "{}")]);
        Assert.True(ResourceLoader.IsOutdated(1));

        Tap("BTN_OpenLevel");
        _mouse.Find("IF_String").GetComponent<InputField>()!.Text = "1";
        // The first Button1 confirms the number, the second gives the edit up. The piece is then
        // back and the record gone.
        Tap("Button1", "Button1");
        Assert.NotNull(Cell.element);
        Assert.Empty(GameConfig.Instance.Edits!.Levels);
    }

    [Fact]
    public void Goals_that_cannot_be_met_are_saved_with_a_complaint()
    {
        Tap("BTN_LevelTarget", "BTN_Icon1", "BTN_Icon32", "BTN_Ok");

        Assert.Contains("cannot be met", _mouse.Find("TB_Content").GetComponent<Label>()!.Text);
        // Unlike a board that cannot be played, goals that cannot be met do not hold the save up:
        // the level is recorded although the message is still open.
        Assert.Equal([1], GameConfig.Instance.Edits!.Levels);
    }

    [Fact]
    public void Closing_the_program_asks_before_work_is_lost()
    {
        Assert.True(_world.MayQuit());
        _engine.Erase(3, 3);
        // The second call happens only if the first gives false, so this asks twice. After one
        // Button2 no message box may be left, which shows that the second request did not open
        // another.
        Assert.False(_world.MayQuit() || _world.MayQuit());
        Tap("Button2");
        _mouse.Wait(1.5);
        Assert.Null(_world.Scenes.FindComponent<Editor_PopUp_MessageBox>());

        Assert.False(_world.MayQuit() || _world.IsQuitting);
        Tap("Button1");
        Assert.True(_world.IsQuitting);
    }

    [Fact]
    public void A_level_that_is_not_there_leaves_the_open_one()
    {
        var shown = Grid;
        Assert.False(_engine.TryToLoadLevel("98765"));
        Assert.Equal((1, shown), (_engine.curLoadedLevelID, Grid));
    }

    [Fact]
    public void A_typed_tunnel_goes_to_one_piece_of_belt_however_long_the_press()
    {
        Tap("CB_EditMode", "BTN_Preset8", "BTN_Preset2");
        _mouse.Find("IF_String").GetComponent<InputField>()!.Text = "5";
        Tap("Button2");
        _mouse.Wait(1);
        // Each MoveNext moves the mouse a little, and the step after it lets the editor see that.
        // The press goes over columns 2 to 4, and only the first of them may get the typed 5.
        for (var drag = _mouse.Dragging(PixelsOf(3, 2), PixelsOf(3, 4), 1); drag.MoveNext();) _world.Step(1 / 60.0);

        Assert.Equal([5, 0, 0], Grid.cells[3][2..5].Select(cell => cell!.conveyor!.teleOutId));
    }

    [Fact]
    public void In_move_mode_the_board_follows_the_mouse_and_zooms_round_its_middle()
    {
        Tap("CB_MoveMode");
        var from = PixelsOf(3, 4);
        var to = PixelsOf(3, 4) + new Vector2(90, 40);
        for (var drag = _mouse.Dragging(from, to); drag.MoveNext();) _world.Step(1 / 60.0);
        // The cell that was taken hold of must lie under the mouse at the end, to within a pixel.
        // The target was worked out before the drag, as PixelsOf follows the board.
        Assert.True(Vector2.Distance(to, PixelsOf(3, 4)) < 1);

        var middle = (PixelsOf(3, 4) + PixelsOf(4, 4)) / 2;
        _world.Input.TurnWheel(40);
        // The point halfway between (3, 4) and (4, 4) has to stay where it is while the scale goes
        // to 5. Moving and zooming change only the view, so there is nothing to save afterwards.
        _mouse.Wait(0.1);
        Assert.Equal(5, _engine.Board.Object.LocalScale.X);
        Assert.True(Vector2.Distance(middle, (PixelsOf(3, 4) + PixelsOf(4, 4)) / 2) < 1);
        Assert.False(_engine.HasUnsavedWork);
    }

    [Fact]
    public void Two_fingers_zoom_by_a_hundredth_for_each_pixel()
    {
        Tap("CB_MoveMode");
        var before = _engine.Board.Object.LocalScale.X;
        var middle = PixelsOf(3, 4);
        _world.Input.TouchDown(1, middle);
        _world.Input.TouchDown(2, middle + new Vector2(50, 0));
        // The world runs between the touches and the move, so that the first distance of 50 pixels
        // is seen. At 150 pixels the fingers are 100 further apart, which adds 1 to the scale.
        _mouse.Wait(0.1);
        _world.Input.TouchMove(2, middle + new Vector2(150, 0));
        _mouse.Wait(0.1);

        Assert.Equal(before + 1, _engine.Board.Object.LocalScale.X, 3);
    }

    [Fact]
    public void A_new_step_moves_the_ids_of_later_levels_without_editing_those()
    {
        _engine.Steps!.Add();
        _engine.Steps.Chain();
        Assert.Contains("no scene", Assert.Single(Complaints()));
        Assert.True(_engine.Save() && _engine.LoadLevelInfo(2) && _engine.Save());

        var steps = ResourceLoader.GetConfig("tutoConf")["tutoConf"]!.dict!.Values.OrderBy(step => step!["id"]!.i).ToList();
        // The ids of all levels together must run from 1 without a gap, with the steps of level 1
        // in one block at the front. Level 2 was saved too, but moved ids alone do not make it an
        // edited level.
        Assert.Equal(Enumerable.Range(1, steps.Count), steps.Select(step => step!["id"]!.i));
        Assert.DoesNotContain(
            steps.SkipWhile(step => EditedRecords.LevelOf(step!) == 1), step => EditedRecords.LevelOf(step!) == 1);
        Assert.Equal([1], GameConfig.Instance.Edits!.Levels);
    }

    [Fact]
    public void A_step_of_the_start_box_needs_one_of_the_level_after_it_and_ends_its_run()
    {
        Tap("BTN_EditorTutor", "CB_Sname2");
        var steps = _engine.GetCurrentTutorConfigList();
        // The tap alone sets both links, and the level is in order at first. Each change after it
        // brings exactly one complaint: an object of the level's screen, then a step moved behind
        // those of the level.
        Assert.Equal((200, 101), (steps[0].nextIndex, steps[1].resetIndex));
        Assert.Empty(_engine.Steps!.Complaints());
        steps[0].gameObjNames = nameof(LevelPart.target);
        Assert.Contains("another screen", Assert.Single(_engine.Steps.Complaints()));

        Tap("BTN_MoveDownTutorStep");
        Assert.Contains("never shows", Assert.Single(_engine.Steps.Complaints()));
    }

    [Fact]
    public void What_the_open_menu_brings_to_the_front_stays_there_when_the_board_is_resized()
    {
        Tap("CB_EditMode", "BTN_Preset2", "BTN_EditorGrid", "BTN_Ok");
        var layers = _engine.Board.Object;
        // A smaller Z lies further in front.
        Assert.True(layers.Find("Collection")!.LocalPosition.Z < layers.Find("Elements")!.LocalPosition.Z);
    }

    [Fact]
    public void Deleting_a_generator_leaves_the_other_cells_with_theirs()
    {
        var generators = _engine.GetCurrentLevelConfig()!.seeds![0].itemGeneratorManager!.itemGenerators;
        generators.Add(new() { generatorID = 2 });
        Grid.cells[6][0]!.generatorId = 2;
        Tap("BTN_GeneratorRules", "CB_ItemGenerators", "BTN_DeleteItemGeneratorSelector", "Button1");

        // The first generator is deleted, and the second takes over its number. The cell that had
        // 2 now has 1, and the cell of the deleted one has -1, for none.
        Assert.Equal((1, -1, 1), (Grid.cells[6][0]!.generatorId, Grid.cells[6][8]!.generatorId, generators.Single().generatorID));
    }

    [Fact]
    public void Looking_at_steps_and_cancelling_goals_change_nothing()
    {
        var targets = _engine.GetCurrentLevelConfig()!.GetJsonData();
        Tap("BTN_LevelTarget", "TG_Toggle1", "BTN_Cancel", "BTN_EditorTutor", "CB_TutorIndex2", "CB_TutorIndex1", "BTN_CtrlCells",
            "BTN_Back", "BTN_Close");

        // Compares the level's whole JSON, so a value written merely by opening a window would
        // show.
        Assert.Equal(targets, _engine.GetCurrentLevelConfig()!.GetJsonData());
        Assert.False(_engine.HasUnsavedWork);
        Assert.Equal(ControlMode.eEraserMode, _engine.Control);
    }

    [Fact]
    public void The_row_of_all_layers_reports_each_one_that_changes()
    {
        var view = _world.Templates.Create(PropertyLayersView.TemplatePath)!.GetComponent<PropertyLayersView>()!;
        var told = new List<string>();
        view.SetView(["a", "b", "c", "d"], new bool[4], new bool[4], null, null);
        view.SetView(["a", "b", "c"], [false, true, false], new bool[3], (name, _) => told.Add(name), null);
        view.items.Find("ALL/ToggleEye")!.GetComponent<Toggle>()!.IsOn = true;

        // Row b was on already and did not change, so only a and c are reported. The second call
        // has one row fewer than the first, and the row left over is hidden.
        Assert.Equal(["a", "c"], told);
        Assert.False(view.items.Children[4].ActiveSelf);
    }

    /// <summary>
    /// The column is x and the row is y, one unit for each cell, in the board's own space. The
    /// result holds only until the board is next moved or zoomed.
    /// </summary>
    private Vector2 PixelsOf(int row, int col) => Camera.Main!.WorldToScreen(_engine.Board.Object.LocalToWorld(new(col, row, 0)));

    /// <summary>An empty cell. Trains need their track there, hidden things their box, and chains a lock beside them.</summary>
    private void LayGroundFor(BrushKind kind, int value)
    {
        Grid.cells[3][3] = new() { enable = true };
        // Hidden things are listed in the grid and not in the cell, so the new cell alone would
        // not remove them.
        Grid.collections.Clear();
        var pieces = new ElementBrush(Grid);
        switch (kind.Mode, kind.Number)
        {
            case (EditMode.eElementEdit, _):
                Cell.roadNode = new(NextRoadNodeDirection.Left, NextRoadNodeDirection.Right);
                break;
            case (EditMode.eCollectionEdit, (int)CollectionType.Mice):
                pieces.Paint(3, 3, ElementType.MiceBox, 1);
                break;
            case (EditMode.eCollectionEdit, (int)CollectionType.Antique):
                pieces.Paint(3, 3, ElementType.AntiqueBox, 1);
                break;
            case (EditMode.eObstacleEdit, (int)ObstacleType.Chain):
                // For chains the value is the colour, and a chain needs a lock of the same colour
                // beside it.
                pieces.Paint(3, 2, ElementType.Lock, value);
                break;
        }
    }

    /// <summary>
    /// Compares the type only, not the variant. In a mode without a case the result is null, which
    /// equals no number, so a kind of such a mode would fail the test.
    /// </summary>
    private bool Holds(BrushKind kind) => kind.Number == kind.Mode switch
    {
        EditMode.eElementEdit => (int?)Cell.element?.type,
        EditMode.eCollectionEdit => (int?)Grid.collections.SingleOrDefault()?.type,
        EditMode.eAdditionEdit => (int?)Cell.addition?.type,
        EditMode.eObstacleEdit => (int?)Cell.obstacle?.type,
        _ => null,
    };

    /// <summary>
    /// Blocks the thread that steps the world, so the check has to finish without a step. GetResult
    /// throws the exception itself and not an AggregateException.
    /// </summary>
    private List<string> Complaints() => _engine.Complaints().GetAwaiter().GetResult();

    /// <summary>
    /// Waits for each target to appear, and names it if it does not. The pause afterwards lets
    /// windows open or close before the next target is looked for.
    /// </summary>
    private void Tap(params string[] targets)
    {
        foreach (var target in targets)
        {
            Assert.True(_mouse.Until(target), target);
            _mouse.Tap(target);
            _mouse.Wait(0.6);
        }
    }
}
