/*
 * Shoots past the end and settles back; reversing pairs the reversed action with back-in.
 */
namespace Velkit.Actions;

public sealed class KKEaseBackOut(KKFiniteTimeAction action) : CustomActionEase(action)
{
    public override float Ease(float time) => KKEaseMath.BackOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseBackIn(InnerAction.Reverse());
}
