namespace orvel.game;

/// <summary>Keeps a picture so large that it leaves no gap in a window of any shape.</summary>
public sealed class BackgroundAdapter : Component
{
    /// <summary>Its own where none is given.</summary>
    public SpriteRenderer? sprite { get; set; }

    public void Adapt(Camera? camera)
    {
        if (camera == null || (sprite ?? GetComponent<SpriteRenderer>())?.Sprite is not { Size: { X: > 0, Y: > 0 } size }) return;
        Object.LocalScale = new(2 * camera.HalfHeight * Math.Max(1 / size.Y, World.Screen.Aspect / size.X));
    }

    protected override void OnCreated() => EventManager.RegisterEvent<Camera>(CameraAdapter.CAMERA_ADAPTOR_SIZE_CHANGED, Adapt);

    // The camera may have told its size before this was made.
    protected override void OnFirstFrame() => Adapt(Camera.Main);

    protected override void OnDestroyed() =>
        EventManager.UnregisterEvent<Camera>(CameraAdapter.CAMERA_ADAPTOR_SIZE_CHANGED, Adapt);
}
