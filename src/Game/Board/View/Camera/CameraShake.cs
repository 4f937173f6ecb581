namespace orvel.game;

/// <summary>Shakes the main camera by prepared presets, one at a time. Afterwards it stands exactly as before.</summary>
[RunsIn(UpdatePhase.Camera)]
public sealed class CameraShake : Component
{
    private CameraShakeData? _playing;
    private Camera? _mainCamera;
    private Vector3 _originalPos;
    private float _originalSize;
    private double _startTime;

    /// <summary>The shake of the scene that is open.</summary>
    public static CameraShake? Current =>
        World.CurrentOrNull is { } world && world.TryGetSingle<CameraShake>(out var shake) ? shake : null;

    public List<CameraShakeData> Shakes { get; } = [];

    /// <summary>The preset that <see cref="TestShake"/> tries out.</summary>
    public int TestIndex { get; set; }

    public bool isShaking => _playing != null;

    /// <summary>Ignored while another shake runs, and for a preset that there is not.</summary>
    public void StartShake(int index)
    {
        if (isShaking || (uint)index >= (uint)Shakes.Count || Camera.Main is not { } camera) return;
        _mainCamera = camera;
        _originalPos = camera.Object.LocalPosition;
        _originalSize = camera.Size;
        _startTime = World.Clock.Now;
        _playing = Shakes[index];
    }

    public void TestShake() => StartShake(TestIndex);

    protected override void OnCreated() => World.SetSingle(this);

    protected override void OnDestroyed()
    {
        if (Current == this) World.RemoveSingle<CameraShake>();
    }

    protected override void OnUpdate(float delta)
    {
        if (_playing == null) return;
        if (!_mainCamera.Exists())
        {
            _playing = null;
            return;
        }

        var time = (float)(World.Clock.Now - _startTime);
        if (time > _playing.GetMaxDuration())
        {
            _playing = null;
            _mainCamera.Object.LocalPosition = _originalPos;
            _mainCamera.Size = _originalSize;
            return;
        }

        _mainCamera.Object.LocalPosition = _originalPos
            + new Vector3(_playing.animX.At(time) * _playing.distanceX, _playing.animY.At(time) * _playing.distanceY, 0);
        _mainCamera.Size = _originalSize + (_playing.CameraSize.At(time) * _playing.sizeOffset);
    }
}
