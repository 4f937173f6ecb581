namespace OrvelCore;

/// <summary>
/// Lets a scroll view lie inside another one that scrolls the other way. The way that a drag begins decides which of them it
/// moves.
/// </summary>
public sealed class UI_NestedScrollRect : Component, IDragHandler
{
    private ScrollView _thisScrollRect = null!;

    /// <summary>The outer view; the nearest one around it where nothing is given.</summary>
    public ScrollView? anotherScrollRect { get; set; }

    /// <summary>True for a view that scrolls up and down inside one that scrolls sideways.</summary>
    public bool thisIsUpAndDown { get; set; } = true;

    public void OnDragPrepared(PointerEvent pointer) => anotherScrollRect?.OnDragPrepared(pointer);

    public void OnDragStart(PointerEvent pointer)
    {
        if (anotherScrollRect == null) return;
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        _thisScrollRect.Enabled = way.X > way.Y != thisIsUpAndDown;
        anotherScrollRect.Enabled = !_thisScrollRect.Enabled;
        anotherScrollRect.OnDragStart(pointer);
    }

    public void OnDrag(PointerEvent pointer) => anotherScrollRect?.OnDrag(pointer);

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
}
