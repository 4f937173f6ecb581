/*
 * Slows down by the fifth power, 0.5 giving 0.96875; reversing swaps in quintic-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseQuintOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.QuintOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseQuintIn(InnerAction.Reverse());
}
