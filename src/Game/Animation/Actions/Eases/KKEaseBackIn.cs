/*
 * Dips below the start before speeding to the end; reversing swaps in the back-out curve.
 */
namespace Velkit.Actions;

public sealed class KKEaseBackIn(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.BackIn(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseBackOut(InnerAction.Reverse());
}
