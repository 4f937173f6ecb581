namespace Velkit;

/// <summary>
/// Follows one finger on the collider of its object and reports it in the object's own units. What lies under the interface
/// is not touched.
/// </summary>
public sealed class TouchSimulator : Component
{
    private const int None = -1;
    private const float LongPress = 0.6f;

    private Action<Vector2>? _began;
    private Action<Vector2>? _moved;
    private Action<Vector2>? _ended;
    private Action<Vector2>? _longPressed;
    private int _finger = None;
    private Vector2 _place;
    private float _heldTime;

    public void RegisterEventHandler(Action<Vector2>? onBegan, Action<Vector2>? onMoved, Action<Vector2>? onEnded, Action<Vector2>? onLongPressed) =>
        (_began, _moved, _ended, _longPressed) = (onBegan, onMoved, onEnded, onLongPressed);

    /// <summary>Ends the touch that is followed, at its last place.</summary>
    public void CancelTouch()
    {
        _finger = None;
        _heldTime = 0;
        _ended?.Invoke(_place);
    }

    /// <summary>Whether a point of the screen, in pixels, lies on the object's collider and no other is nearer.</summary>
    public bool ColliderTouched(Vector2 position) =>
        Camera.Main is { } camera && World.Picking.At(ToWorld(camera, position)) is { } hit && hit.Object == Object;

    protected override void OnEnabled() => _finger = None;

    protected override void OnUpdate(float delta)
    {
        var touches = World.Input.Touches;
        foreach (var touch in touches)
        {
            if (touch.Phase != TouchPhase.Began || World.Pointers.IsOverInterface(touch.Finger) || !ColliderTouched(touch.Position)) continue;
            if (_finger != None) CancelTouch();
            _finger = touch.Finger;
            _heldTime = 0;
            SetTouchObjPos(touch.Position);
            _began?.Invoke(_place);
            return;
        }

        foreach (var touch in touches)
        {
            if (touch.Finger != _finger) continue;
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
        if (!ColliderTouched(touch.Position))
        {
            CancelTouch();
            return;
        }

        SetTouchObjPos(touch.Position);
        switch (touch.Phase)
        {
            case TouchPhase.Moved:
                _heldTime = 0;
                _moved?.Invoke(_place);
                break;
            case TouchPhase.Stationary when _heldTime < LongPress:
                _heldTime += touch.Seconds;
                if (_heldTime >= LongPress) _longPressed?.Invoke(_place);
                break;
            case TouchPhase.Ended or TouchPhase.Canceled:
                CancelTouch();
                break;
        }
    }

    private void SetTouchObjPos(Vector2 position)
    {
        var local = Object.WorldToLocal(Camera.Main!.ScreenToWorld(position, Object.Position.Z));
        _place = new(local.X, local.Y);
    }
}
