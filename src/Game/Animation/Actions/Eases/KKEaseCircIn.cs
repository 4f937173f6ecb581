/*
 * Follows a quarter circle, so half the time gives about 0.134; reversing swaps in circle-out.
 */
namespace Velkit.Actions;

public sealed class KKEaseCircIn(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.CircIn(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseCircOut(InnerAction.Reverse());
}
