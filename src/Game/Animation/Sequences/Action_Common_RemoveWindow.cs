namespace OrvelCore;

/// <summary>Removes a window; where none is named, the one that the object stands in.</summary>
public sealed class Action_Common_RemoveWindow : ActionBase
{
    public override string GetActionTypeName() => "UI相关/释放窗体行为";

    public string layerName_ { get; set; } = "";

    public string windowName_ { get; set; } = "";

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) =>
        Call(parentSequence, () =>
        {
            if (obj.World.TryGetSingle<IWindowSteps>(out var windows)) windows.RemoveWindow(layerName_, windowName_, obj);
        });
}
