/*
 * Drives GameManager through scene changes, levels, pausing and quitting in a world that advances
 * only when a test steps it. The constructor loads the assets, templates, scenes and
 * configuration, puts bare scenes in place of three of them, and creates a user last. Tests then
 * call the manager, run the world long enough for curtains and loading to finish, and compare the
 * recorded scene names and the manager's state. Other tests cover what hangs on such changes:
 * curtain hints and styles, pool sizes, frame counts and kept objects.
 */
namespace Game.Tests.Startup;

public sealed class SceneChangeTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };
    /// <summary>
    /// Names in the order in which scenes finished loading, added by the Loaded handler. It stays
    /// empty until the world runs.
    /// </summary>
    private readonly List<string> _scenes = [];
    private readonly Clockwork _clock = new();

    public SceneChangeTests()
    {
        // The calendar moves only when a test calls Pass, so running the world adds nothing to
        // times measured with it.
        _world.Clock.Calendar = () => _clock.Now;
        AssetStore.Use(FileAssetStore.Find());
        TemplateBook.RegisterAll(_world);
        GameScene.RegisterAll(_world);
        GameConfig.Instance.LoadNow();
        // Done after GameScene.RegisterAll, so that these names lead to scenes with nothing but a
        // camera and no board or menu has to be built.
        foreach (var type in (SceneType[])[SceneType.AreaScene, SceneType.Orvel_LevelSelect, SceneType.PlayScene])
            _world.Scenes.Register(type.ToString(), static () => new SceneObject("Camera").AddComponent<Camera>());
        _world.Scenes.Loaded += scene => _scenes.Add(scene.Name);
        UI_Manager.OnInitializeLoad();
        Game.User = UserModel.Create(true);
    }

    public void Dispose() => _world.Dispose();

    private static GameManager Game => GameManager.Instance;

    [Fact]
    public void Behind_the_curtain_the_next_scene_is_loaded_and_then_shown()
    {
        Game.ChangeScene(SceneType.Orvel_LevelSelect, true);
        // The manager's scene types change within the call itself, while the loading waits for the
        // world to run.
        Assert.Equal((SceneType.MenuScene, SceneType.Orvel_LevelSelect, true),
            (Game.LastSceneType, Game.CurrSceneType, Game.HasProgressScene));
        Assert.Empty(_scenes);
        _world.Run(8);
        Assert.Equal(["ProgressScene", "Orvel_LevelSelect"], _scenes);
        Assert.Equal((false, false), (Game.HasProgressScene, LoadingTips.IsLoading));
        // The save may still be waiting to be written, so it is flushed before the test looks for
        // the file.
        UserDataFile.Instance.Flush();
        Assert.True(
            File.Exists(Path.Combine(_world.Folders.Data, UserDataFile.FileName)), "Progress is saved before each scene.");
    }

    [Fact]
    public void A_window_s_curve_comes_back_from_its_pool_as_it_was_authored()
    {
        PoolList.Mark(_world.Templates);
        new SceneObject("Pools").AddComponent(new BrumePoolsManager { poolConfig = PoolList.Entries() });
        var first = AssetUtility.CreateCurveTemplate("YunSlideDown")!;
        // Kept as text, because the same info object is changed below and a reference to it would
        // change along.
        var authored = first.info.ToString();
        first.target = new("Box");
        first.info.distanceY = 300;
        first.info.duration = 0.2f;
        first.isExecute = true;
        // The curve lasts 0.2 seconds, so within this second it ends and returns to its pool
        // without a call from the test.
        _world.Run(1);

        var second = AssetUtility.CreateCurveTemplate("YunSlideDown")!;
        Assert.Same(first, second);
        Assert.Equal((authored, null), (second.info.ToString(), second.target));
    }

    [Fact]
    public void After_a_change_of_language_the_curtain_speaks_the_new_one()
    {
        var curtain = LoadingTips.Instance;
        Assert.DoesNotContain("werden", HintWhenClosed(), StringComparison.Ordinal);
        LangConfig.Current.CurLangCode = "de";
        // Set after the language code and before the second showing, so that the hint read there
        // is in the new language.
        curtain.sendLangChangeEvent = true;
        Assert.Matches("(wird|werden) ", HintWhenClosed());

        // Shows the curtain, waits until its bar is active, reads the hint and hides the curtain
        // again. The last run lets it open fully. Otherwise the bar could still be active at the
        // next call, and the loop would end before a new hint is chosen.
        string HintWhenClosed()
        {
            curtain.Show(true, null);
            while (!curtain.ProgressBar.Object.IsActive) _world.Step(0.02);
            var hint = curtain.ProgressBar.Object.GetComponentInChildren<RandomLoadingTips>()!.Text!.Text;
            _world.Run(0.5);
            curtain.Hide(null);
            _world.Run(3);
            return hint;
        }
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void A_level_goes_back_to_where_it_was_started(bool isPassed, int next)
    {
        Game.GotoLevelScene(1);
        _world.Run(2);
        Assert.Equal((1, SceneType.PlayScene), (Game.currLevel, Game.CurrSceneType));
        // The result is set by hand instead of playing the level. A pass moves the user from level
        // 1 to 2, a failure leaves 1, and currLevel is -1 once outside a level.
        Game.CurrLevelStatus!.IsPass = isPassed;
        Game.ReturnFromLevel();
        _world.Run(2);
        Assert.Equal(["Orvel_Loading", "PlayScene", "Orvel_Loading", "Orvel_LevelSelect"], _scenes);
        Assert.Equal((-1, next, isPassed), (Game.currLevel, Game.User!.LevelStatus.Level, Game.User.LevelStatus.IsLastPass));
    }

    [Fact]
    public void The_bar_tells_each_step_of_loading_a_level_whose_pools_fit_its_board()
    {
        CellConfig Cell(ElementType type) => new() { element = new() { type = type } };
        // This changes the loaded configuration itself, so it has to happen before GotoLevelScene
        // reads the board to size the pools.
        var board = GameConfig.Instance.GetLevelWithSeeds(1)!.seeds![0].grids![0];
        board.cells = [[Cell(ElementType.Stone), Cell(ElementType.Stone), null, Cell(ElementType.TrainCarriage)]];
        List<PoolObjConfig> entries =
            [new("a", 5, PoolGroup.Stone), new("b", 5, PoolGroup.Ice), new("c", 4, PoolGroup.Door),
            .. Enumerable.Repeat(new PoolObjConfig("d", 7), 13)];
        new SceneObject("Pools").AddComponent(new BrumePoolsManager { poolConfig = { [PoolPlace.Level] = entries } });

        Game.GotoLevelScene(1);
        var bar = _world.Scenes.FindComponent<Window_Loading>()!.PB_LoadingProgress;
        var shown = new List<double>();
        // Notes the value before each frame until the bar is destroyed. It stands still for many
        // frames, so only the distinct values are compared.
        for (; bar.Exists(); _world.Step(1 / 60.0)) shown.Add(Math.Round(bar.progress, 3));

        Assert.Equal([0, 0.576, 0.98, 1], shown.Distinct());
        // Each entry's count is fitted to the board: two stones cut "a" from 5 to 2, no ice leaves
        // "b" with 0, while "c" and "d" keep their full 4 and 7.
        Assert.Equal([2, 0, 4, 7], entries.Take(4).Select(entry => entry.countReal));
        Assert.Equal((true, false), (Game.HasProgressScene, Game.IsChangingScene));
    }

    [Fact]
    public void A_board_adds_the_effects_of_its_features_to_those_that_are_always_needed()
    {
        AssetUtility.RefreshPreloadList(
            new() { cells = [[new() { element = new() { type = ElementType.Waffle } }, null, new() { teleporterId = 1 }]] });
        // Eight effects are there for any board, and this one brings 58 more, 66 in all.
        Assert.Equal(8 + 52 + 4 + 2, AssetUtility.currPreloadDict.Count);
        // The list is rebuilt on each call, not added to, so without a board it falls back to the
        // eight.
        AssetUtility.RefreshPreloadList(null);
        Assert.Equal(8, AssetUtility.currPreloadDict.Count);
    }

    /// <summary>
    /// The first row is a level never played, the other two have 3 plays and long playing times.
    /// The count of changes either goes up by one, from 2 to 3, or starts again at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 5, 1)]
    [InlineData(3, 144001, 2, 3)]
    [InlineData(3, 72000 * 200, 2, 1)]
    public void A_level_gets_another_curtain_when_it_is_new_or_has_taken_very_long(
        int plays, int seconds, int changes, int changesAfter)
    {
        var level = Game.User!.LevelStatus;
        var style = Game.User.loadingTipsStatus;
        level.PlayCount = plays;
        level.PlayTime = seconds;
        style.SkinIndex = 2;
        style.SkinChangedTimes = changes;
        Game.GoToPlayScene(1);
        // The style is chosen within GoToPlayScene, so no frame has to pass. It must differ from
        // the 2 set above.
        Assert.True(style.SkinIndex is > 0 and not 2);
        Assert.Equal(changesAfter, style.SkinChangedTimes);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(720, 1280)]
    [InlineData(3840, 1080)]
    public void The_cover_of_a_window_takes_every_touch_and_leaves_only_once(int width, int height)
    {
        _world.Screen.Resize(width, height);
        _world.Scenes.Load(nameof(SceneType.PlayScene));
        var cover = new SceneObject("Window").AddComponent<Canvas>().Object.AddSceneChange(false);
        var left = 0;
        cover.Cover(() => left++);
        _world.Run(0.2);
        // Adds 10 where the callback above adds 1, so the final sum tells which of them ran. A
        // result of 1 means that the first ran once and this one not at all.
        SceneChangeCover.Leave(() => left += 10);
        _world.Run(3);

        Assert.Equal((1, SceneChangeCover.Closed), (left, cover.CurrentAnimation));
        // Touches one pixel inside two opposite corners must land on something within the cover,
        // whatever the shape of the screen.
        Assert.All((Vector2[])[new(1, 1), new(width - 1, height - 1)], corner => Assert.True(
            _world.Pointers.Topmost(corner)!.IsBelow(cover.Object)));
    }

    [Fact]
    public void Time_in_a_scene_stands_still_while_the_game_is_minimised_and_progress_is_saved()
    {
        var save = Path.Combine(_world.Folders.Data, UserDataFile.FileName);
        _clock.Pass(10);
        _world.SetPaused(true);
        Assert.True(File.Exists(save));
        _clock.Pass(100);
        _world.SetPaused(false);
        _clock.Pass(5);
        // 10 seconds before the pause and 5 after it make 15. The 100 between them don't count.
        Assert.Equal(15, Game.CurrSceneTimeCount);

        // Pausing has already written this file. Only with it gone does its presence at the end
        // show that quitting saves too.
        File.Delete(save);
        var told = 0;
        EventManager.RegisterEvent(GameManager.EVENT_ON_PREPARE_QUIT_GAME, () => told++);
        GameManager.QuitGame();
        Assert.Equal((1, false, true), (told, GameManager.GameIsActive, File.Exists(save)));
    }

    [Fact]
    public void Frames_are_counted_for_each_stretch_and_told_when_it_ends()
    {
        var frames = FPSHelper.Instance;
        var told = new List<(string, ulong, ulong)>();
        // The counts are read inside the handler, while they still belong to the stretch that
        // ends.
        EventManager.RegisterEvent<string>(
            FPSHelper.EVENT_RECORD_FINISH, stretch => told.Add((stretch, frames.EventFrameCount, frames.EventWarnFPSCount)));
        frames.StartEventRecord("garden");
        foreach (var seconds in (double[])[0.02, 0.1, 0.02]) _world.Step(seconds);
        // Frames of 0.1 and 0.02 seconds are rates of 10 and 50 per second.
        Assert.Equal((10, 50), (Math.Round(frames.CacheMinFPS), Math.Round(frames.CacheMaxFPS)));

        Game.ExitScene();
        // The second exit finds no stretch running, so the end is told only once. Of its three
        // frames, the one of 0.1 seconds counts as slow.
        Game.ExitScene();
        _world.Run(1);
        Assert.Equal([("garden", 3, 1)], told);
        Assert.Equal((60, 0), (Math.Round(frames.CacheMinFPS), frames.EventAverageFPS()));
    }

    [Fact]
    public void Results_boosters_and_kept_objects_are_remembered()
    {
        foreach (var result in (GameResult[])[GameResult.Fail, GameResult.Fail, GameResult.Fail]) Game.GameResult = result;
        // The first failure isn't a repetition, so three in a row count as 2. Another result sets
        // the count back to 0.
        Assert.Equal(2ul, Game.GameResultCount);
        Game.GameResult = GameResult.Pass;
        Assert.Equal(0ul, Game.GameResultCount);

        Game.ReduceSelectedStartProp(StartPropType.Square, 1);
        Game.AddSelectedStatrProp(StartPropType.Stripe, 1);
        Game.ReduceSelectedStartProp(StartPropType.Stripe, 2);
        // Reducing a booster that was never selected leaves no entry, while one that was selected
        // may fall below zero: 1 - 2 = -1.
        Assert.Equal([(StartPropType.Stripe, -1)], Game.SelectedStartPropDict.Select(chosen => (chosen.Key, chosen.Value)));

        var room = new SceneObject("room");
        Assert.True(Game.AddCashObject("room", room));
        Assert.False(Game.AddCashObject("room", new SceneObject("other")));
        _world.Scenes.Load(nameof(SceneType.AreaScene));
        // The tuple is evaluated from left to right: the first call hands the object over and
        // removes it, IsActive is read after that, and the second call finds nothing. The object
        // has outlived the change of scene.
        Assert.Equal((room, true, null), (Game.GetCashObject("room"), room.IsActive, Game.GetCashObject("room")));
    }

    /// <summary>
    /// A calendar that stands still until a test moves it on.
    /// </summary>
    private sealed class Clockwork
    {
        public DateTime Now { get; private set; } = new(2025, 3, 1, 12, 0, 0, DateTimeKind.Utc);

        public void Pass(int seconds) => Now = Now.AddSeconds(seconds);
    }
}
