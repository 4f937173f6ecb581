namespace orvel.game;

/// <summary>Hands what a finger does on its object to anybody who asks. Every handler gets the object.</summary>
public sealed class EventTriggerListener : Component, IPressHandler, IClickHandler, IHoverHandler, IFocusHandler
{
    private bool _isSelected;

    public Action<SceneObject>? onClick { get; set; }

    public Action<SceneObject>? onDown { get; set; }

    public Action<SceneObject>? onUp { get; set; }

    public Action<SceneObject>? onEnter { get; set; }

    public Action<SceneObject>? onExit { get; set; }

    /// <summary>It has got the focus.</summary>
    public Action<SceneObject>? onSelect { get; set; }

    /// <summary>Every frame while it has the focus.</summary>
    public Action<SceneObject>? onUpdateSelect { get; set; }

    /// <summary>The object's listener, added where it has none.</summary>
    public static EventTriggerListener Get(SceneObject go) => go.GetOrAddComponent<EventTriggerListener>();

    public void OnPointerClick(PointerEvent pointer) => onClick?.Invoke(Object);

    public void OnPointerDown(PointerEvent pointer) => onDown?.Invoke(Object);

    public void OnPointerUp(PointerEvent pointer) => onUp?.Invoke(Object);

    public void OnPointerEnter(PointerEvent pointer) => onEnter?.Invoke(Object);

    public void OnPointerExit(PointerEvent pointer) => onExit?.Invoke(Object);

    public void OnFocused()
    {
        _isSelected = true;
        onSelect?.Invoke(Object);
    }

    public void OnFocusLost() => _isSelected = false;

    protected override void OnUpdate(float delta)
    {
        if (_isSelected) onUpdateSelect?.Invoke(Object);
    }
}
