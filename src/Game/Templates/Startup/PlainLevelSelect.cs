/*
 * Builds a scene with a camera and a canvas, and on it a button for each of the first ten
 * configured levels.
 */
namespace orvel.game;

/// <summary>A plain choice of levels.</summary>
public sealed class PlainLevelSelect : GameScene
{
    private const int Shown = 10;

    public override SceneType Type => SceneType.Orvel_LevelSelect;

    public override void Build()
    {
        new SceneObject("Main Camera").AddComponent(new Camera { IsMain = true, ClearColor = Color.Hex("#2b6b88") });
        var canvas = new SceneObject("Window_LevelSelect");
        canvas.AddComponent<Canvas>();
        var place = 0;
        foreach (var level in GameConfig.Instance.levelIdList.Take(Shown))
        {
            // Five in a row: place 7 gives column 2 and row 1, so x is 0 and y is -120.
            canvas.AddTextButton($"Level{level}", ButtonLook.Green, $"{level}", -600 + (place % 5 * 300), 120 - (place / 5 * 240), 220, 160)
                .Clicked += () => GameManager.Instance.GotoLevelScene(level);
            place++;
        }
    }
}
