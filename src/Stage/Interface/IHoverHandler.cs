namespace Stage;

/// <summary>Hears a finger or the mouse coming over its object and leaving it.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerEvent pointer)
    {
    }

    void OnPointerExit(PointerEvent pointer)
    {
    }
}
