namespace orvel.game;

/// <summary>A place of a large board where the camera stops: what it shows from there and how high the water stands.</summary>
public sealed class GridCameraPointConfig(int predefinedId, int row, int col, Direction offset, int waterLevelConf)
{
    public int predefinedId { get; } = predefinedId;

    public int row { get; } = row;

    public int col { get; } = col;

    /// <summary>Half a cell that way.</summary>
    public Direction offset { get; } = offset;

    /// <summary>Water level above the lowest row of the point's range; negative for none of its own.</summary>
    public int waterLevelConf { get; } = waterLevelConf;

    /// <summary>In cells.</summary>
    public Vector2 pos { get; } = new Vector2(col, row) + (DirectionUtil.dirToV2(offset) * 0.5f);

    /// <summary>In units of the world while a level is shown, otherwise in cells.</summary>
    public Vector2 posScaledWithBoard => pos * (LevelBoard.Current?.boardScale ?? 1);

    /// <summary>Place in the order of the board's points.</summary>
    public int index { get; set; }

    /// <summary>The camera stops here during a tour.</summary>
    public bool keyPointStop { get; set; }

    public GridRange cellRangeBelongToThisPoint { get; private set; }

    /// <summary>Lowest row of the range that has a cell.</summary>
    public int waterMinLevel { get; private set; }

    /// <summary>Highest row of the range that has a cell.</summary>
    public int waterMaxLevel { get; private set; }

    /// <summary>Rows below this one lie under water.</summary>
    public int waterLevel { get; set; }

    /// <summary>The same place without what a board has worked out for it.</summary>
    public GridCameraPointConfig Copy() => new(predefinedId, row, col, offset, waterLevelConf);

    public void InitRange(GridModel grid)
    {
        var window = new GridRange(
            (int)(pos.Y - (grid.cameraRowCount * 0.5f) + 0.5f),
            (int)(pos.X - (grid.cameraColCount * 0.5f) + 0.5f),
            grid.cameraRowCount,
            grid.cameraColCount);
        cellRangeBelongToThisPoint = window.intersection(grid.range);
    }

    public void InitWaterRange(GridModel grid)
    {
        var shown = cellRangeBelongToThisPoint;
        waterMinLevel = shown.maxRow;
        waterMaxLevel = shown.minRow;
        for (int low = shown.minRow, high = shown.maxRow; low <= high; low++, high--)
        {
            if (HasCell(grid, low)) waterMinLevel = Math.Min(waterMinLevel, low);
            if (HasCell(grid, high)) waterMaxLevel = Math.Max(waterMaxLevel, high);
        }

        if (waterMaxLevel < waterMinLevel || waterMaxLevel - waterMinLevel < waterLevelConf - 2)
        {
            GameDebug.LogError(
                $"[InitWaterRange] erroe waterMaxLevel = {waterMaxLevel}, waterMinLevel = {waterMinLevel}, "
                + $"waterLevelConf = {waterLevelConf}");
        }
    }

    public void RecoverWaterLevel()
    {
        if (waterLevelConf != -1) waterLevel = waterLevelConf + waterMinLevel;
    }

    public override bool Equals(object? obj) => obj is GridCameraPointConfig other && pos == other.pos;

    public override int GetHashCode() => pos.GetHashCode();

    public override string ToString() => $"GridCameraPointConfig:{pos} {row}:{col}";

    private bool HasCell(GridModel grid, int row)
    {
        for (var col = cellRangeBelongToThisPoint.minCol; col <= cellRangeBelongToThisPoint.maxCol; col++)
        {
            if (grid.GetCellAt(row, col) != null) return true;
        }

        return false;
    }
}
