namespace OrvelCore;

/// <summary>
/// Lets a scroll view lie inside another one that scrolls the other way. Each movement of a drag decides anew which of them
/// follows it.
/// </summary>
public sealed class UI_NestedScrollRect : Component, IDragHandler
{
    private ScrollView _thisScrollRect = null!;

    /// <summary>The outer view; the nearest one around it where nothing is given.</summary>
    public ScrollView? anotherScrollRect { get; set; }

    /// <summary>True for a view that scrolls up and down inside one that scrolls sideways.</summary>
    public bool thisIsUpAndDown { get; set; } = true;

    /// <summary>Asked after its own view, which knows one way only.</summary>
    public void OnDragPrepared(PointerEvent pointer)
    {
        anotherScrollRect?.OnDragPrepared(pointer);
        pointer.DragAxes = Vector2.One;
    }

    public void OnDragStart(PointerEvent pointer)
    {
        if (anotherScrollRect == null) return;
        Choose(pointer.Position - pointer.PressPosition, pointer);
        anotherScrollRect.OnDragStart(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (anotherScrollRect == null) return;
        anotherScrollRect.OnDrag(pointer);
        if (pointer.Delta != Vector2.Zero) Choose(pointer.Delta, pointer);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (anotherScrollRect == null) return;
        anotherScrollRect.OnDragEnd(pointer);
        _thisScrollRect.Enabled = anotherScrollRect.Enabled = true;
    }

    protected override void OnCreated()
    {
        _thisScrollRect = GetComponent<ScrollView>()!;
        anotherScrollRect ??= Object.Parent?.GetComponentInParent<ScrollView>();
    }

    private void Choose(Vector2 way, PointerEvent pointer)
    {
        var isOwnWay = Math.Abs(way.X) > Math.Abs(way.Y) != thisIsUpAndDown;
        var (chosen, other) = isOwnWay ? (_thisScrollRect, anotherScrollRect!) : (anotherScrollRect!, _thisScrollRect);
        other.Enabled = false;
        if (chosen.Enabled) return;
        chosen.Enabled = true;
        chosen.TakeOver(pointer);
    }
}
