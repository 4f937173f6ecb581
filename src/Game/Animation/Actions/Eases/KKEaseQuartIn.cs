/*
 * Eases by the fourth power, 0.5 giving 0.0625; reversing swaps in quartic-out.
 */
namespace Velkit.Actions;

public sealed class KKEaseQuartIn(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.QuartIn(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseQuartOut(InnerAction.Reverse());
}
