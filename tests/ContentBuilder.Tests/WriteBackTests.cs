/*
 * Checks that level edits kept in EditedRecords are written back into the hand-written JSON
 * sources without disturbing the rest of the text. Most tests call Edit, which sets up level 7 and
 * a pending edit of it in a temporary folder, then let WriteBack.Run apply it and look at both the
 * source and the edits still waiting. That one folder serves as both arguments of Run. The others
 * call single WriteBack methods on text, two of them for each level under content/levels, or
 * damage the edits' file on purpose.
 */
using System.Text.Json.Nodes;
using ContentBuilder.Levels;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Tests;

public sealed class WriteBackTests : IDisposable
{
    /// <summary>
    /// The tests compare text, so the comments and the spacing count. "b g r", "g r b" and "9,"
    /// each occur once, so a Replace on them changes one place, while "r b g" occurs in both
    /// "falling" and "board".
    /// </summary>
    private const string Source = """
        // What it is about.
        {
          "moves": 9,
          "targets": { "r": 5 },
          // Few colours.
          "falling": "r b g",
          "board": ["r b g", "b g r", "g r b"]
        }
        """;

    private readonly string _folder = Directory.CreateTempSubdirectory("edits").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void Every_shipped_level_can_be_written_as_a_source_that_builds_the_same_record()
    {
        foreach (var file in Levels())
        {
            var (entry, seeds) = WriteBack.Records(File.ReadAllText(file), file, 1);
            var written = LevelWriter.Block(LevelWriter.Members(entry, seeds));
            var again = WriteBack.Records(written, file, 1);
            // DeepEquals ignores the order of an object's members, so the written source may order
            // them differently but may not lose or change a value. Both readings use id 1, so the
            // id cannot make a difference.
            Assert.True(JsonNode.DeepEquals(entry, again.Entry) && JsonNode.DeepEquals(seeds, again.Seeds), $"{file}\n{written}");
        }
    }

    /// <summary>Whoever moves one sweet finds the rest of the board called as before.</summary>
    [Fact]
    public void An_edited_sweet_leaves_every_layer_its_name()
    {
        var renamed = new List<string>();
        foreach (var file in Levels())
        {
            var text = File.ReadAllText(file);
            var seeds = WriteBack.Records(text, file, 1).Seeds;
            var cells = seeds.SelectMany(seed => seed!["grids"]![0]!["cells"]!.AsArray()).OfType<JsonObject>();
            // Takes the first sweet found in any seed's first grid. First throws if a level has
            // none, so a shipped level without such a piece fails here rather than being passed
            // over.
            var sweet = cells.Select(cell => cell["element"]).First(piece => piece is JsonObject && (int?)piece["type"] == 1)!;
            // Always gives another colour from 1 to 3: 1 becomes 2, 3 becomes 1 and 5 becomes 3.
            // The node belongs to the seeds tree, so the change is in the JSON built from it next.
            sweet["color"] = (int)sweet["color"]! % 3 + 1;
            var edited = WriteBack.Level(text, file, 1, null, CustomJSON.Deserialize($$"""{ "seeds": {{seeds}} }""", false));
            // The order of the names counts as well. Failures are gathered so that one run reports
            // every level affected.
            if (!NamesIn(text).SequenceEqual(NamesIn(edited)))
                renamed.Add($"{Path.GetFileName(file)}: {string.Join(' ', NamesIn(text))} > {string.Join(' ', NamesIn(edited))}");
        }

        Assert.True(renamed.Count == 0, string.Join("\n", renamed));

        // A level without "layers" gives an empty list, which must stay empty after the edit.
        static IEnumerable<string> NamesIn(string level) =>
            (DataNode.Parse(System.Text.Encoding.UTF8.GetBytes(level), "")["layers"]?.Members ?? []).Select(layer => layer.Key);
    }

