/*
 * Eases by the cube of the time, 0.5 giving 0.125; reversing swaps in cubic-out.
 */
namespace Velkit.Actions;

public sealed class KKEaseCubicIn(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.CubicIn(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseCubicOut(InnerAction.Reverse());
}
