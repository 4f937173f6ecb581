/*
 * Swings in the middle of the run; reversing keeps the curve and hands Period on, not the default.
 */
namespace Velkit.Actions;

public sealed class KKEaseElasticInOut(KKFiniteTimeAction action, float period = 0.3f) : KKEaseElastic(action, period)
{
    public override float Ease(float time) => KKEaseMath.ElasticInOut(time, Period);

    public override KKFiniteTimeAction Reverse() => new KKEaseElasticInOut(InnerAction.Reverse(), Period);
}
