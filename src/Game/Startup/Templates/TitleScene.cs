namespace orvel.game;

/// <summary>The first thing that a player sees.</summary>
public sealed class TitleScene : GameScene
{
    public override SceneType Type => SceneType.MenuScene;

    protected override string[] ArtOfNext => ["levelSelect", "shell", "boxes", "level", "obstacles"];

    public override void Build() =>
        new SceneObject("Main Camera").AddComponent(new Camera { IsMain = true, ClearColor = Color.Hex("#8fd0ea") });
}
