/*
 * Follows half a cosine wave, 0.25 giving about 0.146; being symmetric, it reverses to itself.
 */
namespace Velkit.Actions;

public sealed class KKEaseSineInOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.SineInOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseSineInOut(InnerAction.Reverse());
}
