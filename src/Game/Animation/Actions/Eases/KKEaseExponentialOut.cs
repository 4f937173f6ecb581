/*
 * Starts fast and slows exponentially, reaching exactly 1 at the end; reversing swaps in
 * exponential-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseExponentialOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.ExpoOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseExponentialIn(InnerAction.Reverse());
}
