/*
 * Bends both halves by the power Rate: rate 2 turns 0.25 into 0.125 and 0.75 into 0.875, so
 * reversing keeps the rate.
 */
namespace Velkit.Actions;

public sealed class KKEaseInOut(KKFiniteTimeAction action, float rate) : KKEaseRateAction(action, rate)
{
    public override float Ease(float time) =>
        time < 0.5f ? MathF.Pow(2 * time, Rate) / 2 : 1 - (MathF.Pow(2 - (2 * time), Rate) / 2);

    public override KKFiniteTimeAction Reverse() => new KKEaseInOut(InnerAction.Reverse(), Rate);
}
