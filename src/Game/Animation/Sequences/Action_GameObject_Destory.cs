namespace OrvelCore;

/// <summary>Destroys an object, which need not be the one that the sequence runs on.</summary>
public sealed class Action_GameObject_Destory : ActionBase
{
    public override string ActionTypeName => "GameObject/销毁";

    public SceneObject? WillDestoryGameObject_ { get; set; }

    public override void Link(SceneObject obj, TweenSequence parentSequence)
    {
        if (WillDestoryGameObject_ is { } doomed) parentSequence.AppendCallback(() => doomed.Destroy(delayTime_));
    }
}
