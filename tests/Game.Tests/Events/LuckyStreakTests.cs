/*
 * Follows a streak of won levels through its whole life: the pieces it brings into a level, the
 * count at home, the warnings before it is lost and the goodbye when the run ends. The tests share
 * the shape of setting streakCount, entering a level or opening a box, and then reading labels,
 * buttons or the saved state. The count has to be set before the level starts, since the pieces
 * and the warnings depend on it. xUnit makes a new instance for each case, so _player and its
 * world are not carried from one case to the next.
 */
namespace Game.Tests.Events;

public sealed class LuckyStreakTests : IDisposable
{
    private readonly EventPlayer _player = new(LuckyStreakEvent.Kind);

    /// <summary>
    /// Asks the controller at each use, so that a test which has restarted the program reads the
    /// present state and not one from before. It needs a running controller.
    /// </summary>
    private static LuckyStreakActivityUserModel Streak => LuckyStreakEvent.Controller!.State;

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// The pieces stop at six while the count goes on: a streak of 9 starts with 6 pieces and its
    /// win shows X10.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(9, 6)]
    public void A_level_starts_with_the_streaks_pieces_and_its_win_adds_one(int streak, int pieces)
    {
        Streak.streakCount = streak;
        var level = _player.StartLevel();
        Assert.Equal(pieces, level.level.currentGrid!.GetSortedBombs().Count);
        level.CheatWin();
        _player.Settle();
        Assert.Equal(
            $"X{streak + 1}", _player.Driver.Find("LuckyStreakActivityEntry/Content/Status2/Text").GetComponent<Label>()!.Text);
        Assert.True(ActivityMapPlayBtnDeco.Of(LuckyStreakEvent.Kind)!.isCanShow);
    }

    [Fact]
    public void The_count_goes_up_once_where_the_player_sees_it()
    {
        Streak.streakCount = 2;
        _player.StartLevel().CheatWin();
        _player.Tap("continueWord");
        _player.Tap("PropClaimBox/Content/buttonClaim");
        var entry = LuckyStreakActivityEntry.Instance!.Object;
        // The old count must still stand there once the row of entries has come to rest. Otherwise
        // the step from X2 to X3 would happen out of the player's sight.
        _player.Await(() => entry.GetComponentInParent<MapButtonEntryGroup>()!.state == MapButtonEntryGroup.State.Stay);
        var count = _player.Driver.Find("LuckyStreakActivityEntry/Content/Status2/Text").GetComponent<Label>()!;
        Assert.Equal("X2", count.Text);
        _player.Await(() => count.Text == "X3", 2);

        // Coming to the map a second time must not play the count again. Until has to run out with
        // false; frames during the change of scene are left out.
        GameManager.Instance.GotoMapScene();
        Assert.False(_player.Driver.Until(
            () => !GameManager.Instance.IsChangingScene && LuckyStreakActivityEntry.Instance is { isPlayingAnim: true }, 12));
    }

    /// <summary>
    /// The two counts are set one apart, so the entry has a step to show: 0 to 1 or 1 to 2. After
    /// the first win the animation must be over as soon as the label reads X1; after the second it
    /// must still be playing 0.6 later.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Only_after_the_first_win_a_new_count_lets_its_row_close_at_once(int streak, bool stands)
    {
        (Streak.lastStreakCount, Streak.streakCount) = (streak - 1, streak);
        var entry = LuckyStreakActivityEntry.Instance!;
        entry.UpdateView(streak == 1);
        entry.ShowStreakCount(true);
        var count = _player.Driver.Find("LuckyStreakActivityEntry/Content/Status2/Text").GetComponent<Label>()!;
        _player.Await(() => count.Text == $"X{streak}", 2);
        _player.World.Run(stands ? 0.6 : 0);
        Assert.Equal(stands, entry.isPlayingAnim);
    }

    [Fact]
    public void Ending_the_program_in_a_level_loses_it_but_a_level_played_once_more_does_not()
    {
        Streak.streakCount = 3;
        _player.Restart();
        _player.Settle();
        // This is the level played once more: it must leave the count at 3 and announce no awards.
        GameManager.Instance.GotoLevelScene(5);
        _player.Await(() => LevelController.Current != null);
        Assert.Equal((3, false), (Streak.streakCount, ActivityManager.Instance.GetIsShowAwardsInLevel(LuckyStreakEvent.Kind)));

        EventPlayer.User.EnergyStatus.UnLimitEnergyRemainTime = 600;
        Assert.Contains("3", _player.StartLevel().TellPriceOfClosing());
        // The kill saves nothing, so the loss cannot depend on an orderly end. The count drops to
        // 0, and the 3 survives in lastStreakCount, from which the player can still be told what
        // was lost.
        _player.Restart(saves: false);
        Assert.Equal((0, 3), (Streak.streakCount, Streak.lastStreakCount));
        var level = EventPlayer.User.LevelStatus.Level;
        Assert.Contains("3", Assert.Single(ActivityManager.Instance.TellLossesOfClosing(level)));

        // By then the wagon would have left.
        _player.Restart(4 * 24);
        Assert.Empty(ActivityManager.Instance.TellLossesOfClosing(level));
    }

