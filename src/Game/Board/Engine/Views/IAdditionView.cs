namespace orvel.game;

/// <summary>What the engine asks of the view of an addition, the layer below the pieces.</summary>
public interface IAdditionView : IItemView
{
    /// <summary>Carpet unrolls over the cell to the left (-1) or right (1) in so many seconds, or lies at once (0).</summary>
    void ShowUnrolling(int step, float seconds)
    {
    }
}
