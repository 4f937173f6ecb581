/*
 * Reaches the end early and bounces off it, ever lower; reversing swaps in bounce-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseBounceOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.BounceOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseBounceIn(InnerAction.Reverse());
}
