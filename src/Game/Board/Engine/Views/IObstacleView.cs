namespace orvel.game;

/// <summary>What the engine asks of the view of an obstacle.</summary>
public interface IObstacleView : IItemView
{
    void ShowDisappearAnim()
    {
    }

    void ShowJump()
    {
    }
}
