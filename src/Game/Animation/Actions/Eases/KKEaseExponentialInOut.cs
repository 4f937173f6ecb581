/*
 * Runs exponentially from about 0.0005 to 0.9995, steepest in the middle; reversing keeps the
 * curve.
 */
namespace Velkit.Actions;

public sealed class KKEaseExponentialInOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.ExpoInOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseExponentialInOut(InnerAction.Reverse());
}
