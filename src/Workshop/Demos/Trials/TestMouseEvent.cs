namespace orvel.game;

/// <summary>Logs a click on the collider of its object.</summary>
public sealed class TestMouseEvent : Component, IClickHandler
{
    public void OnPointerClick(PointerEvent pointer) => Log.Info("mouse click: " + Object.Name);
}
