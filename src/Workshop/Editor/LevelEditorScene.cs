/*
 * Sets up the scene of the level editor: Build places a main camera at z -100, with a plain
 * background, and an object that carries the LevelEditorEngine.
 */
namespace orvel.game;

/// <summary>The scene in which levels are painted.</summary>
public sealed class LevelEditorScene : GameScene
{
    public override SceneType Type => SceneType.LevelEditorScene;

    protected override string[] Art => ["board", "editor", "obstacles", "pieces", "shell", "ui"];

    public override void Build()
    {
        new SceneObject("Main Camera") { LocalPosition = new(0, 0, -100) }
            .AddComponent(new Camera { IsMain = true, ClearColor = Color.Hex("#22485f") });
        new SceneObject(nameof(LevelEditorEngine)).AddComponent<LevelEditorEngine>();
    }
}
