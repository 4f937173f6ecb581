/*
 * Eases by the fifth power, 0.5 giving 0.03125; reversing swaps in quintic-out.
 */
namespace Velkit.Actions;

public sealed class KKEaseQuintIn(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.QuintIn(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseQuintOut(InnerAction.Reverse());
}
