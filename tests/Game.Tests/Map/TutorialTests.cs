/*
 * Runs small tutorials and built-in guides against a real home and checks that they end cleanly.
 * Register puts a made-up tutorial into the templates, and Manager.Play starts it by name. From
 * then on taps, waiting or Stop bring it to its end. The tests compare the home before, during and
 * after: what a tutorial lifts, hides or blocks must be back when it is over. Later tests cover
 * the event steps of a tutorial, the conditions on the player and the older lessons of
 * TutorManager.
 */
using System.Numerics;

namespace Game.Tests.Map;

/// <summary>Tutorials of the home, made up for the purpose.</summary>
public sealed class TutorialTests : IDisposable
{
    private readonly HomeGame _game = new("T_EntranceSweep", "T_EntranceMendCouch");

    private static TutorialManager Manager => TutorialManager.Current!;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// With a lifter component the target stays where it is and changes its sorting layer; with
    /// null the tutorial takes the object under its own root instead.
    /// </summary>
    [Theory]
    [InlineData("EntranceCouch", typeof(TutorialedObj))]
    [InlineData("EntranceCouch", typeof(TutorialedObjWishingTree))]
    [InlineData("MapUINormal/Content/Editor", typeof(TutorialedObj))]
    [InlineData("MapUINormal/Content/Editor", null)]
    public void What_was_lifted_or_hidden_is_put_back_and_the_next_tutorial_follows(string path, Type? lifter)
    {
        var target = _game.World.Scenes.Find(path)!;
        var hidden = _game.World.Scenes.Find("MapUINormal/Content/Setting")!;
        if (lifter != null) target.AddComponent((Component)Activator.CreateInstance(lifter)!);
        // All that a tutorial may change in one comparable value. Positions are rounded to tenths,
        // so that moving to another parent and back may leave a small rounding error. A target
        // without a sorting group gives an empty string.
        object State() =>
            (target.Parent, target.SiblingIndex, Vector3.Round(target.LocalPosition * 10),
                target.GetComponent<SortingGroup>() is { } group ? $"{group.SortingLayer} {group.Order}" : "", hidden.ActiveSelf);
        // Taken after the lifter was added and before the start, so the lifter itself does not
        // count as a change.
        var before = State();
        Register("7.First",
            () => new()
            {
                _targetPath = path,
                _unvisibleTargetPaths = [hidden.Path],
                clickDelayTime = 1,
                readyTutorialName = "8.Second",
            });
        Register("8.Second", () => new() { autoFinishTimeLength = 1 });

        // The Id is the number before the dot in the name.
        Assert.Equal(7, Manager.Play("7.First")!.Id);
        // Comes before clickDelayTime has passed and must be ignored; the checks after the wait
        // find the tutorial still running.
        _game.Driver.Tap("1000,200");
        _game.Driver.Wait(1);
        Assert.True(!hidden.ActiveSelf && !HomeGame.Home.mapCamera.Operable && !GameManager.Instance.CanShowNoticeBox());
        Assert.True(lifter == null
            ? target.Parent == Manager.Tutorial!.Object
            : target.GetComponent<SortingGroup>()!.SortingLayer == "Tutor");

        // The delay is over, so this tap ends the first tutorial. Without another frame the home
        // is restored and the second, named in readyTutorialName, is running.
        _game.Driver.Tap("1000,200");
        Assert.Equal((before, 8), (State(), Manager.Tutorial!.Id));
        _game.Driver.Wait(1.1);
        // The second ends by itself after 1 second and gives the map back to the player.
        Assert.Equal(("8.Second", true), (Manager.LastTutorialId, HomeGame.Home.mapCamera.Operable));
    }

