/*
 * Slows down cubically towards the end, 0.5 giving 0.875; reversing swaps in cubic-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseCubicOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.CubicOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseCubicIn(InnerAction.Reverse());
}
