/*
 * Overshoots near both ends; the curve mirrors itself, so reversing only reverses the inner
 * action.
 */
namespace Velkit.Actions;

public sealed class KKEaseBackInOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.BackInOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseBackInOut(InnerAction.Reverse());
}
