namespace OrvelCore;

/// <summary>Removes a window; where none is named, the one that the object stands in.</summary>
public sealed class Action_Common_RemoveWindow : ActionBase
{
    public override string ActionTypeName => "UI相关/释放窗体行为";

    public string layerName_ { get; set; } = "";

    public string windowName_ { get; set; } = "";

    public override void Link(SceneObject obj, TweenSequence parentSequence) => parentSequence.AppendCallback(() =>
    {
        if (obj.World.TryGetSingle<IWindowSteps>(out var windows)) windows.RemoveWindow(layerName_, windowName_, obj);
    });
}
