namespace Game.Tests.Startup;

public sealed class SceneChangeTests : IDisposable
{
    private readonly World world = new() { Log = { Rethrows = true } };
    private readonly List<string> scenes = [];
    private readonly Clockwork clock = new();

    public SceneChangeTests()
    {
        world.Clock.Calendar = () => clock.Now;
        AssetStore.Use(FileAssetStore.Find());
        TemplateBook.RegisterAll(world);
        GameScene.RegisterAll(world);
        GameConfig.Instance.LoadNow();
        foreach (var type in (SceneType[])[SceneType.AreaScene, SceneType.Orvel_LevelSelect, SceneType.PlayScene])
            world.Scenes.Register(type.ToString(), static () => new SceneObject("Camera").AddComponent<Camera>());
        world.Scenes.Loaded += scene => scenes.Add(scene.Name);
        UI_Manager.OnInitializeLoad();
        Game.User = UserModel.Create(true);
    }

    public void Dispose() => world.Dispose();

    private static GameManager Game => GameManager.Instance;

    [Fact]
    public void Behind_the_curtain_the_next_scene_is_loaded_and_then_shown()
    {
        Game.ChangeScene(SceneType.Orvel_LevelSelect, true);
        Assert.Equal((SceneType.MenuScene, SceneType.Orvel_LevelSelect, true), (Game.LastSceneType, Game.CurrSceneType, Game.HasProgressScene));
        Assert.Empty(scenes);
        world.Run(8);
        Assert.Equal(["ProgressScene", "Orvel_LevelSelect"], scenes);
        Assert.Equal((false, false), (Game.HasProgressScene, LoadingTips.IsLoading));
        UserDataFile.Instance.Flush();
        Assert.True(File.Exists(Path.Combine(world.Folders.Data, UserDataFile.FileName)), "Progress is saved before each scene.");
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void A_level_goes_back_to_where_it_was_started(bool isPassed, int next)
    {
        Game.GotoLevelScene(1);
        world.Run(2);
        Assert.Equal((1, SceneType.PlayScene), (Game.currLevel, Game.CurrSceneType));
        Game.CurrLevelStatus!.IsPass = isPassed;
        Game.ReturnFromLevel();
        world.Run(2);
        Assert.Equal(["Orvel_Loading", "PlayScene", "Orvel_Loading", "Orvel_LevelSelect"], scenes);
        Assert.Equal((-1, next, isPassed), (Game.currLevel, Game.User!.LevelStatus.Level, Game.User.LevelStatus.IsLastPass));
    }

    [Fact]
    public void Time_in_a_scene_stands_still_while_the_game_is_minimised_and_progress_is_saved()
    {
        var save = Path.Combine(world.Folders.Data, UserDataFile.FileName);
        clock.Pass(10);
        world.SetPaused(true);
        UserDataFile.Instance.Flush();
        Assert.True(File.Exists(save));
        clock.Pass(100);
        world.SetPaused(false);
        clock.Pass(5);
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
        world.Scenes.Load(nameof(SceneType.AreaScene));
        Assert.Equal((room, true, null), (Game.GetCashObject("room"), room.IsActive, Game.GetCashObject("room")));
    }

    private sealed class Clockwork
    {
        public DateTime Now { get; private set; } = new(2025, 3, 1, 12, 0, 0, DateTimeKind.Utc);

        public void Pass(int seconds) => Now = Now.AddSeconds(seconds);
    }
}
