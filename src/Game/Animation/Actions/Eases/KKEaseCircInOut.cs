/*
 * Joins two quarter circles that mirror each other, so reversing keeps the curve.
 */
namespace Velkit.Actions;

public sealed class KKEaseCircInOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.CircInOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseCircInOut(InnerAction.Reverse());
}
