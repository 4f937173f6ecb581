namespace orvel.game;

/// <summary>
/// What the level editor saved: a pack among the player's files, where no build reaches it. It holds only what differs, level
/// by level, and lies over the shipped tables, so that all other levels still follow their sources.
/// </summary>
public sealed class EditedRecords
{
    /// <summary>Before a level's number: its boards, its entry in "levels", and its rows of "tutoConf".</summary>
    public const string Seeds = "seeds_", Rules = "level_", Steps = "tutoConf_";

    private Dictionary<string, string> _records = [];

    /// <summary>Reads the edits in a folder of player's files. A damaged pack throws, so that nobody writes over it.</summary>
    public EditedRecords(string dataFolder)
    {
        FilePath = Path.Combine(dataFolder, "ConfigPacked", "Local", "Data0.dat");
        if (!File.Exists(FilePath)) return;
        var places = new Dictionary<string, int>();
        ConfigPack.InitConfRefDic(FilePath, places);
        places.Remove(ConfigPack.Seal);
        foreach (var (name, place) in places) _records[name] = CustomJSON.Serialize(ConfigPack.Read(FilePath, name, place), true);
    }

    public string FilePath { get; }

    public IEnumerable<int> Levels => _records.Keys.Select(name => int.Parse(name.Split('_')[^1])).Distinct().Order();

    /// <summary>The level that a tutorial step belongs to.</summary>
    public static int LevelOf(CustomJSONObject step) => step.GetInt("actLv", 0) + 1;

    /// <summary>The levels that have steps, in the order of the table.</summary>
    public static List<int> LevelsOf(CustomJSONObject steps) => [.. steps.dict!.Values.Select(step => LevelOf(step!)).Distinct()];

    /// <summary>Gives all steps the ids 1, 2, 3, level by level: first these levels, then any others.</summary>
    public static void NumberSteps(CustomJSONObject steps, List<int> levels)
    {
        var byLevel = steps.dict!.Values.ToLookup(step => LevelOf(step!));
        var inOrder = levels.Union(LevelsOf(steps)).SelectMany(level => byLevel[level].OrderBy(step => step!.GetInt("tutoIndex", 0)));
        foreach (var (i, step) in inOrder.Index()) step!.Set("id", i + 1);
    }

    public CustomJSONObject? Get(string name) =>
        _records.TryGetValue(name, out var text) ? CustomJSON.Deserialize(text, false) : null;

    /// <summary>A shipped table with the edits in it.</summary>
    public CustomJSONObject Over(string name, CustomJSONObject shipped)
    {
        if (name == "levels" && shipped["levels"]?.list is { } entries)
        {
            for (var i = 0; i < entries.Count; i++) entries[i] = Get(Rules + entries[i]?.GetInt("id", 0)) ?? entries[i];
        }
        else if (name == "tutoConf" && shipped["tutoConf"] is { dict: { } rows } sheet)
        {
            var edited = Levels.Where(level => _records.ContainsKey(Steps + level)).ToList();
            var levels = LevelsOf(sheet);
            foreach (var (key, _) in rows.Where(row => edited.Contains(LevelOf(row.Value!))).ToList()) sheet.Remove(key);
            foreach (var (key, row) in edited.SelectMany(level => Get(Steps + level)!.dict!)) sheet.Set(key, row);
            if (edited.Count > 0) NumberSteps(sheet, levels);
        }

        return Get(name) ?? shipped;
    }

    /// <summary>Writes all of the changes or, where it throws, none. A record without a text is forgotten.</summary>
    public void Write(IEnumerable<(string Name, string? Text)> changes)
    {
        var records = new Dictionary<string, string>(_records);
        foreach (var (name, text) in changes)
        {
            if (text == null) records.Remove(name);
            else records[name] = text;
        }

        var beside = FilePath + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        using (var stream = File.Create(beside))
        {
            stream.Write(ConfigPack.Write(records));
            stream.Flush(flushToDisk: true);
        }

        ConfigPack.InitConfRefDic(beside, []);
        File.Move(beside, FilePath, overwrite: true);
        _records = records;
    }
}
