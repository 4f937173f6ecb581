/*
 * Plays the toy car race through the screens a player would use, from joining to the prizes and
 * the race after it. EventPlayer holds the running game, and Dispose ends it after each test. Most
 * of the tests begin with Join and then either collect red sweets in a level or write the score
 * straight into Race. Await presses on until a condition holds, Settle lets pending scenes and
 * boxes finish, and Restart begins the program anew, which shows what was stored.
 */
namespace Game.Tests.Events;

public sealed class ToyCarRaceTests : IDisposable
{
    private readonly EventPlayer _player = new(ActivityType.ToyCarEvent);

    /// <summary>
    /// Looked up afresh at each use, because a restart or the next race may put another model in
    /// place of one that was kept.
    /// </summary>
    private static ToyCarRacingActivityUserModel Race => ToyCarRacingActivityController.Current!.GetUserModel();

    private static int Coins => EventPlayer.User.Cash;

    /// <summary>What the cup may hold.</summary>
    private static IEnumerable<int> CupCoins => ToyCarActivityConfig.Current.TeamAwards.Select(TableCoins.In);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_won_level_counts_with_its_bonus_and_the_presents_follow_one_by_one()
    {
        Join();
        // Join picks car 2 and then car 4, so the last choice stands and two choices were counted.
        Assert.Equal((4, 2), (Race.carId, Race.teamSelectCount));
        // The 99 sweets of a lost level must leave the score at zero.
        _player.StartLevel().levelLog.AddRedElementElimCount(99);
        _player.LoseLevel();
        Assert.Equal(0, Race.score);

        var level = _player.StartLevel();
        level.levelLog.AddRedElementElimCount(500);
        level.CheatShowJammingWin();
        // Waits for the exact 500 before the bonus is added. Were both counted in one step, this
        // state would not be seen and the wait would fail.
        _player.Await(() => Race.score == 500);
        _player.Settle();
        Assert.True(Race.score > 500, "The bonus clears red sweets.");
        Assert.Equal(level.levelLog.redElementCountForCarEvent, Race.score);
        Assert.Equal([2, 2, 0, 0], Race.awardsGotLog);
    }

    [Fact]
    public void The_car_shows_a_gain_on_the_first_way_home_only()
    {
        Join();
        var level = _player.StartLevel();
        level.levelLog.AddRedElementElimCount(50);
        level.CheatWin();
        _player.Await(() =>
        {
            // Several buttons can lead home, depending on what is on show, so the first one that
            // can be tapped is pressed in each round.
            if (HomeScriptSteps.WaysOn.FirstOrDefault(_player.Driver.CanTap) is { } button) _player.Driver.Tap(button);
            return IsCarDriving();
        });
        // Enters the map a second time; the gain was already shown, so the car must stay still for
        // the whole wait.
        GameManager.Instance.GotoMapScene();
        Assert.False(_player.Driver.Until(IsCarDriving, 12));

        static bool IsCarDriving() =>
            !GameManager.Instance.IsChangingScene && ToyCarRacingActivityEntry.Instance is { isPlayingAnim: true };
    }

    [Fact]
    public void No_box_or_medal_comes_before_the_card_has_told_how_far_the_car_has_driven()
    {
        Join();
        // Makes a medal due beside the present, so that both could push ahead of the card.
        PlatformSocial.Instance.TryGotSwitchColorAndColorAchievement();
        var level = _player.StartLevel();
        level.levelLog.AddRedElementElimCount(130);
        level.CheatWin();
        var told = "";
        _player.Await(() =>
        {
            // Keeps the last text seen, since the card may be gone by the time a box or medal
            // turns up.
            told = _player.World.Scenes.FindComponent<GainTrip>()?.Count.Text ?? told;
            // Has to be asked before anything is tapped, or the tap could clear away the very box
            // that ends the wait.
            if (PromptInfo.Current!.prompting || _player.Driver.CanTap("continueView")) return true;
            if (HomeScriptSteps.WaysOn.FirstOrDefault(_player.Driver.CanTap) is { } button) _player.Driver.Tap(button);
            return false;
        });
        Assert.Equal("130/100", told);
    }

