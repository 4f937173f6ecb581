/*
 * Starts the last fade and ends the tour when its time is up.
 */
namespace OrvelCore;

/// <summary>Fades the cover once more and ends the tour.</summary>
public sealed class UI_TutorEnd : UI_TutorAtomBaseData
{
    public float FadeInTime_ { get; init; } = 0.5f;

    public float EndAlpha_ { get; init; } = 0.8f;

    public override string MenuLabel => "结束教学";

    public override string? Complaint => FadeInTime_ < 0 ? "遮挡层渐隐时间不能为负数!" : null;

    public static UI_TutorEnd Create() => new();

    public override void OnBeginTutor(UI_TutorLayer layer)
    {
        layer.Fade(EndAlpha_, FadeInTime_);
        // Ending closes the layer and stops the mask's actions, so it has to wait until the fade
        // is through.
        layer.After(FadeInTime_, UI_TutorManager.Instance.EndCurrentTutor);
    }
}
