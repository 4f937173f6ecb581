namespace orvel.game;

/// <summary>The editor's way to the records of the pack. What it writes, the running game plays at once.</summary>
public static class ResourceLoader
{
    public static CustomJSONObject GetConfig(string name) => Need(GameConfig.Instance.GetConfig(name), name);

    /// <summary>The rows of "tutoConf" that belong to a level, or those that do not.</summary>
    public static IEnumerable<KeyValuePair<string, CustomJSONObject?>> StepsOf(
        CustomJSONObject table, int level, bool own = true) =>
        table.Need("tutoConf").dict!.Where(row => EditedRecords.LevelOf(row.Value!) == level == own)
            .OrderBy(row => row.Value!.GetInt("tutoIndex", 0));

    public static CustomJSONObject? EntryOf(CustomJSONObject levels, int level) =>
        levels.NeedList("levels").Find(entry => entry?.GetInt("id", 0) == level);

    /// <summary>The numbers of all levels, open to players or not.</summary>
    public static IEnumerable<int> Levels() => GetConfig("levels").NeedList("levels").Select(entry => entry!.GetInt("id", 0));

    /// <summary>Replaces the given records of a level: all of them or, where it throws, none.</summary>
    public static void SetConfig(int level, string? rules = null, string? seeds = null, string? steps = null)
    {
        List<(string Name, string Text, string? Built)> changes = [];
        Add(EditedRecords.Rules, rules);
        Add(EditedRecords.Seeds, seeds);
        Add(EditedRecords.Steps, steps);
        Edits.Save(changes);
        PlayEdits();

        void Add(string kind, string? text)
        {
            if (text != null) changes.Add((kind + level, text, Built(kind, level)));
        }
    }

    /// <summary>Whether the build has another version of a level than the one that its edits began from.</summary>
    public static bool IsOutdated(int level) =>
        GameConfig.Instance.Edits is { } edits
            && BuiltRecords(level).Exists(each => !edits.IsBasedOn(each.Name, each.Built) && !edits.Says(each.Name, each.Built));

    /// <summary>Another one for each version of a level that is built.</summary>
    public static string MarkOfBuilt(int level) =>
        string.Concat(BuiltRecords(level).Select(each => EditedRecords.MarkOf(each.Built)));

    /// <summary>The edits of a level stay, although the build has another version by now.</summary>
    public static void KeepEdits(int level) => Edits.Rebase(BuiltRecords(level));

    /// <summary>Gives a level back as it was built.</summary>
    public static void ForgetEdits(int level)
    {
        Edits.Forget(level);
        PlayEdits();
    }

    public static CustomJSONObject Sheet(IEnumerable<KeyValuePair<string, CustomJSONObject?>> rows)
    {
        var sheet = CustomJSONObject.CreateDict();
        foreach (var (name, row) in rows) sheet.Add(name, row);
        return sheet;
    }

    private static EditedRecords Edits
    {
        get
        {
            try
            {
                return GameConfig.Instance.OpenEdits();
            }
            catch (InvalidDataException)
            {
                var file = EditedRecords.FileIn(World.Current.Folders.Data);
                throw new InvalidDataException($"{EditorTexts.Say("编辑记录已损坏,请先移走此文件:")} {file}");
            }
        }
    }

    private static void PlayEdits()
    {
        GameConfig.Instance.ParseLevels(GameConfig.Instance.GetConfig("levels"));
        TutorManager.Instance.Init();
    }

    private static List<(string Name, string? Built)> BuiltRecords(int level) =>
        [.. EditedRecords.Kinds.Select(kind => (kind + level, Built(kind, level)))];

    /// <summary>Nothing for a level that only the editor knows.</summary>
    private static string? Built(string kind, int level)
    {
        var record = kind switch
        {
            EditedRecords.Rules => EntryOf(Shipped("levels"), level),
            EditedRecords.Steps => Sheet(StepsOf(Shipped("tutoConf"), level)),
            _ => GameConfig.Instance.IsShipped(kind + level) ? Shipped(kind + level) : null,
        };
        return record is null ? null : CustomJSON.Serialize(record, true);
    }

    private static CustomJSONObject Shipped(string name) => Need(GameConfig.Instance.GetShippedConfig(name), name);

    private static CustomJSONObject Need(CustomJSONObject? record, string name) =>
        record ?? throw new InvalidDataException($"<{name}> is missing.");
}
