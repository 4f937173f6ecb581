namespace orvel.game;

/// <summary>Nobody sees this one: it is loaded behind the closed curtain and makes room for the next.</summary>
public sealed class CurtainScene : GameScene
{
    public override SceneType Type => SceneType.ProgressScene;

    public override void Build()
    {
        new SceneObject("Main Camera").AddComponent(new Camera { IsMain = true, ClearColor = LoadingParts.Cloth });
        new SceneObject("Loader").AddComponent<ProgressScene>();
    }
}
