/*
 * Hands the progress of a run to SetAlpha as the alpha, whatever alpha the object had before; its
 * reverse is a KKSpineFadeOut of equal duration.
 */
namespace Velkit.Actions;

/// <summary>Fades a whole tree of skeletons, sprites and texts in.</summary>
public sealed class KKSpineFadeIn(float duration) : KKFiniteTimeAction(duration)
{
    public override CustomActionState StartAction(SceneObject? target) => new KKSpineFadeInState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKSpineFadeOut(Duration);

    private sealed class KKSpineFadeInState(KKSpineFadeIn action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        public override void Update(float time) => Target.SetAlpha(time);
    }
}
