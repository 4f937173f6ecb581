namespace OrvelCore;

/// <summary>Writes a line to the log.</summary>
public sealed class Action_Common_CustomLog : ActionBase
{
    public override string ActionTypeName => "自定义LOG行为";

    public string logInfo { get; set; } = "";

    public override void Link(SceneObject obj, TweenSequence parentSequence) =>
        parentSequence.Insert(PlaceIn(parentSequence), new VaxoCallFunc(() => Log.Info(logInfo)));
}
