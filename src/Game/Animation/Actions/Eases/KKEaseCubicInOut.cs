/*
 * Eases cubically at both ends, 0.25 giving 0.0625; being symmetric, it reverses to itself.
 */
namespace Velkit.Actions;

public sealed class KKEaseCubicInOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.CubicInOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseCubicInOut(InnerAction.Reverse());
}
