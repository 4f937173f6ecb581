/*
 * Each update first looks for a finger that has just gone down on the collider, and only without
 * one does it hand the followed finger to Follow. The finger's index, its last local place and the
 * time it has rested are shared by both paths. A lift, a cancelled touch, a slide off the collider
 * and a takeover by another finger all end in CancelTouch, which reports the last stored place.
 */
namespace Velkit;

/// <summary>
/// Follows one finger on the collider of its object and reports it in the object's own units. What lies under the interface
/// is not touched.
/// </summary>
public sealed class TouchSimulator : Component
{
    private const int None = -1;
    private const float LongPressMeasure = 0.6f;

    private Action<Vector2>? _onTouchBegan;
    private Action<Vector2>? _onTouchMoved;
    private Action<Vector2>? _onTouchEnded;
    private Action<Vector2>? _onLongPressed;
    private int _lastTouchIndex = None;
    private Vector2 _lastTouchPos;
    private float _longPressTime;

    public void RegisterEventHandler(
        Action<Vector2>? onBegan, Action<Vector2>? onMoved, Action<Vector2>? onEnded, Action<Vector2>? onLongPressed)
    {
        _onTouchBegan = onBegan;
        _onTouchMoved = onMoved;
        _onTouchEnded = onEnded;
        _onLongPressed = onLongPressed;
    }

    /// <summary>Ends the touch that is followed, at its last place.</summary>
    public void CancelTouch()
    {
        _lastTouchIndex = None;
        _longPressTime = 0;
        _onTouchEnded?.Invoke(_lastTouchPos);
    }

    /// <summary>Whether a point of the screen, in pixels, lies on the object's collider and no other is nearer.</summary>
    public bool ColliderTouched(Vector2 position) =>
        Camera.Main is { } camera && World.Picking.At(ToWorld(camera, position)) is { } hit && hit.Object == Object;

    /// <summary>
    /// A finger held from before is dropped without a reported end and must go down anew to be
    /// followed.
    /// </summary>
    protected override void OnEnabled() => _lastTouchIndex = None;

    protected override void OnUpdate(float delta)
    {
        var touches = World.Input.Touches;
        foreach (var touch in touches)
        {
            // The interface is checked only here, so a finger that later slides over it is still
            // followed.
            if (touch.Phase != TouchPhase.Began || World.Pointers.IsOverInterface(touch.Finger)
                || !ColliderTouched(touch.Position)) continue;
            if (_lastTouchIndex != None) CancelTouch();
            _lastTouchIndex = touch.Finger;
            _longPressTime = 0;
            SetTouchObjPos(touch.Position);
            _onTouchBegan?.Invoke(_lastTouchPos);
            return;
        }

        foreach (var touch in touches)
        {
            if (touch.Finger != _lastTouchIndex) continue;
            Follow(touch);
            return;
        }
    }

    private static Vector2 ToWorld(Camera camera, Vector2 position)
    {
        var point = camera.ScreenToWorld(position);
        return new(point.X, point.Y);
    }

    private void Follow(in Touch touch)
    {
        // The place is not updated first, so the end is reported at the last point on the
        // collider.
        if (!ColliderTouched(touch.Position))
        {
            CancelTouch();
            return;
        }

        SetTouchObjPos(touch.Position);
        switch (touch.Phase)
        {
            case TouchPhase.Moved:
                _longPressTime = 0;
                _onTouchMoved?.Invoke(_lastTouchPos);
                break;
            // The limit in the guard makes a rest count once: 0.5 plus 0.2 seconds reports at 0.7,
            // and later still frames are skipped. Moving resets the time, so another rest can
            // report again.
            case TouchPhase.Stationary when _longPressTime < LongPressMeasure:
                _longPressTime += touch.Seconds;
                if (_longPressTime >= LongPressMeasure) _onLongPressed?.Invoke(_lastTouchPos);
                break;
            case TouchPhase.Ended or TouchPhase.Canceled:
                CancelTouch();
                break;
        }
    }

    private void SetTouchObjPos(Vector2 position)
    {
        // Callers run ColliderTouched first, which fails without a main camera.
        var local = Object.WorldToLocal(Camera.Main!.ScreenToWorld(position, Object.Position.Z));
        _lastTouchPos = new(local.X, local.Y);
    }
}
