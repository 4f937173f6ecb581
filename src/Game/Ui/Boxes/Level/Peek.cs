namespace orvel.game;

/// <summary>
/// A button that takes a window out of sight, to look at the board behind. A click does so until the next one, wherever that is;
/// a longer press for as long as it lasts. The back key ends it, too.
/// </summary>
public sealed class Peek : Component, IPressHandler, IEscape
{
    private const float Seconds = 0.15f;
    private const double LongestClick = 0.4;

    private float _shown = 1;
    private bool _isLooking;
    private bool _isOpeningClick;
    private double _pressedAt;

    /// <summary>What goes out of sight. This button stays.</summary>
    public required CanvasGroup Window { get; init; }

    /// <summary>What dims the board, of the window's own or of all boxes.</summary>
    public required Func<SceneObject?> Shade { get; init; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (_isLooking) return;
        _isLooking = _isOpeningClick = true;
        _pressedAt = World.Clock.Unscaled;
    }

    public bool CanEscape()
    {
        var wasLooking = _isLooking;
        _isLooking = false;
        return wasLooking;
    }

    protected override void OnUpdate(float delta)
    {
        if (_isLooking && World.Input.Touches.Any(static touch => touch.IsOver))
        {
            _isLooking = _isOpeningClick && World.Clock.Unscaled - _pressedAt < LongestClick;
            _isOpeningClick = false;
        }

        var aim = _isLooking ? 0 : 1;
        if (_shown == aim) return;
        _shown = _isLooking ? Math.Max(0, _shown - (delta / Seconds)) : Math.Min(1, _shown + (delta / Seconds));
        Window.Alpha = _shown;
        Window.IsInteractable = _shown == 1; // Nobody buys with a button that he doesn't see.
        ShowAround(_shown);
    }

    /// <summary>The window may go while the board is looked at.</summary>
    protected override void OnDestroyed() => ShowAround(1);

    /// <summary>In some windows the purse hangs over the board, too.</summary>
    private void ShowAround(float alpha)
    {
        Shade()?.GetOrAddComponent<CanvasGroup>().Alpha = alpha;
        if (GameManager.GameIsActive) UserInfo.Current?.row.Object.GetOrAddComponent<CanvasGroup>().Alpha = alpha;
    }
}
