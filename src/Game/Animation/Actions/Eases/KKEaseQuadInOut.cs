/*
 * Eases quadratically at both ends, 0.25 giving 0.125; being symmetric, it reverses to itself.
 */
namespace Velkit.Actions;

public sealed class KKEaseQuadInOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.QuadInOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseQuadInOut(InnerAction.Reverse());
}