    [Fact]
    public void A_car_takes_the_play_button_from_an_event_that_began_before()
    {
        // Starting one second before the race makes the ducks the older event, which holds the
        // button until the player joins the race.
        SampleEvent.Run<FindDucksActivityController>(ActivityType.DailyEvent_Ducks).GetUserModel().startTime = Race.startTime - 1;
        _player.ComeHome();
        Assert.Equal((true, false), (Decorates<FindDucksActivityLvBtnDeco>(), Decorates<ToyCarRacingActivityLvBtnDeco>()));
        Join();
        Assert.Equal((false, true), (Decorates<FindDucksActivityLvBtnDeco>(), Decorates<ToyCarRacingActivityLvBtnDeco>()));

        bool Decorates<T>() => _player.Driver.IsThere(typeof(T).Name);
    }

    /// <summary>
    /// The step grows with the span: 0 to 116 is marked in fifties, 138 to 143 in twos, and 60 to
    /// 5143 in two thousands. A mark may fall on the lowest score itself, as 0 and 138 do.
    /// </summary>
    [Theory]
    [InlineData(0, 116, new[] { 0, 50, 100 })]
    [InlineData(138, 143, new[] { 138, 140, 142 })]
    [InlineData(60, 5143, new[] { 2000, 4000 })]
    public void The_track_is_marked_with_round_scores(int lowest, int highest, int[] marks) =>
        Assert.Equal(marks, ToyCarRacingActivityMainUI.MarksBetween(lowest, highest));

    [Fact]
    public void Scores_are_written_as_the_player_writes_numbers()
    {
        Join();
        Race.score = 2685;
        PopupPanelManager.Current!.ShowToyCarRacingActivityMainUI();
        _player.Driver.Wait(2);
        var box = _player.World.Scenes.FindComponent<ToyCarRacingActivityMainUI>()!.Object;
        var texts = box.GetComponentsInChildren<Label>().Select(label => label.Text).ToList();
        Assert.Contains("2,685", texts);
        // Catches a score left ungrouped anywhere in the box: four or more characters that are
        // digits throughout.
        Assert.DoesNotContain(texts, text => text.Length > 3 && text.All(char.IsDigit));
    }

    [Fact]
    public void The_style_of_the_last_present_is_promised_until_that_is_opened()
    {
        Join();
        Race.score = 700;
        // A score that is set directly earns no presents by itself, so the log is brought up to
        // date by hand.
        Race.UpdatePersonalAwardsLog();
        PopupPanelManager.Current!.ShowToyCarRacingActivityMainUI();
        _player.Await(() => _player.Driver.IsThere("StylePromise"));
        while (Race.awardsGotLog[2] == 1) _player.Tap("continueView");
        Assert.False(_player.Driver.IsThere("StylePromise"));
    }

    [Fact]
    public void What_was_earned_at_the_last_moment_is_paid_once_though_the_program_ends_in_the_closing_scene()
    {
        Join();
        var coins = Coins;
        Race.score = 99999;
        Race.UpdatePersonalAwardsLog();
        _player.Restart(24 * 20);
        // Stops as soon as the closing scene counts as finished, so that the restart below falls
        // before the rest of the ending was played. The limit of 200 rounds keeps a stuck scene
        // from hanging the test.
        for (var press = 0; press < 200 && !Race.isCloseCutsceneFinished; press++)
        {
            if (HomeScriptSteps.WaysOn.FirstOrDefault(_player.Driver.CanTap) is { } button) _player.Driver.Tap(button);
            _player.Driver.Wait(0.3);
        }

        var milestones = Race.personalAwardConfs.Sum(static milestone => TableCoins.In(milestone.awards));
        var prizes = Coins - coins;
        // The presents earned on the way are paid together with the cup, so their sum is taken off
        // before the rest is compared with what a cup may hold.
        Assert.Contains(prizes - milestones, CupCoins);

        _player.Restart();
        _player.PressOnToGift();
        _player.Settle();
        // A second restart would pay again if the first payment had not been stored.
        _player.Restart();
        _player.Settle();
        Assert.Equal(coins + prizes, Coins);
        Assert.Null(ToyCarRacingActivityMapController.Instance);
    }

