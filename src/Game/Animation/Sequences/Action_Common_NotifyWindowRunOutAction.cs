/*
 * Adds a call-back to the sequence that asks the world's IWindowSteps to play a window out.
 */
namespace OrvelCore;

/// <summary>Lets a window play its way out.</summary>
public sealed class Action_Common_NotifyWindowRunOutAction : ActionBase
{
    public override string GetActionTypeName() => "UI相关/通知窗体离场行为";

    public string layerName_ { get; set; } = "";

    public string windowName_ { get; set; } = "";

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) =>
        Call(parentSequence, () =>
        {
            // Looked up when the step runs, not when the sequence is built; with no window manager
            // set, nothing happens.
            if (obj.World.TryGetSingle<IWindowSteps>(out var windows)) windows.RunOutAction(layerName_, windowName_, obj);
        });
}
