namespace orvel.game;

/// <summary>The first thing that a player sees.</summary>
public sealed class TitleScene : GameScene
{
    public override SceneType Type => SceneType.MenuScene;

    protected override string[] Art =>
        ["title", "ui", "effects", "pieces", ArtOfLanguage, .. HasHome ? [] : (string[])["curtain"]];

    public override void Build()
    {
        // The home is loaded meanwhile, and must not be seen yet.
        new SceneObject("Main Camera").AddComponent(
            new Camera { IsMain = true, ClearColor = Color.Hex("#8fd0ea"), Layers = ["UI", "Tutor", UILoadingOverlay.Layer] });
        if (HasHome) TitleTemplate.BuildLauncher(new SceneObject("Title"), new SceneObject("UI").AddComponent<Canvas>());
    }
}
