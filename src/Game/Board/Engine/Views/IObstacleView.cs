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

    /// <summary>A bubble grows out of a nozzle and floats to its cell.</summary>
    void ShowBlownFrom(Vector2 start, float seconds)
    {
    }
}
