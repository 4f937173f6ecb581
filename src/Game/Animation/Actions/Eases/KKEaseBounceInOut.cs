/*
 * Bounces at both ends; the curve is its own mirror, so reversing keeps it.
 */
namespace Velkit.Actions;

public sealed class KKEaseBounceInOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.BounceInOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseBounceInOut(InnerAction.Reverse());
}
