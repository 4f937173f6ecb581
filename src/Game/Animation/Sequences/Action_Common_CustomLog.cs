/*
 * Logs at the step's own place, so a parallel one writes at parallelTime_; the text is read when
 * the call runs.
 */
namespace OrvelCore;

/// <summary>Writes a line to the log.</summary>
public sealed class Action_Common_CustomLog : ActionBase
{
    public override string GetActionTypeName() => "自定义LOG行为";

    public string logInfo { get; set; } = "";

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) =>
        Call(parentSequence, () => Log.Info(logInfo), PlaceIn(parentSequence));
}
