namespace Stage;

/// <summary>Hears a finger that went down and was lifted on its object without a drag in between.</summary>
public interface IClickHandler
{
    void OnPointerClick(PointerEvent pointer);
}
