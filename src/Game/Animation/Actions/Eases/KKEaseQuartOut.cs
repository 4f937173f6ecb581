/*
 * Slows down by the fourth power, 0.5 giving 0.9375; reversing swaps in quartic-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseQuartOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.QuartOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseQuartIn(InnerAction.Reverse());
}
