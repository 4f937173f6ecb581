/*
 * Takes each level that has saved edits and turns its records into new text for the level's source
 * file and for the table of tutorial steps. The edits are checked against what the sources build
 * now, the new texts are gathered in memory, and only then are the files written. The edit is
 * forgotten after that, so a fault on the way leaves it in place. Level and Steps change a text
 * member by member through SourceText, to keep comments and layout. Level also reads its result
 * back and accepts it only if it builds the wanted records.
 */
using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using ContentBuilder.Building;
using ContentBuilder.Packs;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Levels;

/// <summary>
/// Brings what the level editor saved into the source files. An edit is forgotten only once its source builds the same record.
/// </summary>
internal static class WriteBack
{
    /// <summary>Returns why levels were left out; they stay among the edits.</summary>
    public static List<ContentException> Run(string source, string dataFolder, TextWriter report)
    {
        var faults = new Faults();
        faults.Catch(() => Run(source, Open(dataFolder), report, faults));
        return [.. faults.All];
    }

    /// <summary>Throws away what the editor saved of one level.</summary>
    public static List<ContentException> Forget(int level, string dataFolder, TextWriter report)
    {
        var faults = new Faults();
        faults.Catch(() =>
        {
            var edits = Open(dataFolder);
            var hadEdit = edits.Forget(level);
            report.WriteLine(hadEdit ? $"Level {level} is as it was built." : $"Level {level} has no edit in {edits.FilePath}.");
        });
        return [.. faults.All];
    }

    private static EditedRecords Open(string dataFolder)
    {
        try
        {
            return new(dataFolder);
        }
        catch (InvalidDataException error)
        {
            throw new ContentException(EditedRecords.FileIn(dataFolder), 1, $"{error.Message} Move this file away.");
        }
    }

    private static void Run(string source, EditedRecords edits, TextWriter report, Faults faults)
    {
        var levels = edits.Levels.ToList();
        if (levels.Count == 0) report.WriteLine($"There are no edits in {edits.FilePath}.");
        foreach (var level in levels)
        {
            faults.Catch(() =>
            {
                // New text by file. Nothing is written before both parts of the level have passed,
                // so a fault in the steps keeps the level's own file as it was too.
                var texts = new Dictionary<string, string>();
                var entry = edits.Get(EditedRecords.Rules + level);
                var seeds = edits.Get(EditedRecords.Seeds + level);
                if (entry is not null || seeds is not null)
                {
                    var (file, text) = SourceOf(source, level);
                    if (text != null)
                    {
                        var (rules, raw) = Read(text, file, level);
                        Expect(EditedRecords.Rules + level, LevelKind.RulesOf(rules, raw), file);
                        Expect(EditedRecords.Seeds + level, rules.GetJsonData(isWriteSeeds: true), file);
                    }

                    texts[file] = Level(text, file, level, entry, seeds);
                }

                if (edits.Get(EditedRecords.Steps + level) is { } steps)
                {
                    var file = Path.Combine(source, "tables", "tutoConf.json");
                    // Read anew for each level, since the level before may have rewritten this
                    // table.
                    var text = File.ReadAllText(file);
                    Expect(EditedRecords.Steps + level, BuiltSteps(text, file, level), file);
                    texts[file] = Steps(text, file, level, steps);
                }

                foreach (var (file, text) in texts) Files.Replace(file, Encoding.UTF8.GetBytes(text));
                edits.Forget(level);
                report.WriteLine($"Level {level}: {string.Join(", ", texts.Keys)}");

                void Expect(string name, string built, string file)
                {
                    // Passes if the edit was begun from what the source builds now, or if the
                    // source already says what the edit says, as after a run that ended between
                    // writing and forgetting.
                    if (edits.IsBasedOn(name, built) || edits.Says(name, built)) return;
                    throw new ContentException(file, 1,
                        $"Level {level} was changed here after the editor's version in {edits.FilePath} was begun, so neither was"
                        + " written over. Open the level in the editor to choose one, or throw the editor's away with"
                        + $" --as-built {level}.");
                }
            });
        }
    }

