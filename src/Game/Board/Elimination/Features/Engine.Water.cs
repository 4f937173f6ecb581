namespace orvel.game;

/// <summary>Broken water pots ask the water to sink.</summary>
public sealed partial class Engine
{
    /// <summary>Moves the water by what has been gathered, within the window. False where it stays.</summary>
    public bool UpdateWaterLevel()
    {
        var water = grid.water;
        if (water.WaterOffset == 0) return false;
        var row = Math.Clamp(water.CurrentWaterLevel + water.WaterOffset, grid.activeRange.minRow, grid.activeRange.maxRow + 1);
        water.ResetWaterOffset(0);
        if (row == water.CurrentWaterLevel) return false;
        water.SetWaterLevel(row);
        grid.UpdateWaterLevel();
        return true;
    }
}
