using System.Numerics;

namespace Stage;

/// <summary>
/// Lets the player move its content, which is larger than the rectangle it is seen through. A flung content glides on, and
/// one pulled over its end springs back.
/// </summary>
public class ScrollView : Component, IUsesUiRect, IDragHandler
{
    private const float StopSpeed = 1;

    /// <summary>What is left of the speed after a second of gliding.</summary>
    private const float SpeedKept = 0.12f;

    private Vector2 _velocity;
    private Vector2 _grabbedAt;
    private Vector2 _contentAtGrab;
    private bool _isHeld;
    private Vector2 _lastPosition;

    /// <summary>Raised whenever the content has moved, with its normalized position.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>What is moved. Its parent is what it is seen through.</summary>
    public UiRect? Content { get; set; }

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    /// <summary>True lets the content be pulled over its end; it comes back by itself.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>Canvas units in a second.</summary>
    public Vector2 Velocity
    {
        get => _velocity;
        set => _velocity = value;
    }

    public UiRect? Viewport => Content?.Object.Parent?.UiRect;

    /// <summary>How far it is scrolled: x from 0 at the left end to 1, y from 1 at the top to 0 at the bottom.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            if (Viewport == null) return new(0, 1);
            var (low, high) = Limits();
            var span = high - low;
            var at = Place();
            return new(span.X > 0 ? (high.X - at.X) / span.X : 0, span.Y > 0 ? (high.Y - at.Y) / span.Y : 1);
        }

        set
        {
            if (Viewport == null) return;
            Content!.LayoutNow();
            var (low, high) = Limits();
            _velocity = default;
            MoveTo(high - ((high - low) * value));
        }
    }

    public float VerticalPosition
    {
        get => NormalizedPosition.Y;
        set => NormalizedPosition = NormalizedPosition with { Y = value };
    }

    public float HorizontalPosition
    {
        get => NormalizedPosition.X;
        set => NormalizedPosition = NormalizedPosition with { X = value };
    }

    public void Stop() => _velocity = default;

    public virtual void OnDragPrepared(PointerEvent pointer)
    {
        _velocity = default;
        pointer.DragAxes = new(IsHorizontal ? 1 : 0, IsVertical ? 1 : 0);
    }

    public virtual void OnDragStart(PointerEvent pointer)
    {
        if (!IsLive || Viewport is not { } viewport) return;
        _isHeld = true;
        _grabbedAt = pointer.OriginIn(viewport.Object);
        _contentAtGrab = Place();
        _lastPosition = _contentAtGrab;
    }

    /// <summary>Follows a drag that is under way, from where the finger is now.</summary>
    public void TakeOver(PointerEvent pointer)
    {
        OnDragStart(pointer);
        if (_isHeld) _grabbedAt = pointer.In(Viewport!.Object);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!_isHeld || !IsLive || Viewport is not { } viewport) return;
        var wanted = _contentAtGrab + pointer.In(viewport.Object) - _grabbedAt;
        var (low, high) = Limits();
        var inside = Vector2.Clamp(wanted, low, high);
        MoveTo(IsElastic ? inside + Stretch(wanted - inside, viewport.Size) : inside);
    }

    public virtual void OnDragEnd(PointerEvent pointer) => _isHeld = false;

    protected override void OnDisabled()
    {
        _isHeld = false;
        _velocity = default;
    }

    protected override void OnLateUpdate(float delta)
    {
        var seconds = World.Clock.UnscaledDelta;
        if (Viewport == null || seconds <= 0) return;
        TurnByWheel();
        var place = Place();
        if (_isHeld)
        {
            _velocity = Vector2.Lerp(_velocity, (place - _lastPosition) / seconds, Math.Min(1, seconds * 15));
            _lastPosition = place;
            return;
        }

        var (low, high) = Limits();
        var moved = place;
        for (var axis = 0; axis < 2; axis++)
        {
            var end = Math.Clamp(place[axis], low[axis], high[axis]);
            if (end != place[axis])
            {
                // Pulled over the end: back within about a tenth of a second.
                var back = IsElastic && Math.Abs(end - place[axis]) > 0.5f ? 1 - MathF.Exp(-seconds * 14) : 1;
                moved[axis] += (end - place[axis]) * back;
                _velocity[axis] = 0;
            }
            else if (_velocity[axis] != 0)
            {
                _velocity[axis] *= Math.Abs(_velocity[axis]) > StopSpeed ? MathF.Pow(SpeedKept, seconds) : 0;
                moved[axis] += _velocity[axis] * seconds;
                if (!IsElastic) moved[axis] = Math.Clamp(moved[axis], low[axis], high[axis]);
            }
        }

        if (moved != place) MoveTo(moved);
    }

    protected override void OnCopied() => _isHeld = false;

    /// <summary>The further it is pulled, the less it follows.</summary>
    private static Vector2 Stretch(Vector2 over, Vector2 size) => new(
        MathF.Sign(over.X) * (1 - (1 / ((Math.Abs(over.X) * 0.55f / Math.Max(1, size.X)) + 1))) * size.X,
        MathF.Sign(over.Y) * (1 - (1 / ((Math.Abs(over.Y) * 0.55f / Math.Max(1, size.Y)) + 1))) * size.Y);

    private void TurnByWheel()
    {
        if (World.Input.Wheel == 0 || !World.Pointers.IsWheelOver(Object)) return;
        var (low, high) = Limits();
        var way = IsVertical ? new Vector2(0, -World.Input.Wheel) : new Vector2(World.Input.Wheel, 0);
        MoveTo(Vector2.Clamp(Place() + (way * 90), low, high));
    }

    private Vector2 Place()
    {
        var place = Content!.Object.LocalPosition;
        return new(place.X, place.Y);
    }

    private void MoveTo(Vector2 place)
    {
        var before = Place();
        if (!IsHorizontal) place.X = before.X;
        if (!IsVertical) place.Y = before.Y;
        if (place == before) return;
        Content!.Object.LocalPosition = new(place, Content.Object.LocalPosition.Z);
        Scrolled?.Invoke(NormalizedPosition);
    }

    /// <summary>The content's local position at its right and upper end, and at its left and lower one.</summary>
    private (Vector2 Low, Vector2 High) Limits()
    {
        var outer = Viewport!.Rect;
        var inner = Content!.Rect;
        var scale = new Vector2(Content.Object.LocalScale.X, Content.Object.LocalScale.Y);
        var lower = new Vector2(outer.X, outer.Y) - (new Vector2(inner.X, inner.Y) * scale);
        var upper = new Vector2(outer.Right, outer.Top) - (new Vector2(inner.Right, inner.Top) * scale);

        // Content that is smaller than the view stays at the upper left.
        var high = new Vector2(lower.X, Math.Max(lower.Y, upper.Y));
        return (new(Math.Min(lower.X, upper.X), upper.Y), high);
    }
}
