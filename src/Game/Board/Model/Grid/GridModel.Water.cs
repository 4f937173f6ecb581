namespace orvel.game;

/// <summary>Every camera point has a water level of its own. Pieces in water rise.</summary>
public sealed partial class GridModel
{
    /// <summary>Lets the water rise or sink to its present level where the camera stands.</summary>
    public void UpdateWaterLevel()
    {
        if (cameraInfo.IsScrollType) return;
        var point = cameraInfo.GetCurrentSegment();
        cameraInfo.UpdateWaterLevel(point.index, water.CurrentWaterLevel);
        UpdateCellIsFill(point);
        ResetStreams(point.cellRangeBelongToThisPoint);
    }

    /// <summary>Takes the water back to the level that the camera's point starts with.</summary>
    /// <param name="init">Also on a board that scrolls.</param>
    public void UpdateWater(bool init)
    {
        if (!init && cameraInfo.IsScrollType) return;
        var point = cameraInfo.GetCurrentSegment();
        point.RecoverWaterLevel();
        water.ResetWaterOffset(0);
        water.SetWaterLevel(point.waterLevel);
        UpdateWaterLevel();
    }

    private void UpdateCellIsFill(GridCameraPointConfig point)
    {
        foreach (var cell in CellsIn(point.cellRangeBelongToThisPoint))
        {
            cell.isFill = cell.row < point.waterLevel;
            cell.ChangeDirection(cell.isFill ? -cell.rawDirection : cell.rawDirection);
        }
    }
}
