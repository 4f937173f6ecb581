namespace OrvelCore;

/// <summary>Lets time pass.</summary>
public sealed class Action_Common_DelayTime : ActionBase
{
    public override string ActionTypeName => "延时行为";

    public override void Link(SceneObject obj, TweenSequence parentSequence) => parentSequence.AppendInterval(delayTime_);
}
