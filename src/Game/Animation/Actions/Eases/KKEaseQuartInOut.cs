/*
 * Eases by the fourth power at both ends, 0.25 giving 0.03125; reversing keeps the curve.
 */
namespace Velkit.Actions;

public sealed class KKEaseQuartInOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.QuartInOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseQuartInOut(InnerAction.Reverse());
}
