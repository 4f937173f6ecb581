using System.Numerics;

namespace Stage;

/// <summary>
/// The rectangle of an object on a canvas. Its anchors are shares of the parent's rectangle; between them it stretches,
/// and the size delta comes on top. It places its object: moving the object moves the rectangle, and the other way round.
/// </summary>
public sealed class UiRect : Component
{
    private static readonly Vector2 Middle = new(0.5f);

    private Vector2 _anchorMin = Middle;
    private Vector2 _anchorMax = Middle;
    private Vector2 _pivot = Middle;
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta = new(100, 100);
    private Vector2 _size = new(100, 100);

    /// <summary>The lower left anchor, as a share of the parent's size.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    /// <summary>The upper right anchor.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point that stands on the object's position, as a share of its size. It turns and grows round it.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value) return;
            _pivot = value;
            Refresh(true);
        }
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Set(ref _anchoredPosition, value);
    }

    /// <summary>The same with the object's local z.</summary>
    public Vector3 AnchoredPosition3D
    {
        get => new(_anchoredPosition, Object.LocalPosition.Z);
        set
        {
            Object.PlaceByLayout(Object.LocalPosition with { Z = value.Z });
            AnchoredPosition = new(value.X, value.Y);
        }
    }

    /// <summary>How much larger it is than the space between its anchors: simply its size while they lie together.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - (_sizeDelta * _pivot);
        set
        {
            var change = value - OffsetMin;
            _sizeDelta -= change;
            _anchoredPosition += change * (Vector2.One - _pivot);
            Refresh();
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + (_sizeDelta * (Vector2.One - _pivot));
        set
        {
            var change = value - OffsetMax;
            _sizeDelta += change;
            _anchoredPosition += change * _pivot;
            Refresh();
        }
    }

    /// <summary>Its size in canvas units. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => _size;
        set => SizeDelta = value - (_size - _sizeDelta);
    }

    public float Width
    {
        get => _size.X;
        set => Size = _size with { X = value };
    }

    public float Height
    {
        get => _size.Y;
        set => Size = _size with { Y = value };
    }

    /// <summary>Its corners in the object's own units, round the pivot.</summary>
    public Rect Rect => new(-_pivot.X * _size.X, -_pivot.Y * _size.Y, _size.X, _size.Y);

    /// <summary>Counts up whenever size or pivot change.</summary>
    public int ShapeVersion { get; private set; }

    /// <summary>The smallest upright rectangle round it in the world.</summary>
    public Rect WorldRect
    {
        get
        {
            var toWorld = Object.ToWorld;
            var rect = Rect;
            var a = Vector2.Transform(new(rect.X, rect.Y), toWorld);
            var b = Vector2.Transform(new(rect.Right, rect.Y), toWorld);
            var c = Vector2.Transform(new(rect.X, rect.Top), toWorld);
            var d = Vector2.Transform(new(rect.Right, rect.Top), toWorld);
            var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
            var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
            return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    /// <summary>True while something else, such as a canvas, says how large it is.</summary>
    internal bool IsDriven { get; private set; }

    /// <summary>Both anchors at once: (0.5, 0.5) for the parent's middle, (0, 1) for its upper left corner.</summary>
    public UiRect AnchorAt(float x, float y)
    {
        _anchorMin = _anchorMax = new(x, y);
        Refresh();
        return this;
    }

    /// <summary>A rectangle of fixed size whose pivot stands so far from its anchors.</summary>
    public UiRect Place(float x, float y, float width, float height)
    {
        _anchoredPosition = new(x, y);
        _sizeDelta = new Vector2(width, height) - ((_anchorMax - _anchorMin) * OuterRect.Size);
        Refresh();
        return this;
    }

    /// <summary>Fills the parent's rectangle but for these rims.</summary>
    public UiRect Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        _anchorMin = Vector2.Zero;
        _anchorMax = Vector2.One;
        _sizeDelta = new(-left - right, -bottom - top);
        _anchoredPosition = new Vector2(left, bottom) + (_sizeDelta * _pivot);
        Refresh();
        return this;
    }

    /// <summary>Brings all layout groups at and below it into order now instead of at the end of the frame.</summary>
    public void LayoutNow() => LayoutPass.Run(this);

    public bool Contains(Vector3 worldPoint) =>
        Object.TryFindOn(new(worldPoint.X, worldPoint.Y), out var local) && Rect.Contains(local);

    /// <summary>Takes over the place that somebody gave the object.</summary>
    internal void FollowObject()
    {
        var place = Object.LocalPosition;
        _anchoredPosition = new Vector2(place.X, place.Y) - AnchorPoint;
    }

    /// <summary>The size a canvas gives its own rectangle; its place is the canvas's business, too.</summary>
    internal void Drive(Vector2 newSize)
    {
        IsDriven = true;
        if (_size == newSize) return;
        _size = newSize;
        ShapeChanged();
    }

    internal void StopDriving() => IsDriven = false;

    /// <summary>Works out size and place from the parent's rectangle, and tells the children where it changed.</summary>
    internal void Refresh(bool pivotChanged = false)
    {
        if (IsDriven) return;
        var newSize = _sizeDelta + ((_anchorMax - _anchorMin) * OuterRect.Size);
        var place = AnchorPoint + _anchoredPosition;
        Object.PlaceByLayout(new(place.X, place.Y, Object.LocalPosition.Z));
        if (newSize == _size && !pivotChanged) return;
        _size = newSize;
        ShapeChanged();
    }

    /// <summary>Something in it wants another size: groups that care get a pass at the end of the frame.</summary>
    internal void ContentChanged() => LayoutPass.Request(this);

    /// <summary>True from a request until the pass has run.</summary>
    internal bool AwaitsLayout { get; set; }

    /// <summary>Places it in its parent by distances from the left and upper edge, along one axis.</summary>
    internal void PutByLayout(int axis, float fromStart, float length)
    {
        var corner = new Vector2(0, 1);
        _anchorMin[axis] = _anchorMax[axis] = corner[axis];
        _sizeDelta[axis] = length;
        _anchoredPosition[axis] = axis == 0 ? fromStart + (length * _pivot.X) : -fromStart - (length * (1 - _pivot.Y));
        Refresh();
    }

    internal void ResizeByLayout(int axis, float length)
    {
        if (IsDriven) return;
        _sizeDelta[axis] = length - (_size[axis] - _sizeDelta[axis]);
        Refresh();
    }

    internal override void RunningChanged(bool isRunning) => ContentChanged();

    protected override void OnCopied() => AwaitsLayout = false;

    private Rect OuterRect => Object.Parent?.UiRect?.Rect ?? default;

    private Vector2 AnchorPoint
    {
        get
        {
            var outer = OuterRect;
            return new Vector2(outer.X, outer.Y) + (outer.Size * (_anchorMin + ((_anchorMax - _anchorMin) * _pivot)));
        }
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value || IsDestroyed) return;
        field = value;
        Refresh();
    }

    private void ShapeChanged()
    {
        ShapeVersion++;
        ContentChanged();
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++) children[i].UiRect?.Refresh();
    }
}
