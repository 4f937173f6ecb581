namespace orvel.game;

/// <content>Boards larger than the screen: what takes part in play follows the camera.</content>
public sealed partial class LevelController
{
    private GridRange _activeRangeBeforeCameraMove;

    /// <summary>Whether what the camera shows has nothing left that the level is about.</summary>
    public bool TargetCompeleteCurrentScreen() => TargetCompeleteInRange(Grid.activeRange);

    public bool TargetCompeleteInRange(GridRange range)
    {
        var notes = mode.HasType(LevelModeType.ExitMusicNote);
        var envelopes = mode.HasType(LevelModeType.FindEnvelope);
        var jam = mode.HasType(LevelModeType.SprawlJam);
        var treasure = mode.HasType(LevelModeType.FindTreasure);
        if (!notes && !envelopes && !jam && !treasure) return false;
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (Grid.GetCellAt(row, col) is not { } cell) continue;
                if (notes && cell.element is { type: ElementType.MusicNote }) return false;
                if (envelopes && cell is { collectionModel: { } hidden, HasAddition: true } && Grid.collections.Contains(hidden))
                    return false;
                if (jam && !cell.hasJam) return false;
                if (treasure && cell.element is { type: ElementType.Waffle, subType: 1 }) return false;
            }
        }

        return true;
    }

    private void RegistCameraMove(GridCamera camera)
    {
        camera.MoveStartEvent += OnCameraMoveBegin;
        camera.MovingEvent += OnCameraMove;
        camera.MoveCompleteEvent += OnCameraMoveDone;
    }

    private void OnCameraMoveBegin(Vector3 position)
    {
        _activeRangeBeforeCameraMove = Grid.activeRange;
        foreach (var cell in Grid.AllCells())
        {
            if (currGridView?.GetElement(cell.element) is { } element) element.isGridMasked = true;
            if (currGridView?.GetObstacle(cell.obstacle) is { } obstacle) obstacle.isGridMasked = true;
        }

        foreach (var nozzle in Grid.outBubbleNozzles) ShowNozzle(nozzle, false);
        StopGuideActions();
    }

    private void OnCameraMove(Vector3 position) => UpdateActiveRange();

    private void OnCameraMoveDone(Vector3 position)
    {
        var camera = board!.gridCamera;
        UpdateActiveRange();
        foreach (var cell in Grid.AllCells())
        {
            if (cell.obstacle is { } obstacle && currGridView?.GetObstacle(obstacle) is { } over)
                over.isGridMasked = !camera.viewport.IsIn(obstacle.range);
            if (cell.element is { IsGridUnMasked: false } element && currGridView?.GetElement(element) is { } piece)
                piece.isGridMasked = !camera.viewport.IsIn(element.range);
        }

        if (camera.isLevelBeginSequenceOver && Grid.activeRange != _activeRangeBeforeCameraMove)
            Engine.Instance.RemoveLostBubbles(_activeRangeBeforeCameraMove);
        Grid.OnCameraMoveFinished();
        foreach (var nozzle in Grid.outBubbleNozzles)
            ShowNozzle(nozzle, Grid.IsActiveCell(nozzle.targetPos.row, nozzle.targetPos.col));

        // A camera that scrolls along never rests for long.
        if (!Grid.cameraInfo.IsScrollType) StartGuideActions();
    }

    private void ShowNozzle(OutBubbleNozzleModel nozzle, bool shown)
    {
        currGridView?.GetOutBubbleNozzle(nozzle)?.Object.SetActive(shown);
    }
}
