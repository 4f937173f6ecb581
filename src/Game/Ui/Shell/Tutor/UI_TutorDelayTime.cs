/*
 * Leaves the cover as it is and has UI_TutorManager begin the next step after DelayTime_ seconds.
 */
namespace OrvelCore;

/// <summary>Waits.</summary>
public sealed class UI_TutorDelayTime : UI_TutorAtomBaseData
{
    public float DelayTime_ { get; init; } = 0.5f;

    public override string MenuLabel => "延迟";

    public override string? Complaint => DelayTime_ < 0 ? "延迟时间不能为负数!" : null;

    public static UI_TutorDelayTime Create() => new();

    public override void OnBeginTutor(UI_TutorLayer layer) => UI_TutorManager.Instance.GoNextAfter(DelayTime_);
}
