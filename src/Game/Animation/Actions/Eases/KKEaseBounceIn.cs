/*
 * Bounces ever higher off the start before reaching the end; reversing swaps in bounce-out.
 */
namespace Velkit.Actions;

public sealed class KKEaseBounceIn(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.BounceIn(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseBounceOut(InnerAction.Reverse());
}
