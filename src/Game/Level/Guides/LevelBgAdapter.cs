/*
 * Puts up to four decorations at the corners of the camera's view and shifts each by an offset
 * that depends on the screen's aspect. Adapt runs once on creation and again whenever the camera's
 * size is announced as changed, until the component is destroyed.
 */
namespace orvel.game;

/// <summary>Keeps the decorations of the background in the corners of the screen, whatever its shape.</summary>
public sealed class LevelBgAdapter : Component
{
    private const float DESIGN_SCREEN_RATIO = 16f / 9;
    private const float LONGEST_SCREEN_RATIO = 2.1653333f;
    private const float SHORTEST_SCREEN_RATION = 4f / 3;

    public LevelBgCorner? leftDown { get; init; }

    public LevelBgCorner? rightDown { get; init; }

    public LevelBgCorner? leftTop { get; init; }

    public LevelBgCorner? rightTop { get; init; }

    public void Adapt(Camera camera)
    {
        var w = camera.HalfHeight * camera.Aspect;
        var h = camera.HalfHeight;
        var isLong = camera.Aspect > DESIGN_SCREEN_RATIO;
        var end = isLong ? LONGEST_SCREEN_RATIO : SHORTEST_SCREEN_RATION;
        // Below the design ratio both differences are negative, so the share is still positive: an
        // aspect of 1.5 gives 0.625 of the way to 4:3. Shapes beyond either end stay at 1.
        var share = Math.Clamp((camera.Aspect - DESIGN_SCREEN_RATIO) / (end - DESIGN_SCREEN_RATIO), 0, 1);
        Place(leftDown, -w, -h);
        Place(rightDown, w, -h);
        Place(leftTop, -w, h);
        Place(rightTop, w, h);

        void Place(LevelBgCorner? corner, float x, float y)
        {
            if (corner == null) return;
            // The corner is set afresh before the offset, which is added to the position;
            // otherwise offsets would pile up with each call.
            corner.Object.LocalPosition = new(x, y, corner.Object.LocalPosition.Z);
            if (isLong) corner.ApplyOffsetBaseLongest(share);
            else corner.ApplyOffsetBaseShortest(share);
        }
    }

    protected override void OnCreated()
    {
        if (Camera.Main is { } camera) Adapt(camera);
        EventManager.RegisterEvent<Camera>(CameraAdapter.CAMERA_ADAPTOR_SIZE_CHANGED, Adapt);
    }

    protected override void OnDestroyed() =>
        EventManager.UnregisterEvent<Camera>(CameraAdapter.CAMERA_ADAPTOR_SIZE_CHANGED, Adapt);
}
