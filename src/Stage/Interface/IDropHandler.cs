namespace Stage;

/// <summary>Hears when something that was dragged is let go over its object.</summary>
public interface IDropHandler
{
    void OnDrop(PointerEvent pointer);
}
