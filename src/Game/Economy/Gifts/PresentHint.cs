namespace orvel.game;

/// <summary>
/// Lets a present tell what it holds, in a bubble over it: as long as the mouse rests there, and for a while after a click.
/// </summary>
public sealed class PresentHint : Component, IClickHandler
{
    private const double ReadSeconds = 5;

    private SceneObject? _bubble;
    private double _clickedUntil;
    private bool _isAsked;

    /// <summary>Where the mouse lay when the present came up under it. It asks for nothing until it has moved.</summary>
    private Vector2? _restingMouse;

    /// <summary>Shown from outside for as long as it is there, such as over a present that has just been won.</summary>
    public bool IsHeldOpen { get; set; }

    /// <summary>Its rewards. Where chance decides, every draw that is possible; none leaves it silent.</summary>
    public required Func<IEnumerable<IReadOnlyList<SystemAwardItem>>> Contents { get; set; }

    private static SceneObject Holder => UIManager.Instance.GetHolderByType(UIHolderType.Effect);

    public void OnPointerClick(PointerEvent pointer) =>
        _clickedUntil = World.Clock.Unscaled < _clickedUntil ? 0 : World.Clock.Unscaled + ReadSeconds;

    protected override void OnLateUpdate(float delta)
    {
        if (World.Input.Mouse != _restingMouse) _restingMouse = null;
        var isPointedAt = _restingMouse == null && EventUtil.IsUnderMouse(Object);
        var isAsked = IsHeldOpen || World.Clock.Unscaled < _clickedUntil || isPointedAt;
        if (isAsked == _isAsked) return;
        _isAsked = isAsked;
        if (isAsked) Open();
        else Close();
    }

    protected override void OnEnabled() => _restingMouse = World.Input.Mouse;

    protected override void OnDisabled()
    {
        _clickedUntil = 0;
        _isAsked = false;
        Close();
    }

    private void Open()
    {
        SystemAwardItem[][] draws = [.. Contents().Where(draw => draw.Count > 0).Select(draw => draw.ToArray())];
        if (draws.Length > 0) _bubble = Holder.AddPresentBubble(Object, draws);
    }

    private void Close()
    {
        if (_bubble.Exists()) _bubble.Destroy();
        _bubble = null;
    }
}
