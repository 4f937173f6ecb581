/*
 * Plays the lessons that teach moves and boosters, partly in a demo that follows them by itself
 * and partly as a player who taps and drags through the whole game. The second kind starts with
 * At, which puts a fresh player at a given level's place in the level select. Lessons are watched
 * through TutorManager: isTutorAct tells whether one is active, OpenStep which step is open. The
 * player's stock and passed lessons show what a lesson has left behind.
 */
namespace Game.Tests.Level;

public sealed class LessonTests : IDisposable
{
    /// <summary>
    /// Holds the player's files for one test case. The games are disposed at the end of the test
    /// methods, before this folder is deleted.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("kestrand-test-");

    public void Dispose() => _folder.Delete(true);

    /// <summary>
    /// A step that the board does not allow is left out in silence, so a redrawn board could lose its lesson unnoticed.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    [InlineData(1000, 1000)]
    public void Whoever_does_as_told_sees_every_step_of_every_level_and_all_that_it_is_about(int width, int height)
    {
        List<(int Level, int[] Steps)> lessons;
        // The steps are read in a world of their own, which is gone before the levels open theirs.
        using (new World())
        {
            GameConfig.Instance.LoadNow();
            var steps = TutorSteps.Read();
            // Keeps a step only if it and the step it resets to both belong to a level, then
            // collects the indices by level in the order read.
            lessons = [.. steps.All.Where(step => step.IsInLevel && steps.Find(step.resetIndex)!.IsInLevel)
                .GroupBy(step => step.Level, (level, run) => (level, run.Select(step => step.tutoIndex).ToArray()))];
        }

        Assert.NotEmpty(lessons);
        foreach (var (level, steps) in lessons)
        {
            using var world = new World { Log = { Rethrows = true } };
            world.Screen.Resize(width, height);
            DemoSet.Open($"levels/{level}/taught", world, FileAssetStore.Find());
            HashSet<int> seen = [];
            // Ends when the lesson is passed or after 30 s of world time; a lesson that hangs then
            // fails below for its missing steps.
            while (world.Clock.Now < 30 && GameManager.Instance.User?.IsTutorPassed(level) != true)
            {
                world.Run(0.2);
                // The same step stays open over several looks, and Add returns false for one
                // already seen.
                if (TutorManager.Instance.OpenStep is not { } step || !seen.Add(step.tutoIndex)) continue;
                // Gives the speaker and the speech time to come to rest before their place is
                // measured.
                world.Run(1);
                // The npc numbers count from 1, the views from 0.
                var speech =
                    TutorManager.Instance.GetTutoCanvas()!
                        .GetComponent<tutoBtn>()!.npcViews[step.npc - 1].npc.GetUiRect().WorldRect;
                Assert.DoesNotContain(
                    step.hightCells, cell => speech.Contains(TutorMaskHelper.GetCellWorldPos(cell.row, cell.col)));
            }

            // Compares with the seen indices in rising order, so a skipped step and an unexpected
            // one both fail.
            Assert.Equal(steps, seen.Order());
        }
    }

