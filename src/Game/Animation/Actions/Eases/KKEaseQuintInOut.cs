/*
 * Eases by the fifth power at both ends, 0.25 giving 0.015625; reversing keeps the curve.
 */
namespace Velkit.Actions;

public sealed class KKEaseQuintInOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.QuintInOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseQuintInOut(InnerAction.Reverse());
}
