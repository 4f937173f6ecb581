namespace Stage;

/// <summary>Hears a finger going down on its object or on an unconcerned child, and that finger's end, wherever it is.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent pointer)
    {
    }

    void OnPointerUp(PointerEvent pointer)
    {
    }
}
