/*
 * Tries scene items one or a few at a time, in short scripts that stand in the tests themselves.
 * Play turns the lines into a script, has SceneScript parse it, registers the scene as a template
 * and starts it through CutsceneManager. The tests then move the world on with Driver and compare
 * the home, the map, the boxes or the user's data with what the items should have done. Nothing
 * runs between these waits, so their lengths must fit the spans written in the script. xUnit makes
 * a new instance for each case, so no case sees the game of another.
 */
using System.Numerics;
using System.Text;

namespace Game.Tests.Map;

/// <summary>What single items do, in scenes written for the purpose.</summary>
public sealed class SceneItemTests : IDisposable
{
    private const string Caption = "UI/HUD/VoiceOver";

    private readonly HomeGame _game = new("T_EntranceSweep", "T_EntranceMendCouch");
    /// <summary>
    /// Gives each scene of a test its own name, Trial1, Trial2 and so on, so that a second Play
    /// does not register under the path of the first.
    /// </summary>
    private int _scenes;

    private WorldDriver Driver => _game.Driver;

    private Label Words => _game.World.Scenes.Find(Caption + "/Text")!.GetComponent<Label>()!;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The first skip, at about 1 s, passes over the plain sound and lands at 5.07 s, short of the
    /// item marked with an exclamation mark. A second skip 0.05 s later gains nothing; only after
    /// 0.2 s more does a skip end the scene.
    /// </summary>
    [Fact]
    public void A_skip_stops_before_each_item_that_must_be_seen()
    {
        var scene = Play("sound House_Cat for 5", "! sound House_Cat for 5");
        Driver.Wait(1);
        scene.Skip();
        var landed = scene.RunningTime;
        Assert.Equal(5.07, landed, 2);
        Driver.Wait(0.05);
        scene.Skip();
        Assert.Equal(landed, scene.RunningTime);
        Driver.Wait(0.2);
        scene.Skip();
        Assert.Equal(BrumeEnvStatus.Normal, HomeGame.Home.Status);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_line_waits_for_its_portraits_and_does_not_come_where_the_scene_was_skipped_meanwhile(bool isSkipped)
    {
        var drawing = _game.World.Drawing;
        drawing.Expected.Clear();
        // From here on the drawing holds the line back until Rehearse is called, which is why
        // there is none after 0.2 s.
        drawing.IsRehearsed = true;
        var scene = Play("DialogueEvent dialogueID=Opening.hello");
        Driver.Wait(0.2);
        Assert.Null(Closeup.Current!.Line);
        if (isSkipped) scene.Skip();
        // 300 frames of 0.02 s make 6 s, time enough for the line to appear if it is still going
        // to.
        for (var frame = 0; frame < 300; frame++)
        {
            drawing.Rehearse();
            _game.World.Step(0.02);
        }

        Assert.Equal(isSkipped, Closeup.Current.Line == null);
        Assert.Equal(isSkipped, HomeGame.Home.Status == BrumeEnvStatus.Normal);
    }

    /// <summary>
    /// After 1 s the click leaves the line standing; after 6 s it sends the line away while the
    /// portraits are still leaving. The skip must clear the content at once in both states.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void A_skip_takes_the_speakers_along_while_they_speak_and_while_they_leave(double seconds)
    {
        var scene = Play("DialogueEvent dialogueID=Opening.hello", "wait 9");
        Driver.Wait(seconds);
        Closeup.Current!.OnClick();
        Assert.Equal((seconds < 6, true), (Closeup.Current.Line != null, Closeup.Current.content.IsActive));
        scene.Skip();
        Assert.False(Closeup.Current.content.IsActive);
    }

    /// <summary>
    /// Half of five signs is 2.5 and shows two, half of seven is 3.5 and shows four. Once the span
    /// is over, Finalize leaves the whole text and Revert an empty one.
    /// </summary>
    [Theory]
    [InlineData("abcde", "ab", "Finalize", "abcde")]
    [InlineData("abcdefg", "abcd", "Revert", "")]
    public void Typing_rounds_half_a_sign_to_the_even_number(string text, string halfway, string revert, string afterwards)
    {
        var scene = Play($"{Caption} TextGenerationEvent textValue={text} runtimeRevertMode={revert} for 1");
        Driver.Wait(0.1);
        // Sets the item to the middle of its one second directly, so that the rounding does not
        // depend on where a frame happens to fall.
        scene.Object.GetComponentInChildren<TextGenerationEvent>()!.UpdateTime(0.5f);
        Assert.Equal(halfway, Words.Text);
        Driver.Wait(1.2);
        Assert.Equal(afterwards, Words.Text);
    }

    /// <summary>
    /// The letter is due at 5 s and the skip comes at 1 s, so the skip itself has to deliver it.
    /// The 3 s afterwards give a second delivery the chance to show up, and Assert.Single fails on
    /// none as well as on two.
    /// </summary>
    [Fact]
    public void A_letter_of_a_scene_arrives_once_even_where_the_scene_is_skipped()
    {
        var scene = Play("sound House_Cat for 5", "NewLocalMailEvent localMailID=Localmail_Fen");
        Driver.Wait(1);
        scene.Skip();
        Driver.Wait(3);
        Assert.Single(MailManager.current.MailDatas, mail => mail.ID == "Localmail_Fen");
        Assert.Equal(BrumeEnvStatus.Normal, HomeGame.Home.Status);
    }

    /// <summary>
    /// The case of 0.9 skips at about 0.55 s, while the couch is still lifted; the case of 9 waits
    /// about 8.65 s, well past the 3.8 s of the script.
    /// </summary>
    [Theory]
    [InlineData(0.9, false)]
    [InlineData(9, true)]
    public void What_a_task_changes_is_lifted_off_and_stands_in_its_place_however_the_scene_ends(double seconds, bool isWatched)
    {
        // Stands in for the world's audio to keep the names of the sounds, so that the closing
        // sound can be counted.
        var heard = new RecordingAudio(_game.World);
        _game.World.Audio = heard;
        var couch = HomeGame.Map.GetMapEnviromentObject("EntranceCouch")!;
        var holder = couch.Object.Find("Skins")!;
        // Read before the scene starts, because the scene moves the holder and must bring it back
        // to exactly this place.
        var place = holder.LocalPosition;
        var scene = Play("changes T_EntranceMendCouch for 1.8", "sound House_Cat for 2");
        Driver.Wait(0.5);
        // In the middle of the change no skin is chosen, which the index -1 shows, and the holder
        // is above its place.
        Assert.Equal((-1, true), (couch.CurrentSkinIndex, holder.LocalPosition.Y > place.Y));
        Driver.Wait(seconds - 0.85);
        if (!isWatched) scene.Skip();
        Driver.Wait(1);
        Assert.Equal((true, place), (couch.CurrentSkinIndex > 0, holder.LocalPosition));
        Assert.Single(heard.Names, "Work_Done");
    }

    [Fact]
    public void Captions_fades_and_the_music_follow_their_spans()
    {
        var couch = HomeGame.Map.MapObjects["EntranceCouch"].Object;
        // Read before the scene lowers it, to compare with the volume after the span.
        var volume = SoundManager.Instance!.GetBGVol();
        // An item with & begins together with the one before it, so caption, music and the first
        // fade share their start.
        Play("VoiceOver Voice_Over=story.skip for 3", "& SoundManagerControler BGVol=0.2 for 3",
            "& EntranceCouch FadeToTransparent for 1", "+2 EntranceCouch FadeFromTransparent for 1");
        Driver.Wait(0.5);
        Assert.Equal(("Skip", 0.2f), (Words.Text, SoundManager.Instance.GetBGVol()));
        // Half a second into fades of one second both are half visible, the caption on its way in
        // and the couch on its way out.
        Assert.All([Words, couch.GetComponentInChildren<Renderer>()!], drawn => Assert.InRange(drawn.Tint.A, 0.45f, 0.55f));
        Driver.Wait(1);
        // At 1.5 s the caption is fully there, and the couch, once transparent, is switched off
        // altogether. At 3.5 s the caption is gone and the couch is back.
        Assert.Equal((1f, false), (Words.Tint.A, couch.ActiveSelf));
        Driver.Wait(2);
        Assert.Equal(
            (0f, volume, 1f), (Words.Tint.A, SoundManager.Instance.GetBGVol(), couch.GetComponentInChildren<Renderer>()!.Tint.A));
    }

    /// <summary>
    /// The second argument says what ends the wait: "time" stands for items that end by themselves,
    /// within 15 s, and the others for an action after which the scene has to go on within 1 s.
    /// </summary>
    [Theory]
    [InlineData("WaitingForOperationEvent waitClick=true waitDrag=true", "drag")]
    [InlineData("WaitingForOperationEvent waitScale=true", "wheel")]
    [InlineData("ClickableImageEvent", "click")]
    [InlineData("BrumeEvncontrollerWaitStatusEvent status=Normal", "mode")]
    [InlineData("TutorialEvent tutorialID=" + GuideTemplates.Brush, "time")]
    [InlineData("C1 SetDestinationAutomaticallyEvent at=2,2,90", "time")]
    [InlineData("LetterEvent", "time")]
    [InlineData("TimeSpeedUpBoxEvent MapBuildInfoId=T_EntranceMendFloor", "close")]
    [InlineData("LevelStartEvent", "close")]
    [InlineData("RoomCompleteShare areaNameKey=Name.Entrance", "close")]
    public void An_item_that_waits_holds_the_scene_until_its_end_or_a_skip(string line, string end)
    {
        var scene = Play(line);
        // Items that end by themselves are looked at early, before they are over; the others get
        // 2.5 s, by which time they must still be waiting.
        Driver.Wait(end == "time" ? 0.2 : 2.5);
        Assert.Equal(TimelineState.Paused, scene.State);
        if (end == "drag") Driver.Drag("900,500", "1200,500");
        if (end == "wheel") _game.World.Input.TurnWheel(2);
        if (end == "click") Driver.Tap("900,500");
        if (end == "mode") HomeGame.Home.Status = BrumeEnvStatus.Normal;
        // Called for its effect, not its answer: it closes the open box as the escape key would.
        if (end == "close") EscapeTraverse.CanEscape();
        Assert.True(Driver.Until(() => !CutsceneManager.IsBlocking, end == "time" ? 15 : 1));

        // The same line once more, now skipped after 0.1 s. Neither a block nor a tutorial nor a
        // letter may be left over from it.
        scene = Play(line);
        Driver.Wait(0.1);
        scene.Skip();
        Driver.Wait(1.5);
        Assert.False(CutsceneManager.IsBlocking || TutorialManager.Current!.Tutorial != null || Driver.IsThere("Letter"));
        Assert.Empty(_game.Complaints);
    }

    /// <summary>
    /// The picture must be among the scene's Art as soon as Play returns, before the world has made
    /// a single step.
    /// </summary>
    [Fact]
    public void A_scene_brings_the_clue_that_it_shows() =>
        Assert.Contains(AssetStore.Current.Sprite("clues/postcard").Texture, Play("ClickableImageEvent image=postcard").Art);

    [Fact]
    public void The_bars_make_way_for_a_box_and_come_back_only_if_it_sent_them_away()
    {
        Play("sound House_Cat for 4", "choose EntranceCouch");
        // The first box opens during the sound, while the bars are up, so closing it brings them
        // back. The waits of a round add up to 5 s, so the second box opens during the choice,
        // where the bars are already away and must stay so.
        foreach (var areBack in (bool[])[true, false])
        {
            PopupPanelManager.Current!.ShowSettingBox();
            Driver.Wait(1);
            Assert.False(BlackBar.Current!.IsShow || SkipButton.Current!.IsShow);
            _game.World.Scenes.FindComponent<SettingBox>()!.OnClose();
            Driver.Wait(1);
            Assert.Equal((areBack, areBack), (BlackBar.Current.IsShow, SkipButton.Current!.IsShow));
            Driver.Wait(3);
        }
    }

    [Fact]
    public void A_thing_in_a_hand_goes_along_until_it_is_put_down_and_then_fades_where_it_lies()
    {
        var scene = Play(
            "C1 stands 1,2.7,90", "prop toffee on=C1", "C1 walks 3,2.7,90", "wait 0.5", "prop toffee at=1,1,0",
            "prop toffee gone=true for 5");
        // By then C1 is walking with the toffee, which has to keep near him without lying at his
        // very origin.
        Driver.Until(() => scene.RunningTime > 0.3, 10);
        var toffee = scene.Object.Find("toffee")!;
        var holder = HomeGame.Map.GetMapCharactorObject("C1")!.Object;
        Assert.InRange(Vector3.Distance(toffee.Position, holder.Position), 0.3f, 2);
        Driver.Wait(1);
        Assert.InRange(Vector3.Distance(toffee.Position, HomePlan.ToWorld(new(1, 1))), 0, 0.01f);
        // A value between the two ends shows that the fade over 5 s is under way, and that it
        // happens at the place where the toffee was put down.
        Assert.InRange(toffee.GetComponent<SpriteRenderer>()!.Tint.A, 0.5f, 0.95f);
    }

    /// <summary>
    /// C1 has half a metre to go and C3 2.3, so C3 arrives last. The talk may begin only when C3
    /// stands, and 3 s later it must still hold the scene.
    /// </summary>
    [Fact]
    public void Two_who_walk_hold_the_scene_until_both_are_there_and_leave_the_next_talk_alone()
    {
        var scene = Play("C1 stands 2,2.7,90", "& C3 stands 1,2.7,90", "C1 walks 2.5,2.7,90",
            "& C3 walks 1,5,0", "DialogueEvent dialogueID=Opening.hello", "wait 9");
        var slow = HomeGame.Map.GetMapCharactorObject("C3")!;
        Assert.True(Driver.Until(() => Driver.IsThere("dialogText"), 10));
        Assert.False(slow.IsMovingStatus());
        Driver.Wait(3);
        Assert.Equal(TimelineState.Paused, scene.State);
    }

    /// <summary>
    /// After the skip the size goes back gradually, and 0.1 s later it is still between 3.6 and
    /// 4.5. ViewTarget then interrupts with a movement of its own, which must not leave the zoom
    /// stuck halfway.
    /// </summary>
    [Fact]
    public void The_zoom_of_a_scene_goes_back_even_while_the_camera_is_sent_elsewhere()
    {
        var scene = Play("camera EntranceDoor Size=3.6 for 0.1", "wait 1");
        Driver.Wait(0.5);
        scene.Skip();
        Driver.Wait(0.1);
        var camera = HomeGame.Home.mapCamera;
        Assert.InRange(camera.camera.Size, 3.6f, 4.5f);
        camera.ViewTarget(HomeGame.Map.GetMapCharactorObject("C1")!.Object, 0.3f);
        Driver.Wait(1);
        Assert.Equal(MapCamera.cameraDefaultOrthographicSize, camera.camera.Size);
    }

    /// <summary>
    /// The couch gets the floor as its parent but must keep its position in the world, not the same
    /// numbers relative to the new parent.
    /// </summary>
    [Fact]
    public void What_is_handed_to_another_stays_where_it_is()
    {
        var floor = HomeGame.Map.MapObjects["EntranceFloor"].Object;
        var couch = HomeGame.Map.MapObjects["EntranceCouch"].Object;
        var before = couch.Position;
        Play("EntranceCouch SetTransformParent item=EntranceFloor", "sound House_Cat for 4");
        Driver.Wait(0.05);
        Assert.Same(floor, couch.Parent);
        Assert.True(Vector3.Distance(before, couch.Position) < 0.1f);
    }

    [Fact]
    public void The_space_bar_reads_on_and_leaves_the_name_that_is_suggested()
    {
        Play("DialogueEvent dialogueID=Opening.hello", "InputNamePanelEvent _objectName=C4");
        // Gives the portraits and the line time to come, so that the space bar finds something to
        // read on.
        Driver.Wait(6);
        Assert.True(Closeup.Current!.content.IsActive);
        World.Current.Input.Type(" ");
        Driver.Wait(3);
        Assert.False(Closeup.Current.content.IsActive);
        var field = Driver.Find("InputNameBox")!.GetComponent<InputNameBox>()!.inputField;
        // The second space meets the open box. It must not replace the suggested name, whereas the
        // letters typed later replace it as a whole and are not added to it.
        World.Current.Input.Type(" ");
        Driver.Wait(0.5);
        Assert.Equal("Biscuit", field.Text);
        World.Current.Input.Type("Moka");
        Driver.Wait(0.5);
        Assert.Equal("Moka", field.Text);
    }

    /// <summary>
    /// One press of Enter ends the talk. When the box opens afterwards it must not take the same
    /// press for its own, so it is still open and no name is stored.
    /// </summary>
    [Fact]
    public void The_Enter_that_reads_on_does_not_answer_the_question_for_a_name()
    {
        Play("DialogueEvent dialogueID=Opening.hello", "InputNamePanelEvent _objectName=C4");
        Driver.Wait(6);
        World.Current.Input.PressKey(Key.Enter);
        Driver.Wait(3);
        Assert.Equal((true, false), (Driver.IsThere("InputNameBox"), HomeGame.User.HasObjectName("C4")));
    }

    [Fact]
    public void A_name_keeps_the_letters_that_were_typed_in_the_same_frame_as_Enter()
    {
        Play("InputNamePanelEvent _objectName=C4");
        Driver.Wait(3);
        World.Current.Input.Type("Mo");
        Driver.Wait(0.5);
        // There is no wait between these letters and Enter, so both reach the box in one frame;
        // the box has to take in the text before it answers.
        World.Current.Input.Type("ka");
        World.Current.Input.PressKey(Key.Enter);
        Driver.Wait(0.5);
        Assert.Equal("Moka", HomeGame.User.GetObjectName("C4"));
    }

    /// <summary>
    /// Hide, follow and hold last only as long as the scene, while the skin belongs to the user and
    /// stays.
    /// </summary>
    [Fact]
    public void Nothing_of_a_scene_outlives_it_but_what_it_gives()
    {
        var scene = Play(
            "CameraFollowTarget item=C1", "UserInfoEvent _behaviour=Hide", "DialogueEvent dialogueID=Opening.hello NeedHold=true",
            "sound House_Cat for 9", "SetSkinEvent _skinId=EntranceCouch _index=2");
        Driver.Wait(3);
        // With NeedHold the click ends the line but leaves the content open, so only the end of
        // the scene can close it.
        Closeup.Current!.OnClick();
        Driver.Wait(1);
        Assert.True(Closeup.Current.content.IsActive);

        // About 4 s have passed and the skin is due after a sound of 9 s, so it can be in the
        // user's data now only if preparing to quit brings it forward.
        EventManager.ExecuteEvent(GameManager.EVENT_ON_PREPARE_QUIT_GAME);
        Assert.Equal(2, HomeGame.User.GetSkinStatus("EntranceCouch").CurrSkin);
        scene.Stop();
        Driver.Wait(1);
        Assert.False(Closeup.Current.content.IsActive);
        Assert.True(UserInfo.Current!.IsActive);
        var before = HomeGame.Home.mapCamera.Place;
        // Moving by more than 1 shows that the camera no longer follows C1 and obeys the player
        // again.
        Driver.Drag("900,500", "1200,500");
        Assert.True(Vector2.Distance(before, HomeGame.Home.mapCamera.Place) > 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_story_event_follows_a_task_whose_scene_is_missing_and_its_follow_up_waits_for_no_builder(bool isBuilding)
    {
        var started = new List<string>();
        // Registered before the first status changes, so that no start is missed.
        EventManager.RegisterEvent<Cutscene, CutsceneStartType>(
            CutsceneManager.CutsceneStartEvent, (scene, _) => started.Add(scene.Object.Name));
        if (isBuilding) HomeGame.User.GetTaskInfo("T_EntranceMendFloor").SetStatus(orvel.game.TaskStatus.Build, false);
        HomeGame.User.GetTaskInfo("T_EntranceMeettheNeighbors").SetStatus(orvel.game.TaskStatus.Finish, true);
        // A missing scene gives null and no exception, and the story that comes after the task
        // must follow all the same.
        Assert.Null(CutsceneManager.Current!.Play("Nowhere", CutsceneStartType.Task, true));
        Driver.Wait(0.1);
        CutsceneManager.Current.Get("hallisdone")!.Stop();
        Driver.Wait(0.1);
        // CatPurrs follows when hallisdone is stopped, but not while T_EntranceMendFloor is still
        // in Build.
        Assert.Equal(!isBuilding, started.Contains("CatPurrs"));
    }

    [Fact]
    public void Running_backward_undoes_what_was_set_and_ends_at_the_start()
    {
        var home = HomeGame.Home;
        var heroine = HomeGame.Map.GetMapCharactorObject("C1")!;
        var scene = Play(
            "C1 ChangeSpeedEvent speed=4 for 1", "MapCameraOperationEvent operable=true",
            "C1 ChangeSpeedEvent speed=9", "BlackBarEvent behaviour_=Hide",
            "BrumeEvncontrollerVisitBackStatusEvent status=Social",
            "BrumeEvncontrollerStatusEvent status=None", "UserInfoEvent _behaviour=Show",
            $"{Caption} TextGenerationEvent textValue=abcd for 0.5", "SoundManagerControler BGVol=0.2 for 9");
        Driver.Wait(0.5);
        // Taken at 0.5 s, inside the first item and before the later ones set anything. Forward to
        // 2 s and back for 1.5 s leads to the same moment, so both states must be equal.
        var before = State();
        Driver.Wait(1.5);
        Assert.Equal((BrumeEnvStatus.None, BrumeEnvStatus.Social, 9, false, true, "abcd", 0.2f), State());

        scene.PlaybackSpeed = -1;
        Driver.Wait(1.5);
        Assert.Equal((before, false), (State(), home.mapCamera.Operable));
        // The last half second before the start is used up within this wait, and reaching the
        // start ends the scene like reaching its end.
        Driver.Wait(1);
        Assert.True(home.IsAtRest);

        (BrumeEnvStatus, BrumeEnvStatus, float, bool, bool, string, float) State() =>
            (home.Status, home.VisitBackStatus, heroine.walker.Speed,
                BlackBar.Current!.IsShow, UserInfo.Current!.IsActive, Words.Text, SoundManager.Instance!.GetBGVol());
    }

    /// <summary>
    /// The jump ends at 0.4 s and the wait at 1.4 s, so 0.9 s falls into the time of standing
    /// still, where the height must remain, and 1.8 s after the walk has begun, where it must be
    /// zero.
    /// </summary>
    [Fact]
    public void Who_jumps_onto_the_couch_stays_up_there_until_he_walks()
    {
        var scene = Play(
            "C4 stands 3,2.2,90", "C4 jumps 3.9,1.9,250 height=0.45 for 0.4", "wait 1", "C4 walks 3,2.2,90", "wait 1");
        var cat = HomeGame.Map.GetMapCharactorObject("C4")!.Object;
        float Height() => Ground.FromWorld(cat.Position).Y / Ground.Metre;
        Driver.Until(() => scene.RunningTime > 0.9, 10);
        Assert.Equal(0.45f, Height(), 0.01f);
        Driver.Until(() => scene.RunningTime > 1.8, 10);
        Assert.Equal(0, Height(), 0.01f);
    }

    [Fact]
    public void Small_items_reach_their_targets()
    {
        var map = HomeGame.Map;
        var couch = HomeGame.Map.GetMapEnviromentObject("EntranceCouch")!;
        var row = new SceneObject("Row", couch.Object);
        // The hand hangs below the row because the items are aimed at the row and have to find the
        // skeletons among its children.
        var hand = new SceneObject("Hand", row).AddComponent(new SkeletonRenderer { Skeleton = "story/hand" });
        row.AddComponent(new SpineAnimOneByOne { animName = "tap" });
        var heard = HomeGame.Listen(nameof(CutSceneSendEvent.CutSceneEvent_RefreshWishingTree));
        var mail = _game.World.Scenes.FindComponent<BrumeUIMailBoxEntry>(true)!;
        // Ends with the name of the parameter, so each use appends the task's id.
        const string IfTask = "EntranceCouch/Row SkeletonAnimationPlayAnimationIfTaskEvent animNameIfFinished1=tap taskId1=";

        // The first task is not finished, so nothing may play; the second is, and the animation
        // starts.
        Check(() => hand.CurrentAnimation == "tap", IfTask + "T_EntranceMendFloor", false);
        Check(() => hand.CurrentAnimation == "tap", IfTask + "T_EntranceSweep");
        // Takes the animation away again, since Check demands that its condition is false
        // beforehand.
        hand.ClearTracks();
        Check(() => hand.CurrentAnimation == "tap", "EntranceCouch SpineOneByOnePlayAnimationEvent");
        Check(() => couch.CurrentSkinIndex == 3 && HomeGame.User.GetSkinStatus("EntranceCouch").CurrSkin == 3,
            "EntranceCouch MapEnvironmentObjectSetSkin index=3 changeUserModel=true");
        Check(() => !couch.IsSeen, "EntranceCouch MapEnvironmentObjectSetCurrSkinActive active=false");
        Check(() => heard.Count == 1, "SendEvent eventType=CutSceneEvent_RefreshWishingTree");
        Check(() => map.NextPoints?.id == "EntranceLunettaCouch", "EntranceLunettaCouch SetMapPointEvent");
        Check(() => _game.World.Scenes.FindComponent<FloatingEmoji>() is { } emoji && !emoji.IsHided(),
            "C4 feels Happy neverStop=true");
        // Holds when the emoji is hidden and also when there is none left, for null is not false
        // either.
        Check(() => _game.World.Scenes.FindComponent<FloatingEmoji>()?.IsHided() != false, "C4 FloatingEmojiEventStop");
        Check(() => mail.state == MapButtonEntry.State.Showing, "SideButtonShow boxType=Email");
        Check(() => mail.state == MapButtonEntry.State.Hide, $"{mail.Object.Path} SideButtonHide");
        var letters = MailManager.current.MailCount;
        Check(() => MailManager.current.MailCount == letters + 1, "NewLocalMailEvent localMailID=Localmail_Fen");
        // Gives the item something to take away; with an empty caption the condition would hold
        // from the start.
        Words.Text = "abcd";
        Check(() => Words.Text.Length == 0, $"{Caption} TextDegenerationEvent for 0.1");
        Assert.Empty(_game.Complaints);

        // Demands that the condition is false before the line plays, so that no earlier item can
        // make it pass. The sound of 1 s keeps the scene running when the condition is asked again
        // after 0.3 s.
        void Check(Func<bool> holds, string line, bool afterwards = true)
        {
            Assert.False(holds(), "Before " + line);
            Play(line, "sound House_Cat for 1");
            Driver.Wait(0.3);
            Assert.True(holds() == afterwards, line);
        }
    }

    [Fact]
    public void An_area_turns_grey_and_gets_its_own_colours_back()
    {
        var couch = HomeGame.Map.GetMapEnviromentObject("EntranceCouch")!;
        var area = couch.Object.GetComponentInParent<MapAreaObjectList>()!;
        var drawn = couch.CurrSkin!.GetComponentInChildren<Renderer>()!;
        var item = $"MapEnvironmentObjectUnlockArea MapAreaObjectListPath2={area.Object.Path}";
        // Locks at once and stays so for 1 s, then unlocks over 2 s.
        Play(item + " TurnLock=true Immediately=true for 1", item + " for 2");
        Driver.Wait(0.2);
        Assert.Equal(area.LockColor.R, drawn.Tint.R, 0.02);
        Driver.Wait(1.8);
        // At 2 s half of the unlocking is done, so red is midway between the lock colour and 1;
        // from 0.4 it would be 0.7. At 3.2 s it is over and the tint is exactly white.
        Assert.Equal((area.LockColor.R + 1) / 2, drawn.Tint.R, 0.02);
        Driver.Wait(1.2);
        Assert.Equal(Color.White, drawn.Tint);
    }

    [Fact]
    public void A_scene_can_lead_straight_into_the_next_level()
    {
        // The sound would last 9 s, but a scene that leads into a level must not block there, so
        // it has to end with the change.
        Play("LoadLevelEvent", "sound House_Cat for 9");
        Assert.True(Driver.Until(() => LevelController.Current is { level.id: 1 }));
        Driver.Wait(3);
        Assert.False(CutsceneManager.IsBlocking);
        Assert.Empty(_game.Complaints);
    }

    [Theory]
    [InlineData(GameResult.Pass, "CatPurrs")]
    [InlineData(GameResult.Quit, "LunettaChats")]
    public void The_scene_for_an_arrival_goes_by_the_last_result_and_falls_back_on_row_zero(GameResult result, string scene)
    {
        GameManager.Instance.GameResult = result;
        GameManager.Instance.GameResult = result;
        Assert.Equal(scene, FeedbackConfig.Current.GetEnterMapCutsceneId());
    }

    /// <summary>
    /// Each string becomes one line of the script below a common header. The text holds a single
    /// scene, hence index 0, which must be registered before the manager is asked for it by name.
    /// </summary>
    private Cutscene Play(params string[] lines)
    {
        var text = $"in Cutscenes, area Entrance\nscene Trial{++_scenes}\n{string.Join('\n', lines)}";
        var scene = new SceneScript("trial", Encoding.UTF8.GetBytes(text), HomePlan.Current).Scenes[0];
        _game.World.Templates.Register(scene.Path, scene.Build);
        return CutsceneManager.Current!.Play(scene.Name, CutsceneStartType.Event, true)!;
    }
}