    [Fact]
    public void An_edit_changes_only_its_members_and_is_forgotten_once_written()
    {
        // Two things share the middle cell. They come back apart, W2 in the board row and i in a
        // layer row with dots around it.
        var file = Edit(Source.Replace("b g r", "b W2/i r"));

        Assert.Empty(WriteBack.Run(_folder, _folder, TextWriter.Null));

        var text = File.ReadAllText(file);
        // Everything ahead of "board" must be the same to the character, comments included.
        Assert.StartsWith(Source[..Source.IndexOf("\"board\"", StringComparison.Ordinal)], text);
        Assert.Contains("\"b W2 r\"", text);
        Assert.Contains("\". i .\"", text);
        // A new EditedRecords reads the file again, so this proves that the edit is gone from the
        // disk and not just from memory.
        Assert.Empty(new EditedRecords(_folder).Levels);
    }

    [Fact]
    public void A_board_that_seeds_share_stays_written_once()
    {
        const string Seeds = """
              "seeds": [
                { "id": 1 },
                { "id": 2, "falling": "r b y" }
              ],
              "layers": {
                "cages": [
                  ".   . .",
                  "Ja2 . .",
                  ".   . ."
                ]
              },
            """;
        // The seeds and layers go into both the source and the edited text, so the board row is
        // the only difference between them. The uneven spaces in the cages would show any
        // rewriting of that member.
        var file = Edit(Source.Replace("b g r", "b W2 r"), source => source.Replace("  \"board\"", Seeds + "\n  \"board\""));

        Assert.Empty(WriteBack.Run(_folder, _folder, TextWriter.Null));

        var text = File.ReadAllText(file);
        Assert.Contains(Seeds, text);
        // Split gives one part more than there are matches, so two parts mean that W2 stands once
        // although two seeds use the board.
        Assert.Equal(2, text.Split("W2").Length);
    }

    [Fact]
    public void A_level_that_cannot_be_played_stays_among_the_edits()
    {
        var file = Edit(Source.Replace("b g r", "b g/In1 r"));

        // One fault is reported, and the edit must survive it: the source stays as it was and
        // level 7 is still waiting.
        Assert.Single(WriteBack.Run(_folder, _folder, TextWriter.Null));

        Assert.Equal(Source, File.ReadAllText(file));
        Assert.Equal([7], new EditedRecords(_folder).Levels);
    }

    [Fact]
    public void Other_goals_change_no_more_than_the_goals()
    {
        var entry = CustomJSON.Deserialize(DrawnLevel.Read(Source, id: 7).GetJsonData(), false)!;
        // Setting this flag to false must leave no trace in the text. Only the 9 that becomes 12
        // may differ.
        entry.Set("isShowDirection", false);
        entry.Set("moves", 12);

        Assert.Equal(Source.Replace("9,", "12,"), WriteBack.Level(Source, "source", 7, entry, null));
    }

    [Fact]
    public void A_source_that_changed_since_the_edit_began_is_not_written_over()
    {
        var file = Edit(Source.Replace("b g r", "b W2 r"));
        // Edit saved the seeds of the old source beside the edited ones. With this change the file
        // no longer matches that starting point.
        var newer = Source.Replace("g r b", "g r W3");
        File.WriteAllText(file, newer);

        var fault = Assert.Single(WriteBack.Run(_folder, _folder, TextWriter.Null));

        Assert.Contains(new EditedRecords(_folder).FilePath, fault.Problem);
        // The fault names the level's source as its file, while its text points to the file of the
        // edits. The newer source is left alone.
        Assert.Equal((file, newer), (fault.File, File.ReadAllText(file)));
        // Forget is the way out of such a conflict: it drops the edit, and the next reading from
        // disk no longer has it.
        Assert.True(new EditedRecords(_folder).Forget(7));
        Assert.Empty(new EditedRecords(_folder).Levels);
    }

    [Fact]
    public void A_level_that_the_editor_began_gets_a_source_of_its_own()
    {
        Edit(Source);
        var level = DrawnLevel.Read(Source, id: 8);
        // The null in each entry stands where Edit passes the seeds the edit started from, for
        // this level has no source yet. Level 7's own entry from Edit changes nothing and must not
        // cause a fault.
        new EditedRecords(_folder).Save([
            (EditedRecords.Rules + 8, level.GetJsonData(), null),
            (EditedRecords.Seeds + 8, level.GetJsonData(isWriteSeeds: true), null)]);

        Assert.Empty(WriteBack.Run(_folder, _folder, TextWriter.Null));

        var written = File.ReadAllText(Path.Combine(_folder, "levels", "008.json"));
        // Comparing the seeds read back from 008.json shows that the new source holds the whole
        // board, however it is laid out.
        Assert.Equal(level.GetJsonData(true), DrawnLevel.Read(written, id: 8).GetJsonData(true));
    }

