namespace orvel.game;

/// <summary>A button that takes a window out of sight for as long as it is held, to look at the board behind.</summary>
public sealed class Peek : Component, IPressHandler
{
    private const float Seconds = 0.15f;

    private float _shown = 1;
    private bool _isHeld;

    /// <summary>What goes out of sight. This button stays.</summary>
    public required CanvasGroup Window { get; init; }

    /// <summary>What dims the board, of the window's own or of all boxes.</summary>
    public required Func<SceneObject?> Shade { get; init; }

    public void OnPointerDown(PointerEvent pointer) => _isHeld = true;

    public void OnPointerUp(PointerEvent pointer) => _isHeld = false;

    protected override void OnUpdate(float delta)
    {
        var aim = _isHeld ? 0 : 1;
        if (_shown == aim) return;
        _shown = _isHeld ? Math.Max(0, _shown - (delta / Seconds)) : Math.Min(1, _shown + (delta / Seconds));
        Window.Alpha = _shown;
        Shade()?.GetOrAddComponent<CanvasGroup>().Alpha = _shown;
    }

    /// <summary>The window may go while the button is held.</summary>
    protected override void OnDestroyed() => Shade()?.GetComponent<CanvasGroup>()?.Alpha = 1;
}
