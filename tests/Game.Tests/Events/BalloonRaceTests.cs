/*
 * Plays the balloon race through the running game and checks what is counted, paid and shown. A
 * test usually puts pieces into bombCache, then comes home, restarts or lets time pass through the
 * EventPlayer, and finally compares the user model, the coins and the objects on screen. The cache
 * has to be filled before the step that takes it over. Many tests stop at hasGotBaseAwards or
 * hasGotRankAwards, which turn true before the chest is opened, and interrupt the game in that
 * gap. Dispose ends the EventPlayer of the test.
 */
namespace Game.Tests.Events;

public sealed class BalloonRaceTests : IDisposable
{
    private readonly EventPlayer _player = new(ActivityType.DailyEvent_Balloon_A);

    /// <summary>
    /// Looked up at each use instead of being kept in a field, so no test goes on with a controller
    /// from before a restart. The same holds for Race, which is reached through it.
    /// </summary>
    private static BalloonActivityController Controller => BalloonActivityController.Current!;

    private static BalloonActivityUserModel Race => Controller.GetUserModel();

    private static int Coins => EventPlayer.User.Cash;

    /// <summary>What the first chest may hold.</summary>
    private static IEnumerable<int> ChestCoins => BalloonActivityConfig.Current.BaseAwards.Select(TableCoins.In);

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// ExitScene leaves a won level without passing the map, so the second level starts while the
    /// first win has not been brought home. The lost level gets one piece of its own, which would
    /// make bombCount total + 1 if losses counted.
    /// </summary>
    [Fact]
    public void Two_wins_without_coming_home_both_count_and_a_loss_does_not()
    {
        var total = 0;
        for (var win = 0; win < 2; win++)
        {
            var level = _player.StartLevel();
            level.CheatShowJammingWin();
            // The pieces of the level are read once continueWord can be tapped, when the win has
            // played out; 120 replaces the usual patience of Await.
            _player.Await(() => _player.Driver.CanTap("continueWord"), 120);
            total += level.levelLog.bombGenerateCountForEventC;
            GameManager.Instance.ExitScene();
        }

        _player.StartLevel().levelLog.AddOneBombForEventC();
        _player.LoseLevel();
        // Guards the next comparison against passing on nothing: two wins have to yield at least
        // six pieces.
        Assert.InRange(total, 6, 999);
        Assert.Equal((total, false), (Race.bombCount, Controller.IsPaused()));
    }

    [Fact]
    public void Nobody_is_taken_for_somebody_else()
    {
        // A rival is known by fbID, or by defaultHeadIconID where fbID is empty. The set drops
        // repeated faces, so two rivals who look alike bring the count below 24.
        var faces = Race.npcs.Select(npc => npc.fbID.Length > 0 ? npc.fbID : npc.defaultHeadIconID).ToHashSet();
        Assert.Equal((24, 24), (faces.Count, Race.npcs.Select(npc => npc.name).Distinct().Count()));
        Assert.DoesNotContain($"{EventPlayer.User.AvatarId}", faces);
        // Faces that begin with P name pictures, which have to load from the path template once
        // the name replaces {0}.
        Assert.All(faces.Where(face => face.StartsWith('P')), face =>
            Assert.NotNull(EventParts.LoadPicture(ActivityController.FB_HEAD_PIC_PATH_TEMPLETE.Replace("{0}", face))));
    }

    [Fact]
    public void The_prize_is_shown_to_a_mouse_that_goes_there_and_not_to_one_that_rested_there()
    {
        Show();
        // The place is measured while the panel is open, because the pointer has to be put there
        // after it has closed.
        var prize = _player.Driver.Locate("StylePromise/PresentHint");
        _player.Tap("CloseButton");
        _player.Driver.Wait(3);
        // With the panel closed, this leaves the pointer resting where the prize will appear.
        // Opening the panel under it must not bring up the bubble, while a move of two units
        // afterwards must.
        _player.World.Input.TouchMove(0, prize);
        Show();
        Assert.Null(Bubble());
        _player.World.Input.TouchMove(0, prize + new Vector2(2, 0));
        _player.Driver.Wait(0.2);
        Assert.NotNull(Bubble());

        void Show()
        {
            PopupPanelManager.Current!.ShowBalloonActivityMainUI(false);
            _player.Driver.Wait(3);
        }

        SceneObject? Bubble() => _player.World.Scenes.Find("/UI/Effect/PresentBubble");
    }

