/*
 * Hands one minus the progress to SetAlpha, so a run begins at 1 whatever the object showed
 * before; its reverse is a KKSpineFadeIn of equal duration.
 */
namespace Velkit.Actions;

/// <summary>Fades a whole tree of skeletons, sprites and texts out.</summary>
public sealed class KKSpineFadeOut(float duration) : KKFiniteTimeAction(duration)
{
    public override CustomActionState StartAction(SceneObject? target) => new KKSpineFadeOutState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKSpineFadeIn(Duration);

    private sealed class KKSpineFadeOutState(KKSpineFadeOut action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        public override void Update(float time) => Target.SetAlpha(1 - time);
    }
}
