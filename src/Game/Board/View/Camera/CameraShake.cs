namespace orvel.game;

/// <summary>Shakes the main camera by prepared presets, one at a time. Afterwards it stands exactly as before.</summary>
[RunsIn(UpdatePhase.Camera)]
public sealed class CameraShake : Component
{
    private CameraShakeData? playing;
    private Camera? mainCamera;
    private Vector3 originalPos;
    private float originalSize;
    private double startTime;

    /// <summary>The shake of the scene that is open.</summary>
    public static CameraShake? Current => World.CurrentOrNull is { } world && world.TryGetSingle<CameraShake>(out var shake) ? shake : null;

    public List<CameraShakeData> Shakes { get; } = [];

    public bool isShaking => playing != null;

    /// <summary>Ignored while another shake runs, and for a preset that there is not.</summary>
    public void StartShake(int index)
    {
        if (isShaking || (uint)index >= (uint)Shakes.Count || Camera.Main is not { } camera) return;
        mainCamera = camera;
        (originalPos, originalSize) = (camera.Object.LocalPosition, camera.Size);
        startTime = World.Clock.Now;
        playing = Shakes[index];
    }

    protected override void OnCreated() => World.SetSingle(this);

    protected override void OnDestroyed()
    {
        if (Current == this) World.RemoveSingle<CameraShake>();
    }

    protected override void OnUpdate(float delta)
    {
        if (playing == null) return;
        if (!mainCamera.Exists())
        {
            playing = null;
            return;
        }

        var time = (float)(World.Clock.Now - startTime);
        if (time > playing.Duration)
        {
            playing = null;
            mainCamera.Object.LocalPosition = originalPos;
            mainCamera.Size = originalSize;
            return;
        }

        mainCamera.Object.LocalPosition = originalPos
            + new Vector3(playing.animX.At(time) * playing.distanceX, playing.animY.At(time) * playing.distanceY, 0);
        mainCamera.Size = originalSize + (playing.CameraSize.At(time) * playing.sizeOffset);
    }
}
