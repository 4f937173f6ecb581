/*
 * Swings ever wider around the start, then snaps to the end; reversing hands Period on to
 * elastic-out.
 */
namespace Velkit.Actions;

public sealed class KKEaseElasticIn(KKFiniteTimeAction action, float period = 0.3f) : KKEaseElastic(action, period)
{
    public override float Ease(float time) => KKEaseMath.ElasticIn(time, Period);

    public override KKFiniteTimeAction Reverse() => new KKEaseElasticOut(InnerAction.Reverse(), Period);
}
