/*
 * Plays the beach party from the first castle to the last and checks its levels, shovels, prizes
 * and way home. GoToBeach sets a number of wins and enters the beach; Start and Win play a level
 * there, and PressOn then clears whatever the game shows, which has to happen before castles or
 * coins are compared. Sixteen wins make up the party: three for the first castle, five for the
 * second and eight for the third. State and Castles are read afresh from the running game.
 */
namespace Game.Tests.Events;

public sealed class BeachPartyTests : IDisposable
{
    private readonly EventPlayer _player = new(BeachPartyEvent.Kind);

    private static BeachActivityUserModel State => BeachPartyEvent.State!;

    /// <summary>
    /// The stage of each castle in map order; [3, 2, 0] means the first is finished, the second has
    /// two stages and the third none.
    /// </summary>
    private static int[] Castles => [.. BeachPartyActivityMapController.Current!.castles.Select(castle => castle.Stage)];

    private WorldDriver Driver => _player.Driver;

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// The sixteenth win stands outside the loop because it ends the party: it is followed by a
    /// plain Settle, which may go home, where the others use PressOn.
    /// </summary>
    [Fact]
    public void Sixteen_wins_build_three_castles_pay_each_prize_once_and_end_at_home()
    {
        GoToBeach(0);
        var coins = EventPlayer.User.Cash;
        var lives = EventPlayer.User.EnergyStatus.Energy;
        for (var wins = 1; wins < 16; wins++)
        {
            Assert.Equal(110000 + wins, Win());
            PressOn();
            // Wins fill one castle after the other. After 10 wins this gives [3, 5, 2]: three for
            // the first, then five, and the remaining two for the third.
            Assert.Equal([Math.Min(wins, 3), Math.Clamp(wins - 3, 0, 5), Math.Max(0, wins - 8)], Castles);
        }

        Win();
        _player.Settle();
        var prizes = Enumerable.Range(0, 3).Sum(static castle => TableCoins.In(BeachActivityConfig.Current.GetAwards(castle)));
        // The purse may grow by the three prizes alone, and the ordinary lives must be as they
        // were before the first win.
        Assert.Equal((coins + prizes, lives, 11),
            (EventPlayer.User.Cash, EventPlayer.User.EnergyStatus.Energy, EventPlayer.User.CurrMaxLevel));
        Assert.True(State is { isCompleted: true, isCloseCutsceneFinished: true, energyLeft: 3 });
        Assert.DoesNotContain(false, State.isCompleteCutsceneFinished.Concat(State.isCompleteCutscene2Finished));
        // No coins may still be held back from the counter, and the ordinary energy display must
        // have replaced that of the party.
        Assert.True(
            UserInfo.Current
                is { goldPropertyView.DelayInfo.Count: 0, energyPropertyView: EnergyPropertyView { Object.IsActive: true } });

        // Who comes back to look finds nothing more to play for.
        _player.Tap("BeachActivityEntry/Content/Button");
        PressOn();
        Assert.False(UserInfo.Current!.energyPropertyView.plusView.ActiveSelf);
    }

    [Fact]
    public void A_castle_rises_when_its_builders_are_back_and_portraits_wear_what_people_wear()
    {
        Assert.Equal("", Outfit("C7"));
        GoToBeach(1);
        Assert.Equal("beach", Outfit("C7"));

        Win();
        _player.Tap("continueWord");
        // The stage counts as 2 before the castle is seen to rise, so the skeleton is caught while
        // it still shows the first stage.
        _player.Await(static () => BeachPartyActivityMapController.Current is { castles: [{ Stage: 2 }, ..] });
        var castle = BeachPartyActivityMapController.Current!.castles[0].Skeleton;
        // Started reports just what begins from now on, so the animation already running is put in
        // by hand.
        List<string> played = [castle.CurrentAnimation];
        castle.Started += play => played.Add(play.Animation);
        _player.Await(() => played.Count == 3);
        Assert.Equal(["stillA1", "riseA2", "stillA2"], played);
    }