    /// <summary>
    /// Each case interrupts the payment at a different moment, yet all end alike: one chest paid,
    /// period 2, and the 34 pieces kept.
    /// </summary>
    [Theory]
    [InlineData("watches")]
    [InlineData("leaves while it rattles")]
    [InlineData("is ended while it rattles")]
    [InlineData("is ended twice before coming home")]
    public void The_first_chest_is_paid_once_if_the_player(string does)
    {
        var coins = Coins;
        Race.bombCache = 34;
        if (does == "is ended twice before coming home")
        {
            // Here the pieces are taken over on entering a level, and the game then ends twice
            // before the map is reached, so the chest is still owed when Settle runs.
            Controller.OnEnteredLevelScene();
            _player.Restart();
            Controller.OnPrepareQuitGame();
            _player.Restart();
        }
        else
        {
            GameManager.Instance.GotoMapScene();
            // The award is already booked here but the chest is not open yet; the two
            // interruptions below depend on this moment.
            _player.Await(() => Race.hasGotBaseAwards);
            if (does == "leaves while it rattles") _player.LoseLevel();
            if (does == "is ended while it rattles")
            {
                _player.Restart();
                _player.PressOnToGift();
            }
        }

        _player.Settle();
        // The content is one of several possible ones, so the gain is looked up among them instead
        // of being compared with one number.
        Assert.Contains(Coins - coins, ChestCoins);
        Assert.Equal((2, 34, false), (Race.period, Race.bombCount, Controller.IsPaused()));
    }

    [Fact]
    public void Nobody_begins_to_talk_under_the_card_that_shows_a_gain()
    {
        Race.bombCache = 10;
        GameManager.Instance.GotoMapScene();
        // Without this wait the loop below could end before the card has appeared, and the test
        // would have checked nobody.
        _player.Await(() => _player.World.Scenes.FindComponent<GainTrip>() != null);
        while (_player.World.Scenes.FindComponent<GainTrip>() != null)
        {
            Assert.DoesNotContain(MapManager.Current!.People, each => _player.World.Single<Chat>().MaySpeak(each.Value));
            _player.Driver.Wait(0.2);
        }
    }

    [Fact]
    public void A_medal_waits_until_the_card_that_shows_a_gain_has_gone_and_the_chest_is_open()
    {
        Race.bombCache = 34;
        // The medal is earned before the way home, so that it competes with the card and the chest
        // for the same moment.
        PlatformSocial.Instance.TryGotSwitchColorAndColorAchievement();
        GameManager.Instance.GotoMapScene();
        _player.Await(() => _player.World.Scenes.FindComponent<GainTrip>() != null);
        // Stops at whichever comes first, medal or chest. The next line then demands that it was
        // the chest and that the card had gone by then.
        _player.Await(() => PromptInfo.Current!.prompting || _player.Driver.CanTap("continueView"));
        Assert.Equal((false, null), (PromptInfo.Current!.prompting, _player.World.Scenes.FindComponent<GainTrip>()));
        _player.Settle();
        _player.Await(() => PromptInfo.Current!.prompting);
    }

    /// <summary>
    /// The second win brings either nothing or ten pieces. The chest must wait in both cases, but a
    /// card for the gain is expected just with the ten.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void A_chest_filled_on_the_garden_path_waits_for_a_second_win_and_keeps_its_coins_until_it_opens(int second)
    {
        Race.bombCache = 34;
        // Entering the level handles the first 34 pieces without a visit to the map; after that
        // the cache is overwritten with what the second win brought.
        Controller.OnEnteredLevelScene();
        Race.bombCache = second;
        PlatformSocial.Instance.TryGotSwitchColorAndColorAchievement();
        GameManager.Instance.GotoMapScene();
        var isGainShown = false;
        // The condition is also the check: its assertions run at every poll until the chest can be
        // tapped. Before the award it notes whether the card was seen; after it, DelayInfo must
        // hold the coins back from the counter.
        _player.Await(() =>
        {
            Assert.False(PromptInfo.Current!.prompting);
            if (Race.hasGotBaseAwards) Assert.NotEmpty(UserInfo.Current!.goldPropertyView.DelayInfo);
            else isGainShown |= _player.World.Scenes.FindComponent<GainTrip>() != null;
            return _player.Driver.CanTap("continueView");
        });
        Assert.Equal(second > 0, isGainShown);
    }

