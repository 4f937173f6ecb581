/*
 * Slows down quadratically towards the end, 0.5 giving 0.75; reversing swaps in quadratic-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseQuadOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.QuadOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseQuadIn(InnerAction.Reverse());
}
