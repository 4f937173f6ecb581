namespace orvel.game;

/// <summary>The steps of all tutorials, by their numbers. They are read at their first use.</summary>
public sealed class TutorConfig
{
    public TutorConfig()
    {
        foreach (var row in ConfigSheet.Read("tutoConf", "TutorConfig::Init: tutoConf")?.Values ?? [])
        {
            if (row == null) continue;
            var step = new TutorStep(row);
            if (!Steps.TryAdd(step.tutoIndex, step))
                GameDebug.LogError($"[TutorConfig] Step {step.tutoIndex} is there twice. The first is kept.");
        }
    }

    public static TutorConfig Current => World.Current.Single<TutorConfig>();

    public SortedDictionary<int, TutorStep> Steps { get; } = [];
}