    [Fact]
    public void The_first_chest_does_not_open_over_what_the_player_has_opened_while_it_rattled()
    {
        Race.bombCache = 34;
        GameManager.Instance.GotoMapScene();
        _player.Await(() => Race.hasGotBaseAwards);
        // Opens another window while the chest rattles. Three seconds later the gift view must
        // still be missing, and it may come once that window is closed.
        _player.Driver.Tap("MapUINormal/Content/Play/Content");
        _player.Driver.Wait(3);
        Assert.False(_player.Driver.IsThere("OpenGiftView"));
        _player.Tap("buttonClose");
        _player.Tap("continueView");
    }

    [Fact]
    public void A_first_chest_that_rattled_while_the_player_sailed_away_opens_once_the_island_can_be_seen()
    {
        Race.bombCache = 34;
        GameManager.Instance.GotoMapScene();
        _player.Await(() => Race.hasGotBaseAwards);
        // Travels to the island behind the loading screen while the chest is rattling.
        LoadingTips.Instance.Show(true, static () => BrumeEnvController.Current!.ChangeMap(nameof(MapType.Island), null));
        _player.Await(() => _player.Driver.IsThere("OpenGiftView"));
        // Checked at the first moment the gift view is there: the journey has to be over and the
        // loading screen gone.
        Assert.Equal((MapType.Island, false), (EventPlayer.User.CurrentMap, LoadingTips.IsInSight));
        _player.Settle();
        Assert.Equal((2, false), (Race.period, Controller.IsPaused()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_coins_of_a_first_chest_stay_out_of_their_counter_until_it_opens_after_a_level_or_a_restart_too(bool restarts)
    {
        Race.bombCache = 34;
        GameManager.Instance.GotoMapScene();
        _player.Await(() => Race.hasGotBaseAwards);
        if (restarts)
        {
            _player.Restart();
            _player.Tap("Btn_Play");
            // After a restart the map is entered through Btn_Play, and it has to be settled before
            // the counter is looked at.
            _player.Await(static () => BrumeEnvController.Current is { IsSettled: true });
        }
        else
        {
            _player.StartLevel();
            GameManager.Instance.GotoMapScene();
        }

        // The coins must be held back at every poll up to the opening, not just at the end. After
        // Settle nothing may be left in DelayInfo, or the counter would stay behind the real sum.
        _player.Await(() =>
        {
            Assert.NotEmpty(UserInfo.Current!.goldPropertyView.DelayInfo);
            return _player.Driver.IsThere("OpenGiftView");
        });
        _player.Settle();
        Assert.Empty(UserInfo.Current!.goldPropertyView.DelayInfo);
    }

    /// <summary>
    /// One win gives 20 + 1 = 21 pieces, which fill no chest and earn nothing. With 99 wins it is
    /// 99 * 20 + 1 = 1981, which brings the first chest and the prize of rank 1.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(99, true)]
    public void The_race_pays_by_rank_and_then_lets_the_next_one_in(int wins, bool isFirst)
    {
        var coins = Coins;
        var id = Controller.GetConfig().Id;
        for (var win = 0; win < wins; win++)
        {
            Race.bombCache = 20;
            Race.OnBombCountChanged();
        }

        // One piece stays in the cache, so that ComeHome has something to bring in.
        Race.bombCache = 1;
        _player.ComeHome();
        // A whole rota later the same event is due again, which is why the id must differ and the
        // counts must be back at zero.
        _player.Pass(24 * EventCalendar.RotaDays);
        _player.ComeHome();
        var prize = TableCoins.Sum("BalloonActivityRankAwards/1/awards");
        Assert.Contains(Coins - coins, isFirst ? ChestCoins.Select(chest => chest + prize) : [0]);
        Assert.NotEqual(id, Controller.GetConfig().Id);
        Assert.Equal((true, 0, 0, 25), (Race.isOpenCutsceneFinished, Race.bombCount, Race.period, Race.rankList.Count));
        Assert.Equal("a", FireBalloon.instance!.skeleton.Skin);
    }

    [Fact]
    public void The_last_chest_comes_again_to_whoever_closed_the_game_over_it_and_is_paid_once()
    {
        Race.bombCache = 2000;
        _player.ComeHome();
        _player.Pass(24 * EventCalendar.RotaDays);
        GameManager.Instance.GotoMapScene();
        _player.Await(() => Race.hasGotRankAwards);
        // Read after the rank award has been booked, so any later difference would be a second
        // payment.
        var coins = Coins;
        _player.Driver.Wait(0.1);
        UserDataFile.Instance.Flush();
        Assert.Equal(coins, UserDataFile.Instance.Load(out _).Cash);
        for (var start = 0; start < 2; start++)
        {
            // Without saving, both starts begin from the file flushed above. The chest has to be
            // shown each time although its coins are already in that file.
            _player.Restart(saves: false);
            _player.PressOnToGift();
            Assert.True(_player.Driver.IsThere("Standing"));
        }

        _player.Settle();
        Assert.Equal((coins, 0), (Coins, Race.bombCount));
    }

    [Fact]
    public void Whoever_closed_the_game_over_the_last_chest_sees_it_before_a_new_event_begins()
    {
        Race.bombCache = 2000;
        _player.ComeHome();
        _player.Pass(24 * 5);
        GameManager.Instance.GotoMapScene();
        _player.Await(() => Race.hasGotRankAwards);
        _player.Restart();
        _player.PressOnToGift();
        Assert.True(_player.Driver.IsThere("Standing"));
        // The model may be null here, which also counts as not triggered.
        Assert.NotEqual(true, ActivityManager.Instance.GetUserModel(ActivityType.DailyEvent_Ducks)?.isOpenCutsceneTriggered);
    }

    [Fact]
    public void The_count_beside_the_board_goes_when_the_time_runs_out_in_the_level()
    {
        // The object is taken while the level runs, so that the same one can be looked at after
        // five days have passed.
        var count = _player.StartLevel().bottomBar!.Standing.Object;
        Assert.True(count.IsActive);
        _player.Pass(24 * 5);
        _player.Driver.Wait(2);
        Assert.False(count.IsActive);
    }

    [Fact]
    public void The_count_beside_the_board_does_not_lead_to_a_rival_who_already_stands_below()
    {
        var now = Race.lastRefreshTime;
        // The rivals hold 50, 60, 70 and so on. The player also has 50 but got them a moment
        // earlier, so he stands above the first rival at index 23. The next one above has 60,
        // hence 61 to pass him.
        var rivals = Race.npcs.Select((_, i) => $$"""{"bombCount":{{50 + (10 * i)}},"lastRefreshTime":{{now}}}""");
        var record = Race.SerializeToJson();
        record.Set("npcData", CustomJSON.Deserialize($"[{string.Join(',', rivals)}]", false));
        foreach (var (key, value) in ((string, long)[])[("bombCount", 50), ("lastBombCount", 50), ("lastGotBombTime", now - 1)])
            record.Set(key, value);
        Race.DeserializeFromJson(record);
        Race.RefreshRankList();
        Assert.Equal((23, 61), (Race.selfRankListItemData.index, Race.BombsForNextRank));
    }

    [Fact]
    public void The_offer_of_moves_saves_no_more_pieces_for_a_race_whose_time_runs_out_over_it()
    {
        EventPlayer.User.EnergyStatus.ReduceEnergy(1);
        _player.StartLevel().levelLog.AddOneBombForEventC();
        LevelScreens.OfferMoves();
        _player.Driver.Wait(2);
        Assert.True(_player.Driver.IsThere("PriceOfClosing/EventGain"));
        // Cuts the race short while the offer is open. The gain has to vanish within two seconds
        // and the text beside it to stand at X 0.
        Race.timeLeft = 1;
        _player.Driver.Wait(2);
        Assert.False(_player.Driver.IsThere("PriceOfClosing/EventGain"));
        Assert.Equal(0, _player.Driver.Find("PriceOfClosing/Text").LocalPosition.X);
    }

    [Fact]
    public void A_list_that_came_by_itself_tells_the_result_when_the_time_runs_out_over_it()
    {
        Race.period = BalloonActivityUserModel.RankRace;
        Race.bombCache = 39;
        Race.OnBombCountChanged();
        PopupPanelManager.Current!.ShowBalloonActivityMainUI(true);
        _player.Await(() => _player.Driver.CanTap("buttonPlayLevel"));
        _player.Pass(24 * 5);
        _player.Await(() => Race.isClosed);
        var list = _player.Driver.Find("rankUI").GetComponent<BalloonActivityRankUI>()!;
        // The 39 pieces leave the player in place 25, the last of the list, and the open list must
        // say so without being opened again.
        Assert.Equal(RaceParts.TellResult(25, false), list.standing.Text);
        Assert.False(_player.Driver.IsThere("MapUIBalloonBox/Flier/Content/Timer") || _player.Driver.IsThere("StylePromise"));
    }

    /// <summary>
    /// Both numbers are indices from 0. A start at 25 lies one beyond the last of the 25 rows, and
    /// a target of 0 is the top.
    /// </summary>
    [Theory]
    [InlineData(20, 4)]
    [InlineData(6, 4)]
    [InlineData(25, 0)]
    public void After_a_climb_every_row_stands_in_its_place(int from, int to)
    {
        var rivals =
            Race.npcs.Select(
                (npc, i) =>
                    $$"""{"defaultHeadIconID":"1","bombCount":{{1000 - (10 * i)}},"lastRefreshTime":{{Race.lastRefreshTime}}}""");
        var record = Race.SerializeToJson();
        record.Set("npcData", CustomJSON.Deserialize($"[{string.Join(',', rivals)}]", false));
        // Rivals have 1000, 990, 980 and so on, so 1005 - 10 * to falls between two of them: for 4
        // it is 965, below the 970 of index 3 and above the 960 of index 4.
        foreach (var (key, value) in ((string, int)[])[("period", 2), ("bombCount", 1005 - (10 * to)),
            ("lastBombCount", 1005), ("lastShownRank", from + 1), ("lastShowIndex", from)])
            record.Set(key, value);
        Race.DeserializeFromJson(record);
        PopupPanelManager.Current!.ShowBalloonActivityMainUI(false);
        _player.Driver.Wait(0.5);
        var list = _player.Driver.Find("rankUI")!.GetComponent<BalloonActivityRankUI>()!;
        // The list cannot be scrolled during the climb; its becoming scrollable again is the sign
        // that the climb is over.
        Assert.False(list.scrollRect.IsVertical);
        _player.Await(() => list.scrollRect.IsVertical);
        _player.Driver.Wait(0.1);

        var rows = list.T_Grid.Object.GetComponentsInChildren<BalloonActivityRankUIItem>()
            .Where(row => row.Object.IsActive).ToList();
        Assert.InRange(rows.Count, 6, 14);
        // Rows are 134 apart, so rank 1 lies at 0 and rank 5 at -536.
        Assert.All(rows, row => Assert.Equal(-134 * (int.Parse(row.rankingNumber.Text) - 1), row.Y, 0.01));
        // The grid moves up once the target is below index 3. For 4 it stands at 134 and the
        // player's row at 4 - 402 = -398; for 0 they stand at 0 and 4.
        Assert.Equal((134 * Math.Max(0, to - 3), 4 - (134 * Math.Min(to, 3)), to + 1),
            (list.T_Grid.AnchoredPosition.Y, list.selfRankItem.Y, Race.lastShownRank));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Declining_more_moves_asks_once_more(bool fromSelect)
    {
        _player.PressIntoLevel(fromSelect);
        for (var i = 0; i < 23; i++) LevelController.Current!.levelLog.AddOneBombForEventC();
        Assert.Contains("23", LevelController.Current!.TellPriceOfClosing());
        LevelScreens.OfferMoves();
        // Escape and buttonKeepPlaying both have to lead back to the offer, since the next round
        // taps its CloseButton again. The last answer gives up, and the level fails.
        foreach (var answer in (string[])["Escape", "buttonKeepPlaying", "buttonGiveUp"])
        {
            _player.Driver.Wait(1);
            _player.Tap("CloseButton");
            _player.Driver.Wait(1);
            if (answer == "Escape") _player.EscapeFrom("buttonGiveUp");
            else _player.Tap(answer);
        }

        _player.Await(() => GameManager.Instance.GameResult == GameResult.Fail);
    }
}
