namespace orvel.game;

/// <summary>Puts a board on the screen as a level does, without the rest of the level.</summary>
internal static class DemoBoard
{
    /// <summary>Opens a level of the content with a fixed seed.</summary>
    public static Engine OpenLevel(int number)
    {
        var config = GameConfig.Instance;
        config.LoadNow();
        var level = config.GetLevel(number) ?? throw new ArgumentException($"There is no level {number}.");
        level.SetSeeds(config.GetConfig("seeds_" + number)?.Get("seeds"));
        return Open(level);
    }

    /// <summary>Opens a board drawn in the marks of the levels, which content/levels/README.md lists.</summary>
    /// <param name="grid">Other members of the board, as in a level file.</param>
    public static Engine OpenDrawing(string drawing, string grid = "{}") =>
        Open(DrawnLevel.Read(drawing, falling: "r b g y p", grid: grid));

    private static Engine Open(LevelConfig config)
    {
        var camera = Camera.Main!.Object;
        new SceneObject("garden", camera) { LocalPosition = new(0, 0, 10), LocalScale = new(1.05f, 1.05f, 1) }
            .AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("scenes/garden")) { SortingLayer = "Background" });

        var level = new LevelModel(config, 0, new BoardContext(new Chance(5)));
        level.SetCurrentGrid(0);
        var engine = Engine.Instance;
        engine.StateChangeEvent += state =>
        {
            if (state == EngineState.RoundRunning) level.SetupGenerators(engine.round.isSwapDoneThisRound, true);
        };
        engine.Init(level);

        var board = AssetUtility.InstantiatePrefab("Level/Board")!.GetComponent<LevelBoard>()!;
        board.gridCamera.cameraHolder = new SceneObject("CameraHolder");
        camera.SetParent(board.gridCamera.cameraHolder, false);
        board.Open(engine);
        engine.isStable = true;
        return engine;
    }
}
