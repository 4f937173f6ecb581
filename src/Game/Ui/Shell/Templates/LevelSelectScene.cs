/*
 * Names the type of the level select scene and the art it lists, and builds nothing but a main
 * camera with a light blue background.
 */
namespace orvel.game;

/// <summary>The garden from which levels are entered.</summary>
public sealed class LevelSelectScene : GameScene
{
    public override SceneType Type => SceneType.Orvel_LevelSelect;

    protected override string[] Art => ["levelSelect", "title", "boxes", "icons", "level", "obstacles", "shell", "tutorials"];

    public override void Build() =>
        new SceneObject("Main Camera").AddComponent(new Camera { IsMain = true, ClearColor = Color.Hex("#8fd0ea") });
}
