namespace OrvelCore;

/// <summary>The tours through the windows, by name.</summary>
public sealed class UI_TutorData
{
    public const string DataFileName = "UI_TutorData";

    public static UI_TutorData Current => World.Current.Single<UI_TutorData>();

    /// <summary>The steps of a tour; null where there is none of this name.</summary>
    public IReadOnlyList<UI_TutorAtomBaseData>? GetTutorAtomData(string name) =>
        GameConfig.Instance.GetConfig(DataFileName)?.Get(name)?.list?.OfType<CustomJSONObject>().Select(Read).ToList();

    private static UI_TutorAtomBaseData Read(CustomJSONObject step)
    {
        var (fade, wait) = (step.GetFloat("fade", 0.5f), step.GetFloat("wait", 0));
        return step.GetString("do", "") switch
        {
            "start" => new UI_TutorStart
            {
                FadeInTime_ = fade,
                KeepStartAlpha_ = step.GetBool("keep", false),
                EndAlpha_ = step.GetFloat("to", 0.8f),
                GoNextTutorTime_ = wait,
            },
            "wait" => new UI_TutorDelayTime { DelayTime_ = wait },
            "touch" => new UI_TutorTouchUIObjet
            {
                WindowName_ = step.GetString("window", ""),
                ControlName_ = step.GetString("control", ""),
            },
            "end" => new UI_TutorEnd { FadeInTime_ = fade },
            var unknown => throw new InvalidDataException($"A tour can't \"{unknown}\"."),
        };
    }
}
