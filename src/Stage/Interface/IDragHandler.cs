namespace Stage;

/// <summary>Hears a finger that moves far enough while it is down.</summary>
public interface IDragHandler
{
    void OnDrag(PointerEvent pointer);

    /// <summary>The finger went down, and a drag may follow.</summary>
    void OnDragPrepared(PointerEvent pointer)
    {
    }

    void OnDragStart(PointerEvent pointer)
    {
    }

    void OnDragEnd(PointerEvent pointer)
    {
    }
}
