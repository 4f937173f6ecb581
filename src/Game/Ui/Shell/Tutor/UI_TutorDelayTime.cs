namespace OrvelCore;

/// <summary>Waits.</summary>
public sealed class UI_TutorDelayTime : UI_TutorAtomBaseData
{
    public float DelayTime_ { get; init; } = 0.5f;

    public override void OnBeginTutor(UI_TutorLayer layer) => layer.After(DelayTime_, UI_TutorManager.Instance.GoNextTutor);
}
