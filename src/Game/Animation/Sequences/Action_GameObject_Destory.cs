namespace OrvelCore;

/// <summary>Destroys an object, which need not be the one that the sequence runs on.</summary>
public sealed class Action_GameObject_Destory : ActionBase
{
    public override string GetActionTypeName() => "GameObject/销毁";

    public SceneObject? WillDestoryGameObject_ { get; set; }

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) =>
        WillDestoryGameObject_ is { } doomed ? Call(parentSequence, () => doomed.Destroy(delayTime_)) : null;
}
