/*
 * Start does all the work on the obstacle's view, if there is one, and the first Update ends the
 * command without waiting for the animations.
 */
namespace orvel.game;

/// <summary>Shows that an obstacle was hit.</summary>
public sealed class BreakObstacleCmd(ObstacleModel obstacle, int targetIndex) : BaseCommand
{
    public override string ToString() => "BreakObstacleCmd";

    public override void Start()
    {
        var view = engine.currGridView.GetObstacle(obstacle);
        view?.ShowCollectAnim(targetIndex);
        view?.OnHPChange();
    }

    public override void Update(float deltaTime) => Done();
}
