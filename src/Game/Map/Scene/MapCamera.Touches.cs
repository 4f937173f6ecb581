namespace orvel.game;

/// <content>Fingers and the wheel.</content>
public sealed partial class MapCamera
{
    /// <summary>Seconds after which a hand that rests no longer throws the map.</summary>
    private const float HandSeconds = 0.04f;

    private Vector2 _handSpeed;
    private Vector2 _towardsPointer;
    private Vector2 _pressedAt;
    private bool _mayBeTap;
    private long _touchedFrame = -1;

    /// <summary>Returns whether a drag or a pinch is under way.</summary>
    private bool StepTouches(Vector2 start, ref float delta)
    {
        // The camera may be updated twice in a frame, but a finger moves only once.
        if (!Operable || _touchedFrame == World.Clock.Frame) return IsOperating;
        _touchedFrame = World.Clock.Frame;
        var input = World.Input;
        if (input.Touches is [{ Phase: TouchPhase.Began } press]) _pressedAt = press.Position;

        // A mouse reports less often than frames are drawn. Between two reports the map waits for the hand.
        if (input.Touches is [{ Phase: TouchPhase.Moved or TouchPhase.Stationary } touch] && Pulls(touch))
        {
            delta = touch.Seconds;
            Place -= touch.Delta / World.Screen.Size.Y * camera.HalfHeight * 2;
            Switch(ref _dragAction, true, DragStartEvent, DragEndEvent);
            Switch(ref _scaleAction, false, ScaleStartEvent, ScaleEndEvent);
        }
        else
        {
            var pinches =
                input.Wheel != 0 || (input.Touches.Count == 2 && (_scaleAction || Math.Abs(input.Pinch) > OperationAgility));
            if (pinches) Zoom(input.Pinch, input.Wheel != 0 ? input.Mouse : null);
            if (_dragAction) Coast(_handSpeed);
            Switch(ref _dragAction, false, DragStartEvent, DragEndEvent);
            Switch(ref _scaleAction, pinches, ScaleStartEvent, ScaleEndEvent);
        }

        if (IsOperating) UpdateSpeedInfo(start, delta);
        ReportTap();
        return IsOperating;
    }

    /// <summary>
    /// A mouse that is moved with care never makes the pixels of a finger in one frame, so the whole way counts as well.
    /// </summary>
    private bool Pulls(Touch touch) => !World.Pointers.BeganOnInterface(touch.Finger)
        && (_dragAction || touch.Delta.Length() > OperationAgility
            || Vector2.Distance(touch.Position, _pressedAt) > World.Pointers.DragSlack * World.Screen.DesignScale);

    /// <summary>How fast the hand was during its last moments, however its way was shared out among the frames.</summary>
    private void FollowHand(float delta) =>
        _handSpeed = _dragAction ? Vector2.Lerp(_moveSpeed, _handSpeed, MathF.Exp(-delta / HandSeconds)) : default;

    /// <summary>A press that has dragged or pinched is no tap, however still it ends.</summary>
    private void ReportTap()
    {
        if (World.Input.Touches is not [var touch] || IsOperating)
        {
            _mayBeTap = false;
        }
        else if (touch.Phase == TouchPhase.Began)
        {
            _mayBeTap = !World.Pointers.BeganOnInterface(touch.Finger);
        }
        else if (touch.Phase == TouchPhase.Ended
            && _mayBeTap
            && touch.Delta.Length() < OperationAgility
            && MapManager.Current != null)
        {
            MapManager.ShootingMap(touch.Position);
        }
    }

    private static void Switch(ref bool action, bool isOn, string started, string ended)
    {
        if (action == isOn) return;
        action = isOn;
        EventManager.ExecuteEvent(isOn ? started : ended);
    }

    /// <summary>What lies under the pointer stays there.</summary>
    private void Zoom(float pixels, Vector2? pointer)
    {
        _returnTime = -1;
        var before = camera.ScreenToWorld(pointer ?? default);
        camera.Size = Math.Clamp(camera.Size - (pixels * ScaleMultiple), viewSize.MinSize, viewSize.MaxSize);
        var slip = before - camera.ScreenToWorld(pointer ?? default);
        if (pointer != null) _towardsPointer = new(slip.X, slip.Y);
    }
}
