namespace Velkit;

/// <summary>
/// Can make the interface deaf to hasty hands for as long as it is enabled: only the first finger counts, and a second click on
/// the same thing must wait a moment.
/// </summary>
public sealed class VaxoStandaloneInputModule : Component
{
    private SceneObject? _lastSingleClickObject;
    private double _lastSingleClickTime;

    /// <summary>True leaves the interface as it is. Set it before the component is enabled.</summary>
    public bool multiTouchEnabled { get; init; } = true;

    /// <summary>Unscaled seconds.</summary>
    public float singleClickInterval { get; init; } = 0.2f;

    protected override void OnEnabled() => Guard(!multiTouchEnabled);

    protected override void OnDisabled() => Guard(false);

    private void Guard(bool isOn)
    {
        World.Pointers.TakesOnlyOneFinger = isOn;
        World.Pointers.MayClick = isOn ? MayClick : null;
    }

    private bool MayClick(SceneObject target)
    {
        var now = World.Clock.Unscaled;
        if (target == _lastSingleClickObject && now - _lastSingleClickTime <= singleClickInterval) return false;
        _lastSingleClickObject = target;
        _lastSingleClickTime = now;
        return true;
    }
}
