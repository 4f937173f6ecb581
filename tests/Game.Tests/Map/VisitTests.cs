/*
 * Plays visits to other homes against the running game, with a scripted server in place of the
 * real one. A visit with an empty id can end at a neighbour made up from the player's own data or
 * at a stranger whom the server sends, while an id asks for that friend. The tests start it
 * through Home, let game time pass through the Driver, then look at the map, the labels and the
 * saved user. xUnit builds a new instance for each case, so the game and the server start afresh
 * every time. User and Home read the static state of HomeGame, which belongs to the game that the
 * instance holds.
 */
using Game.Tests.Player;

namespace Game.Tests.Map;

public sealed class VisitTests : IDisposable
{
    private readonly HomeGame _game = new(
        "T_EntranceSweep", "T_EntranceMendCouch", "T_EntranceGreetVisitor",
        "T_EntranceHangPainting", "T_EntranceMeettheNeighbors");

    private readonly ScriptedServer _server = new();

    /// <summary>
    /// Field initialisers run before this body, so the game's world already exists when the
    /// scripted server takes the place of IGameServer, and no test can ask for a visit earlier.
    /// </summary>
    public VisitTests() => _game.World.SetSingle<IGameServer>(_server);

    private static UserModel User => HomeGame.User;

    private static BrumeEnvController Home => HomeGame.Home;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_made_up_neighbour_is_as_far_as_the_player_and_marks_exactly_the_styles_that_the_player_lacks()
    {
        string[] pieces = [.. SkinConfig.Current.GetItemKeys().Where(id => SkinConfig.Current.IsActive(id, User))];

        // A style that is asked for the first time gets its entry; nothing else may change.
        User.GenerateVisit("");
        var before = User.SerializeToJson(UserDataSerializeType.Local).ToString();
        var finds = new HashSet<int>();
        // The neighbours are drawn by chance, so one visit proves little; forty give every
        // possible number of finds a fair chance to turn up.
        for (var i = 0; i < 40; i++)
        {
            var host = User.GenerateVisit("");
            Assert.Equal(User.GetTasks(orvel.game.TaskStatus.Finish), host.GetTasks(orvel.game.TaskStatus.Finish));
            // The mark must agree with the lock in both directions: a style that the player owns
            // is never marked, and one that he lacks is never passed over.
            Assert.All(pieces, id => Assert.Equal(User.IsLockSkin(id, host.GetSkinStatus(id).CurrSkin), host.IsNoticeSkin(id)));
            Assert.Contains(pieces, id => host.GetSkinStatus(id).CurrSkin != User.GetSkinStatus(id).CurrSkin);
            Assert.InRange(host.GetDataModel<WishingTreeModel>()!.GetVisitsNum(WishingTreeModel.WishTreeType.House), 10, 20);
            finds.Add(pieces.Count(host.IsNoticeSkin));
        }

        // This asks two things of the forty visits: none had more than two finds, and each of the
        // numbers 0, 1 and 2 came up at least once.
        Assert.Equal([0, 1, 2], finds.Order());
        // The key joins a piece and a style number. It fixes the find, so this one piece is marked
        // and no other is added by chance.
        Assert.Equal(["EntrancePainting"], pieces.Where(User.GenerateVisit("EntrancePainting_4").IsNoticeSkin));
        Assert.Equal(before, User.SerializeToJson(UserDataSerializeType.Local).ToString());
    }

    [Theory]
    [InlineData(MapType.House)]
    [InlineData(MapType.Island)]
    public void Whoever_visits_somebody_every_day_still_finds_styles_in_the_fourth_week(MapType start)
    {
        const int Players = 40;
        // With all tasks finished no piece is held back by the story, so a shortage of styles can
        // come from the finding alone.
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);