    /// <summary>
    /// The source of a level with another entry or other seeds. Members that say the same as before stay as they were written.
    /// </summary>
    /// <param name="text">The source as it is; nothing for a new level.</param>
    public static string Level(string? text, string file, int id, CustomJSONObject? newEntry, CustomJSONObject? newSeeds)
    {
        // A source can't be made from one half. With an existing file the missing half is taken
        // from there.
        if (text == null && (newEntry is null || newSeeds is null))
            throw new ContentException(file, 1, $"Level {id} has no source file, and the editor saved only a part of it.");

        // The editor also writes members that say no more than their absence.
        var edited = newEntry is null ? null : JsonNode.Parse(LevelKind.RulesOf(new LevelConfig(newEntry), newEntry))!.AsObject();
        text ??= WholeSource(edited!, MarkWriter.NodeOf(newSeeds!)["seeds"]!.AsArray());
        var before = Records(text, file, id);
        var entry = edited ?? before.Entry;
        var seeds = newSeeds is null ? before.Seeds : MarkWriter.NodeOf(newSeeds)["seeds"]!.AsArray();
        // Both sides are written by LevelWriter, so a difference here is one of content and not of
        // the layout in the source.
        var old = LevelWriter.Members(before.Entry, before.Seeds);
        var members = LevelWriter.Members(entry, seeds);

        // Most often a few pictures change, and the others stay as they were drawn.
        var touched = new SourceText(text);
        foreach (var (name, value) in members.Where(member => member.Value != old[member.Key]))
        {
            if (name == "layers" && value != null && old[name] != null) SetLayers(touched, text, file, old[name]!, value);
            else touched.Set(null, name, value);
        }

        // A source may draw on its board what is written here as a layer: then the pictures change together.
        string[] pictures = ["board", "layers", "grid", "marks"];
        // For the second attempt: one changed picture, or changed seeds, sets all four members
        // again, even those that seem the same, because the source may have spread its marks over
        // them differently.
        var isRedrawn = pictures.Append("seeds").Any(name => old[name] != members[name]);
        var patched = new SourceText(text);
        foreach (var (name, value) in members.Where(member => member.Value != old[member.Key]
            || (isRedrawn && pictures.Contains(member.Key))))
            patched.Set(null, name, name == "layers" ? NamedAsIn(text, file, old[name], value) : value);

        // Keeps the comment above the root. With a first line "// a" and the brace on the next,
        // IndexOf gives 4, so the first 5 characters stay. If no line starts with a brace, -1 + 1
        // keeps nothing.
        var remarks = text[..(text.StartsWith('{') ? 0 : text.IndexOf("\n{", StringComparison.Ordinal) + 1)];
        var whole = remarks + WholeSource(entry, seeds);
        // Tried from the least change to the most. The whole source loses the comments between its
        // members, so it is taken only if neither of the others builds the wanted records.
        var written = Array.Find([touched.Text, patched.Text], Says) ?? whole;
        var reader = Reader(written, file, id);
        // Says swallows a ContentException from the reader, so the chosen text is read once more
        // in the open to let that message out. The whole source has not been tested yet, hence the
        // test after this.
        reader.Check(reader.Read());
        return Says(written)
            ? written
            : throw new ContentException(file, 1, $"Level {id}: no source says exactly what the editor saved.");

        // Builds the records from a candidate and compares them as JSON, where the order of
        // members in an object doesn't count but that of array items does. A text that can't be
        // read is a no, so that the next one is tried.
        bool Says(string source)
        {
            try
            {
                var read = Records(source, file, id);
                return JsonNode.DeepEquals(read.Entry, entry) && JsonNode.DeepEquals(read.Seeds, seeds);
            }
            catch (ContentException)
            {
                return false;
            }
        }
    }

    /// <summary>The table of tutorial steps with other rows for one level.</summary>
    public static string Steps(string text, string file, int level, CustomJSONObject steps)
    {
        var root = ContentJson.Of(DataNode.Parse(Encoding.UTF8.GetBytes(text), file))!;
        var rows = root["rows"]!;
        var table = new SourceText(text);
        foreach (var (name, row) in rows.dict!)
        {
            // A row of this level that the editor no longer has is removed. A name that belongs to
            // another level is refused, because setting it would overwrite that level's row.
            var isOwn = EditedRecords.LevelOf(row!) == level;
            if (isOwn && !steps.TryGet(name, out _)) table.Set("rows", name, null);
            if (!isOwn && steps.TryGet(name, out _))
                throw new ContentException(file, 1, $"Level {level}: another level has a step \"{name}\".");
        }

        foreach (var (name, row) in steps.dict!)
        {
            // The old number is carried over before comparing, or else a row that differs in
            // nothing but its id would be written anew. Renumbered sets the final ids.
            if (rows.TryGet(name, out var old) && old.TryGet("id", out var id)) row!.Set("id", id);
            var members = Unusual(row!);
            // The order of members doesn't count, so a row written by hand in another order stays
            // as it is.
            if (old != null && Unusual(old).ToHashSet().SetEquals(members)) continue;
            table.Set("rows", name, LevelWriter.Block(members.Chunk(5).Select(line => string.Join(", ", line))));
        }

        return Renumbered(table.Text, file, EditedRecords.LevelsOf(rows));

        List<string> Unusual(CustomJSONObject row) =>
        [
            .. row.dict!.Where(member => root["defaults"]?[member.Key]?.ToString() != member.Value!.ToString())
                .Select(member => $"\"{member.Key}\": {LevelWriter.Line(MarkWriter.NodeOf(member.Value!))}"),
        ];
    }

    public static (JsonObject Entry, JsonArray Seeds) Records(string text, string file, int id)
    {
        var (rules, raw) = Read(text, file, id);
        return (JsonNode.Parse(LevelKind.RulesOf(rules, raw))!.AsObject(),
            JsonNode.Parse(rules.GetJsonData(isWriteSeeds: true))!["seeds"]!.AsArray());
    }

