namespace orvel.game;

/// <summary>The scene in which a level is played: the garden, the board, and the bars beside it.</summary>
public sealed class LevelScene : GameScene
{
    /// <summary>The board stands so far right of the middle, in world units: the bars take the room on the left.</summary>
    private const float BoardShift = 2.05f;

    public override SceneType Type => SceneType.PlayScene;

    public override void Build()
    {
        var holder = new SceneObject("CameraHolder");
        var camera = new SceneObject("Main Camera", holder) { LocalPosition = new(-BoardShift, 0, 0) };
        camera.AddComponent(new Camera { IsMain = true, ClearColor = Color.Hex("#9fd8ee") });
        LevelGarden.Build(camera);

        new SceneObject("Engine").AddComponent<Engine>();
        var board = AssetUtility.InstantiatePrefab("Level/Board")!.GetComponent<LevelBoard>()!;
        board.gridCamera.cameraHolder = holder;

        var canvas = new SceneObject("UI").AddComponent<Canvas>();
        var topBar = LevelBars.BuildTopBar(canvas.Object);
        var bottomBar = LevelBars.BuildBoosterBar(canvas.Object);
        new SceneObject("Level").AddComponent(new LevelController { board = board, topBar = topBar, bottomBar = bottomBar });
    }
}