    [Fact]
    public void The_spoon_is_learnt_by_pressing_it_and_then_the_cake()
    {
        using var game = At(6);
        game.OpenLevel();
        game.Wait(1);
        var cake = GamePlayer.Play.level.currentGrid!.AllCells().Single(cell => cell.element is { isWaffle: true });
        var spoons = GamePlayer.User.GetProp(PropsType.Spoon, true);
        // Pressing the cake too early must change nothing: the step that asks for the spoon stays
        // open.
        game.Tap(cake);
        Assert.Equal(TutorLayer.SHOW_TYPE, TutorManager.Instance.OpenStep?.tutoType);
        var spoon = GamePlayer.Play.bottomBar!.GetItem(PropsType.Spoon)!.Name;
        game.Tap(spoon);
        game.Wait(0.5);
        // Outside a lesson a second press after 0.5 s puts the spoon away; here it must stay
        // aimed, or the cake could not be hit below.
        game.Tap(spoon);
        // A cell that the lesson does not ask for must not use up the spoon.
        game.Tap(cake.prev!);
        game.Tap(cake);
        game.Await(() => cake.next!.element != null);
        // One spoon is gone after two presses and three taps on the board, and the lesson is over.
        Assert.Equal((false, spoons - 1), (TutorManager.isTutorAct, GamePlayer.User.GetProp(PropsType.Spoon, true)));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void No_lesson_speaks_of_a_special_piece_that_was_not_made()
    {
        using var game = At(8);
        game.OpenLevel();
        var spoon = GamePlayer.Play.bottomBar!.GetItem(PropsType.Spoon)!.Name;
        game.Tap(spoon);
        game.Tap(spoon);
        var play = GamePlayer.Play;
        // A normal swap within the three lowest rows makes a valid move without the special piece
        // that the lesson would speak of.
        var pair = Engine.Instance.GetAllSwapablePairs(play.level.currentGrid!.activeRange)!.Find(
            pair => pair is { type: SwapType.Normal, activeCell.row: < 3 })!;
        // Sets the swap in the model directly, so it does not depend on dragging or on what a
        // lesson allows.
        play.swapActiveCell = pair.activeCell;
        play.swapPassiveCell = pair.passiveCell;
        play.DoSwap();
        game.Await(() => play.level.costMoves == 1 && play.IsOperatable(true));
        game.Wait(1);
        Assert.Equal((8, null), (play.level.id, TutorManager.Instance.OpenStep));
    }

    /// <summary>Ice cubes and striped fences.</summary>
    [Theory]
    [InlineData(33)]
    [InlineData(39)]
    public void What_a_lesson_breaks_is_gone_after_its_move(int level)
    {
        using var game = At(level);
        game.OpenLevel();
        var board = GamePlayer.Play.level.currentGrid!;
        var before = CountObstacles();
        // Makes a move that the lesson allows and returns once the board has settled, so the
        // second count is final.
        game.Swap();
        Assert.True(CountObstacles() < before);

        // Adds obstacles in cells to those on the borders between cells, so one count serves both
        // levels.
        int CountObstacles() => board.AllCells().Count(cell => cell.obstacle != null)
            + board.GetRectBorders([.. board.AllCells()], hasOutSide: false).Count;
    }

    [Fact]
    public void A_lesson_makes_way_for_the_boosters_shop_and_comes_back()
    {
        using var game = At(28);
        // One Add5Moves is in stock, so pressing it aims it, while pressing the cross further down
        // leads to the shop.
        GamePlayer.User.AddProp(PropsType.Add5Moves, 1, TrackGotSource.Cheat);
        game.OpenLevel();
        game.Await(() => TutorManager.isTutorAct);
        game.Wait(1);
        game.Tap(GamePlayer.Play.bottomBar!.GetItem(PropsType.Add5Moves)!.Name);
        Assert.NotEqual(0, GamePlayer.Play.board!.gridMaskForUseProp.Count().Tiles);
        game.Tap(GamePlayer.Play.bottomBar!.GetItem(PropsType.Cross)!.Name);
        // The lesson is put aside, neither active nor marked as passed; if it were passed it could
        // not come back.
        Assert.False(TutorManager.isTutorAct || GamePlayer.User.IsTutorPassed(GamePlayer.Play.level.id));
        var step = TutorManager.Instance.CurrentSceneTutor;
        var gear = OrvelCore.UI_Manager.Instance
            .GetWindow<OrvelCore.Window_Playing>(OrvelCore.Window_Playing.NAME, OrvelCore.WindowLayer.Scene)!.CB_Setting;
        // While the shop is open the settings must not unfold, so the value springs back.
        gear.isChecked = true;
        Assert.False(gear.isChecked);
        game.Tap("BuyButton");
        game.Await(() => TutorManager.isTutorAct);
        // After the purchase the lesson resumes at the very step where it was interrupted.
        Assert.Equal(step, TutorManager.Instance.OpenStep!.tutoIndex);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void The_first_start_booster_is_pressed_and_then_lies_on_the_board()
    {
        using var game = At(10);
        game.World.Screen.Resize(1080, 1920);
        var stock = GamePlayer.User.GetStartProp(StartPropType.Stripe);
        game.Tap("BTN_Play");
        game.Await(() => TutorManager.isTutorAct);
        // Escape must not get the player out of the lesson; the slot is still there to be pressed
        // afterwards.
        game.PressEscape();
        game.Wait(1);
        var slot = TutorManager.Instance.GetTutorObj(LevelStart.TUTOR_START_NAME)!.tutorDict["startStrip"];
        game.Tap(slot.Name);
        game.Wait(0.5);
        Assert.Equal(Vector3.One, slot.LocalScale);
        game.Tap("buttonPlay");
        // The booster is paid for when the level starts, not when its slot is pressed.
        game.Await(() => GamePlayer.User.GetStartProp(StartPropType.Stripe) == stock - 1, 30);
        Assert.Empty(game.Complaints);
    }

    [Theory]
    [InlineData(6)]
    [InlineData(10)]
    public void No_lesson_waits_for_a_booster_that_is_still_locked(int level)
    {
        using var game = At(2);
        // Opens the start box for the later level directly, while the player has only reached
        // level 2.
        PopupPanelManager.Current!.ShowStartBox(level, PopupPanelWayType.Normal, ShowStartBoxReason.otherReason);
        game.Wait(2);
        game.Tap("buttonPlay");
        game.Await(() => LevelController.Current?.IsOperatable(true) == true, 30);
        // The lesson neither runs nor counts as passed, so it is still to come when the player
        // gets there.
        Assert.Equal(
            (level, false, false), (GamePlayer.Play.level.id, TutorManager.isTutorAct, GamePlayer.User.IsTutorPassed(level)));
    }

    /// <summary>
    /// The constructor must run first, because it creates the user whose level is reset. The level
    /// select is then entered again to show the new level, with 2 s to settle. The caller disposes
    /// the game.
    /// </summary>
    private GamePlayer At(int level)
    {
        var game = new GamePlayer(_folder.FullName);
        GamePlayer.User.LevelStatus.Reset(level);
        GameManager.Instance.GotoLevelSelectDirect();
        game.Wait(2);
        return game;
    }
}
