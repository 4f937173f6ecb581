/*
 * Turns the configuration table into tours and keeps them twice: as a list in table order and as a
 * dictionary by name. GetData fills the list through Read and then has Init build the dictionary,
 * which all questions by name go through. The methods that add, rename and delete change both, so
 * whoever alters dataList_ directly has to call Init afterwards.
 */
namespace OrvelCore;

/// <summary>The tours through the windows, by name. The head of their table tells how one is written.</summary>
public sealed class UI_TutorData
{
    public const string DataFileName = "UI_TutorData";

    private readonly Dictionary<string, UI_TutorAtomData> _dataDic = [];

    public List<UI_TutorAtomData> dataList_ { get; } = [];

    /// <summary>Reads all tours; none without their table.</summary>
    public static UI_TutorData? GetData()
    {
        if (GameConfig.Instance.GetConfig(DataFileName)?.dict is not { } tours) return null;
        var data = new UI_TutorData();
        foreach (var (name, tour) in tours)
        {
            // Entries that aren't objects are skipped, and a tour without "atoms" gets no steps,
            // which RunTutorWithName refuses to run. An unknown step throws out of GetData, so one
            // bad entry stops the reading of all tours.
            var atoms = tour!.Get("atoms")?.list?.OfType<CustomJSONObject>().Select(Read) ?? [];
            data.dataList_.Add(new(name, tour.GetString("description", "")) { dataList_ = [.. atoms] });
        }

        data.Init();
        return data;
    }

    /// <summary>Makes the look-up anew from the list.</summary>
    public void Init()
    {
        _dataDic.Clear();
        // Of two tours with the same name the first in the list is found; the other stays in the
        // list only.
        foreach (var tour in dataList_) _dataDic.TryAdd(tour.Name, tour);
    }

    public bool IsDataNameExist(string name) => _dataDic.ContainsKey(name);

    public UI_TutorAtomData? GetTutorAtomData(string name) => _dataDic.GetValueOrDefault(name);

    /// <summary>Adds an empty tour. False where the name is taken.</summary>
    public bool AddTutorAtomData(string name, string des) => Add(new(name, des));

    public bool CloneAndAddTutorAtomDataByName(string srcName, string desName, string des) =>
        GetTutorAtomData(srcName) is { } tour && Add(tour.Clone(desName, des));

    public bool RenameTutorAtomData(string srcName, string newName, string des)
    {
        // Keeping the old name is allowed, so that the description alone can be changed.
        if (GetTutorAtomData(srcName) is not { } tour || (newName != srcName && IsDataNameExist(newName))) return false;
        tour.Name = newName;
        tour.Description = des;
        // The dictionary still has the tour under its old name until it is rebuilt.
        Init();
        return true;
    }

    public bool DeleteTutorData(string name) => _dataDic.Remove(name, out var tour) && dataList_.Remove(tour);

    private bool Add(UI_TutorAtomData tour)
    {
        if (!_dataDic.TryAdd(tour.Name, tour)) return false;
        dataList_.Add(tour);
        return true;
    }

    /// <summary>
    /// Makes the step that "do" names and fills missing values with defaults. A "start" with
    /// nothing else fades from 0 to 0.8 in 0.5 seconds and waits no longer than that.
    /// </summary>
    private static UI_TutorAtomBaseData Read(CustomJSONObject step)
    {
        var fade = step.GetFloat("fade", 0.5f);
        var to = step.GetFloat("to", 0.8f);
        return step.GetString("do", "") switch
        {
            "start" => new UI_TutorStart
            {
                FadeInTime_ = fade,
                KeepStartAlpha_ = step.GetBool("keep", false),
                StartAlpha_ = step.GetFloat("from", 0),
                EndAlpha_ = to,
                GoNextTutorTime_ = step.GetFloat("wait", 0),
            },
            "wait" => new UI_TutorDelayTime { DelayTime_ = step.GetFloat("wait", 0.5f) },
            "touch" => new UI_TutorTouchUIObjet
            {
                WindowName_ = step.GetString("window", ""),
                ControlName_ = step.GetString("control", ""),
                LayerName_ = step.GetString("layer", WindowLayer.Scene),
                MaskImage_ = step.GetString("mask", ""),
                MaskImageEnterAction_ = Sequence(step.GetString("enter", "")),
                MaskImageOutAction_ = Sequence(step.GetString("out", "")),
                ShowTemplate_ = step.GetString("show", ""),
                AutoDestroy_ = !step.GetBool("stays", false),
            },
            "end" => new UI_TutorEnd { FadeInTime_ = fade, EndAlpha_ = to },
            var unknown => throw new InvalidDataException($"A tour can't \"{unknown}\"."),
        };
    }

    /// <summary>
    /// An empty name means no sequence and gives null, while a name that finds none throws, so a
    /// misspelling shows when the table is read and not in the middle of a tour.
    /// </summary>
    private static ActionSequence? Sequence(string name) => name.Length == 0
        ? null
        : GameActionManager.GetInstance().GetActionByName(name)?.m_Action
            ?? throw new InvalidDataException($"No sequence is called \"{name}\".");
}
