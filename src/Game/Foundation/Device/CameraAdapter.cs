namespace Velkit;

/// <summary>
/// Fits the camera of its object, and a canvas with it, to the window, and tells everybody how much of the world is seen.
/// A scene's own camera (<see cref="Camera.IsMain"/>) never crops the wide design; for that one the adapter only measures.
/// </summary>
public sealed class CameraAdapter : Component
{
    /// <summary>Told with the camera after every fit.</summary>
    public const string CAMERA_ADAPTOR_SIZE_CHANGED = "CAMERA_ADAPTOR_SIZE_CHANGED";

    private const float WidestAspect = 16 / 9f;

    private Camera? _mainCamera;

    /// <summary>The adapter of the main camera, if that has one.</summary>
    public static CameraAdapter? Main => Camera.Main?.GetComponent<CameraAdapter>();

    /// <summary>The short side of the design in pixels. Width and height change places in a wide window.</summary>
    public float designWidth { get; set; } = Screen.Design.Y;

    public float designHeight { get; set; } = Screen.Design.X;

    public float pixelsPerUnit { get; set; } = 100;

    /// <summary>Keeps the same side of the design as the camera does.</summary>
    public Canvas? canvasScaler { get; set; }

    /// <summary>Half the height of the upright design, in world units.</summary>
    public float designCameraSize => designHeight / 2 / pixelsPerUnit;

    /// <summary>The size of what is seen, in world units.</summary>
    public Rect cameraSize { get; private set; }

    /// <summary>How many times narrower than the upright design the window is; 0 where it is not narrower.</summary>
    public float cameraScales => designWidth / designHeight / World.Screen.Aspect is > 1 and var times ? times : 0;

    /// <summary>Happens by itself whenever the window changes its size.</summary>
    public void RefreshCameraAndUI()
    {
        if (_mainCamera == null || !Enabled) return;
        var seen = _mainCamera.IsMain ? new Vector2(_mainCamera.Aspect, 1) * _mainCamera.HalfHeight * 2 : Fit(_mainCamera);
        cameraSize = new(0, 0, seen.X, seen.Y);
        EventManager.ExecuteEvent(CAMERA_ADAPTOR_SIZE_CHANGED, _mainCamera);
    }

    /// <summary>Half the height that a window of this size would see of the upright design.</summary>
    public float CameraSizeBaseScreen(float width, float height) =>
        (width / designWidth >= height / designHeight ? designWidth * height / width : designHeight) / pixelsPerUnit / 2;

    /// <summary>Gives a thing the height of its design, moved by as much as the camera sees less than the design.</summary>
    public void SetAdaptedPosBaseScreen(SceneObject thing, float designY) =>
        thing.SetPositionY(designCameraSize + designY - (_mainCamera?.HalfHeight ?? designCameraSize), true);

    protected override void OnCreated()
    {
        _mainCamera = designWidth == 0 || designHeight == 0 ? null : GetComponent<Camera>();
        if (_mainCamera == null)
        {
            Enabled = false;
            return;
        }

        if (canvasScaler.Exists() && !_mainCamera.IsMain) canvasScaler.Design = new(designWidth, designHeight);
        World.Screen.Resized += RefreshCameraAndUI;
        RefreshCameraAndUI();
    }

    protected override void OnEnabled() => RefreshCameraAndUI();

    protected override void OnDestroyed() => World.Screen.Resized -= RefreshCameraAndUI;

    private Vector2 Fit(Camera camera)
    {
        var aspect = World.Screen.Aspect;
        var (width, height) = aspect > 1 ? (designHeight, designWidth) : (designWidth, designHeight);
        var keepsWidth = aspect >= width / height;
        var seen = keepsWidth ? new Vector2(width, width / Math.Min(aspect, WidestAspect)) : new(height * aspect, height);
        seen /= pixelsPerUnit;
        camera.Size = seen.Y / 2;
        if (canvasScaler.Exists()) canvasScaler.Match = keepsWidth ? 0 : 1;
        return seen;
    }
}