        // The castles' own styles came in an earlier round, so all prizes draw on the neighbours.
        SystemAwardItem[][] castles = [.. Enumerable.Range(0, 3).Select(BeachActivityConfig.Current.GetAwards)];
        foreach (var castle in castles) User.GetAward(castle);
        var all = User.GetStylesToFind().Count();
        // Kept as text because every round below changes the one shared User. Parsing it anew
        // gives each of the forty players the same start, with the castles' awards already taken.
        var untouched = User.SerializeToJson(UserDataSerializeType.Local).ToString();
        var happy = 0;
        for (var player = 0; player < Players; player++)
        {
            User.DeserializeFromJson(CustomJSON.Deserialize(untouched, false)!, UserDataDeserializeType.Local);
            User.CurrentMap = start;
            // Guards the reset: if the finds of the last player survived the loading, the later
            // players would run dry too early and the result would mean nothing.
            Assert.Equal(all, User.GetStylesToFind().Count());
            var lastWeek = 0;
            for (var day = 1; day <= 28; day++)
            {
                // As the neighbours' tab advises.
                if (!User.GetStylesToFind().Any(User.IsOnThisMap))
                    User.CurrentMap = User.CurrentMap == MapType.House ? MapType.Island : MapType.House;
                var host = User.GenerateVisit("");
                foreach (var id in SkinConfig.Current.GetItemKeys().Where(host.IsNoticeSkin))
                {
                    var style = SkinConfig.Current.GetItem(id, host.GetSkinStatus(id).CurrSkin)!;
                    Assert.True(User.IsOnThisMap(style));
                    User.GetSkinStatus(id).UnlockSkin(style.index, TrackGotSource.Visit, true);
                    // Days 22 to 28 are the fourth week. A find counts here even if it is the only
                    // one of that week.
                    if (day > 21) lastWeek++;
                }

                // He wins every event of the calendar.
                var run = new BeachActivityUserModel().prizeStyles;
                // Days 14 and 23 pay the first two castles, day 28 pays all three, and on other
                // days Take(0) leaves the loop empty.
                var prizes = day switch { 14 or 23 => 2, 28 => 3, _ => 0 };
                foreach (var castle in castles.Take(prizes)) User.GetAward(run.Pay(castle));
            }

            if (lastWeek > 0) happy++;
        }

