namespace orvel.game;

/// <content>Which scene is open.</content>
public sealed partial class GameManager
{
    public SceneType CurrSceneType { get; private set; } = SceneType.MenuScene;

    /// <summary>The scene before; none until the first change.</summary>
    public SceneType LastSceneType { get; private set; }
}
