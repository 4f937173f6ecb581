/*
 * Plays the whole program by taps and keys, from the level select into a level and out again, and
 * checks what that costs in lives, tries and coins. A GamePlayer stands for one run of the
 * program; a second one on the same folder is the next start and sees what the first has saved. A
 * full store holds 5 lives, and 4 afterwards means that one attempt was charged. Tests often set
 * the moves to 1 first, so that the next swap uses up the attempt. Most end by checking that
 * nothing was complained about.
 */
namespace Game.Tests.Level;

/// <summary>The way from the title through a level and back, played with the mouse.</summary>
public sealed class WholeGameTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("kestrand-test-");

    public void Dispose() => _folder.Delete(true);

    [Fact]
    public void A_won_level_opens_the_next_and_is_still_won_after_a_restart()
    {
        // The block ends the first run before the second one opens the same folder.
        using (var game = new GamePlayer(_folder.FullName))
        {
            game.OpenLevel();
            while (GamePlayer.Play.PlayStep == LevelPlayStep.Playing) game.Swap();
            game.Tap("BTN_Collect", 60);
            game.Await("BTN_Play");
            Assert.Equal((2, 1), (GamePlayer.User.LevelStatus.Level, GamePlayer.User.StarInfo.Star));
            Assert.Empty(game.Complaints);
        }

        using (new GamePlayer(_folder.FullName)) Assert.Equal(
            (2, 1), (GamePlayer.User.LevelStatus.Level, GamePlayer.User.StarInfo.Star));
    }

    [Fact]
    public void A_level_without_boards_leads_back_to_the_level_select_and_costs_no_life()
    {
        using var game = new GamePlayer(_folder.FullName);
        // The level stays in the list but has no board to draw, so opening it must fail, report
        // that and turn back.
        GameConfig.Instance.GetLevel(1)!.seeds = [];
        game.Tap("BTN_Play");
        game.Tap("buttonPlay");
        game.Await(() => game.Complaints.Exists(complaint => complaint.Contains("has no boards", StringComparison.Ordinal)));
        game.Await("BTN_Play");
        Assert.Equal(
            (SceneType.Orvel_LevelSelect, true), (GameManager.Instance.CurrSceneType, GamePlayer.User.EnergyStatus.IsFull));
    }

    [Fact]
    public void Who_runs_out_of_moves_may_buy_more_or_try_again()
    {
        using var game = new GamePlayer(_folder.FullName);
        game.OpenLevel();
        // From here on this local follows the expected purse; each purchase takes the price of its
        // own offer from it.
        var coins = GamePlayer.User.CashBase = 1000;
        GamePlayer.Play.level.moves = 1;
        game.Swap();
        game.Tap("PlayButton");
        coins -= AddMovesConfig.Instance.GetAddMovesData(1)!.Cost;
        Assert.Equal(coins, GamePlayer.User.Cash);
        game.Await(() => GamePlayer.Play.IsOperatable(true));
        Assert.Equal(5, GamePlayer.Play.level.moves);

        GamePlayer.Play.level.moves = 1;
        game.Swap();
        // Counted after the losing swap, which may itself make or use special pieces, so that the
        // difference of 2 comes from the second offer alone.
        var specials = GamePlayer.Play.level.currentGrid!.GetSortedBombs().Count;
        game.Tap("PlayButton");
        game.Await(() => GamePlayer.Play.IsOperatable(true));
        Assert.Equal(specials + 2, GamePlayer.Play.level.currentGrid!.GetSortedBombs().Count);
        coins -= AddMovesConfig.Instance.GetAddMovesData(2)!.Cost;

        GamePlayer.Play.level.moves = 1;
        game.Swap();
        game.Tap("CloseButton");
        game.Tap("BTN_Play");
        game.Tap("buttonPlay");
        // No move spent yet marks the new attempt; the old controller, which has spent some, can't
        // pass for it.
        game.Await(() => LevelController.Current is { level.costMoves: 0 } again && again.IsOperatable(true));
        // Two attempts were started, so 5 - 2 = 3 lives are left. The second has no move yet and
        // isn't counted as a try, and turning the third offer down costs no coins.
        Assert.Equal(
            (1, 3, coins), (GamePlayer.User.LevelStatus.PlayCount, GamePlayer.User.EnergyStatus.RealEnegy, GamePlayer.User.Cash));
        Assert.Empty(game.Complaints);
    }

    /// <summary>
    /// Both cases end with 4 lives; what the move changes is the count of tries.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void The_button_home_costs_a_life_and_counts_a_try_only_after_a_move(bool moves, int tries)
    {
        using var game = new GamePlayer(_folder.FullName);
        GameConfig.Instance.enableTutor = false;
        game.OpenLevel();
        if (moves) game.Swap();

        // A double click opens the menu, too.
        game.Tap("CB_Setting");
        game.Tap("CB_Setting");
        game.Tap("BTN_Home");
        game.Tap("btnExit");
        game.Await("BTN_Play");
        Assert.Equal((tries, 4), (GamePlayer.User.LevelStatus.PlayCount, GamePlayer.User.EnergyStatus.RealEnegy));
        Assert.Equal(SceneType.Orvel_LevelSelect, GameManager.Instance.CurrSceneType);
        Assert.False(GameManager.Instance.IsChangingScene, "The back key would not be heard.");
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void The_first_level_teaches_swapping_and_is_taught_once()
    {
        using var game = new GamePlayer(_folder.FullName);
        game.OpenLevel();
        game.Wait(0.1);
        // The lesson lets the player use two cells, the ones to be swapped.
        Assert.Equal(2, TutorManager.Instance.CtrlList.Count);
        game.Swap();
        Assert.True(GamePlayer.Play.IsShowTutor);
        game.Swap();
        Assert.False(TutorManager.isTutorAct);
        // The same level is begun again in the same run, and now it must open without a lesson.
        GamePlayer.Play.CheatRestart();
        game.Tap("buttonRetry");
        game.Await(() => LevelController.Current is { level.costMoves: 0 } again && again.IsOperatable(true));
        Assert.False(TutorManager.isTutorAct);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Escape_asks_before_it_leaves_a_level()
    {
        using var game = new GamePlayer(_folder.FullName);
        OpenLevelWithoutLessons(game);
        game.Swap();
        game.PressEscape();
        game.Tap("buttonContinue");
        game.Wait(1);
        game.Swap();
        game.PressEscape();
        // After a move, quitting takes a second confirmation. Further down, with no move made, the
        // first button leads straight out and neither the tries nor the lives change.
        game.Tap("buttonQuit");
        game.Tap("buttonClose");
        game.Await("BTN_Play");
        Assert.Equal((1, 4), (GamePlayer.User.LevelStatus.PlayCount, GamePlayer.User.EnergyStatus.RealEnegy));

        game.OpenLevel();
        game.PressEscape();
        game.Tap("buttonQuit");
        game.Await("BTN_Play");
        Assert.Equal((1, 4), (GamePlayer.User.LevelStatus.PlayCount, GamePlayer.User.EnergyStatus.RealEnegy));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Escape_in_the_middle_of_a_move_asks_after_it_and_shows_the_menu_in_the_first_levels()
    {
        using var game = new GamePlayer(_folder.FullName);
        OpenLevelWithoutLessons(game);
        // Holds the back key up as a running move would. The question must still come once that is
        // over, though Escape was pressed only once.
        GamePlayer.Play.BlockBackBtn(1);
        game.PressEscape();
        game.Tap("buttonContinue");
        game.Wait(1);

        // Changes the number under the open level, so that the next Escape is treated as in level
        // 1 and brings the menu with the way home.
        GamePlayer.User.LevelStatus.Reset(1);
        game.PressEscape();
        game.Wait(1);
        game.Tap("BTN_Home");
        game.Await("btnExit");
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_life_lost_with_the_program_is_told_at_the_next_start_until_that_is_read()
    {
        // The run ends inside the level without leaving it, which costs the life that the next
        // start tells of.
        using (var killed = new GamePlayer(_folder.FullName)) killed.OpenLevel();
        // This start is given the button of that message to deal with. The third start isn't, and
        // has to come up without complaints.
        using (var told = new GamePlayer(_folder.FullName, "Alert_OK/Content/buttonEnsure"))
            Assert.Equal(4, GamePlayer.User.EnergyStatus.RealEnegy);
        using var after = new GamePlayer(_folder.FullName);
        Assert.Empty(after.Complaints);
    }

    [Fact]
    public void It_is_told_on_the_garden_path_to_those_who_play_without_the_house()
    {
        using (var killed = new GamePlayer(_folder.FullName)) killed.OpenLevel();
        using var world = new World { Folders = { Data = _folder.FullName } };
        var driver = new WorldDriver(world);
        // Started without the house, and so not through GamePlayer. The message then comes after
        // the tap on the play button of the path.
        WorkshopStart.Run(world, FileAssetStore.Find(), hasHome: false);
        Assert.True(driver.Until("Btn_Play", 30));
        driver.Wait(1);
        driver.Tap("Btn_Play");
        Assert.True(driver.Until("Alert_OK/Content/buttonEnsure", 30));
    }

    [Fact]
    public void Closing_the_window_in_a_level_asks_first_and_twice_means_it_but_not_a_double_click()
    {
        // Disposed by hand further down, because the run must be over before the next one opens
        // the folder.
        var game = new GamePlayer(_folder.FullName);
        Assert.True(game.World.MayQuit());
        game.OpenLevel();
        game.World.SetPaused(true);
        Assert.True(game.World.MayQuit(), "Nobody sees a question in a minimized window.");
        game.World.SetPaused(false);
        // The first refusal puts up the question. Asking again 0.2 seconds later counts as a
        // double click and is refused too.
        Assert.False(game.World.MayQuit());
        game.Wait(0.2);
        Assert.False(game.World.MayQuit());
        // The names mislead here: buttonEnsure keeps the player in the level, and buttonCancel
        // quits.
        game.Tap("GameQuitComfirmBox/Content/buttonEnsure");
        game.Wait(1);
        // The question was answered by staying, so the count begins anew and this is a first
        // request again. A second later, with the box still open, the next one is granted.
        Assert.False(game.World.MayQuit());
        game.Wait(1);
        game.Await("GameQuitComfirmBox");
        Assert.True(game.World.MayQuit());
        game.Tap("GameQuitComfirmBox/Content/buttonCancel");
        Assert.True(game.World.IsQuitting);
        game.Dispose();

        // Who has read there what it costs isn't told again.
        using var after = new GamePlayer(_folder.FullName);
        Assert.Equal(4, GamePlayer.User.EnergyStatus.RealEnegy);
        after.Await("BTN_Play");
        Assert.Empty(after.Complaints);
    }

    [Fact]
    public void The_back_key_answers_that_question_over_a_lesson_too()
    {
        using var game = new GamePlayer(_folder.FullName);
        game.OpenLevel();
        game.Await(static () => TutorManager.isTutorAct);
        Assert.False(game.World.MayQuit());
        game.Await("GameQuitComfirmBox");
        // The key must reach the box and not the lesson below it, which stays open.
        game.PressEscape();
        game.Await(static () => !UIBoxOverlay.HasBox(), 2);
        Assert.True(TutorManager.isTutorAct);
    }

    [Theory]
    [InlineData(0.2, true)]
    [InlineData(1.5, true)]
    [InlineData(2, true)]
    [InlineData(2, false)]
    public void A_game_that_ends_on_the_way_into_a_level_costs_no_life(double seconds, bool isClosed)
    {
        using (var ended = new GamePlayer(_folder.FullName))
        {
            ended.Tap("BTN_Play");
            ended.Tap("buttonPlay");
            ended.Wait(seconds);
            // Makes sure that the wait has ended before the level exists; otherwise the case would
            // test leaving a level. In the last case the run is dropped without quitting.
            Assert.Null(LevelController.Current);
            if (isClosed) ended.World.Quit();
        }

        using var after = new GamePlayer(_folder.FullName);
        Assert.Equal(5, GamePlayer.User.EnergyStatus.RealEnegy);
    }

    [Fact]
    public void Unlimited_lives_start_a_level_with_none_stored()
    {
        using var game = new GamePlayer(_folder.FullName);
        var lives = GamePlayer.User.EnergyStatus;
        lives.ReduceEnergy(lives.RealEnegy);
        GamePlayer.User.GetUnlimitedEnergy(new(SysteItemType.UnlimitEnergy, 0, 600));
        game.OpenLevel();
        // The stored lives stay at 0: the start neither fails for want of one nor takes one away.
        Assert.Equal(0, lives.RealEnegy);
    }

    [Fact]
    public void Escape_puts_a_booster_down_and_does_not_decline_the_offer_of_moves()
    {
        using var game = new GamePlayer(_folder.FullName);
        OpenLevelWithoutLessons(game);
        var bar = LevelBottomBar.Current!;
        bar.Press(bar.GetItem(PropsType.Spoon)!.GetComponent<LevelBottomBarItem>()!);
        Assert.Equal(PropsType.Spoon, bar.activeProp);
        // The first Escape is used up by the booster, so the level is still open two seconds
        // later.
        game.PressEscape();
        game.Wait(2);
        Assert.Equal((PropsType.None, true), (bar.activeProp, GameManager.Instance.isLevelScene));

        GamePlayer.Play.level.moves = 1;
        game.Swap();
        game.Await("PlayButton");
        Assert.True(new WorldDriver(game.World).IsThere("PriceOfClosing"));
        // Puts the question over the offer. After going on, the offer must still be there to be
        // bought.
        game.PressEscape();
        game.Tap("buttonContinue");
        game.Wait(2);
        game.Tap("PlayButton");
        game.Await(() => GamePlayer.Play.IsOperatable(true));
    }

    private static void OpenLevelWithoutLessons(GamePlayer game)
    {
        GameConfig.Instance.enableTutor = false;
        // Level 6 lies beyond the first levels, where Escape shows the menu instead of the
        // question. The level select is loaded anew so that it offers this level.
        GamePlayer.User.LevelStatus.Reset(6);
        GameManager.Instance.GotoLevelSelectDirect();
        game.Wait(1);
        game.OpenLevel();
    }
}
