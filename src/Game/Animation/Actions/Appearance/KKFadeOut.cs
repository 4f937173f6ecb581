/*
 * Sets the opacity to one minus the progress, so 0.25 shows 0.75, without reading a start value;
 * its reverse is a KKFadeIn of equal duration.
 */
namespace Velkit.Actions;

/// <summary>Fades an object out, always from full.</summary>
public sealed class KKFadeOut(float duration) : KKFiniteTimeAction(duration)
{
    public override CustomActionState StartAction(SceneObject? target) => new KKFadeOutState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKFadeIn(Duration);

    private sealed class KKFadeOutState(KKFadeOut action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        public override void Update(float time) => Target.setOpacity(1 - time);
    }
}
