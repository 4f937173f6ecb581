/*
 * Raises the time to the power 1 / Rate, so rate 2 turns 0.5 into about 0.707; reversing inverts
 * the rate.
 */
namespace Velkit.Actions;

public sealed class KKEaseOut(KKFiniteTimeAction action, float rate) : KKEaseRateAction(action, rate)
{
    public override float Ease(float time) => MathF.Pow(time, 1 / Rate);

    public override KKFiniteTimeAction Reverse() => new KKEaseOut(InnerAction.Reverse(), 1 / Rate);
}
