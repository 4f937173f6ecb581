namespace orvel.game;

/// <summary>A closed line of conveyor segments.</summary>
public sealed class ConveyorBelt
{
    /// <summary>Some of it is on screen: only then does it move.</summary>
    public bool isActive { get; private set; } = true;

    /// <summary>In carrying order.</summary>
    public List<CellModel> conveyorCells { get; } = [];

    public void RefreshActive(GridModel grid)
    {
        if (conveyorCells.Count > 0) isActive = conveyorCells.Exists(grid.IsActiveCell);
    }

    /// <summary>A belt that does not close carries nothing.</summary>
    internal void Break()
    {
        conveyorCells.Clear();
        isActive = false;
    }
}
