using System.Security.Cryptography;
using System.Text;

namespace orvel.game;

/// <summary>
/// What the level editor saved: a pack among the player's files, where no build reaches it. It holds only what differs, level
/// by level, and lies over the shipped tables, so that all other levels still follow their sources.
/// </summary>
public sealed class EditedRecords
{
    /// <summary>Before a level's number: its boards, its entry in "levels", and its rows of "tutoConf".</summary>
    public const string Seeds = "seeds_", Rules = "level_", Steps = "tutoConf_";

    public static readonly IReadOnlyList<string> Kinds = [Rules, Seeds, Steps];

    /// <summary>The record that holds for each edit a mark of what was built when it began.</summary>
    private const string Origins = "origins";

    private Dictionary<string, string> _records;
    private Dictionary<string, string> _origins;

    /// <summary>Reads the edits in a folder of player's files. A damaged pack throws, so that nobody writes over it.</summary>
    public EditedRecords(string dataFolder)
    {
        FilePath = FileIn(dataFolder);
        (_records, _origins) = ReadFile();
    }

    public string FilePath { get; }

    public IEnumerable<int> Levels => _records.Keys.Select(name => int.Parse(name.Split('_')[^1])).Distinct().Order();

    public static string FileIn(string dataFolder) => Path.Combine(dataFolder, "ConfigPacked", "Local", "Data0.dat");

    /// <summary>The level that a tutorial step belongs to.</summary>
    public static int LevelOf(CustomJSONObject step) => step.GetInt("actLv", 0) + 1;

    /// <summary>The levels that have steps, in the order of the table.</summary>
    public static List<int> LevelsOf(CustomJSONObject steps) => [.. steps.dict!.Values.Select(step => LevelOf(step!)).Distinct()];

    /// <summary>Gives all steps the ids 1, 2, 3, level by level: first these levels, then any others.</summary>
    public static void NumberSteps(CustomJSONObject steps, List<int> levels)
    {
        var byLevel = steps.dict!.Values.ToLookup(step => LevelOf(step!));
        var inOrder =
            levels.Union(LevelsOf(steps)).SelectMany(level => byLevel[level].OrderBy(step => step!.GetInt("tutoIndex", 0)));
        foreach (var (i, step) in inOrder.Index()) step!.Set("id", i + 1);
    }

    /// <summary>Lets another folder of player's files have the same edits. Without any it stays as it is.</summary>
    public static void Copy(string fromFolder, string toFolder)
    {
        if (!File.Exists(FileIn(fromFolder))) return;
        Directory.CreateDirectory(Path.GetDirectoryName(FileIn(toFolder))!);
        File.Copy(FileIn(fromFolder), FileIn(toFolder), overwrite: true);
    }

    public CustomJSONObject? Get(string name) =>
        _records.TryGetValue(name, out var text) ? CustomJSON.Deserialize(text, false) : null;

    /// <summary>A shipped table with the edits in it.</summary>
    public CustomJSONObject Over(string name, CustomJSONObject shipped)
    {
        if (name == "levels" && shipped["levels"]?.list is { } entries)
        {
            for (var i = 0; i < entries.Count; i++) entries[i] = Get(Rules + entries[i]?.GetInt("id", 0)) ?? entries[i];
            var built = entries.Select(entry => entry?.GetInt("id", 0)).ToHashSet();
            var begun = Levels.Where(level => !built.Contains(level)).Select(level => Get(Rules + level));
            entries.AddRange(begun.Where(entry => entry != null));
        }
        else if (name == "tutoConf" && shipped["tutoConf"] is { dict: { } rows } sheet)
        {
            var edited = Levels.Where(level => _records.ContainsKey(Steps + level)).ToList();
            var levels = LevelsOf(sheet);
            foreach (var (key, _) in rows.Where(row => edited.Contains(LevelOf(row.Value!))).ToList()) sheet.Remove(key);
            foreach (var (key, row) in edited.SelectMany(level => Get(Steps + level)!.dict!)) sheet.Set(key, row);
            if (edited.Count > 0) NumberSteps(sheet, levels);
        }

        return shipped;
    }

    /// <summary>False where the edit began from another record than this one, as it is built now.</summary>
    public bool IsBasedOn(string name, string? built) =>
        !_records.ContainsKey(name) || !_origins.TryGetValue(name, out var origin) || origin == MarkOf(built);

