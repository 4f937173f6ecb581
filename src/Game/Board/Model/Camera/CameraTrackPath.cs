namespace orvel.game;

/// <summary>The way the camera takes over one board: its points in the order of their ids and the tour at the start.</summary>
public sealed class CameraTrackPath
{
    /// <summary>Id of the point the camera is at or heading to.</summary>
    public int curCameraTarget { get; set; } = -1;

    /// <summary>Point ids; -n names point n and stops there. The first one is where the camera starts.</summary>
    public int[] cameraSequenceLevelBegin { get; private set; } = [];

    public List<GridCameraPointConfig> points { get; } = [];

    /// <summary>The camera scrolls along instead of stopping at points; such a board keeps its water as it is.</summary>
    public bool IsScrollType { get; set; }

    public bool HasPreview => cameraSequenceLevelBegin.Length > 1;

    public void InitPoints(GridModel grid)
    {
        points.Clear();
        points.AddRange(grid.cameraTargets.Values.OrderBy(point => point.predefinedId));
        for (var i = 0; i < points.Count; i++)
        {
            points[i].index = i;
            points[i].InitRange(grid);
        }
    }

    /// <summary>Reads the tour. Entries that name no point are left out; an unreadable text counts as none.</summary>
    public void InitCameraSequenceLevelBegin(string text)
    {
        cameraSequenceLevelBegin = Parse(text);
        if (cameraSequenceLevelBegin.Length == 0) cameraSequenceLevelBegin = [points[0].predefinedId];
        curCameraTarget = Math.Abs(cameraSequenceLevelBegin[0]);
    }

    /// <summary>Works out the water of every point once the board has its cells.</summary>
    public void InitWaterInfo(GridModel grid)
    {
        foreach (var point in points)
        {
            point.InitWaterRange(grid);
            if (point.waterLevelConf < 0) point.waterLevel = 0;
            else point.RecoverWaterLevel();
        }
    }

    /// <summary>Water flows on to the neighbouring points, up to the first on each side with a level of its own.</summary>
    public void UpdateWaterLevel(int index, int waterLevel)
    {
        points[index].waterLevel = waterLevel;
        for (var i = index + 1; i < points.Count && points[i].waterLevelConf < 0; i++) points[i].waterLevel = waterLevel;
        for (var i = index - 1; i >= 0 && points[i].waterLevelConf < 0; i--) points[i].waterLevel = waterLevel;
    }

    public GridCameraPointConfig GetFirstSegment() => points[0];

    /// <summary>The point the camera aims at, the first one where it aims at none.</summary>
    public GridCameraPointConfig GetCurrentSegment() => points.Find(point => point.predefinedId == curCameraTarget) ?? points[0];

    /// <summary>The point after the present one, or none at the last and while the shown part is not finished.</summary>
    public GridCameraPointConfig? GetNextSegment(GridModel grid)
    {
        if (points.Count < 2 || grid.context.ScreenIsComplete?.Invoke() == false) return null;
        var next = points.FindIndex(point => point.predefinedId == curCameraTarget) + 1;
        return next > 0 && next < points.Count ? points[next] : null;
    }

    /// <summary>The last point that shows the cell, the first one where none does.</summary>
    public GridCameraPointConfig GetPointContainCell(int row, int col) =>
        points.FindLast(point => point.cellRangeBelongToThisPoint.Contains(row, col)) ?? points[0];

    private int[] Parse(string text)
    {
        if (string.IsNullOrEmpty(text)) return [];
        var tour = new List<int>();
        foreach (var entry in text.Split('|'))
        {
            if (!int.TryParse(entry, out var id))
            {
                GameDebug.LogError(
                    $"[CameraTrackPath] InitCameraSequenceLevelBegin contain invalid charactor! + \n{text}");
                return [];
            }

            if (points.Exists(point => point.predefinedId == Math.Abs(id))) tour.Add(id);
        }

        return [.. tour];
    }
}
