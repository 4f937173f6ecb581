/*
 * Exercises the task list of the home and what surrounds it: the gift bar, reward boxes, build
 * timers, new-task cards, the album, refunds and the lives box. Each test gets a home of its own
 * from HomeGame, sets the user model directly, and then acts through the driver as a player would,
 * or calls a component where no tap is wanted. Two times are in play: Driver.Wait and World.Step
 * run frames, while setting Clock.UtcNow only moves the date that builds are measured by.
 */
namespace Game.Tests.Map;

/// <summary>The info box, the star gift, and what announces a task.</summary>
public sealed class TaskPanelTests : IDisposable
{
    /// <summary>
    /// With this start the task list holds one open card, T_EntranceGreetVisitor, and several tests
    /// rely on that.
    /// </summary>
    private readonly HomeGame _game = new("T_EntranceSweep", "T_EntranceMendCouch");

    private static UserModel User => HomeGame.User;

    private WorldDriver Driver => _game.Driver;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_finished_task_tells_of_its_dependants_first_and_of_itself_when_the_album_has_it()
    {
        var heard = new List<string>();
        EventManager.RegisterEvent<string>(TaskInfo.NewTaskEvent, task => heard.Add("new"));
        // The album is read while the event is being handled, so "met: True" proves that the
        // character was entered before the event went out, not merely by the end of the call.
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent,
            task => heard.Add($"finished, met: {CharacterInfoUserModel.Current.GetCharacterById("C3")?.NewInfoToCheck}"));
        // The binding hears of other tasks too; only the finished one is recorded, which keeps the
        // expected list short.
        ModelBinder.BindProp(
            nameof(ModelPropKey.UserTask), task => heard.AddRange(task is "T_EntranceGreetVisitor" ? ["changed"] : []));
        User.GetTaskInfo("T_EntranceGreetVisitor").SetStatus(TaskStatus.Finish, true);
        // The two "new" entries are the two tasks that open when this one is finished, and the
        // bound property changes last.
        Assert.Equal(["new", "new", "finished, met: True", "changed"], heard);
    }

    /// <summary>
    /// The first gift costs 3 stars. A count of 2 gives nothing and stays 2, 3 gives the gift and
    /// leaves 0, and 7 gives one gift and leaves 7 - 3 = 4. The slider states occur only where a
    /// task has just been paid.
    /// </summary>
    [Theory]
    [InlineData(2, true, "SliderMoving DelightSliderAndBg Normal", 0, 2)]
    [InlineData(3, true, "HighlightingSlider SliderMoving GiftBoxShake ShowingReward", 1, 0)]
    [InlineData(7, false, "GiftBoxShake ShowingReward", 1, 4)]
    public void The_bar_fills_and_gives_its_gift_once(int counted, bool hasJustPaid, string states, int gifts, int left)
    {
        var coins = User.Cash;
        User.StarInfo.ReduceCount = counted;
        if (hasJustPaid) User.taskLastAndNewState.LastCompleteTask = "T_EntranceMendCouch";
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        var bar = _game.World.Scenes.FindComponent<MapUIGift>()!;
        // Starts with the present state so that the loop needs to add only changes; the comparison
        // skips this first entry.
        List<MapUIGift.State> seen = [bar.state];
        for (var frame = 0; frame < 60 * 7; frame++)
        {
            // The answer is dropped on purpose of the check: being asked in every frame before the
            // reward shows must not disturb the order of states.
            if (gifts > 0 && bar.state != MapUIGift.State.ShowingReward) MapUIInfo.Current!.CanEscape();
            _game.World.Step(1 / 60.0);
            if (bar.state != seen[^1]) seen.Add(bar.state);
        }

        Assert.Equal(states, string.Join(' ', seen.Skip(1)));
        if (gifts > 0) Driver.Tap("continueView");
        Assert.True(Driver.Until("Back/Content"));
        // With no gift the product is zero and the cash must be unchanged. With one gift the cash
        // grows by exactly the first entry of the gift list, and the bar is back in its normal
        // state.
        Assert.Equal((gifts, left, coins + (gifts * TableCoins.Sum("GiftList/0/awards")), MapUIGift.State.Normal),
            (User.StarInfo.GiftIndex, User.StarInfo.ReduceCount, User.Cash, bar.state));
    }

    [Fact]
    public void The_last_star_brings_the_last_gift_which_has_a_mark_at_home_and_leaves_no_empty_bar()
    {
        foreach (var task in TaskConfig.Current.items.Values)
        {
            // A gift that is due is taken before the next payment, so that the index moves along
            // the gift list as it does in a normal game.
            if (User.StarInfo.HasGift) User.StarInfo.GetGift(GiftListConfig.Current.GetItem(User.StarInfo.GiftIndex)!.star);
            User.StarInfo.ReduceStar(task.starCost, UseStarSourceType.Task);
            User.GetTaskInfo(task.id).SetStatus(TaskStatus.Finish, false);
        }

        // However many stars all tasks cost together, the last one opens a gift here.
        User.StarInfo.ReduceCount = GiftListConfig.Current.GetItem(User.StarInfo.GiftIndex)!.star;
        Assert.True(Driver.IsThere("Home/Content/Gift"));
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        Assert.True(Driver.Until("continueView", 9));
        Driver.Tap("continueView");
        Assert.True(Driver.Until("Back/Content"));
        Driver.Wait(1);
        // The gift used up the whole count and no further one follows, so the bar in the list and
        // the mark at home must both be gone.
        Assert.Equal(0, User.StarInfo.ReduceCount);
        Assert.False(Driver.IsThere("MapUIGift/Content"));
        Driver.Tap("Back/Content");
        Driver.Wait(2);
        Assert.False(Driver.IsThere("Home/Content/Gift"));
    }

    [Fact]
    public void A_gift_shows_what_flies_first_then_each_piece_of_furniture_and_holds_nothing_back_afterwards()
    {
        var closed = 0;
        EventManager.RegisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, _ => closed++);
        // The awards are mixed on purpose of the order check: two skins stand among star, diamonds
        // and energy, yet the other four must come out together first and each skin in a box of
        // its own.
        PopupPanelManager.Current!.ShowOpenGiftView(new(
            [new(SysteItemType.Skin, "EntranceCouch_1", 1), new(SysteItemType.Star, null, 1),
                new(SysteItemType.Diamond, null, 5), new(SysteItemType.Diamond, null, 50),
                new(SysteItemType.Skin, "EntranceCouch_2", 1), new(SysteItemType.Energy, null, 2)],
            GiftViewTemplates.DeepLinkAward));
        var batches = new List<string>();
        // Ends when no continue button turns up within 4 seconds. The views are read before the
        // tap, because the tap moves on to the next batch.
        while (Driver.Until("continueView", 4))
        {
            batches.Add(
                string.Join(
                    ' ', Driver.Find("OpenGiftView").GetComponentsInChildren<SystemAwardItemView>()
                        .Select(view => view.awardItem!.type)));
            Driver.Tap("continueView");
        }

        Assert.Equal(["Energy Diamond Diamond Star", "Skin", "Skin"], batches);
        // One closing event for the whole box, not one per batch, and no amount still held back
        // from the diamond counter.
        Assert.Equal((1, 0), (closed, UserInfo.Current!.goldPropertyView.DelayInfo.Count));
        Assert.Empty(_game.Complaints);
    }

    /// <summary>In a long frame all rewards land at once.</summary>
    [Fact]
    public void Rewards_can_be_collected_on_a_slow_machine()
    {
        PopupPanelManager.Current!.ShowOpenGiftView(new(
            [new(SysteItemType.Diamond, null, 60), new(SysteItemType.Star, null, 1)], GiftViewTemplates.DeepLinkAward));
        // Forty steps of a quarter second make 10 seconds in very few frames, so several
        // animations may end within the same step.
        for (var frames = 0; frames < 40; frames++) Driver.World.Step(0.25);
        Assert.True(Driver.CanTap("continueView"));
    }

    [Fact]
    public void A_task_of_another_map_takes_the_player_there_and_is_paid_once()
    {
        HomeGame.Home.ChangeMap(nameof(MapType.Island), null);
        User.StarInfo.Base = 2;
        Driver.Wait(2);
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        Driver.Wait(2);
        // The position is kept because the first tap may take the button away; the second tap must
        // still land on the same point.
        var pay = Driver.Locate("activeButton");
        Driver.Tap(pay);
        Driver.Tap(pay);
        Assert.True(Driver.Until(() => CutsceneManager.Current!.Has("GreetVisitor"), 15));
        // Of two stars one is left, so the double tap paid only once, and the player is back on
        // the map that the task belongs to.
        Assert.Equal((MapType.House, 1), (User.CurrentMap, User.StarInfo.Star));
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Whoever_goes_to_the_island_for_a_task_finds_it_again_after_the_landing()
    {
        // Finishing every task of the house leaves the island task as the one to be paid.
        foreach (var (task, item) in TaskConfig.Current.items)
            if (AreaConfig.Current.GetItem(item.areaId)!.MapType == nameof(MapType.House))
                User.GetTaskInfo(task).SetStatus(TaskStatus.Finish, false);
        User.SetEventIsPlayed("LandOnIsland", false);
        User.StarInfo.Base = 2;
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        Driver.Wait(2);
        const string Pay = "T_IsDoorwayMendJetty/Content/Card/activeButton";
        Driver.Tap(Pay);
        Assert.True(Driver.Until(() => CutsceneManager.IsBlocking));
        // The landing scene blocks the home; skipping it must lead back to the list, where the
        // same card can be found again.
        CutsceneManager.Current!.Get(CutsceneStartType.Block)!.Skip();
        Assert.True(Driver.Until(Pay));
        Assert.Empty(_game.Complaints);
    }

    /// <summary>
    /// The first case clicks at once and pays the price from the table; the second clicks after 120
    /// seconds and pays nothing.
    /// </summary>
    [Theory]
    [InlineData(0, "CommonConf/buildTimeCost/value/0")]
    [InlineData(120, "0")]
    public void A_build_costs_what_it_costs_at_the_click(int secondsLater, string cost)
    {
        var task = User.GetTaskInfo("T_BedroomBuildBed");
        var coins = User.Cash;
        task.SBuildTime = TimeUtil.GetUTCTimestamp(true);
        task.SetStatus(TaskStatus.Build, false);
        PopupPanelManager.Current!.ShowTimeSpeedUpBox(task.Id, PopupPanelWayType.Normal);
        Driver.Wait(2);
        // No frame runs between this jump and the click. A price remembered from the last drawing
        // of the box would therefore be wrong, and the click has to work it out from the clock.
        _game.World.Clock.UtcNow = _game.World.Clock.UtcNow.AddSeconds(secondsLater);
        Driver.Find("buttonSpeedUp").GetComponent<Button>()!.Click();
        Assert.Equal((TaskStatus.Finish, coins - TableCoins.Sum(cost)), (task.Status, User.Cash));
    }

    [Fact]
    public void The_builder_who_works_for_nothing_calls_when_he_is_done_and_a_tap_still_leads_to_his_box()
    {
        var task = User.GetTaskInfo("T_EntranceMendFloor");
        // The start time goes in before the status, so that whatever reacts to the status already
        // finds it.
        task.SBuildTime = TimeUtil.GetUTCTimestamp(true);
        task.SetStatus(TaskStatus.Build, true);
        Driver.Wait(0.1);
        Assert.False(Driver.IsThere("Markers/T_EntranceMendFloor/building/call"));
        // At the start there is no call over the building; 61 seconds later the build is done and
        // the call appears after a few frames.
        _game.World.Clock.UtcNow = _game.World.Clock.UtcNow.AddSeconds(61);
        Driver.Wait(0.1);
        Assert.True(Driver.IsThere("Markers/T_EntranceMendFloor/building/call"));
        Driver.Tap("Markers/T_EntranceMendFloor/building/call/tick");
        Assert.True(Driver.Until("buttonFree"));
    }

    [Fact]
    public void A_double_click_opens_the_list_and_leaves_it_open()
    {
        Driver.Tap("MapUINormal/Content/Home/Content");
        Assert.True(Driver.Until(() => HomeGame.Home.Status == BrumeEnvStatus.Task));
        // The second click goes to a point on the screen instead of a named button, so it meets
        // whatever lies there once the list has opened.
        Driver.Tap("140,940");
        Driver.Wait(2);
        Assert.Equal(BrumeEnvStatus.Task, HomeGame.Home.Status);
    }

    [Fact]
    public void Nothing_else_opens_while_the_list_is_on_its_way()
    {
        Driver.Tap("MapUINormal/Content/Home/Content");
        // Set right after the tap with no frame in between, so the wish for the rating box meets a
        // list that is still on its way. The list must win.
        User.RateStatus.NeedPopUpBox = true;
        Driver.Wait(2);
        Assert.Equal((true, false), (Driver.IsThere("MapUIInfo"), Driver.IsThere("MapUIRatingGame")));
    }

    [Theory]
    [InlineData("Heart/Content/Field", "EnergyBox")]
    [InlineData("Markers/T_EntranceMendFloor/building/call/tick", "TimeSpeedUpBox")]
    public void Nor_does_what_the_player_clicks_in_that_moment(string target, string box)
    {
        // The finished build is needed for the second case, whose target is the builder's call; it
        // does no harm to the first.
        var task = User.GetTaskInfo("T_EntranceMendFloor");
        task.SBuildTime = TimeUtil.GetUTCTimestamp(true);
        task.SetStatus(TaskStatus.Build, true);
        _game.World.Clock.UtcNow = _game.World.Clock.UtcNow.AddSeconds(61);
        Driver.Wait(0.1);
        Driver.Tap("MapUINormal/Content/Home/Content");
        // Follows the tap on the home button without a wait, so both clicks fall before the list
        // is there.
        Driver.Tap(target);
        Driver.Wait(2);
        Assert.Equal((true, false), (Driver.IsThere("MapUIInfo"), Driver.IsThere(box)));
    }

    [Fact]
    public void A_refund_is_paid_once_and_only_by_its_button()
    {
        var stars = User.StarInfo.Star;
        User.TaskUpdate.DeserializeFromJson(CustomJSON.Deserialize("""{"taskStarNum":7}""", false));
        Assert.True(User.TaskUpdate.Show());
        Driver.Wait(1.5);
        // Escape must neither pay nor use up the refund. The box is looked up only afterwards, and
        // one payment is still due from it.
        _game.World.Input.ReleaseKey(Key.Escape);
        Driver.Wait(1);
        var box = _game.World.Scenes.FindComponent<TaskUpdateUI>()!;
        box.ConfirmUpdate();
        box.ConfirmUpdate();
        Driver.Wait(3);
        // Star is read before Show, and Show now returns false because nothing is left to refund.
        // The difference of 7 shows that two confirmations paid once, and the counter holds
        // nothing back.
        Assert.Equal((stars + 7, false, false),
            (User.StarInfo.Star, User.TaskUpdate.Show(), UserInfo.Current!.starPropertyView.HasDelayInfo));
    }

    [Fact]
    public void The_small_panel_offers_the_level_after_the_highest()
    {
        var root = new SceneObject("Small");
        // The label is set before the panel is added to the scene, so the panel has it from its
        // first frame.
        var panel = new MapMain { levelNum = root.AddComponent<Label>() };
        root.AddComponent(panel);
        // After Reset(5) the next level to play is 5; the label and the started level must agree
        // on it.
        User.LevelStatus.Reset(5);
        Driver.Wait(0.1);
        panel.OnPlayClick();
        Driver.Wait(1);
        Assert.Equal(("5", 5), (panel.levelNum.Text, LevelStart.LevelId));
    }

    [Fact]
    public void The_video_card_stands_last_and_leaves_no_gap()
    {
        // The video card is switched on by hand before the list opens, so that the list has to lay
        // it out beside the open task.
        _game.World.Scenes.FindComponent<AdsButtonTask>(true)!.Object.SetActive(true);
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        Driver.Wait(2);
        Assert.True(Driver.CanTap("adsButton") && Driver.Locate("activeButton").X < 900 && Driver.Locate("adsButton").X > 1000);
        EventManager.ExecuteEvent(AdsButtonTaskReward.ADS_BUTTON_HIDE);
        Driver.Wait(0.1);
        // Once the video card has gone, the one card left moves to the middle, at about 960;
        // before that it stood left of 900.
        Assert.InRange(Driver.Locate("activeButton").X, 950, 970);
        Assert.False(Driver.IsThere("adsButton"));
    }

    [Fact]
    public void A_video_card_that_leaves_brings_no_finished_task_back()
    {
        // Makes the list open with the couch as the card being ticked off in the first place. It
        // is gone after 3 seconds, and the new layout that the hide event causes must not bring it
        // back.
        User.taskLastAndNewState.LastCompleteTask = "T_EntranceMendCouch";
        User.taskLastAndNewState.LastCompleteTaskUiIndex = 0;
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        Driver.Wait(3);
        EventManager.ExecuteEvent(AdsButtonTaskReward.ADS_BUTTON_HIDE);
        Driver.Wait(0.1);
        Assert.Equal(
            ["T_EntranceGreetVisitor"],
            _game.World.Scenes.FindComponent<MapUITask>()!.Object.GetComponentsInChildren<MapUITaskItem>()
                .Select(card => card.taskKey));
    }

    [Fact]
    public void A_click_ends_the_ticking_off_and_the_next_one_pays_unless_both_are_a_double_click()
    {
        // Finishing this task opens T_DoorwayPullWeeds, whose card cannot be clicked while the old
        // one is being ticked off.
        User.GetTaskInfo("T_EntranceGreetVisitor").SetStatus(TaskStatus.Finish, false);
        var state = User.taskLastAndNewState;
        state.LastCompleteTask = "T_EntranceGreetVisitor";
        state.LastCompleteTaskUiIndex = 0;
        User.StarInfo.Base = 1;
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        Driver.Wait(0.6);
        Assert.False(Driver.CanTap("T_DoorwayPullWeeds/Content/Card/activeButton"));
        // Cuts the ticking off short. The list must stay open, and the finished card must be gone
        // within 0.05 seconds.
        Driver.Tap("960,900");
        Driver.Wait(0.05);
        Assert.Equal(BrumeEnvStatus.Task, HomeGame.Home.Status);
        Assert.False(Driver.IsThere("Strip/T_EntranceGreetVisitor"));
        // This tap comes 0.05 seconds after the last one, counts as the second half of a double
        // click and costs nothing. After another 0.4 seconds the same tap pays the star.
        Driver.Tap("T_DoorwayPullWeeds/Content/Card/activeButton");
        Assert.Equal(1, User.StarInfo.Star);
        Driver.Wait(0.4);
        Driver.Tap("T_DoorwayPullWeeds/Content/Card/activeButton");
        Assert.Equal((0, TaskStatus.Finish), (User.StarInfo.Star, User.GetTaskInfo("T_DoorwayPullWeeds").Status));
    }

    [Fact]
    public void The_counters_put_no_box_over_the_scene_that_has_just_been_paid()
    {
        User.StarInfo.Base = 1;
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        Driver.Wait(2);
        Driver.Tap("activeButton");
        // Waits until the counter takes clicks again; an earlier tap would have no effect and the
        // test would prove nothing.
        Assert.True(Driver.Until(() => UserInfo.Current!.goldView.Object.GetComponent<Button>()!.IsInteractable));
        Driver.Tap("Gold/Content/Field");
        Assert.True(Driver.Until(() => CutsceneManager.IsBlocking));
        Driver.Wait(1);
        Assert.False(UIBoxOverlay.HasBox());
    }

    [Fact]
    public void A_window_that_is_made_narrow_still_leads_to_every_card()
    {
        // Five tasks side by side are more than the narrow window can show, so the last card can
        // be reached only by dragging.
        string[] tasks = [.. TaskConfig.Current.items.Keys.Skip(2).Take(5)];
        foreach (var task in tasks) User.GetTaskInfo(task).SetStatus(TaskStatus.Active, false);
        _game.World.Screen.Resize(2520, 1080);
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        Driver.Wait(2);
        _game.World.Screen.Resize(720, 1280);
        Driver.Wait(0.5);
        Assert.True(Driver.CanTap(tasks[0] + "/Content/Card/activeButton"));
        // Drags 500 to the left. This works only if the strip has recalculated its scrolling range
        // for the new width.
        _game.Drag(new(600, 640), new(100, 640), 0.5);
        Driver.Wait(1);
        Assert.True(Driver.CanTap(tasks[^1] + "/Content/Card/activeButton"));
    }

    [Fact]
    public void The_box_can_be_left_also_where_it_was_opened_on_another_tab_after_closing()
    {
        // The same box is opened and closed three times in one home, so state left from one tab
        // would show in the next. Escape must lead back to Normal each time.
        foreach (var mode in (BrumeEnvStatus[])[BrumeEnvStatus.Task, BrumeEnvStatus.CharacterInfo, BrumeEnvStatus.Social])
        {
            HomeGame.Home.Status = mode;
            Driver.Wait(1);
            Assert.Equal(mode == BrumeEnvStatus.Social, Driver.IsThere("tabSocial"));
            _game.World.Input.ReleaseKey(Key.Escape);
            Driver.Wait(1);
            Assert.Equal(BrumeEnvStatus.Normal, HomeGame.Home.Status);
        }
    }

    [Fact]
    public void More_new_tasks_than_cards_are_all_shown_after_the_scene_and_none_stays()
    {
        var popup = _game.World.Scenes.FindComponent<NewTaskPopup>()!;
        var cards = popup.Object.GetComponentsInChildren<NewTaskPopupItem>().ToList();
        var tasks = TaskConfig.Current.items.Keys.Take(7).ToList();
        tasks.ForEach(popup.NewTaskComming);
        Driver.Wait(2);
        // The cards wait for a scene: 2 seconds after the tasks came in, none has appeared.
        Assert.All(cards, card => Assert.Equal(NewTaskPopupItem.State.None, card.state));

        CutsceneManager.Current!.Play("CatPurrs", CutsceneStartType.Task, true)!.Skip();
        var shown = new List<string>();
        for (var frame = 0; frame < 60 * 15; frame++)
        {
            _game.World.Step(1 / 60.0);
            var standing = cards.FindAll(card => card.state == NewTaskPopupItem.State.Still);
            // Two cards standing at the same height would cover each other, so the heights must
            // all differ in every frame.
            Assert.Equal(standing.Count, standing.DistinctBy(card => card.rootObject.LocalPosition.Y).Count());
            shown.AddRange(standing.Select(card => card.title.langKeyTail));
        }

        // A card is seen in many frames; Distinct keeps the first sighting, so this also checks
        // that the tasks appear in the order they came in.
        Assert.Equal(tasks, shown.Distinct());
        Assert.All(cards, card => Assert.Equal(NewTaskPopupItem.State.None, card.state));
    }

    /// <summary>
    /// Wide, nearly square and tall windows, since the places of medal and cards depend on the
    /// shape of the screen.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1280, 960)]
    [InlineData(1000, 1100)]
    [InlineData(960, 1280)]
    public void A_medal_covers_none_of_three_new_tasks(int width, int height)
    {
        _game.World.Screen.Resize(width, height);
        var popup = _game.World.Scenes.FindComponent<NewTaskPopup>()!;
        foreach (var task in TaskConfig.Current.items.Keys.Take(3)) popup.NewTaskComming(task);
        PlatformSocial.Instance.TryGotFirstEditerAchievement();
        CutsceneManager.Current!.Play("CatPurrs", CutsceneStartType.Task, true)!.Skip();
        Assert.True(Driver.Until(() => PromptInfo.Current!.prompting, 15));
        // Checked in every frame while the medal is up, because both it and the cards move.
        while (PromptInfo.Current!.prompting)
        {
            var medal = PromptInfo.Current.award.Find("Medal")!.GetUiRect().WorldRect;
            // Hidden cards do not count, and rectangles that merely touch have a cut without width
            // or height and pass.
            Assert.DoesNotContain(
                popup.Object.GetComponentsInChildren<NewTaskPopupItem>(),
                card => card.rootObject.IsActive
                    && medal.Cut(card.rootObject.GetUiRect().WorldRect) is { Width: > 0, Height: > 0 });
            _game.World.Step(1 / 60.0);
        }
    }

    /// <summary>
    /// In the first case the mark alone brings C1 and C4 in with news to check; in the second C3
    /// keeps its checked state. Neither mark is written back.
    /// </summary>
    [Theory]
    [InlineData(
        """{"updateJson": true}""", """{"C1":{"UFF":["C1_1"],"infoChecked":false},"C4":{"UFF":["C4_1"],"infoChecked":false}}""")]
    [InlineData(
        """{"C3": {"infoChecked": true}, "update_event_correct_tag": true}""", """{"C3":{"UFF":[],"infoChecked":true}}""")]
    public void An_old_album_is_set_right_and_written_without_its_marks(string stored, string written)
    {
        var album = CharacterInfoUserModel.Current;
        album.DeserializeFromJson(CustomJSON.Deserialize(stored, false), UserDataDeserializeType.ServerOverride);
        Assert.Equal(written, album.SerializeToJson(UserDataSerializeType.Local)!.ToString());
    }

    /// <summary>
    /// Cash is set to the price plus spare. At 0 the purchase empties the purse and fills 5 lives;
    /// at -1 one diamond is missing and the 5 - 3 = 2 lives remain.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(-1, 2)]
    public void Lives_are_refilled_for_exactly_their_price_and_once(int spare, int lives)
    {
        User.EnergyStatus.ReduceEnergy(3);
        User.ReduceCash(User.Cash - CommonConfig.diamondPriceOfFullEnergy - spare, UseCashSourceType.EnergyBuy);
        Driver.Tap("Row/Heart");
        Driver.Wait(1.5);
        var buy = Driver.Locate("buttonBuy");
        Driver.Tap(buy);
        // The second tap at the same point must not buy again.
        Driver.Tap(buy);
        Assert.Equal((lives, spare == 0), (User.EnergyStatus.Energy, User.Cash == 0));
    }

    /// <summary>
    /// Of five lives, losing 4 leaves one and the level box returns; losing 5 leaves none and it
    /// stays closed.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void The_lives_box_leads_back_to_the_level_that_it_was_opened_for_while_a_life_is_left(int lost, bool isBack)
    {
        // Opened and closed first so that LevelStart holds level 3. The lives box gets only the
        // type LevelStart and must lead back to that level.
        PopupPanelManager.Current!.ShowStartBox(3, PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton);
        Driver.Wait(1.5);
        _game.World.Input.ReleaseKey(Key.Escape);
        Driver.Wait(1.5);
        User.EnergyStatus.ReduceEnergy(lost);
        PopupPanelManager.Current.ShowEnergyBox(new(typeof(LevelStart)), PopupPanelWayType.Normal);
        Driver.Wait(1.5);
        _game.World.Input.ReleaseKey(Key.Escape);
        Driver.Wait(1.5);
        Assert.Equal((false, isBack, 3), (Driver.IsThere("EnergyBox"), Driver.IsThere("levelTitle"), LevelStart.LevelId));
    }
}
