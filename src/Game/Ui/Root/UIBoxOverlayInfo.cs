namespace orvel.game;

/// <summary>
/// Asks for the dim overlay under its object while that is open. It belongs on a direct child of the box holder.
/// </summary>
public sealed class UIBoxOverlayInfo : Component
{
    public const float DefaultAlpha = 100 / 255f;

    /// <summary>
    /// How dark it gets behind this box. At 0 nothing is seen of the overlay, but it still catches every finger.
    /// </summary>
    public float alphaValue { get; set; } = DefaultAlpha;

    /// <summary>What a tap beside the box does.</summary>
    public Action? BoxOverlayClick { get; set; }

    public void ActiveBoxOverlayClick() => BoxOverlayClick?.Invoke();

    protected override void OnEnabled() => UIBoxOverlay.StaticUpdateView();

    protected override void OnDisabled() => UIBoxOverlay.StaticUpdateView();
}
