namespace OrvelCore;

/// <summary>Hears clicks on a control beside the control itself.</summary>
public sealed class UI_TutorClick : Component, IClickHandler
{
    public event Action? OnClick;

    public void OnPointerClick(PointerEvent pointer) => OnClick?.Invoke();
}
