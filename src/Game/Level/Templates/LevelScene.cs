/*
 * Builds the objects a level is played with, from the camera outward. The camera and its garden
 * come first, then the engine and the board, then a canvas with the bars. A LevelController
 * receives garden, board and bars, and LevelLayout comes last because it needs both that
 * controller and the camera.
 */
namespace orvel.game;

/// <summary>The scene in which a level is played: the garden, the board, and the bars beside it.</summary>
public sealed class LevelScene : GameScene
{
    public override SceneType Type => SceneType.PlayScene;

    protected override string[] Art =>
    [
        "board", "scenes", "level", "obstacles", "tutorials", "ui", "effects", "pieces", "shell", "boxes/bird",
        Closeup.Lunetta, Closeup.Faces,
    ];

    public override void Build()
    {
        var holder = new SceneObject("CameraHolder");
        var camera = new Camera { IsMain = true, ClearColor = Color.Hex("#9fd8ee") };
        new SceneObject("Main Camera", holder).AddComponent(camera);
        var bgHolder = new SceneObject("bgHolder", camera.Object);
        // Without a current level status the garden of level 1 is built.
        LevelGarden.Build(bgHolder, GameManager.Instance.CurrLevelStatus?.Level ?? 1);

        new SceneObject("Engine").AddComponent<Engine>();
        var board = AssetUtility.InstantiatePrefab("Level/Board")!.GetComponent<LevelBoard>()!;
        board.gridCamera.cameraHolder = holder;

        // Below the level's own window, whose buttons fold out over the bars.
        var canvas = new SceneObject("Bars").AddComponent(new Canvas { Order = UIOrder.Windows - 1 }).Object;
        canvas.AddComponent<CanvasScalarAdapter>();
        // All references are set here, before the component is attached to its object further
        // down.
        var play = new LevelController
        {
            bgHolder = bgHolder,
            board = board,
            topBar = LevelBars.BuildTopBar(canvas),
            bottomBar = LevelBars.BuildBoosterBar(canvas),
        };
        // The settings bar is added only to a level started from home, and a missing prefab is
        // passed over, unlike the board's.
        if (GameManager.Instance.IsLevelFromHome)
        {
            AssetUtility.InstantiatePrefab(SettingsBarTemplate.Path)?.SetParent(canvas, false);
        }

        new SceneObject("Level").AddComponent(play);
        canvas.AddComponent(new LevelLayout { Play = play, Camera = camera });
    }
}
