/*
 * Passes the progress of a run straight on as the opacity, so 0.25 shows a quarter, without
 * reading a start value; its reverse is a KKFadeOut of equal duration.
 */
namespace Velkit.Actions;

/// <summary>Fades an object in, always from nothing.</summary>
public sealed class KKFadeIn(float duration) : KKFiniteTimeAction(duration)
{
    public override CustomActionState StartAction(SceneObject? target) => new KKFadeInState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKFadeOut(Duration);

    private sealed class KKFadeInState(KKFadeIn action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        public override void Update(float time) => Target.setOpacity(time);
    }
}
