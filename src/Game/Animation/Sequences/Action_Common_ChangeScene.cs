namespace OrvelCore;

/// <summary>Loads another scene in place of the open one.</summary>
public sealed class Action_Common_ChangeScene : ActionBase
{
    public override string GetActionTypeName() => "场景跳转行为";

    public string scenePath_ { get; set; } = "";

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) =>
        Call(parentSequence, () => obj.World.Scenes.Load(scenePath_));
}