        // Some 19 of 20 do. Whatever draws by chance before this deals other neighbours, and must not turn it red.
        Assert.InRange(happy, Players * 8 / 10, Players);
    }

    [Fact]
    public void A_strangers_home_comes_from_the_server_and_leaves_nothing_behind_but_what_was_found()
    {
        var couch = HomeGame.Map.GetMapEnviromentObject("EntranceCouch")!;
        // Keeps just the renderers that are on now. One that is off at home as well would fail the
        // check after the return, where all of these must be on again.
        var people =
            HomeGame.Map.GetMapCharactorObject("C1")!.Object.GetComponentsInChildren<Renderer>()
                .Where(one => one.Enabled).ToList();
        // The second call comes before the first has been answered, and the two must still run and
        // end as a single visit.
        Home.StartVisit("");
        Home.StartVisit("");
        // The values differ from the player's own, so a leak would show: 9 cash against initCash,
        // couch style 4 against 1. The door's 77 must not lead to a complaint either.
        _server.Answer("""
            "vid":"ann","vfbName":"Ann","dataVersion":8,"cash":9,"objNames":{"C4":"Biscuit"},
              "tasks":{"T_EntranceMendCouch":{"status":3}},
            "skins":{"EntranceCouch":{"currSkin":4},"EntranceDoor":{"currSkin":77}}
            """);
        Assert.True(_game.Driver.Until("addFriendButton", 4));
        _game.Driver.Wait(1);
        Assert.Equal((VisitFriendType.ServerRandom, 4), (Home.VisitFriendType, couch.CurrentSkinIndex));
        Assert.Equal("Ann", _game.Driver.Find("userName").GetComponent<Label>()!.Text);
        Assert.DoesNotContain(people, one => one.Enabled);
        Assert.NotNull(HomeGame.Map.Object.GetComponentInChildren<VisitHost>());
        var bubble = couch.Object.Bubble<NoticeBubble>()!;
        // The text of this key holds the pet's name, and during the visit it has to be the host's
        // name for C4 from objNames.
        bubble.Speak(0, "album.C4.name", false, false);
        Assert.Equal("Biscuit", bubble.text.Text);

        // Five finds are announced and four items may stand in the panel, so the list has to stop
        // growing.
        for (var i = 0; i < 5; i++) EventManager.ExecuteEvent(MapUIVisit.FoundUnlockSkinEvent, "EntranceCouch");
        Assert.Equal(4, _game.Driver.Find("MapUIVisit").GetComponentsInChildren<MapVisitUnlockSkinItem>().Count);
        _game.Driver.Tap("addFriendButton");
        _game.Driver.Tap("BackButton");
        // The tap on the button already leaves the visit; finishing once more on top of it must do
        // no harm.
        Home.FinishedVisit();
        _game.Driver.Wait(4);
        Assert.Equal(
            (BrumeEnvStatus.Normal, false, 1, CommonConfig.initCash),
            (Home.Status, Home.IsVisitAction, couch.CurrentSkinIndex, User.Cash));
        Assert.DoesNotContain(people, one => !one.Enabled);
        Assert.Null(HomeGame.Map.Object.GetComponentInChildren<VisitHost>());
        // The one thing that stays is the found style, which is the 4 that the host's couch wore,
        // together with the achievement for it.
        Assert.True(
            User.GetSkinStatus("EntranceCouch").IsNewUnlockSkin(4) && LocalAchievements.IsCompleted(PlatformSocial.FoundStyle));
        // Answer hands back the request that it answers. Here that is the one from
        // addFriendButton, which must carry the vid of the host.
        Assert.Equal("ann", _server.Answer().GetString("stranger", ""));
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void A_cup_that_somebody_has_put_down_is_not_at_the_neighbours()
    {
        // The cutscene leaves a cup on the player's own map. It belongs to his home, so it has to
        // vanish for the visit and return after it.
        CutsceneManager.Current!.Play("TobitMeasuresTheStep", CutsceneStartType.Point, false);
        _game.Driver.Wait(4);
        var cup = _game.Driver.Find("TobitMeasuresTheStep/cup").GetComponent<SpriteRenderer>()!;
        Assert.True(cup.Enabled);
        Home.StartVisit("");
        Assert.True(_game.Driver.Until("BackButton", 12));
        Assert.False(cup.Enabled);
        _game.Driver.Tap("BackButton");
        Assert.True(_game.Driver.Until(() => cup.Enabled));
    }

    [Fact]
    public void The_neighbour_stands_neither_behind_an_armchair_nor_behind_its_mark()
    {
        // Fixes the find to the armchair, since a neighbour drawn by chance may have nothing to
        // mark there.
        Home.SetFakeSkinKey("EntranceArmchair_4");
        Home.StartVisit("");
        Assert.True(_game.Driver.Until("BackButton", 12));
        HomeGame.Map.mapCamera.ViewPosition(HomeGame.Map.visitMapCameraViewPoint.TargetView, 0);
        _game.Driver.Wait(1);
        // Either form of the mark will do, but one must be on the screen, or the check below could
        // pass with nothing there to cover him.
        Assert.True(_game.Driver.IsThere("Indicators/EntranceArmchair/Content/NoticeView")
            || _game.Driver.IsThere("Indicators/EntranceArmchair/Content/UnlockNoticeView"));
        var host = HomeGame.Map.Object.GetComponentInChildren<VisitHost>()!.Object;
        // Takes three points up his body, turns them into screen points and asks what a pointer
        // would hit first. Anything but the host himself means that he is covered.
        Assert.All([0.4f, 1.2f, 2], height => Assert.Equal(
            host, _game.World.Pointers.Topmost(Camera.Main!.WorldToScreen(host.Position + new Vector3(0, height, 0)))));
    }

    [Fact]
    public void His_words_leave_free_what_he_points_at_in_a_tall_window_too()
    {
        // The window turns tall before the visit begins, so the camera and the bubble are laid out
        // for this shape from the start.
        _game.World.Screen.Resize(720, 1280);
        Home.SetFakeSkinKey("EntrancePainting_4");
        Home.StartVisit("");
        Assert.True(_game.Driver.Until("BackButton", 12));
        HomeGame.Map.mapCamera.ViewViewPoint(HomeGame.Map.visitMapCameraViewPoint);
        _game.Driver.Wait(2);
        // Single also fails if he says nothing or has two bubbles, so the check below can't pass
        // for want of a bubble.
        var bubble = HomeGame.Map.Object.GetComponentInChildren<VisitHost>()!.headRoot.BubblesOver().Single();
        var mark = HomeGame.Map.Indicators["EntrancePainting"].Object.Position;
        Assert.All([0.2f, 0.7f, 1.2f], height => Assert.False(bubble.Hides(mark + new Vector3(0, height, 0))));
    }

    [Fact]
    public void The_neighbour_says_whether_there_is_anything_to_find_and_when_it_has_all_been_found()
    {
        Home.SetFakeSkinKey("EntranceCouch_4");
        Assert.StartsWith("visit.news.", Heard());
        EventManager.ExecuteEvent(MapUIVisit.FoundUnlockSkinEvent, "EntranceCouch");
        _game.Driver.Wait(3);
        // The couch was the one find, so a single event is enough to bring the words about
        // everything being found.
        Assert.StartsWith("visit.allFound.", Said());
        _game.Driver.Tap("BackButton");
        _game.Driver.Wait(4);

        // ToList takes the finds before the loop starts, because each unlocking changes what
        // GetStylesToFind has to offer.
        foreach (var find in User.GetStylesToFind().ToList())
            User.GetSkinStatus(find.id).UnlockSkin(find.index, TrackGotSource.Visit, true);
        Assert.StartsWith("visit.noNews.", Heard());
        _game.Driver.Wait(5);
        // With nothing to find he goes on to talk about a piece of his own, after his first words
        // have had their time.
        Assert.StartsWith("visit.own.Entrance", Said());

        string Heard()
        {
            Home.StartVisit("");
            Assert.True(_game.Driver.Until("BackButton", 12));
            _game.Driver.Wait(2);
            return Said();
        }

        static string Said()
        {
            var text = HomeGame.Map.Object.GetComponentInChildren<VisitHost>()!.headRoot.Bubble<SpeechBubble>()!.text.Text;
            // Looks up the key from the text shown, so the tests hold on to the kind of remark and
            // not to its wording. Single fails if no key has this text or if two share it.
            return LangConfig.Current.LangKeys!.Keys.Single(key => LangConfig.Current.GetLangByKey(key) == text);
        }
    }

    /// <summary>
    /// The three cases are no connection, a server that never answers, and an answer whose cash is
    /// no number. All must end in the same box.
    /// </summary>
    [Theory]
    [InlineData(false, null)]
    [InlineData(true, null)]
    [InlineData(true, """ "vid":"ann","cash":"much" """)]
    public void A_friend_who_cannot_be_reached_or_read_ends_in_the_box_about_the_server(bool isConnected, string? answer)
    {
        TimeManager.Instance.IsConnectActive = isConnected;
        Home.StartVisit("ann");
        if (answer != null) _server.Answer(answer);
        // The limit has to outlast the wait for the server that stays silent, which is the slowest
        // of the three cases.
        Assert.True(_game.Driver.Until("NetworkDisconnectivityBox/Content/buttonEnsure", 12));
        // The failed visit must be over and the player on his own map while the box is still open,
        // not just after he closes it.
        Assert.True(!Home.IsVisitAction && HomeGame.Map.IsSelfMap());
        _game.Driver.Wait(1);
        _game.Driver.Tap("NetworkDisconnectivityBox/Content/buttonEnsure");
        _game.Driver.Wait(1);
        Assert.False(UIBoxOverlay.HasBox());
    }

    [Fact]
    public void The_story_robot_comes_back_from_a_visit_and_keeps_its_own_game()
    {
        var copy = User.SerializeToJson(UserDataSerializeType.ServerFull);
        // A cash of 1 tells the server's copy from the player's own game, which has initCash. The
        // last check can thus see which of the two was kept.
        copy.Set("cash", 1);
        Home.StartVisit("");
        Assert.True(_game.Driver.Until("BackButton", 12));
        Assert.False(_game.Driver.IsThere("addFriendButton"), "Who is made up can't become a friend.");
        // The copy arrives in the middle of a visit, so the choice between the games comes up
        // while somebody else's home is on the map.
        UserSyncChooseBox.UpdateCacheServerJS(copy);
        CutsceneSim.StartPlay("SN");
        Assert.True(_game.Driver.Until(() => _game.Driver.IsThere("UserSyncConfirmBox"), 15));
        Assert.True(_game.Driver.Until(() => !_game.Driver.IsThere("UserSyncChooseBox"), 5));
        Assert.Equal((true, CommonConfig.initCash), (HomeGame.Map.IsSelfMap(), User.Cash));
    }

    [Fact]
    public void A_servers_game_that_is_damaged_in_the_middle_costs_the_player_nothing()
    {
        // Gives the player a finished task and a mail to lose. Against an empty game an
        // overwritten state could look the same as a kept one.
        User.GetTaskInfo("T_EntranceSweep").SetStatus(orvel.game.TaskStatus.Finish, false);
        MailManager.current.AddMail(MailData.CreateMailFromServer(CustomJSON.Deserialize("""{"id":"m","type":3}""", false)!));
        var own = User.SerializeToJson(UserDataSerializeType.Local).ToString();
        // The tasks can be read, but the purchase's time can't. A loading that fails there must
        // not leave the first half behind.
        var copy = CustomJSON.Deserialize(
            """{"tasks":{"T_EntrancePaperWalls":{"status":3}},"PurchaseData":[{"time":"x"}]}""", false);
        UserSyncChooseBox.UpdateCacheServerJS(copy);
        UserSyncChooseBox.CanShowUserSyncChooseBox(null);
        _game.Driver.Wait(1);
        var box = _game.World.Scenes.FindComponent<UserSyncChooseBox>()!;
        box.OnServer();
        box.ConfirmChoose();
        // The failure has to be reported once; a silent refusal or a second complaint fails as
        // well.
        Assert.Single(_game.Complaints);
        Assert.Equal(own, User.SerializeToJson(UserDataSerializeType.Local).ToString());
        Assert.True(MailManager.current.HasMail("m"));
    }

    [Fact]
    public void The_tab_counts_new_visitors_once_and_parts_from_a_friend_with_his_mail()
    {
        User.AddFriendModel("ann");
        MailManager.current.AddMail(
            MailData.CreateMailFromServer(CustomJSON.Deserialize("""{"id":"m","fromUid":"ann","type":3}""", false)!));
        // Of 7 visits 4 have been seen, so the tab has to show 3.
        User.currentVisitCount = 7;
        User.lastVisitCount = 4;
        Home.Status = BrumeEnvStatus.Social;
        _game.Driver.Wait(2);
        // The label still reads 3 while the count of new visits is already 0: showing the tab
        // marks them as seen.
        Assert.Equal(("3", 0), (_game.Driver.Find("visitorNew").GetComponent<Label>()!.Text, User.NewVisitCount));
        _game.Driver.Tap("deleteButton");
        _game.Driver.Wait(1);
        _game.Driver.Tap("buttonEnsure");
        _game.Driver.Wait(1);
        Assert.Equal((0, 0), (User.FriendCount, MailManager.current.MailCount));
        // The request is still waiting for its answer here, so friend and mail have gone without
        // the server's consent.
        Assert.Contains("deleteFriends", _server.Waiting, StringComparison.Ordinal);

        // The developers' keys are nobody else's.
        _game.World.Input.Type("ah");
        _game.Driver.Wait(1);
        Assert.Equal((0, BrumeEnvStatus.Social), (User.FriendCount, Home.Status));
    }

    [Fact]
    public void Whoever_comes_back_with_the_last_style_reads_that_rooms_bring_more_as_long_as_they_do()
    {
        SkinItem[] finds = [.. User.GetStylesToFind()];
        // Leaves exactly one style, finds[0], to be found during the visit below.
        foreach (var find in finds[1..]) User.GetSkinStatus(find.id).UnlockSkin(find.index, TrackGotSource.Visit, true);
        Home.Status = BrumeEnvStatus.Social;
        var tab = _game.World.Scenes.FindComponent<MapUISocial>(true)!;
        Assert.Equal("", tab.hint.langKeyTail);

        _game.Driver.Wait(2);
        _game.Driver.Tap("visitNeighbourButton");
        Assert.True(_game.Driver.Until("BackButton", 12));
        User.GetSkinStatus(finds[0].id).UnlockSkin(finds[0].index, TrackGotSource.Visit, true);
        _game.Driver.Tap("BackButton");
        Assert.True(_game.Driver.Until("visitNeighbourButton", 12));
        // Unfinished tasks can still bring styles, so the hint speaks of the present and not of
        // the end.
        Assert.Equal(".soFar", tab.hint.langKeyTail);

        // Finishing all tasks brings in the styles of the remaining rooms. They have to be
        // unlocked too before nothing is left and the hint may change to .all.
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        foreach (var find in User.GetStylesToFind().ToList())
            User.GetSkinStatus(find.id).UnlockSkin(find.index, TrackGotSource.Visit, true);
        tab.Show();
        Assert.Equal(".all", tab.hint.langKeyTail);
    }

    [Fact]
    public void The_list_of_friends_keeps_still_while_a_lesson_points_at_the_visit_button()
    {
        var tab = _game.World.Scenes.FindComponent<MapUISocial>(true)!;
        var lesson = tab.Object.GetComponentInChildren<TutorialedObj>(true)!;
        // The lesson starts before the tab opens, so the tab must heed it while it is being shown.
        // The end of the lesson has to free the list at once, with no wait.
        lesson.Begin();
        Home.Status = BrumeEnvStatus.Social;
        _game.Driver.Wait(2);
        Assert.False(tab.scrollRect.Enabled);
        lesson.End();
        Assert.True(tab.scrollRect.Enabled);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(7, false)]
    public void Lives_go_to_the_ticked_friends_and_the_cover_lifts_whatever_the_answer(int code, bool isSent)
    {
        foreach (var id in (string[])["ann", "bob"]) User.AddFriendModel(id);
        TimeManager.Instance.IsConnectActive = true;
        PopupPanelManager.Current!.ShowSendMessageBox(new(null, null, FriendActionType.Send, "Energy-None"));
        _game.Driver.Wait(1);
        // The friends start out ticked, so this change unticks the first, ann. That leaves bob
        // alone in the request and takes the tick from selectAll.
        _game.Driver.Find("SendAndAskLifeBox").GetComponentInChildren<SendMessageItem>()!.OnSelectChanged();
        Assert.False(_game.Driver.IsThere("selectAll/Tick"));
        _game.Driver.Tap("sendButton");
        Assert.Equal("""["bob"]""", _server.Answer(code: code).Get("receivers")!.ToString());
        // Code 0 marks the gift as sent and 7 does not, but the cover must be gone after both, or
        // the player would be stuck behind it.
        Assert.Equal((isSent, false), (User.GetFriendModel("bob")!.GiftSended, ConnectingServerCanvas.instance!.IsShowing));
    }

    [Fact]
    public void The_lives_box_makes_room_for_the_friends_and_comes_back_from_them()
    {
        User.AddFriendModel("ann");
        PopupPanelManager.Current!.ShowEnergyBox(new(), PopupPanelWayType.Normal);
        _game.Driver.Wait(1);
        _game.Driver.Find("EnergyBox").GetComponent<EnergyBox>()!.OnAskFriends();
        _game.Driver.Wait(1.5);
        // The two boxes take turns: while the friends are asked the lives box is out of sight, and
        // closing the second brings the first back.
        Assert.Equal((false, true), (_game.Driver.IsThere("EnergyBox"), _game.Driver.IsThere("askButton")));

        _game.Driver.Find("SendAndAskLifeBox").GetComponent<SendMessageBox>()!.OnClose();
        _game.Driver.Wait(1.5);
        Assert.Equal((true, false), (_game.Driver.IsThere("EnergyBox"), _game.Driver.IsThere("askButton")));
    }
}
