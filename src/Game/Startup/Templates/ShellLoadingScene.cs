namespace orvel.game;

/// <summary>Stands between the level select and a level.</summary>
public sealed class ShellLoadingScene : GameScene
{
    public override SceneType Type => SceneType.Orvel_Loading;

    public override void Build() =>
        new SceneObject("Main Camera").AddComponent(new Camera { IsMain = true, ClearColor = LoadingParts.Cloth });
}
