/*
 * Arrives gently along a sine, 0.5 giving about 0.707; reversing swaps in sine-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseSineOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.SineOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseSineIn(InnerAction.Reverse());
}
