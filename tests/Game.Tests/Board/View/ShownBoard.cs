/*
 * Joins a text board to the scene that draws it, so that tests can reach the model and the view of
 * the same cell. The constructor lets the caller change the model, sets up assets and templates,
 * and opens the engine in a scene with a camera. It then makes itself the effects' counters, which
 * all lie at one fixed point.
 */
namespace Game.Tests.Board.View;

/// <summary>A <see cref="TextBoard"/> with its views, camera and effects, and counters that things can fly to.</summary>
internal sealed class ShownBoard : IDisposable, ICounters
{
    public static readonly Vector2 Counter = new(-3, 2);

    private static readonly FileAssetStore Assets = FileAssetStore.Find();

    /// <param name="prepare">Changes the model before anything shows it.</param>
    public ShownBoard(
        string cells, string targets = "{}", int shownRows = 0, Action<GridModel>? prepare = null, string falling = "")
    {
        Text = new(cells, falling, targets: targets, shownRows: shownRows);
        prepare?.Invoke(Text.Grid);
        // Seeded before the scene exists, so that what the views draw from this chance repeats
        // from run to run.
        World.Chance.Seed(1);
        AssetStore.Use(Assets);
        TemplateBook.RegisterAll(World);
        Scene = AssetUtility.InstantiatePrefab("Level/Board")!.GetComponent<LevelBoard>()!;
        Scene.gridCamera.cameraHolder = new("holder");
        new SceneObject("camera", Scene.gridCamera.cameraHolder).AddComponent(
            new Camera { IsMain = true, ClearColor = Color.Hex("#6db7cf") });
        Scene.Open(Text.Engine);
        Scene.effects.counters = this;
        World.Run(0.05);
    }

    public TextBoard Text { get; }

    public LevelBoard Scene { get; }

    public World World => Text.World;

    public Grid View => Scene.currGridView;

    public Element PieceAt(int row, int col) => View.GetElement(Text[row, col].element)!;

    public Vector2 GetRequireTargetPos(int index) => Counter;

    public Vector2 GetMovesPanelPos() => Counter;

    public Vector2 GetCoinsPos() => Counter;

    public void Dispose() => Text.Dispose();
}
