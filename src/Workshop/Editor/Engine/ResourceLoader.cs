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

    /// <summary>Replaces the given records of a level: all of them or, where it throws, none.</summary>
    public static void SetConfig(int level, string? rules = null, string? seeds = null, string? steps = null)
    {
        var config = GameConfig.Instance;
        var edits = config.Edits ?? throw new InvalidDataException("The pack of earlier edits is damaged, and is left as it is.");
        var changes = new List<(string, string?)>();
        if (rules != null) Change(EditedRecords.Rules, rules, EntryOf(Shipped("levels"), level));
        if (seeds != null) Change(EditedRecords.Seeds, seeds, Shipped(EditedRecords.Seeds + level));
        if (steps != null) Change(EditedRecords.Steps, steps, WithIdsOf(steps, Sheet(StepsOf(Shipped("tutoConf"), level))));
        edits.Write(changes);
        config.ParseLevels(config.GetConfig("levels"));
        if (steps != null) TutorManager.Instance.Init();

        // What is as it was built is no edit, and goes on following its source.
        void Change(string kind, string text, CustomJSONObject? shipped) =>
            changes.Add((kind + level, text == CustomJSON.Serialize(shipped, true) ? null : text));
    }

    public static CustomJSONObject Sheet(IEnumerable<KeyValuePair<string, CustomJSONObject?>> rows)
    {
        var sheet = CustomJSONObject.CreateDict();
        foreach (var (name, row) in rows) sheet.Add(name, row);
        return sheet;
    }

    /// <summary>Ids shift with the steps of other levels, which is no edit of this one.</summary>
    private static CustomJSONObject WithIdsOf(string steps, CustomJSONObject shipped)
    {
        var rows = shipped.Clone()!;
        foreach (var (name, row) in CustomJSON.Deserialize(steps, false)!.dict!) rows.Get(name)?.Set("id", row!.GetInt("id", 0));
        return rows;
    }

    private static CustomJSONObject Shipped(string name) => Need(GameConfig.Instance.GetShippedConfig(name), name);

    private static CustomJSONObject Need(CustomJSONObject? record, string name) =>
        record ?? throw new InvalidDataException($"<{name}> is missing.");
}
