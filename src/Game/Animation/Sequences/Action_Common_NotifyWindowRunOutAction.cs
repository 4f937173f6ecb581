namespace OrvelCore;

/// <summary>Lets a window play its way out.</summary>
public sealed class Action_Common_NotifyWindowRunOutAction : ActionBase
{
    public override string ActionTypeName => "UI相关/通知窗体离场行为";

    public string layerName_ { get; set; } = "";

    public string windowName_ { get; set; } = "";

    public override void Link(SceneObject obj, TweenSequence parentSequence) => parentSequence.AppendCallback(() =>
    {
        if (obj.World.TryGetSingle<IWindowSteps>(out var windows)) windows.RunOutAction(layerName_, windowName_, obj);
    });
}
