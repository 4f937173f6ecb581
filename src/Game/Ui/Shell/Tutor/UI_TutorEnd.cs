namespace OrvelCore;

/// <summary>Lets the light in again and ends the tour.</summary>
public sealed class UI_TutorEnd : UI_TutorAtomBaseData
{
    public float FadeInTime_ { get; init; } = 0.5f;

    public float EndAlpha_ { get; init; }

    public override void OnBeginTutor(UI_TutorLayer layer)
    {
        layer.LetsPass();
        layer.Fade(EndAlpha_, FadeInTime_);
        layer.After(FadeInTime_, UI_TutorManager.Instance.EndCurrentTutor);
    }
}
