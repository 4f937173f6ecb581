namespace orvel.game;

/// <summary>
/// Lets the camera catch up with somebody and stay on him, until another of these names nobody or the scene ends.
/// </summary>
public sealed class CameraFollowTarget : PausingItem
{
    private SceneObject? _target;
    private bool _follows;

    public CameraFollowTarget() => willPause = false;

    /// <summary>The actor to follow.</summary>
    public string item { get; set; } = "";

    public CameraMoveMode _mode { get; set; }

    public float _speed { get; set; } = 10;

    private static MapCamera? Camera => BrumeEnvController.Current?.mapCamera;

    public override void Initialize() => _target = item.Length == 0 ? null : Timeline.FindActor(item);

    public override void Stop()
    {
        base.Stop();
        if (_follows) Camera?.FollowTarget(null, -1, null);
    }

    protected override void StartAction()
    {
        _follows = true;
        if (_target == null || _mode == CameraMoveMode.Instant || Camera is not { } camera) End();
        else camera.FollowTarget(_target, _speed, End);
    }

    protected override void EndAction() => Camera?.FollowTarget(_target, -1, null);
}
