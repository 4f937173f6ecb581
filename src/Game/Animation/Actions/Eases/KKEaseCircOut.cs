/*
 * Rises steeply, then flattens: half the time gives about 0.866; reversing swaps in circle-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseCircOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.CircOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseCircIn(InnerAction.Reverse());
}
