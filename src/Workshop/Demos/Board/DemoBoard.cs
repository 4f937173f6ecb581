namespace orvel.game;

/// <summary>Puts a board on the screen as a level does, without the rest of the level.</summary>
internal static class DemoBoard
{
    private const string Colors = "?RBGYPNK";
    private const string Bombs = " -|#*d+";

    /// <summary>Opens a level of the content with a fixed seed.</summary>
    public static Engine OpenLevel(int number)
    {
        var config = GameConfig.Instance;
        config.LoadNow();
        var level = config.GetLevel(number) ?? throw new ArgumentException($"There is no level {number}.");
        level.SetSeeds(config.GetConfig("seeds_" + number)?.Get("seeds"));
        return Open(level);
    }

    /// <summary>
    /// Opens a board drawn as text, the top row first: R B G Y P N K sweets, - | # + * special pieces, ? any sweet, . a hole.
    /// </summary>
    public static Engine OpenDrawing(string drawing)
    {
        var rows = drawing.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        return OpenCells([.. rows.Select((row, i) => row.Select(mark => Cell(mark[0], i == 0)).ToArray())]);
    }

    /// <summary>
    /// Opens a board of cells as level records have them, the top row first. More members of the board may follow.
    /// </summary>
    public static Engine OpenCells(string[][] rows, string members = "")
    {
        var level = new LevelConfig(CustomJSON.Deserialize("""{"id":1,"moves":20,"targets":[]}""", false)!);
        level.SetSeeds(CustomJSON.Deserialize($$"""
            [{"id":0,"levelGenerator":{"colorWeight":[1000,1000,1000,1000,1000,0,0,0,0,0,0]},
            "generators":[{"id":0,"elements":[{"type":1,"weight":1000}]}],
            "grids":[{"id":0,"startRow":0,"startCol":0,"rowSpan":{{rows.Length}},"colSpan":{{rows[0].Length}},
            "cells":[{{string.Join(',', rows.Reverse().SelectMany(row => row))}}]{{members}}}]}]
            """, false));
        return Open(level);
    }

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

    private static string Cell(char mark, bool isTop)
    {
        if (mark == '.') return "null";
        var piece = Colors.IndexOf(mark) is >= 0 and var color
            ? $$"""{"type":1,"color":{{color}}}"""
            : $$"""{"type":2,"subType":{{Bombs.IndexOf(mark)}}}""";
        return $$"""{"enable":true,"element":{{piece}}{{(isTop ? ""","generatorId":0""" : "")}}}""";
    }
}