    /// <summary>
    /// Five wins are the finished first castle and two stages of the second, which is what a lost
    /// last shovel puts at risk.
    /// </summary>
    [Fact]
    public void The_last_shovel_takes_the_unfinished_castle_with_it_and_new_ones_come_by_time_or_for_coins()
    {
        GoToBeach(5);
        State.energyLeft = 1;
        // Leaving before any move costs nothing: the shovel and both wins remain.
        Start().UserChoseQuitLevel();
        PressOn();
        Assert.Equal((1, 2), (State.energyLeft, State.winCount));

        var level = Start();
        // One swap makes costMoves greater than 0, and from then on leaving has its price. The
        // game must be ready for input again before the level is left.
        RobotPlayer.DoSimSwap(level);
        _player.Await(() => level.level.costMoves > 0 && level.IsOperatable(true));
        level.UserChoseQuitLevel();
        _player.EscapeFrom("buttonLeave");
        level.UserChoseQuitLevel();
        _player.Tap("buttonLeave");
        Driver.Tap("buttonKeep");
        _player.Await(() => CutsceneManager.IsBlocking);
        // While the cutscene blocks, the second castle still stands; it is gone after PressOn and
        // a short wait.
        Assert.Equal([3, 2, 0], Castles);
        PressOn();
        Driver.Wait(2.2);
        Assert.Equal([3, 0, 0], Castles);

        // Pass counts in hours. After 27 minutes there is still no shovel; 3 more make half an
        // hour, and all three are back.
        _player.Pass(0.45);
        Driver.Wait(1.5);
        Assert.Equal(0, State.energyLeft);
        _player.Pass(0.05);
        Driver.Wait(1.5);
        Assert.Equal(3, State.energyLeft);

        State.energyLeft = 0;
        var coins = EventPlayer.User.Cash;
        _player.Tap("levelBtn");
        _player.Tap("buttonBuy");
        List<string> counted = [];
        // Collects the label at every poll to see that the shovels are counted up one by one.
        // Texts with a colon are times and are left out below, and Distinct removes what several
        // polls saw alike.
        _player.Await(() =>
        {
            counted.Add(((BeachActivityEnergyPropertyView)UserInfo.Current!.energyPropertyView).label.Text);
            return counted[^1] == "3";
        });
        Assert.Equal(["1", "2", "3"], counted.Where(static number => !number.Contains(':')).Distinct());
        PressOn();
        var price = TableCoins.Sum("BeachActivityCommonConf/energyPrice/v0");
        Assert.Equal((3, coins - price), (State.energyLeft, EventPlayer.User.Cash));
        // The fallen castle starts again at its first level, 110004, the one after the three of
        // the first castle.
        Assert.Equal(110004, Win());
    }

    [Fact]
    public void Shovels_that_come_back_during_the_last_try_save_no_castle_and_the_next_win_counts()
    {
        GoToBeach(5);
        State.energyLeft = 1;
        // Takes all ordinary lives, so the party levels have to start without them.
        EventPlayer.User.EnergyStatus.ReduceEnergy(EventPlayer.User.EnergyStatus.Energy);
        var level = Start();
        // An hour is more than the half hour the shovels need, so they return while the last try
        // is still running. The castle must fall all the same.
        _player.Pass(1);
        level.LevelEndWithFailure();
        GameManager.Instance.GotoMapScene();
        PressOn();
        Driver.Wait(2.2);
        Assert.Equal([3, 0, 0], Castles);
        // The tuple is built from left to right, so the shovels are read before the win is played.
        Assert.Equal((3, 110004), (State.energyLeft, Win()));
        PressOn();
        Assert.Equal([3, 1, 0], Castles);
    }

    [Fact]
    public void Closing_the_window_asks_for_the_shovel_and_the_next_start_tells_of_it_and_of_its_castle()
    {
        // Four wins are the three of the first castle and one of the second, so the level at stake
        // is 2-2.
        GoToBeach(4);
        State.energyLeft = 1;
        Start();
        // The request to quit is refused and brings up the question instead.
        Assert.False(_player.World.MayQuit());
        _player.Await(() => Driver.CanTap("GameQuitComfirmBox"));
        Assert.Contains(Texts(), static text => text.Contains("shovel", StringComparison.Ordinal));

        _player.Restart();
        _player.Await(() => Driver.CanTap("Alert_OK"));
        Assert.Contains(Texts(), static text => text.Contains("2-2", StringComparison.Ordinal)
            && text.Contains("castle fell", StringComparison.Ordinal));
        _player.Tap("Alert_OK/Content/buttonEnsure");

        static IEnumerable<string> Texts() => UIManager.Instance.GetHolderByType(UIHolderType.Box)
            .GetComponentsInChildren<Label>().Select(static label => label.Text);
    }