    [Fact]
    public void A_guide_makes_way_for_a_box_and_gives_up_on_a_button_that_is_not_there()
    {
        Manager.Play(GuideTemplates.Play);
        PopupPanelManager.Current!.ShowAddStarBox();
        _game.Driver.Wait(5);
        _game.Driver.Tap("AddStarBox/Content/CloseButton");
        _game.Driver.Wait(2);
        // The guide is back after the box has closed: its own button takes a tap and the one
        // beside it is still blocked.
        Assert.True(_game.Driver.CanTap("Content/Play/Content") && !_game.Driver.CanTap("Content/Home/Content"));

        PopupPanelManager.Current.ShowAddStarBox();
        // One press closes the box. The other finds no box, and the guide must outlast it as well.
        for (var presses = 0; presses < 2; presses++)
        {
            _game.Driver.Wait(2);
            _game.World.Input.ReleaseKey(Key.Escape);
        }

        _game.Driver.Wait(2);
        Assert.True(_game.Driver.CanTap("Content/Play/Content") && Manager.Tutorial != null);

        Manager.Tutorial!.Stop();
        // The button for this task does not turn up, so the guide has to stop by itself within 4
        // seconds instead of blocking the home.
        Manager.Play(GuideTemplates.Pay("T_EntranceSweep"));
        Assert.True(_game.Driver.Until(() => Manager.Tutorial == null, 4));
    }

    [Fact]
    public void A_guide_to_a_card_stays_while_the_card_takes_no_click()
    {
        const string Couch = "T_EntranceMendCouch";
        HomeGame.User.GetTaskInfo(Couch).SetStatus(orvel.game.TaskStatus.Active, false);
        HomeGame.User.StarInfo.Base = 1;
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        _game.Driver.Wait(0.3);
        // Clicks beside the button just before the guide starts, so that the first tap on the card
        // comes too soon after it and counts as a double click.
        _game.Driver.Tap("960,900");
        Manager.Play(GuideTemplates.Pay(Couch));
        _game.Driver.Wait(0.1);
        // The expected stars after each tap. The first tap is swallowed: the star is still there
        // and the guide stays. The second, 0.4 seconds later, pays, and only then does the guide
        // end.
        foreach (var stars in (int[])[1, 0])
        {
            _game.Driver.Tap(Couch + "/Content/Card/activeButton");
            Assert.Equal((stars, stars > 0), (HomeGame.User.StarInfo.Star, Manager.Tutorial != null));
            _game.Driver.Wait(0.4);
        }
    }

    [Fact]
    public void In_a_tall_window_a_guide_speaks_above_the_card_that_it_shows()
    {
        const string Couch = "T_EntranceMendCouch";
        _game.World.Screen.Resize(720, 1280);
        HomeGame.User.GetTaskInfo(Couch).SetStatus(orvel.game.TaskStatus.Active, false);
        HomeGame.Home.Status = BrumeEnvStatus.Task;
        _game.Driver.Wait(1);
        Manager.Play(GuideTemplates.Pay(Couch));
        _game.Driver.Wait(1);
        var words = _game.Driver.Find("Content/DialogView/Lunetta").GetUiRect().WorldRect;
        // Y is the lower edge of the words and must not lie below the upper edge of the card.
        Assert.True(words.Y >= _game.Driver.Find(Couch + "/Content/Card").GetUiRect().WorldRect.Top);
    }

