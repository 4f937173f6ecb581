/*
 * Starts gently along a cosine, 0.5 giving about 0.293; reversing swaps in sine-out.
 */
namespace Velkit.Actions;

public sealed class KKEaseSineIn(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.SineIn(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseSineOut(InnerAction.Reverse());
}