    private static void SetLayers(SourceText source, string text, string file, string before, string after)
    {
        var names = OwnNames(text, file, before);
        var old = JsonNode.Parse(before)!.AsObject();
        var layers = JsonNode.Parse(after)!.AsObject();
        // Names from both sides: a layer that only the old record has gets null and is removed,
        // and one that only the new record has is added.
        foreach (var name in old.Concat(layers).Select(layer => layer.Key).Distinct())
        {
            if (JsonNode.DeepEquals(old[name], layers[name])) continue;
            var rows = layers[name]?.AsArray().Select(row => LevelWriter.Line(row));
            source.Set("layers", names.GetValueOrDefault(name, name), rows == null ? null : LevelWriter.Block(rows, "[]"));
        }
    }

    /// <summary>Gives the layers back the names that the source has for them.</summary>
    private static string? NamedAsIn(string text, string file, string? before, string? layers)
    {
        foreach (var (name, ownName) in OwnNames(text, file, before))
            layers = layers?.Replace($"\"{name}\": [", $"\"{ownName}\": [");
        return layers;
    }

    /// <summary>What the source calls the layers that are written here under the names of their kinds.</summary>
    private static Dictionary<string, string> OwnNames(string text, string file, string? before)
    {
        var found = new Dictionary<string, string>();
        // Evens out the padding, since two pictures with the same marks may be spaced differently:
        // "a   b " becomes "a b".
        static string Marks(IEnumerable<string> rows) =>
            Regex.Replace(string.Join('\n', rows), " +", " ").Replace(" \n", "\n").Trim();
        var own = DataNode.Parse(Encoding.UTF8.GetBytes(text), file)["layers"]?.Members ?? [];
        // Layers are matched by picture, not by name. Two with the same picture would clash as
        // keys, so the first one counts.
        var names = own.DistinctBy(layer => Marks(layer.Value.Items.Select(row => row.Text)))
            .ToDictionary(layer => Marks(layer.Value.Items.Select(row => row.Text)), layer => layer.Key);
        foreach (var (name, rows) in before == null ? [] : JsonNode.Parse(before)!.AsObject())
        {
            if (names.TryGetValue(Marks(rows!.AsArray().Select(row => (string)row!)), out var ownName)) found[name] = ownName;
        }

        return found;
    }

    private static string WholeSource(JsonObject entry, JsonArray seeds) =>
        LevelWriter.Block(LevelWriter.Members(entry, seeds)) + "\n";

    private static (LevelConfig Rules, CustomJSONObject? Raw) Read(string text, string file, int id)
    {
        var reader = Reader(text, file, id);
        return (reader.Read(), reader.Raw("level"));
    }

    /// <summary>The steps of a level as the build puts them into its table.</summary>
    private static string BuiltSteps(string text, string file, int level)
    {
        var root = DataNode.Parse(Encoding.UTF8.GetBytes(text), file);
        var rows = CustomJSONObject.CreateDict();
        foreach (var (name, row) in root["rows"]!.Members) rows.Add(name, TableKind.Filled(root, row));

        var table = CustomJSONObject.CreateDict();
        table.Add("tutoConf", rows);
        return CustomJSON.Serialize(ResourceLoader.Sheet(ResourceLoader.StepsOf(table, level)), true);
    }

    /// <summary>Changes nothing but the numbers, so that layout and comments stay.</summary>
    private static string Renumbered(string text, string file, List<int> levels)
    {
        var rows = ContentJson.Of(DataNode.Parse(Encoding.UTF8.GetBytes(text), file))!["rows"]!;
        EditedRecords.NumberSteps(rows, levels);
        // Finds the row's name, its opening brace and the first number after "id", with no other
        // brace between. In "a": { "level": 3, "id": 7 only the 7 is replaced. A row that doesn't
        // match stays as it is.
        foreach (var (name, row) in rows.dict!)
            text = Regex.Replace(
                text, $$"""("{{Regex.Escape(name)}}":\s*\{[^{}]*?"id":\s*)\d+""", found => $"{found.Groups[1]}{row!["id"]!.i}");
        return text;
    }

    private static LevelReader Reader(string text, string file, int id) =>
        new(DataNode.Parse(Encoding.UTF8.GetBytes(text), file), id);

    /// <summary>Where a level is written, and what stands there.</summary>
    private static (string File, string? Text) SourceOf(string source, int level)
    {
        var folder = Path.Combine(source, "levels");
        // The number in the name counts, not its spelling, in any folder below: 7.json and
        // 007.json both stand for level 7. A level without a file gets 007.json directly in
        // "levels".
        var file = Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories)
            .FirstOrDefault(file => int.TryParse(Path.GetFileNameWithoutExtension(file), out var id) && id == level);
        return file == null ? (Path.Combine(folder, $"{level:000}.json"), null) : (file, File.ReadAllText(file));
    }
}