    /// <summary>Whether an edit says just what is built.</summary>
    public bool Says(string name, string? built) => _records.TryGetValue(name, out var text) && MarkOf(text) == MarkOf(built);

    /// <summary>Keeps what the editor has now: all or, where it throws, nothing. What is as it was built is no edit.</summary>
    public void Save(IReadOnlyCollection<(string Name, string Text, string? Built)> changes)
    {
        // Another program may have brought edits into the sources since: those are not to come back.
        var (records, origins) = ReadFile();
        var played = new Dictionary<string, string>(_records);
        foreach (var (name, text, built) in changes)
        {
            var origin = !records.ContainsKey(name) ? MarkOf(played.GetValueOrDefault(name, built ?? "null"))
                : origins.GetValueOrDefault(name) ?? MarkOf(built);
            var isEdit = MarkOf(text) != origin;
            Put(records, name, isEdit ? text : null);
            Put(origins, name, isEdit ? origin : null);
            Put(played, name, MarkOf(text) == MarkOf(built) ? null : text);
        }

        WriteFile(records, origins);
        _records = played;
        _origins = origins;
    }

    /// <summary>From now on these edits stand on what is built, which their designer has seen and decided against.</summary>
    public void Rebase(IEnumerable<(string Name, string? Built)> edits)
    {
        var (records, origins) = ReadFile();
        foreach (var (name, built) in edits.Where(edit => records.ContainsKey(edit.Name))) origins[name] = MarkOf(built);
        WriteFile(records, origins);
        _origins = origins;
    }

    /// <summary>Gives a level back as it was built. False where it had no edit.</summary>
    public bool Forget(int level)
    {
        var (records, origins) = ReadFile();
        var found = false;
        foreach (var name in Kinds.Select(kind => kind + level))
        {
            found |= records.Remove(name) | _records.Remove(name);
            origins.Remove(name);
        }

        if (found) WriteFile(records, origins);
        _origins = origins;
        return found;
    }

    /// <summary>The ids of steps shift with those of other levels, which is no change of this one.</summary>
    public static string MarkOf(string? text)
    {
        var record = CustomJSON.Deserialize(text ?? "null", true);
        foreach (var row in record?.dict?.Values ?? [])
        {
            if (row?.dict?.ContainsKey("tutoIndex") == true) row.Remove("id");
        }

        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(CustomJSON.Serialize(record, true))))[..16];
    }

    private static bool IsEdit(string name) =>
        Kinds.Any(kind => name.StartsWith(kind, StringComparison.Ordinal) && int.TryParse(name[kind.Length..], out _));

    private static void Put(Dictionary<string, string> texts, string name, string? text)
    {
        if (text == null) texts.Remove(name);
        else texts[name] = text;
    }

    private (Dictionary<string, string> Records, Dictionary<string, string> Origins) ReadFile()
    {
        var places = new Dictionary<string, int>();
        var isWhole = !File.Exists(FilePath) || ConfigPack.InitConfRefDic(FilePath, places);

        // An old pack has no seal. A damaged one may seem to have none, but then it goes on, or the name stands for nothing else.
        if (!isWhole || places.ContainsKey(ConfigPack.Seal)) ConfigPack.CheckSeal(FilePath, places);
        places.Remove(ConfigPack.Seal);
        var origins = places.Remove(Origins, out var at) ? ConfigPack.Read(FilePath, Origins, at) : null;
        if (places.Keys.FirstOrDefault(static name => !IsEdit(name)) is { } unknown)
            throw new InvalidDataException($"The edited levels in {FilePath} are damaged: \"{unknown}\" is no level's record.");
        string TextOf(string name, int place) => CustomJSON.Serialize(ConfigPack.Read(FilePath, name, place), true);
        return (places.ToDictionary(each => each.Key, each => TextOf(each.Key, each.Value)),
            origins?.dict?.ToDictionary(each => each.Key, each => each.Value!.s) ?? []);
    }

    private void WriteFile(Dictionary<string, string> records, Dictionary<string, string> origins)
    {
        var draft = SafeFile.DraftOf(FilePath);
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        SafeFile.WriteDraft(
            draft, ConfigPack.Write(records.Append(KeyValuePair.Create(Origins, CustomJSON.Serialize(origins, true)))));

        // A pack that can't be read must not take the place of one that can.
        ConfigPack.InitConfRefDic(draft, []);
        File.Move(draft, FilePath, overwrite: true);
    }
}
