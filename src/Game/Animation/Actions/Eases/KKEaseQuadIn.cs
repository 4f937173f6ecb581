/*
 * Eases by the square of the time, 0.5 giving 0.25; reversing swaps in quadratic-out.
 */
namespace Velkit.Actions;

public sealed class KKEaseQuadIn(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.QuadIn(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseQuadOut(InnerAction.Reverse());
}