    /// <summary>
    /// The third win completes the first castle. Its prize is left unopened, either by a restart or
    /// by going straight into another level, and must still be paid a single time.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_prize_that_is_not_opened_at_once_is_paid_once_and_skips_no_castle(bool restarts)
    {
        GoToBeach(2);
        var coins = EventPlayer.User.Cash;
        Win();
        if (restarts)
        {
            _player.Restart();
            _player.Settle();
            _player.Tap("BeachActivityEntry/Content/Button");
        }
        else
        {
            _player.StartLevel().UserChoseQuitLevel();
        }

        PressOn();
        var prize = TableCoins.In(BeachActivityConfig.Current.GetAwards(0));
        Assert.Equal(("2-1", coins + prize), (State.LevelName, EventPlayer.User.Cash));
        // Entries may remain in DelayInfo, but none that still holds back coins.
        Assert.DoesNotContain(UserInfo.Current!.goldPropertyView.DelayInfo, gain => gain.Value > 0);
    }

    [Fact]
    public void Time_that_runs_out_in_a_level_lets_it_count_and_then_sends_the_player_home()
    {
        GoToBeach(2);
        var level = Start();
        // Six days take the party past its end, yet it must stay open until the level has been
        // decided.
        _player.Pass(24 * 6);
        Driver.Wait(1.5);
        Assert.False(State.isClosed);
        _player.Buttons.Add("buttonEnsure");
        level.CheatWin();
        _player.Settle();
        // The win came after the time had run out and still completes the first castle, so the
        // prize of period 0 must be booked.
        Assert.True(State is { isClosed: true, isCloseCutsceneFinished: true } && State.GetIsGotPeriodAwards(0));
        Assert.IsType<EnergyPropertyView>(UserInfo.Current!.energyPropertyView);
        Assert.Null(BeachActivityMapUI.Instance);
    }

    /// <summary>
    /// Comes by the loading screen and ChangeMap instead of the entry button that GoToBeach taps.
    /// </summary>
    [Fact]
    public void Whoever_comes_by_the_world_map_finds_the_party_too_and_only_a_castle_that_stands_answers_a_click()
    {
        BeachScriptSteps.SetWins(3);
        LoadingTips.Instance.Show(true, static () => BrumeEnvController.Current!.ChangeMap(nameof(MapType.BeachParty), null),
            LoadingAnimType.MapSwitchAnim);
        PressOn();
        Assert.IsType<BeachActivityEnergyPropertyView>(UserInfo.Current!.energyPropertyView);
        Assert.Equal(2, MapManager.Current!.GetMapCharactorObject("C7")!.CurrentSkinIndex);
        _player.Await(() => BeachPartyActivityMapController.Current!.hasMeat, 60);
        // Goes backwards because no box is closed in the loop: the first castle, which opens one,
        // has to come last, or its box would be taken for an answer of the others.
        foreach (var castle in BeachPartyActivityMapController.Current!.castles.Reverse())
        {
            var camera = MapManager.Current.mapCamera;
            camera.ViewTarget(castle.Object, 0);
            Driver.Wait(0.1);
            // Taps one unit above the castle's foot, converted to the screen after the camera has
            // been turned to it.
            Driver.Tap(camera.camera.WorldToScreen(castle.Object.Position + System.Numerics.Vector3.UnitY));
            Driver.Wait(1);
            Assert.Equal(castle.Period == 0, UIBoxOverlay.HasBox());
        }
    }

    /// <summary>
    /// Reads what somebody wears in a closeup from animation track 3 of the portrait, with empty
    /// text when nothing plays there. Single fails if the name is missing or occurs twice. The
    /// closeup is hidden again and given a second to go, so the caller finds the map as before.
    /// </summary>
    private string Outfit(string who)
    {
        Closeup.Current!.ShowById("E_Seasonal_Summer_Stage1_Intro.rules");
        var portrait = Closeup.Current.sides.SelectMany(side => side.Holders[0].Children).Single(child => child.Name == who);
        var outfit = portrait.GetComponent<SkeletonRenderer>()!.Current(3)?.Animation ?? "";
        Closeup.Current.Hide(false);
        Driver.Wait(1);
        return outfit;
    }

    private void GoToBeach(int wins)
    {
        // The tutorial is switched off and the wins are set before the beach is entered, so the
        // map is built from them.
        GameConfig.Instance.enableTutor = false;
        BeachScriptSteps.SetWins(wins);
        _player.Tap("BeachActivityEntry/Content/Button");
        PressOn();
    }

    /// <summary>
    /// Hands Settle the home button to treat apart, so the player remains on the beach; tests that
    /// should end at home call Settle without it.
    /// </summary>
    private void PressOn() => _player.Settle(BeachScriptSteps.HomeButton);

    private LevelController Start() => _player.PressIntoLevel(false);

    /// <summary>
    /// Returns the id of the level that was won, by which callers see where the party stood. It
    /// does not wait for what follows the win; PressOn or Settle has to do that.
    /// </summary>
    private int Win()
    {
        var level = Start();
        level.CheatWin();
        return level.level.id;
    }
}