    [Fact]
    public void A_double_click_on_the_wagon_opens_its_box_once()
    {
        // The point lies one unit above the wagon's position and is worked out once, so both taps
        // hit the same spot on the screen even if the first has already opened the box.
        var place = Camera.Main!.WorldToScreen(LuckyStreakCarriage.instance!.Object.Position + Vector3.UnitY);
        _player.Driver.Tap(place);
        _player.Driver.Tap(place);
        _player.Tap("MapUILuckyStreak/Fit/Content/CloseButton");
        // One tap on the close button has to be enough. A second box beneath the first would keep
        // HasBox true.
        _player.Await(() => !UIBoxOverlay.HasBox(), 2);
    }

    [Fact]
    public void The_level_selects_way_home_warns_too()
    {
        Streak.streakCount = 2;
        _player.PressIntoLevel(true);
        // The order is the path itself: settings, home, exit, then the warning's buttonLeave, and
        // last the play button of the screen the player returns to.
        foreach (var button in (string[])["CB_Setting", "BTN_Home", "btnExit", "buttonLeave", "BTN_Play"]) _player.Tap(button);
    }

    [Fact]
    public void Leaving_before_the_first_move_names_the_boosters_and_then_the_streak()
    {
        Streak.streakCount = 2;
        // A chosen booster gives the player two things to lose. The first box has to name the
        // boosters, and the streak's own warning with buttonLeave follows after buttonQuit.
        GameManager.Instance.AddSelectedStatrProp(StartPropType.Stripe, 1);
        _player.StartLevel().UserChoseQuitLevel();
        Assert.True(_player.Driver.Until("buttonQuit"));
        Assert.Contains("boosters", _player.Driver.Find("QuitConfirm/Content/price").GetComponent<Label>()!.Text);
        _player.Tap("buttonQuit");
        _player.Tap("buttonLeave");
        _player.Await(() => !GameManager.Instance.isLevelScene);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Declining_more_moves_warns_first(bool fromSelect)
    {
        Streak.streakCount = 2;
        var level = _player.PressIntoLevel(fromSelect);
        level.level.moves = 0;
        level.CheatLevelOverRobot();
        // The offer is declined three times. Twice the warning is turned down, first by its button
        // and then by Escape, and both times the offer must be back to be closed again; the third
        // time the player leaves.
        _player.Tap("CloseButton");
        _player.Tap("buttonKeep");
        _player.Tap("CloseButton");
        _player.EscapeFrom("buttonKeep");
        _player.Tap("CloseButton");
        _player.Tap("buttonLeave");
        _player.Await(() => !_player.Driver.IsThere("PlayButton"));
    }

    [Fact]
    public void A_run_that_ends_in_a_level_counts_its_win_no_more_and_says_goodbye_at_home()
    {
        Streak.streakCount = 2;
        var level = _player.StartLevel();
        // Four days pass inside the level, so the run closes before the win. That win must leave
        // the count at 0 and not raise it to 3.
        _player.Pass(4 * 24);
        _player.Await(() => Streak.isClosed);
        level.CheatWin();
        _player.Settle();
        Assert.Equal((0, true), (Streak.streakCount, Streak.isCloseCutsceneFinished));
        Assert.Null(LuckyStreakCarriage.instance);
    }

    [Fact]
    public void A_run_that_ends_over_an_open_start_box_takes_its_present_from_it()
    {
        Streak.streakCount = 2;
        _player.Tap("MapUINormal/Content/Play/Content");
        _player.Await(() => _player.Driver.IsThere("luckyStreakUI"));
        _player.Pass(4 * 24);
        _player.Await(() => Streak.isClosed);
        // The start box itself stays open with its play button; what goes is the streak's part of
        // it.
        Assert.False(_player.Driver.IsThere("luckyStreakUI"));
        Assert.True(_player.Driver.IsThere("buttonPlay"));
    }

    [Fact]
    public void Each_goodbye_has_words_of_its_own_and_is_said_to_the_wagon_though_the_next_run_has_come()
    {
        const string Farewell = "E_LuckyStreak_End.on";
        // The first goodbye has words of its own, and the later ones take turns between two, so
        // the fourth run repeats the second. The keys are put together from both parts, as in
        // again1.E_LuckyStreak_End.on.
        foreach (var wording in (string[])["closeup.", "again1.", "again2.", "again1."])
        {
            _player.Restart();
            _player.Settle();
            EventScriptSteps.GoToRunOf(LuckyStreakEvent.Kind);
            GameManager.Instance.GotoMapScene();
            _player.Await(() => Closeup.Current?.Line?.id == Farewell && _player.Driver.IsThere("continueSpine"));
            var words = LangConfig.Current.GetLangByKey(wording + Farewell);
            Assert.Contains(Closeup.Current!.sides, side => side.dialogText.Text == words);

            // The server may answer as late as this.
            ActivityManager.Instance.UpdateActivitiesInfo(
                EventCalendar.Current.RunningFor(EventPlayer.User.CurrMaxLevel), TimeUtil.GetUTCTimestamp(true));
            // Gives the update time to take effect while the goodbye is still being said. The
            // wagon must outlast it, and after Settle the state must belong to an open run.
            _player.Driver.Wait(1.5);
            Assert.True(LuckyStreakCarriage.instance?.Object.IsActive);
            _player.Settle();
            Assert.False(Streak.isClosed);
        }
    }
}
