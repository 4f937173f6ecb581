namespace Velkit.Actions;

/// <summary>Moves an interface rectangle to a place counted from its anchors.</summary>
public sealed class KKUIAnchorPositionChangeTo(float duration, Vector2 position) : KKFiniteTimeAction(duration)
{
    public Vector2 PositionEnd { get; } = position;

    public override CustomActionState StartAction(SceneObject? target) => new RectState(
        this, target, PositionEnd, rect => rect.AnchoredPosition, (rect, value) => rect.AnchoredPosition = value);

    public override KKFiniteTimeAction Reverse() => RectState.NoReverse();
}
