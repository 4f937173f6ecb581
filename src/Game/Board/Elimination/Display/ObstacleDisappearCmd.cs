namespace orvel.game;

/// <summary>Shows an obstacle that vanishes without a hit.</summary>
public sealed class ObstacleDisappearCmd(ObstacleModel obstacle) : BaseCommand
{
    public override string ToString() => "ObstacleDisappearCmd";

    public override void Start() => engine.currGridView.GetObstacle(obstacle)?.ShowDisappearAnim();

    public override void Update(float deltaTime) => Done();
}
