/*
 * Raises the time to the power Rate, so rate 2 turns 0.5 into 0.25; reversing inverts the rate.
 */
namespace Velkit.Actions;

public sealed class KKEaseIn(KKFiniteTimeAction action, float rate) : KKEaseRateAction(action, rate)
{
    public override float Ease(float time) => MathF.Pow(time, Rate);

    public override KKFiniteTimeAction Reverse() => new KKEaseIn(InnerAction.Reverse(), 1 / Rate);
}
