/*
 * Lengthens the parent sequence by delayTime_ seconds and puts no action into it, so there is no
 * tween to return.
 */
namespace OrvelCore;

/// <summary>Lets time pass.</summary>
public sealed class Action_Common_DelayTime : ActionBase
{
    public override string GetActionTypeName() => "延时行为";

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence)
    {
        parentSequence.AppendInterval(delayTime_);
        return null;
    }
}