    [Fact]
    public void Edits_with_a_changed_byte_are_damaged_and_those_from_before_the_seal_are_not()
    {
        Edit(Source.Replace("b g r", "b W2 r"));
        var pack = new EditedRecords(_folder).FilePath;
        var whole = File.ReadAllBytes(pack);
        for (var i = 0; i < whole.Length; i++)
        {
            // Each byte is tried as 0 and with its lowest bit flipped. A byte that is 0 already
            // makes the first try an unchanged file, which must not be expected to fail.
            foreach (var changed in (int[])[0, whole[i] ^ 1])
            {
                File.WriteAllBytes(pack, [.. whole[..i], (byte)changed, .. whole[(i + 1)..]]);
                if (changed != whole[i]) Assert.Throws<InvalidDataException>(() => new EditedRecords(_folder));
            }
        }

        var places = new Dictionary<string, int>();
        // The loop leaves the file with its last byte changed, so the whole one is put back before
        // it is read for places.
        File.WriteAllBytes(pack, whole);
        ConfigPack.InitConfRefDic(pack, places);
        // Cuts the file ahead of the seal's name and of one byte before that name, so the seal's
        // entry is gone completely. Such a file must still open and give its level.
        File.WriteAllBytes(pack, whole[..(places[ConfigPack.Seal] - ConfigPack.Seal.Length - 1)]);
        Assert.Equal([7], new EditedRecords(_folder).Levels);
    }

    [Fact]
    public void The_steps_of_one_level_are_replaced_among_those_of_the_others()
    {
        const string Table = """
            {
              "defaults": { "npc": 2 },
              "rows": {
                "a": { "actLv": 0 },
                // Stays.
                "b": { "id": 7, "actLv": 1 }
              }
            }
            """;

        // The level passed is 1, and the row that gives way is "a" with actLv 0, as in the new row
        // "c". Row "b" stays but its id goes from 7 to 2, and "c" gets 1. The npc of "c" equals
        // the default and is left out.
        var text = WriteBack.Steps(
            Table, "steps", 1, CustomJSON.Deserialize("""{ "c": { "id": 7, "actLv": 0, "npc": 2, "desc": "x" } }""", false)!);

        // JsonNode.Parse refuses comments unless told to skip them, and the table keeps one.
        var rows = JsonNode.Parse(
            text, documentOptions: new() { CommentHandling = System.Text.Json.JsonCommentHandling.Skip })!["rows"]!;
        Assert.Equal("""{"b":{"id":2,"actLv":1},"c":{"id":1,"actLv":0,"desc":"x"}}""", rows.ToJsonString());
        Assert.Contains("// Stays.", text);
    }

    private static string[] Levels()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(root.FullName, "content", "levels"))) root = root.Parent!;
        return Directory.GetFiles(Path.Combine(root.FullName, "content", "levels"), "*.json", SearchOption.AllDirectories);
    }

    /// <summary>
    /// Writes the source as level 7 and saves the seeds of the edited text as a pending edit,
    /// together with those of the source as its starting point. The optional function is applied to
    /// both texts, for members that the edit itself must not appear to change. Returns the path of
    /// the source.
    /// </summary>
    private string Edit(string edited, Func<string, string>? both = null)
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(_folder, "levels")).FullName, "007.json");
        edited = both?.Invoke(edited) ?? edited;
        File.WriteAllText(file, both?.Invoke(Source) ?? Source);
        new EditedRecords(_folder).Save([(EditedRecords.Seeds + 7, SeedsOf(edited), SeedsOf(File.ReadAllText(file)))]);
        return file;

        static string SeedsOf(string source) => DrawnLevel.Read(source, id: 7).GetJsonData(isWriteSeeds: true);
    }
}
