/*
 * Runs the whole game with its developer commands. For each test the constructor builds a world,
 * starts the workshop, waits for the play button and grants the cheats; Dispose ends the world
 * again. Tests mostly press a command by its label through Run and then look at the user, the
 * level or the clock. Logged errors gather in _complaints, which serves both as proof that nothing
 * went wrong and as the result of commands that are meant to refuse.
 */
using Game.Tests.Startup;

namespace Game.Tests.Workshop;

public sealed class CheatTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _complaints = [];
    private readonly WorldDriver _driver;

    public CheatTests()
    {
        // Hooked up before the start, so errors during start-up count as complaints too. Lower log
        // levels are dropped.
        _world.Log.Written += (level, text) => _complaints.AddRange(level == LogLevel.Error ? [text] : []);
        // The fixed seed is set before the game starts, so that chance runs the same way in each
        // test.
        _world.Chance.Seed(3);
        _driver = new(_world);
        WorkshopStart.Run(_world, FileAssetStore.Find());
        Assert.True(_driver.Until("Btn_Play", 60));
        VaxoCheat.Instance.GrantThisRun(true);
    }

    private static UserModel User => GameManager.Instance.User!;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Each_scene_has_all_its_buttons()
    {
        // Which commands exist depends on the scene: 50 at the start, 59 on the map, 42 in a
        // level. Whoever adds or removes a command has to adjust the counts of the scenes in which
        // it appears.
        Assert.Equal(50, CheatPanel.Commands.Count());
        GoHome();
        Assert.Equal(59, CheatPanel.Commands.Count());
        Run("Play Level", "2");
        Assert.Equal(42, CheatPanel.Commands.Count());
    }

    [Fact]
    public void Layouts_can_be_tried_with_the_longest_texts_also_in_windows_that_open_later()
    {
        // Switched on before the box exists, so the box must pick up the longest texts as it
        // opens. The language itself stays "en"; switching off brings the plain "No" back into the
        // open box.
        Run("Check Multi Lang");
        GoHome();
        PopupPanelManager.Current!.ShowLanguageSettingComfirmBox("de");
        _driver.Wait(2);
        var no = _world.Scenes.FindComponent<LanguageSettingComfirmBox>()!.Object
            .GetComponentsInChildren<UITextLanguage>().Find(label => label.langKey == "common.no")!;
        Assert.Equal((no.longestContent, "en"), (no.textStr, LangConfig.Current.CurLangCode));
        Assert.NotEqual("No", no.textStr);
        LongestTexts.Instance.Switch();
        Assert.Equal("No", no.textStr);
    }

    [Fact]
    public void The_list_of_levels_leads_through_the_start_box_into_one()
    {
        GameManager.Instance.ChangeScene(SceneType.QX_LevelSelect, false);
        foreach (var button in (string[])["buttonStart", "Level 12", "buttonPlay"])
        {
            Assert.True(_driver.Until(button, 30), button);
            // The button may be found while its screen is still moving, so the tap waits a little
            // longer.
            _driver.Wait(1);
            _driver.Tap(button);
        }

        Assert.True(_driver.Until(() => LevelController.Current?.level?.id == 12, 30));
        Assert.Empty(_complaints);
    }

    [Fact]
    public void The_shifted_time_is_sent_as_an_offset_from_the_server_clock()
    {
        // A real local server stands in for the game server. Its address is set and it listens
        // before the panel opens, because opening the panel leads to the first requests.
        using var server = new System.Net.HttpListener();
        DevTools.Current.diyGameServerURL = $"http://127.0.0.1:{GateTests.FreePort()}";
        server.Prefixes.Add(DevTools.Current.diyGameServerURL + "/");
        server.Start();
        CheatPanel.Show();
        // Steps the world until a request arrives, answers it with 28800 whatever it asks for, and
        // returns its path. Simply blocking on the request would stop the world that has to send
        // it.
        string Answer()
        {
            var asked = server.GetContextAsync();
            StepUntil(() => asked.IsCompleted);
            var context = asked.GetAwaiter().GetResult();
            context.Response.Close("28800"u8.ToArray(), true);
            return context.Request.RawUrl!;
        }

        // Two clock requests must be answered before the panel is ready. Other requests in between
        // get their answer but are not counted.
        for (var clocksRead = 0; clocksRead < 2;) clocksRead += Answer().StartsWith("/time", StringComparison.Ordinal) ? 1 : 0;
        var clocks = _world.Scenes.FindComponent<CheatClocks>()!;
        // 28800 seconds are 8 hours, yet the panel shows 00:00, so it takes 8 hours off the
        // server's figure. Setting a time before both clocks are filled in would work with missing
        // values.
        StepUntil(() => clocks.timeText.Text.StartsWith("Time:1970/01/01 00:00", StringComparison.Ordinal)
            && ((Label)clocks.userTimeText.Placeholder!).Text != "-1");
        clocks.userTimeText.Text = "1970/01/02 00:00:00";
        clocks.OnSet();
        // One day ahead is 86400 seconds. The server clock runs on while the test works, which
        // makes the offset a little smaller, so up to 10 seconds less are accepted.
        Assert.InRange(int.Parse(Answer().Split("timeLeap=")[1]), 86390, 86400);
    }

    [Fact]
    public void A_lesson_makes_way_for_the_commands_and_the_figures_for_the_counter_of_moves()
    {
        Run("Play Level", "2");
        Assert.True(_driver.Until(() => TutorManager.isTutorAct, 30));
        _driver.Wait(1);
        Assert.False(Cheat.Current!.infoView.ActiveSelf);
        // Opening the commands puts the running lesson away, and closing them must bring it back
        // without a new start of the level.
        CheatPanel.Show();
        _driver.Wait(1);
        Assert.False(TutorManager.isTutorAct);
        _driver.Tap("buttonCloseCheats");
        Assert.True(_driver.Until(() => TutorManager.isTutorAct, 10));
    }

    [Fact]
    public void A_robot_that_is_stopped_and_started_within_its_wait_moves_once()
    {
        Run("Change Tutor Enable");
        Run("Play Level", "12");
        Assert.True(_driver.Until(() => LevelController.Current?.IsOperatable(true) == true, 30));
        var robot = LevelRobot.Get();
        robot.SetTimeScale(1);
        // No frame passes between the three presses, so the second Play meets the wait begun by
        // the first. If Stop did not end that wait, two moves would be recorded.
        foreach (var press in (Action[])[robot.Play, robot.Stop, robot.Play]) press();
        Assert.True(_driver.Until(() => GamePlayTracker.Instance.ReplayDataOperation.Count > 0));
        // Leaves time for a surplus move to show up before the robot is stopped and the moves are
        // counted.
        _driver.Wait(0.1);
        robot.Stop();

        Assert.Single(GamePlayTracker.Instance.ReplayDataOperation);
        Assert.Equal(1, _world.Clock.Scale);
    }

    [Fact]
    public void Slowing_down_counts_down_and_then_halves()
    {
        _world.Clock.Scale = 4;
        // From 4 the speed falls by 1 down to 1 and is halved from there, so it never reaches 0 in
        // these steps.
        foreach (var speed in (float[])[3, 2, 1, 0.5f, 0.25f])
        {
            Run("SPEED_DOWN");
            Assert.Equal(speed, _world.Clock.Scale);
        }
    }

    [Fact]
    public void Moves_that_are_set_show_at_once()
    {
        Run("Play Level", "12");
        Assert.True(_driver.Until(() => LevelController.Current?.IsOperatable(false) == true, 30));
        Run("Set Moves", "150");
        // 150 is capped at 99, and both the level and the panel at the top must hold the capped
        // number.
        Assert.Equal((99, 99), (LevelController.Current!.level.moves, LevelController.Current.topBar!.movesPanel.currentMoves));
    }

    [Fact]
    public void A_frame_counts_by_its_real_length_also_where_the_game_cuts_it_short()
    {
        var frames = FPSHelper.Instance;
        frames.StartEventRecord("trial");
        foreach (var seconds in (double[])[0.01, 0.05, 1.5]) _world.Step(seconds);
        // The 0.05 and 1.5 second frames count as warnings and the last also as an error, so an
        // error frame is in both sums. If the shortened game time were measured, the long frame
        // could slip through.
        Assert.Equal((3ul, 2ul, 1ul), (frames.EventFrameCount, frames.EventWarnFPSCount, frames.EventErrorFPSCount));
    }

    [Fact]
    public void A_wrong_argument_changes_nothing_and_is_shown()
    {
        Run("Unlock Level", "9");
        Run("Unlock Level", "4");
        Run("Unlock Level", "many");
        // Level 4 does not take back the 9 already reached, and "many" is no number. Only the last
        // press may complain, and the error box shows that complaint followed by the stack trace.
        Assert.Equal(9, User.LevelStatus.Level);
        Assert.StartsWith(Assert.Single(_complaints) + "\n   at orvel.game.CheatPanel.Run", ErrorBox.current!.textError.Text);
    }

    [Fact]
    public void A_style_that_does_not_exist_is_refused()
    {
        // A real key with an ending added looks plausible but is in no table; the complaint has to
        // name it.
        var key = SkinConfig.Current.GetItemKeys().First() + "_99";
        Run("Get Skin", key);
        Assert.True(SkinItem.IsLacking(key, User));
        Assert.Contains(key, Assert.Single(_complaints));
    }

    [Fact]
    public void Sums_do_not_run_over_however_high_the_number_is()
    {
        GoHome();
        var pot = SampleEvent.Run<SaveMoneyActivityController>(SaveMoneyEvent.Kind);
        // Added twice as plain int, the largest number would wrap round to -2, so the sum has to
        // stay positive.
        for (var press = 0; press < 2; press++) Run("Save Money Change Money", $"{int.MaxValue}");
        Assert.True(pot.State.money > 0);
    }

    [Fact]
    public void Tasks_are_finished_with_what_they_need_and_found_by_a_part_of_their_id()
    {
        var task = TaskConfig.Current.items.Values.Last(task => task.activeTaskArr.Count > 0);
        // With " b" after the id only the earlier tasks are finished. The task itself stays open,
        // as the check further down shows.
        Run("Finish Task", task.id + " b");
        Assert.All(task.activeTaskArr, earlier => Assert.True(User.IsActive(earlier)));
        // The id without its first two characters, in capitals, must still find the task. Nothing
        // is finished until the alert is confirmed.
        Run("Finish Task", task.id[2..].ToUpperInvariant());
        _driver.Wait(1);
        Assert.False(User.IsActive(task.id));
        _world.Scenes.FindComponent<Alert>()!.onBtEnsure();
        Assert.True(User.IsActive(task.id));
    }

    [Fact]
    public void Our_tables_pass_the_checkers()
    {
        // The last task is finished before the map is entered, so the checks run on a far advanced
        // game. What the checkers find is read from _complaints.
        Run("Finish Task", TaskConfig.Current.items.Keys.Last());
        GoHome();
        CheckGameConfig.CheckAreaId();
        CheckGameConfig.MapConfigCheck();
        ConfigUnitTesting.Test();
        TaskConfig.Current.CheckCharacterConfig();
        CharacterInfoConfig.Current.CheckTaskUnlock();
        Assert.True(_complaints.Count == 0, string.Join('\n', _complaints));
    }

    [Theory]
    [InlineData("Middle", 1)]
    [InlineData("Entrance", 0)]
    [InlineData("Last", 0)]
    public void A_skin_may_not_come_before_its_objects_unless_it_is_there_from_the_start(string area, int complaints)
    {
        // Object a comes with area 1 and b with area 6. A skin in Middle (4) would precede b,
        // which gives one complaint. In Last (6) both are there, and Entrance (1), the first area,
        // is exempt although b comes later.
        CheckGameConfig.CheckObjects(
            "sofa", CustomJSON.Deserialize($$"""{"areaId":"{{area}}","objs":["a","b"]}""", false)!,
            new() { ["a"] = "Entrance", ["b"] = "Last" }, new() { ["Entrance"] = 1, ["Middle"] = 4, ["Last"] = 6 });
        Assert.Equal(complaints, _complaints.Count);
    }

    [Fact]
    public void A_texture_is_reported_only_in_the_wrong_kind_of_scene()
    {
        var texture = HouseStyle.Art("panel").Texture;
        _ = texture.Pixels;
        Run("Check Texture Memory", "0|" + texture.Name);
        GoHome();
        _driver.Wait(4);
        // The wait gives the check time to run on the map, where the texture is allowed. The same
        // texture in a level must then be reported by name.
        Assert.True(_complaints.Count == 0, string.Join('\n', _complaints));
        Run("Play Level", "2");
        Assert.True(_driver.Until(() => _complaints.Contains(texture.Name + " should not in Level........."), 30));
    }

    [Theory]
    [InlineData("sn")]
    [InlineData("NC")]
    public void The_robot_plays_the_whole_story(string mode)
    {
        GoHome();
        CutsceneSim.StartPlay(mode);
        // Stops at the first complaint as well, so a broken story fails early with its reason
        // instead of using up the limit, which grows by 120 for each task.
        Assert.True(_driver.Until(
            () => CutsceneSim.Instance!.IsStoryOver || _complaints.Count > 0, 120 * TaskConfig.Current.items.Count),
            "It got as far as " + string.Join(", ", User.GetTasks(orvel.game.TaskStatus.Finish)));
        Assert.True(_complaints.Count == 0, string.Join('\n', _complaints));
        Assert.All(TaskConfig.Current.items.Keys, task => Assert.True(User.IsActive(task), task));
    }

    /// <summary>The network takes real time, in which the game's should hardly pass.</summary>
    private void StepUntil(Func<bool> condition) => RealTime.Until(_world, condition, 0.0001);

    private void GoHome()
    {
        GameManager.Instance.GotoMapScene();
        _driver.Wait(1);
    }

    /// <summary>
    /// Opens the panel if needed, fills in the argument before the click, since the command reads
    /// it then, and closes the panel afterwards. The label must name an object in the panel, or the
    /// test fails on a null reference. A command may change the scene and take the panel with it,
    /// hence the check before closing.
    /// </summary>
    private void Run(string label, string argument = "")
    {
        if (SingleObject.Get<CheatPanel>() == null) CheatPanel.Show();
        _driver.Wait(0.1);
        var panel = SingleObject.Get<CheatPanel>()!;
        panel.inputField.Text = argument;
        panel.bg.Find(label)!.GetComponent<Button>()!.Click();
        if (panel.Exists()) panel.OnClose();
        _world.Step(0.01);
    }
}
