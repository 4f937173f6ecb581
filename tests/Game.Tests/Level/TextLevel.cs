using Game.Tests.Board;

namespace Game.Tests.Level;

/// <summary>
/// A level whose board is drawn as text, played by a new player. Level 1 of the main ones unless it is another.
/// </summary>
internal sealed class TextLevel : IDisposable
{
    public TextLevel(string cells, string falling = "", string targets = """{ "r": 3 }""", int moves = 5, int number = 1)
    {
        World = new() { Log = { Rethrows = true } };
        GameConfig.Instance.LoadNow();
        var conf = DrawnLevel.Read(cells, falling, targets, moves, number);
        TextBoard.ShowRows(conf, 0);
        GameConfig.Instance.ParseLevels(CustomJSON.Deserialize($$"""{"levels":[{{conf.GetJsonData()}}]}""", false));
        GameConfig.Instance.GetLevel(number)!.seeds = conf.seeds;
        User = GameManager.Instance.User = UserModel.Create(true);
        User.LevelStatus.Reset(number);
        GameManager.Instance.CurrLevelStatus = User.LevelStatus;
        World.Scenes.Register("Level", () =>
        {
            new SceneObject("Engine").AddComponent<Engine>();
            new SceneObject("Level").AddComponent<LevelController>();
        });
    }

    public World World { get; }

    public UserModel User { get; }

    public LevelController Play => LevelController.Current!;

    public Engine Engine => Engine.Instance;

    /// <summary>Opens the level and waits until the player may swap.</summary>
    public TextLevel Open()
    {
        World.Scenes.Load("Level");
        Until(() => Play.IsOperatable(true));
        return this;
    }

    /// <summary>Opens the level in its own scene, with views, bars and boxes, but without lessons.</summary>
    /// <param name="without">A book of templates that is missing.</param>
    public TextLevel OpenSeen(Type? without = null)
    {
        GameConfig.Instance.enableTutor = false;
        AssetStore.Use(FileAssetStore.Find());
        foreach (var book in typeof(TemplateBook).Assembly.GetTypes())
        {
            if (book.IsSubclassOf(typeof(TemplateBook)) && !book.IsAbstract && book != without)
                ((TemplateBook)Activator.CreateInstance(book)!).Register(World.Templates);
        }

        GameScene.RegisterAll(World);
        World.Scenes.Load(nameof(SceneType.PlayScene));
        Until(() => Play.IsOperatable(true) && Play.topBar!.GetTargetObj().IsActive);
        World.Run(1);
        return this;
    }

    public void Tap(int row, int col)
    {
        Play.OnTouchBegan(new(col, row));
        Play.OnTouchEnded(new(col, row));
    }

    /// <summary>Swaps two cells as a finger does, and waits until the player may go on or the attempt has ended.</summary>
    public void Swap(int row, int col, int toRow, int toCol)
    {
        Play.OnTouchBegan(new(col, row));
        Play.OnTouchMoved(new(toCol, toRow));
        Play.OnTouchEnded(new(toCol, toRow));
        World.Run(0.1);
        Until(() => Play.isMoveAble());
    }

    public void Until(Func<bool> condition, double seconds = 60)
    {
        for (var frames = seconds * 60; !condition(); frames--)
        {
            Assert.True(frames > 0, "It never comes true.");
            World.Step(1 / 60.0);
        }
    }

    public void Dispose() => World.Dispose();
}
