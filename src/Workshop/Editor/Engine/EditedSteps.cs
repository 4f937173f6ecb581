namespace orvel.game;

/// <summary>The tutorial steps of one level, between their rows in "tutoConf" and the editor.</summary>
public sealed class EditedSteps
{
    private const int StepsOfRun = 100;
    private const string InLevel = "level", InStartBox = "start";

    private readonly int _level;
    private readonly Dictionary<TutorConfig, CustomJSONObject> _read = [];
    private int _lastId;

    public EditedSteps(CustomJSONObject table, int level)
    {
        _level = level;
        foreach (var (name, row) in ResourceLoader.StepsOf(table, level))
        {
            List.Add(new(row!, name));
            _read[List[^1]] = row!;
        }

        _lastId = table.Need("tutoConf").dict!.Values.Select(row => row!.GetInt("id", 0)).DefaultIfEmpty().Max();
    }

    public List<TutorConfig> List { get; } = [];

    public static string[] Scenes => [InLevel, InStartBox];

    /// <summary>What every name of a step of this level begins with.</summary>
    public string Prefix => $"v{_level}_";

    public void Add()
    {
        var number = List.Count + 1;
        while (List.Exists(other => other.tutorName == $"{Prefix}step{number}")) number++;
        List.Add(new() { tutorName = $"{Prefix}step{number}", id = ++_lastId, actLv = _level - 1 });
    }

    /// <summary>The game follows the steps' numbers, not their order: this makes them one run, as they are listed.</summary>
    public void Chain()
    {
        var first = (_level * StepsOfRun) + 1;
        var restarts =
            List.ConvertAll(step => List.FindIndex(other => other.tutoIndex != 0 && other.tutoIndex == step.resetIndex));
        var beganWith = List.Where(step => step.tutoIndex != 0).MinBy(step => step.tutoIndex);
        foreach (var (i, step) in List.Index())
        {
            step.tutoIndex = first + i;

            // The level can't go on with a run of its start box, which would then never end.
            var goesOn = i + 1 < List.Count && (step.actScene != InStartBox || List[i + 1].actScene == InStartBox);
            step.nextIndex = goesOn ? first + i + 1 : first - 1 + StepsOfRun;

            // Who went back to the beginning still does; any other goes back to the same step.
            step.resetIndex = restarts[i] < 0 || List[restarts[i]] == beganWith ? first : first + restarts[i];
        }
    }

    public IEnumerable<string> Complaints() => List.Select(step => (step.tutorName, Fault: FaultOf(step)))
        .Where(step => step.Fault != "").Select(step => $"{EditorTexts.Say(step.Fault)} {step.tutorName}");

    public CustomJSONObject RowOf(TutorConfig step)
    {
        step.hightCells ??= [];
        step.ctrlCells ??= [];
        var row = CustomJSON.Deserialize(CustomJSON.Serialize(step.GetConfigDict(), true), false)!;
        row.Set(nameof(step.hightCells), Pairs(step.hightCells));
        row.Set(nameof(step.ctrlCells), Pairs(step.ctrlCells));

        // The editor knows only the first of a step's objects. The others stay until that one is changed.
        var before = _read.GetValueOrDefault(step)?[nameof(step.gameObjNames)];
        if (step.gameObjNames == "") row.Set(nameof(step.gameObjNames), CustomJSONObject.CreateList());
        else if (before?.list?.FirstOrDefault()?.s == step.gameObjNames) row.Set(nameof(step.gameObjNames), before);
        return row;
    }

    private string FaultOf(TutorConfig step)
    {
        if (step.actScene == "") return "引导未选择场景:";
        if (step.actScene == InStartBox && !IsStartBoxReached()) return "开局框引导之后须有关卡引导:";
        var isThere = step.gameObjNames == "" || LessonScreens.PartsOf(step.actScene).Contains(step.gameObjNames);
        return isThere ? "" : "高亮对象不在此场景中:";
    }

    private static CustomJSONObject Pairs(List<Vector2> cells) =>
        cells.WriteList(cell => new[] { (int)cell.X, (int)cell.Y }.WriteList(number => number));

    /// <summary>Only a step of the level that goes back to the start box leads there.</summary>
    private bool IsStartBoxReached() => List.Exists(step => step.actScene == InLevel
        && List.Exists(start => start.actScene == InStartBox && start.tutoIndex == step.resetIndex));
}
