namespace orvel.game;

/// <summary>Moves the camera on to the next part of the board, which is then the one that is played.</summary>
public sealed class CameraMoveCmd(IReadOnlyList<GridCameraPointConfig> points) : BaseCommand
{
    /// <summary>Seconds after which the next part is played even though the camera has not reported there.</summary>
    public const float MaxTime = 10;

    private float _time;

    public override string ToString() => "CameraMoveCmd";

    public override void Start()
    {
        if (!engine.camera.LookAtSequence(points, Done)) ArriveWithoutCamera();
    }

    public override void Update(float deltaTime)
    {
        _time += deltaTime;
        if (!isDone && _time > MaxTime) ArriveWithoutCamera();
    }

    private void ArriveWithoutCamera()
    {
        var grid = engine.grid;
        var point = points[^1];
        var shownBefore = grid.activeRange;
        grid.cameraInfo.curCameraTarget = point.predefinedId;
        grid.activeRange = point.cellRangeBelongToThisPoint;
        engine.RemoveLostBubbles(shownBefore);
        grid.OnCameraMoveFinished();
        Done();
    }
}
