namespace orvel.game;

/// <summary>The steps of all tutorials by their numbers, and with which one each level begins.</summary>
public sealed class TutorSteps
{
    private readonly SortedDictionary<int, TutorStep> _tutoDict = [];
    private readonly Dictionary<(bool IsInLevel, int ActLv), int> _firstSteps = [];

    public TutorSteps(IEnumerable<CustomJSONObject?> rows)
    {
        foreach (var step in rows.OfType<CustomJSONObject>().Select(row => new TutorStep(row)))
        {
            if (!_tutoDict.TryAdd(step.tutoIndex, step))
                GameDebug.LogError($"[TutorSteps] tutoConf: step {step.tutoIndex} is there twice. The first is kept.");
        }

        foreach (var step in All) _firstSteps.TryAdd((step.IsInLevel, step.actLv), step.tutoIndex);
    }

    /// <summary>In the order of their numbers.</summary>
    public IEnumerable<TutorStep> All => _tutoDict.Values;

    public static TutorSteps Read() =>
        new(ConfigSheet.Read("tutoConf", "TutorManager::Init: tutoConf")?.Values.AsEnumerable() ?? []);

    public TutorStep? Find(int tutoIndex) => _tutoDict.GetValueOrDefault(tutoIndex);

    /// <summary>The lowest number among the steps inside a level, or among those on other screens; 0 for none.</summary>
    public int FirstOf(bool isInLevel, int actLv) => _firstSteps.GetValueOrDefault((isInLevel, actLv));
}