    [Theory]
    [InlineData(BrumeEnvStatus.Social, "visitNeighbourButton")]
    [InlineData(BrumeEnvStatus.Normal, "BedroomTree")]
    public void What_is_made_to_be_shown_comes_above_the_shade_and_goes_back(BrumeEnvStatus mode, string name)
    {
        foreach (var task in TaskConfig.Current.items.Keys)
        {
            HomeGame.User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        }

        // The statuses above were set without telling the map, so its views are brought up to date
        // here.
        HomeGame.Map.UpdateViews();
        HomeGame.Home.Status = mode;
        _game.Driver.Wait(2);
        // The name may belong to an inner part; what gets lifted is the nearest object above it,
        // or itself, that carries a TutorialedObj.
        var target = _game.World.Scenes.Find(name)!.GetComponentInParent<TutorialedObj>()!.Object;
        Register("7.Shown", () => new() { _targetPath = target.Path, autoFinishTimeLength = 2 });
        List<string> Layers() => [.. target.GetComponentsInChildren<SortingGroup>(true).Select(group => group.SortingLayer)];
        var before = Layers();

        Manager.Play("7.Shown");
        _game.Driver.Wait(1);
        // Every sorting group below the target must move, as one left behind would stay under the
        // shade.
        Assert.Equal(["Tutor"], Layers().Distinct());
        // With the second before it this makes 2.5, past the 2 seconds after which the tutorial
        // ends itself.
        _game.Driver.Wait(1.5);
        Assert.Equal(before, Layers());
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void The_video_card_can_only_be_looked_at_while_it_is_shown()
    {
        var card = _game.World.Scenes.FindComponent<TutorialedObjTaskAds>(true)!;
        // Called directly, without a tutorial around it. While the card is shown it lets no click
        // through to its button.
        card.Begin();
        Assert.False(card.GetComponent<CanvasGroup>()!.CatchesPointer);
        card.End();
        Assert.True(card.GetComponent<CanvasGroup>()!.CatchesPointer);
    }

    [Fact]
    public void Steps_run_when_a_tutorial_starts_and_when_it_stops()
    {
        var coins = HomeGame.User.Cash;
        var mail = _game.World.Scenes.FindComponent<BrumeUIMailBoxEntry>(true)!;
        // The first step adds 5 and the last 2 more, so the condition holds at coins + 5 and fails
        // again at coins + 7.
        Run(new ProjectUserModelAddCashEvent { num = 5 },
            new ProjectUserModelAddCashEvent { num = 2 }, () => HomeGame.User.Cash == coins + 5);
        Run(new ProjectBrumeUIMailBoxEntryAnimEvent { show = true },
            new ProjectBrumeUIMailBoxEntryAnimEvent(), () => mail.state == MapButtonEntry.State.Showing);

        // The panel must be open before the tutorial starts, because the first step only moves
        // within it and the last closes it.
        SkinCustomizePanel.Current!.Show("EntranceCouch", true, SkinCustomizePanelEntry.Task);
        Run(new ProjectSkinCustomizePanelMoveToSkinEvent { skinIndex = 3 },
            new ProjectSkinCustomizePanelCloseEvent(), () => SkinCustomizePanel.Current.IsShow);

        MailManager.current.AddLocalMail("Localmail_Fen");
        MailManager.ShowMailBoxUI();
        Run(new ProjectFakeVisitEvent { skinKey = "EntranceArmchair_4" }, new ProjectCloseMailBoxEvent(), UIBoxOverlay.HasBox);

        // The speed-up box that the last step opens is for a build, so the task has to be in one.
        HomeGame.User.GetTaskInfo("T_EntranceMendFloor").SetStatus(orvel.game.TaskStatus.Build, false);
        Run(new ProjectCloseUpShowEvent { id = "Opening.hello" }, new ProjectTimeSpeedUpShowEvent { id = "T_EntranceMendFloor" },
            () => Closeup.Current!.content.IsActive && !_game.Driver.IsThere("TimeSpeedUpBox"));
        Assert.Empty(_game.Complaints);

        // Builds a tutorial with one step at its start and one at its end. The condition must hold
        // after Play and fail after Stop, so each step is seen to run at its own time. The step's
        // type name is the message on failure.
        void Run(ProjectBaseEvent first, ProjectBaseEvent last, Func<bool> holdsOnlyBetween)
        {
            var root = new SceneObject("7.Steps", Manager.Object);
            // Both step holders get the names that Tutorial looks for, and they are in place
            // before the Tutorial is added and played.
            new SceneObject(Tutorial.StartProjectEvents, root).AddComponent(first);
            new SceneObject(Tutorial.FinishProjectEvents, root).AddComponent(last);
            var tutorial = root.AddComponent<Tutorial>();
            tutorial.Play();
            _game.Driver.Wait(1.5);
            Assert.True(holdsOnlyBetween(), first.GetType().Name);
            tutorial.Stop();
            _game.Driver.Wait(1.5);
            Assert.False(holdsOnlyBetween(), last.GetType().Name);
        }
    }

    [Fact]
    public void Conditions_have_the_player_on_the_left_and_never_hold_without_one()
    {
        var user = HomeGame.User;
        var couch = HomeGame.User.GetSkinStatus("EntranceCouch");
        // Leaves the player at level 9, as the pairs show: 9 >= 9 holds and 9 >= 10 fails, 9 < 10
        // holds and 9 < 9 fails. With the sides swapped, 10 < 9 would fail where it should hold.
        user.LevelStatus.Reset(10);
        // Read before the booster is added, hence the 1: the player then has exactly this many,
        // which is equal but not greater.
        var stock = user.GetStartProp(StartPropType.Square) + 1;
        user.AddStartProp(StartPropType.Square, 1, TrackGotSource.Cutscene);
        couch.GotSkin(2, TrackGotSource.Cutscene, false);
        couch.CurrSkin = 2;
        static UserModelCondition Level(CompareType how, int level) =>
            new UserModelConditionLevel { compareType = how, level = level };
        static UserModelCondition Skin(SkinStatusType how, int index) =>
            new UserModelConditionSkin { id = "EntranceCouch", status = how, index = index };
        UserModelCondition Boosters(CompareType how) =>
            new UserModelConditionStartProp { type = StartPropType.Square, compareType = how, num = stock };

        (UserModelCondition Holds, UserModelCondition Fails)[] pairs =
        [
            (Level(CompareType.GreaterEqual, 9), Level(CompareType.GreaterEqual, 10)),
            (Level(CompareType.Less, 10), Level(CompareType.Less, 9)),
            (Level(CompareType.NotEqual, 8), Level(CompareType.NotEqual, 9)),
            (Boosters(CompareType.Equal), Boosters(CompareType.Greater)),
            (Skin(SkinStatusType.Own, 2), Skin(SkinStatusType.Own, 1)),
            (Skin(SkinStatusType.Current, 2), Skin(SkinStatusType.Current, 1)),
            (Skin(SkinStatusType.Unlock, 2), Skin(SkinStatusType.Unlock, 6)),
            (Skin((SkinStatusType)7, 6), Skin(SkinStatusType.Lock, 2)),
        ];
        // Each pair differs in little, so a condition that is constantly true or false cannot
        // pass. The one that holds for the player must fail for null.
        Assert.All(pairs,
            pair => Assert.Equal(
                (true, false, false), (pair.Holds.IsSatisfy(user), pair.Fails.IsSatisfy(user), pair.Holds.IsSatisfy(null))));
    }

    [Fact]
    public void A_lesson_can_be_given_at_home_and_only_developers_get_it_twice()
    {
        var lessons = TutorManager.Instance;
        // One made-up lesson with an image that does not exist. The second raw string starts with
        // a space because a quote mark directly after the opening ones would be read as part of
        // them.
        lessons.Steps = new([CustomJSON.Deserialize(
            """{"tutoIndex":901,"resetIndex":901,"actLv":1,"actScene":"map","tutoType":5,"introPos":2,"isMask":2,"""
                + """ "img":"Nowhere"}""", false)]);
        lessons.Register("map", new("map"));
        lessons.CurrentSceneTutor = 901;
        Assert.True(lessons.CheckActive(TutorManager.MAP_SCENE, 0, 2, 0, true));
        _game.Driver.Wait(1);
        // A position other than zero shows that the mask was placed for this lesson and not left
        // where it started.
        Assert.True(lessons.GetTutoCanvas()!.GetComponent<tutoBtn>()!.MaskLayer.LocalPosition.Y != 0);
        _game.Driver.Tap("1000,200");
        Assert.False(TutorManager.isTutorAct);

        // The same lesson is asked for again. It has been given, so it is refused until debugTutor
        // is on.
        lessons.CurrentSceneTutor = 901;
        Assert.False(lessons.CheckActive(TutorManager.MAP_SCENE, 0, 2, 0, true));
        GameConfig.Instance.debugTutor = true;
        Assert.True(lessons.CheckActive(TutorManager.MAP_SCENE, 0, 2, 0, true));
        // The check fails and names the lesson whose image cannot be found.
        Assert.Equal((false, "Index = 901, imageName = Nowhere\n"), (lessons.CheckTutorImage(out var report), report));
    }

    /// <summary>
    /// Makes a tutorial playable under its name. The factory runs when the template is built, so a
    /// tutorial may name a successor that is registered later. The stretched image makes the root
    /// fill the screen.
    /// </summary>
    private void Register(string name, Func<Tutorial> tutorial) => _game.World.Templates.Register("Tutorials/" + name, root =>
    {
        root.AddComponent<Image>().Rect.Stretch();
        root.AddComponent(tutorial());
    });
}
