/*
 * Switches the layer on, sets its darkness and books the next step with UI_TutorManager.
 */
namespace OrvelCore;

/// <summary>Covers the screen and lets it grow dark.</summary>
public sealed class UI_TutorStart : UI_TutorAtomBaseData
{
    public float FadeInTime_ { get; init; } = 0.5f;

    /// <summary>True goes on from the darkness that is there.</summary>
    public bool KeepStartAlpha_ { get; init; }

    public float StartAlpha_ { get; init; }

    public float EndAlpha_ { get; init; } = 0.8f;

    public float GoNextTutorTime_ { get; init; }

    public override string MenuLabel => "开始教学(遮挡层控制)";

    public override string? Complaint => FadeInTime_ < 0 || GoNextTutorTime_ < 0 ? "" : null;

    public static UI_TutorStart Create() => new();

    public override void OnBeginTutor(UI_TutorLayer layer)
    {
        layer.Object.SetActive(true);
        // Has to come before the fade, which sets out from the alpha that it finds.
        if (!KeepStartAlpha_) layer.Alpha = StartAlpha_;
        layer.Fade(EndAlpha_, FadeInTime_);
        // The wait counts from the end of the fade: 0.5 and 1 make 1.5 seconds.
        UI_TutorManager.Instance.GoNextAfter(FadeInTime_ + GoNextTutorTime_);
    }
}
