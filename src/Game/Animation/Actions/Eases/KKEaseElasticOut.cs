/*
 * Shoots past the end and swings out around it; reversing hands Period on to elastic-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseElasticOut(KKFiniteTimeAction action, float period = 0.3f) : KKEaseElastic(action, period)
{
    public override float Ease(float time) => KKEaseMath.ElasticOut(time, Period);

    public override KKFiniteTimeAction Reverse() => new KKEaseElasticIn(InnerAction.Reverse(), Period);
}
