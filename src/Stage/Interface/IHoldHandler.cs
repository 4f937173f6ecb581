namespace Stage;

/// <summary>Hears a finger that has rested on its object for 0.6 s. No click follows.</summary>
public interface IHoldHandler
{
    void OnPointerHold(PointerEvent pointer);
}
