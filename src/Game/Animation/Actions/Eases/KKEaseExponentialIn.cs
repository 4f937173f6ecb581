/*
 * Speeds up exponentially and ends at 0.999, not 1; reversing swaps in exponential-out.
 */
namespace Velkit.Actions;

public sealed class KKEaseExponentialIn(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.ExpoIn(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseExponentialOut(InnerAction.Reverse());
}
