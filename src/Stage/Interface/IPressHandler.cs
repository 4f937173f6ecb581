namespace Stage;

/// <summary>Hears when a finger goes down on its object or an unconcerned child, and when that finger is lifted, wherever that is.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent pointer)
    {
    }

    void OnPointerUp(PointerEvent pointer)
    {
    }
}
