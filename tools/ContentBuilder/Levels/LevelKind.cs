/*
 * Turns the level files into one record with the rules of all levels and one record of seeds for
 * each level. Read takes in all files before it yields anything, sorts the levels by number and
 * refuses gaps. ReadLevel reads and checks a single file, and RulesOf puts back the extra keys
 * from the raw JSON that the written rules leave out.
 */
using ContentBuilder.Building;
using ContentBuilder.Packs;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Levels;

/// <summary>
/// The levels. A file is called by the level's number and holds its rules and its boards as pictures;
/// content/levels/README.md tells how to draw them.
/// </summary>
public sealed class LevelKind : RecordKind
{
    // What a level record may hold but never writes itself.
    private static readonly string[] Extras = ["props", "startProps"];

    public override string Folder => "levels";

    public override IEnumerable<PackRecord> Read(SourceTree sources)
    {
        var levels = new List<(LevelConfig Rules, CustomJSONObject? Extras)>();
        var faults = new Faults();
        // Catch keeps the fault of one file from ending the loop, so that all faulty files are
        // told together.
        foreach (var file in sources.Below(Folder)) faults.Catch(() => levels.Add(ReadLevel(file)));
        faults.ThrowIfAny();
        levels = [.. levels.OrderBy(level => level.Rules.id)];
        var numbers = levels.ConvertAll(level => level.Rules.id);
        foreach (var level in numbers)
        {
            // This stops at the first gap. Parsing the names can't fail here, since ReadLevel has
            // already refused every name that is no number.
            if (GameConfig.GapBefore(level, numbers) is { } missing)
                throw new ContentException(sources.Below(Folder).First(file => int.Parse(file.Name) == level).FullPath, 1,
                    $"There is no level {missing}, so nobody ever gets to level {level}.");
        }

        var records = levels.ConvertAll(level => RulesOf(level.Rules, level.Extras));
        yield return new PackRecord("levels", $"{{\"levels\":[{string.Join(',', records)}]}}");
        foreach (var (rules, _) in levels)
        {
            yield return new PackRecord($"seeds_{rules.id}", rules.GetJsonData(isWriteSeeds: true));
        }
    }

    private static (LevelConfig Rules, CustomJSONObject? Extras) ReadLevel(SourceFile file)
    {
        // The name has to be the number with at least three digits: "012" and "1000" pass, while
        // "12", "0012" and "000" don't.
        if (!int.TryParse(file.Name, out var id) || id < 1 || file.Name != $"{id:000}")
            throw new ContentException(file.FullPath, 1, "A level file is called by the number of its level, such as 012.json.");
        var reader = new LevelReader(file.Parse(), id);
        var rules = reader.Read();
        reader.Check(rules);
        return (rules, reader.Raw("level"));
    }

    internal static string RulesOf(LevelConfig rules, CustomJSONObject? raw)
    {
        var text = rules.GetJsonData();
        // Without extras the text goes out untouched; only a level that has some is parsed again
        // and rewritten.
        if (raw == null || !Extras.Any(key => raw.TryGet(key, out _))) return text;
        var record = CustomJSON.Deserialize(text, false)!;
        foreach (var key in Extras)
        {
            if (raw.TryGet(key, out var value)) record.Add(key, value);
        }

        return record.ToString();
    }
}
