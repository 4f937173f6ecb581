namespace Game.Tests.Startup;

public sealed class SceneChangeTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _scenes = [];
    private readonly Clockwork _clock = new();

    public SceneChangeTests()
    {
        _world.Clock.Calendar = () => _clock.Now;
        AssetStore.Use(FileAssetStore.Find());
        TemplateBook.RegisterAll(_world);
        GameScene.RegisterAll(_world);
        GameConfig.Instance.LoadNow();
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
        Assert.Equal((SceneType.MenuScene, SceneType.Orvel_LevelSelect, true), (Game.LastSceneType, Game.CurrSceneType, Game.HasProgressScene));
        Assert.Empty(_scenes);
        _world.Run(8);
        Assert.Equal(["ProgressScene", "Orvel_LevelSelect"], _scenes);
        Assert.Equal((false, false), (Game.HasProgressScene, LoadingTips.IsLoading));
        UserDataFile.Instance.Flush();
        Assert.True(File.Exists(Path.Combine(_world.Folders.Data, UserDataFile.FileName)), "Progress is saved before each scene.");
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void A_level_goes_back_to_where_it_was_started(bool isPassed, int next)
    {
        Game.GotoLevelScene(1);
        _world.Run(2);
        Assert.Equal((1, SceneType.PlayScene), (Game.currLevel, Game.CurrSceneType));
        Game.CurrLevelStatus!.IsPass = isPassed;
        Game.ReturnFromLevel();
        _world.Run(2);
        Assert.Equal(["Orvel_Loading", "PlayScene", "Orvel_Loading", "Orvel_LevelSelect"], _scenes);
        Assert.Equal((-1, next, isPassed), (Game.currLevel, Game.User!.LevelStatus.Level, Game.User.LevelStatus.IsLastPass));
    }

    [Fact]
    public void Time_in_a_scene_stands_still_while_the_game_is_minimised_and_progress_is_saved()
    {
        var save = Path.Combine(_world.Folders.Data, UserDataFile.FileName);
        _clock.Pass(10);
        _world.SetPaused(true);
        UserDataFile.Instance.Flush();
        Assert.True(File.Exists(save));
        _clock.Pass(100);
        _world.SetPaused(false);
        _clock.Pass(5);
        Assert.Equal(15, Game.CurrSceneTimeCount);

        File.Delete(save);
        var told = 0;
        EventManager.RegisterEvent(GameManager.EVENT_ON_PREPARE_QUIT_GAME, () => told++);
        GameManager.QuitGame();
        UserDataFile.Instance.Flush();
        Assert.Equal((1, false, true), (told, GameManager.GameIsActive, File.Exists(save)));
    }

    [Fact]
    public void Results_boosters_and_kept_objects_are_remembered()
    {
        foreach (var result in (GameResult[])[GameResult.Fail, GameResult.Fail, GameResult.Fail]) Game.GameResult = result;
        Assert.Equal(2ul, Game.GameResultCount);
        Game.GameResult = GameResult.Pass;
        Assert.Equal(0ul, Game.GameResultCount);

        Game.ReduceSelectedStartProp(StartPropType.Square, 1);
        Game.AddSelectedStatrProp(StartPropType.Stripe, 1);
        Game.ReduceSelectedStartProp(StartPropType.Stripe, 2);
        Assert.Equal([(StartPropType.Stripe, -1)], Game.SelectedStartPropDict.Select(chosen => (chosen.Key, chosen.Value)));

        var room = new SceneObject("room");
        Assert.True(Game.AddCashObject("room", room));
        Assert.False(Game.AddCashObject("room", new SceneObject("other")));
        _world.Scenes.Load(nameof(SceneType.AreaScene));
        Assert.Equal((room, true, null), (Game.GetCashObject("room"), room.IsActive, Game.GetCashObject("room")));
    }

    private sealed class Clockwork
    {
        public DateTime Now { get; private set; } = new(2025, 3, 1, 12, 0, 0, DateTimeKind.Utc);

        public void Pass(int seconds) => Now = Now.AddSeconds(seconds);
    }
}