    [Fact]
    public void The_rivals_drive_on_while_a_player_who_leads_stays_away()
    {
        Join();
        // The rivals need scores before the highest is taken, as Max fails on an empty list of
        // numbers.
        Race.RefreshNPCs();
        var coins = Coins;
        Race.score = Race.npcs.Max(npc => npc.score) + 1;
        _player.Restart(24 * 7);
        _player.Settle();
        // No coins were gained, so the lead of a single point did not last and no cup was won.
        Assert.Equal((true, coins), (Race.isCloseCutsceneFinished, Coins));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(99999, true)]
    public void The_next_race_waits_for_the_end_of_the_last_whether_that_was_won_or_lost(int score, bool isWon)
    {
        Join();
        var coins = Coins;
        var id = ToyCarRacingActivityController.Current!.GetConfig().Id;
        Race.score = score;
        _player.Pass(24 * EventCalendar.RotaDays);
        GameManager.Instance.GotoMapScene();
        _player.Await(() => Race.isCloseCutsceneFinished && GameManager.Instance.IsActiveMapScene());
        _player.Driver.Wait(1);
        // The closing scene is over, yet the race must still have its place on the map when the
        // next one takes over.
        Assert.NotNull(ToyCarRacingActivityMapController.Instance);
        _player.Settle();
        // The personal log was not updated here, so a win brings the coins of a cup alone and a
        // defeat brings none.
        Assert.Contains(Coins - coins, isWon ? CupCoins : [0]);
        Assert.NotEqual(id, ToyCarRacingActivityController.Current.GetConfig().Id);
        Assert.Equal((true, 0, 0), (Race.isOpenCutsceneFinished, Race.carId, Race.score));
        Assert.Equal(Vector3.One, ToyCarRacingActivityMapController.Instance!.Object.LocalScale);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Giving_up_after_a_move_asks_once_more(bool fromSelect)
    {
        Join();
        var level = _player.PressIntoLevel(fromSelect);
        // The second question is asked only after a move, so one is made before the first attempt
        // to leave.
        RobotPlayer.DoThoughtfulMove(level, RobotSkill.Careful);
        _player.Driver.Wait(1);
        _player.Await(() => level.IsOperatable(true));
        level.levelLog.AddRedElementElimCount(700);
        Assert.Contains($"{level.levelLog.redElementCountForCarEvent}", level.TellPriceOfClosing());
        // Escape and the button to keep playing must both lead back into the level, which the next
        // round checks first. Giving up ends it and therefore comes last.
        foreach (var answer in (string[])["Escape", "buttonKeepPlaying", "buttonGiveUp"])
        {
            Assert.True(level.IsOperatable(true));
            // The two ways in have their own dialogs for leaving, with differently named buttons,
            // but share the question that follows.
            if (fromSelect) UI_Manager.Instance.OpenPopUp<SceneObject>(PopUp_QiutGame.NAME);
            else level.UserChoseQuitLevel();
            _player.Tap(fromSelect ? "btnExit" : "buttonQuit");
            _player.Driver.Wait(1);
            if (answer == "Escape") _player.EscapeFrom("buttonGiveUp");
            else _player.Tap(answer);
            _player.Driver.Wait(1);
        }

        _player.Await(() => _player.Driver.CanTap("buttonRetry"));
    }

    /// <summary>
    /// Taps the way from the map into the race in the order the boxes appear; each button is on
    /// show only after the one before it. Two cars are picked on purpose, to have a change of mind
    /// counted.
    /// </summary>
    private void Join()
    {
        foreach (var button in (string[])["ToyCarRacingActivityEntry/Content/Button",
            "buttonJoin", "buttonCar2", "buttonCar4", "joinBtn", "buttonStart", "buttonClose"])
            _player.Tap(button);
        _player.Settle();
    }
}
