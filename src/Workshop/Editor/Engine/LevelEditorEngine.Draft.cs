namespace orvel.game;

/// <content>What was not saved when the program was ended from outside, where nobody could be asked.</content>
public sealed partial class LevelEditorEngine
{
    private const string Entry = "entry", Seeds = "seeds", Lesson = "steps";

    private static string DraftPath => Path.Combine(World.Current.Folders.Data, "LevelDraft.json");

    /// <summary>The level whose changes wait to be taken up again; 0 for none.</summary>
    public static int LevelOfDraft => ReadDraft()?[Entry]?.GetInt("id", 0) ?? 0;

    public static void ForgetDraft() => File.Delete(DraftPath);

    /// <summary>Opens the level as it was, with all that is still to be saved.</summary>
    public bool TakeUpDraft() => Attempt(() =>
    {
        if (ReadDraft() is not { } draft || draft[Entry] is not { } entry || draft[Lesson] is not { dict: { } lesson })
            throw new InvalidDataException(EditorTexts.Say("未发现关卡数据"));
        var level = new LevelConfig(entry);
        level.SetSeeds(draft[Seeds]!);
        var steps = ResourceLoader.GetConfig("tutoConf");
        var own = ResourceLoader.StepsOf(steps, level.id).Select(row => row.Key).ToHashSet();
        var others = steps["tutoConf"]!.dict!.Where(row => !own.Contains(row.Key));
        var table = CustomJSONObject.CreateDict();
        table.Add("tutoConf", ResourceLoader.Sheet(others.Concat(lesson)));
        Show(entry, level, new(table, level.id));
        _saved = "";
        ForgetDraft();
    });

    private static CustomJSONObject? ReadDraft() =>
        File.Exists(DraftPath) ? CustomJSON.Deserialize(FileUtil.SafeReadAllText(DraftPath), true) : null;

    private void KeepDraft()
    {
        if (!HasUnsavedWork) return;
        Steps!.Chain();
        var draft = CustomJSONObject.CreateDict();
        draft.Add(Entry, _entry);
        draft.Add(Seeds, SeedsOf(_level!));
        draft.Add(Lesson, CustomJSON.Deserialize(GetTutorJsonData(), false)!);
        FileUtil.SafeWriteAllText(DraftPath, CustomJSON.Serialize(draft, true));
    }
}
