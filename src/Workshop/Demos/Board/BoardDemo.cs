namespace orvel.game;

/// <summary>A level that plays itself: always the same moves.</summary>
public sealed class BoardDemo : Demo
{
    public override void Build()
    {
        new SceneObject("player").AddComponent(new DemoPlayer
        {
            Begin = player =>
            {
                DemoBoard.OpenLevel(1);
                player.StartRoutine(player.PlayOn(0.5f));
            },
        });
    }
}
