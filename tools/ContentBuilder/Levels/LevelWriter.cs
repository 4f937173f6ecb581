/*
 * Turns a level's built record, an entry and its seeds, back into the text of source members.
 * Members works on clones, because writing means taking things out: each step removes what it has
 * said, and what is left over lands in "level", "grid" or "seed". Write handles the entry, and
 * Seed handles each seed and has Pictures draw its cells, one picture for each layer. Values that
 * the seeds share then move up to the root. One MarkWriter serves the whole run, so its own marks
 * are written last.
 */
using System.Text.Json.Nodes;
using orvel.game;
using Velkit.Utils;
using static orvel.game.MarkWriter;

namespace ContentBuilder.Levels;

/// <summary>
/// Says a level's record as the members of a source file, with its boards drawn in marks: the reverse of
/// <see cref="LevelReader"/>.
/// </summary>
internal sealed class LevelWriter
{
    private readonly MarkWriter _marks = new();

    /// <summary>All members that a source may have, as JSON; without a value where this level has nothing to say.</summary>
    public static OrderedDictionary<string, string?> Members(JsonObject entry, JsonArray seeds) =>
        new LevelWriter().Write((JsonObject)entry.DeepClone(), (JsonArray)seeds.DeepClone());

    /// <summary>JSON in one line, with room to breathe.</summary>
    public static string Line(JsonNode? node) => node switch
    {
        JsonObject { Count: > 0 } map =>
            $"{{ {string.Join(", ", map.Select(member => $"\"{member.Key}\": {Line(member.Value)}"))} }}",
        JsonArray list => $"[{string.Join(", ", list.Select(Line))}]",
        JsonValue value when value.TryGetValue(out string? text) && !text.Any(sign => sign is '"' or '\\' or < ' ') =>
            $"\"{text}\"",
        _ => node?.ToJsonString() ?? "null",
    };

    public static string Block(IEnumerable<string> lines, string brackets = "{}") =>
        $"{brackets[0]}\n  {string.Join(",\n", lines).Replace("\n", "\n  ")}\n{brackets[1]}";

    public static string Block(IEnumerable<KeyValuePair<string, string?>> members) =>
        Block(members.Where(member => member.Value != null).Select(member => $"\"{member.Key}\": {member.Value}"));

    private static JsonNode? Take(JsonNode record, string key)
    {
        var value = record[key];
        record.AsObject().Remove(key);
        return value;
    }

    /// <summary>What is left of a record, without what the reader fills in by itself.</summary>
    private static string? Rest(JsonNode record, params (string Key, string Json)[] usual)
    {
        // Compared as compact JSON text, so the usual values must be given without spaces. The
        // members are removed from the record itself, which Generator relies on.
        foreach (var (key, _) in usual.Where(member => record[member.Key]?.ToJsonString() == member.Json)) Take(record, key);
        return record.AsObject().Count == 0 ? null : Line(record);
    }

    /// <summary>
    /// Row 0 is the bottom of the board, so the rows are written in reverse. Each column is padded
    /// to its longest mark: the rows "a", "bb" and "ccc", "." come out as "ccc ." above "a   bb".
    /// </summary>
    private static string Picture(string[][] rows)
    {
        var widths = rows[0].Select((_, col) => rows.Max(row => row[col].Length)).ToList();
        return Block(rows.Reverse()
            .Select(row => $"\"{string.Join(' ', row.Select((mark, col) => mark.PadRight(widths[col]))).TrimEnd()}\""), "[]");
    }

    /// <summary>
    /// Members of a cell that share a layer share one place in its picture, joined by a slash. The
    /// names beginning with "wall" are made in Pictures, and other unlisted members go to "cells".
    /// </summary>
    private static string LayerOf(string member) => member switch
    {
        "element" or "isShaft" => "board",
        "addition" or "Jam" or "dyeRug" => "under",
        "obstacle" or "curtain" => "over",
        "collection" => "hidden",
        "conveyor" => "belts",
        "roadNode" => "tracks",
        "generatorId" => "generators",
        _ => member.StartsWith("wall", StringComparison.Ordinal) ? "walls" : "cells",
    };

    private OrderedDictionary<string, string?> Write(JsonObject entry, JsonArray seeds)
    {
        Take(entry, "id");
        var targets = entry["targets"]!.AsArray()
            .Select(target => new TargetConfig(CustomJSON.Deserialize(target!.ToJsonString(), false)!))
            .Select(target => (Mark: _marks.OfTarget(target), Count: target.num > 0 ? $"{target.num}" : "\"all\"")).ToList();
        // The short form is an object with the marks as keys, so every target needs a mark and no
        // two may have the same. Otherwise the targets stay in the entry and come out under
        // "level", with "targets" left empty.
        var areMarks = targets.TrueForAll(target => target.Mark != null)
            && targets.DistinctBy(target => target.Mark).Count() == targets.Count;
        if (areMarks) Take(entry, "targets");
        var members = new OrderedDictionary<string, string?>
        {
            ["moves"] = Line(Take(entry, "moves")),
            ["targets"] = areMarks
                ? $"{{ {string.Join(", ", targets.Select(target => $"\"{target.Mark}\": {target.Count}"))} }}"
                : "{}",
            ["attempts"] = Take(entry, "diff") is { } attempts ? Line(attempts) : null,
            ["level"] = Rest(entry, ("starScores", "[1000,3000,7000]"), ("items", "[]")),
        };

        var isOne = seeds.Count == 1 && Int(seeds[0], "id") == 0;
        var layouts = seeds.Select(seed => Seed(seed!)).ToList();
        foreach (var name in layouts[0].Keys.Where(name => name != "id").ToList()) members[name] = TakeShared(layouts, name);
        members["seeds"] = isOne ? null : Block(layouts.Select(Short), "[]");
        members["marks"] = _marks.Own.Count == 0 ? null : Block(_marks.Own.Select(mark => $"\"{mark.Key}\": {Line(mark.Value)}"));
        return members;
    }

    /// <summary>What the first seed says holds for all, and the others say what differs. None can say that it lacks it.</summary>
    private static string? TakeShared(List<OrderedDictionary<string, string?>> layouts, string name)
    {
        // With boards A, A and B the root gets A, the first two seeds lose theirs and the third
        // keeps B. If one seed has no value, each keeps its own.
        if (layouts.Exists(layout => layout[name] == null)) return null;
        var shared = layouts[0][name];
        foreach (var layout in layouts.Where(layout => layout[name] == shared)) layout[name] = null;
        return shared;
    }

    /// <summary>A seed of one member, as most are, takes one line.</summary>
    private static string Short(OrderedDictionary<string, string?> layout)
    {
        var members = layout.Where(member => member.Value != null).Select(member => $"\"{member.Key}\": {member.Value}").ToList();
        var line = $"{{ {string.Join(", ", members)} }}";
        return line.Contains('\n') ? Block(members) : line;
    }

    private OrderedDictionary<string, string?> Seed(JsonNode seed)
    {
        OrderedDictionary<string, string?> members =
            new() { ["id"] = Line(Take(seed, "id")), ["falling"] = null, ["generators"] = null };
        // Only this form of the generators has a short way to be written. In other cases the
        // manager stays in the seed and comes out whole under "seed".
        var isNewer = seed["itemGeneratorManager"]?["UseNewMethod"]?.GetValue<bool>() == true
            && seed["generators"] is JsonArray { Count: 0 };
        var manager = isNewer ? Take(seed, "itemGeneratorManager") : null;
        if (manager != null)
        {
            Take(seed, "generators");
            var weights = manager["weightedItems"]!.AsArray()
                .Select(each => (Mark: _marks.Of("element", each!["element"]!), Weight: Int(each, "weight"))).ToList();
            members["falling"] = weights.TrueForAll(each => each.Weight == 1000)
                ? $"\"{string.Join(' ', weights.Select(each => each.Mark))}\""
                : $"{{ {string.Join(", ", weights.Select(each => $"\"{each.Mark}\": {each.Weight}"))} }}";
            var generators = (manager["itemGenerators"]?.AsArray() ?? []).Select(Generator).ToList();
            // One generator without rules is the usual case and isn't written, while an empty list
            // is.
            members["generators"] = generators is ["{}"] ? null : Block(generators, "[]");
        }

        foreach (var name in LevelReader.GeneratorMembers)
            members[name] = Line(manager?[name]) is not ("null" or "0" or "false") and var value ? value : null;
        var grid = Take(seed, "grids")![0]!;
        var pictures = Pictures(grid);
        members["board"] = pictures["board"];
        pictures.Remove("board");
        members["layers"] = pictures.Count == 0 ? null : Block(pictures);
        members["grid"] = Rest(grid, ("id", "0"), ("startRow", "0"), ("startCol", "0"), ("items", "[]"));
        members["seed"] = Rest(seed, ("collR", "[]"));
        return members;
    }

    /// <summary>
    /// Rest is called for its side effect too: it strips the usual members, so that the block below
    /// lists only the others.
    /// </summary>
    private string Generator(JsonNode? generator)
    {
        Take(generator!, "generatorID");
        NamePieces(generator);
        return Rest(generator!, ("geneRedCarpetRolls", "false"), ("geneConditionDefault", "[]")) == null
            ? "{}"
            : Block(generator!.AsObject().Select(rule => $"\"{rule.Key}\": {Line(rule.Value)}"));
    }

    private void NamePieces(JsonNode? node)
    {
        foreach (var item in node as JsonArray ?? []) NamePieces(item);
        foreach (var (key, value) in (node as JsonObject)?.ToList() ?? [])
        {
            if (key == "element") node![key] = _marks.Of(key, value!);
            else if (key == "presetQueue" && value is JsonArray { Count: > 0 } queue)
                node![key] = string.Join(' ', queue.Select(piece => _marks.Of("element", piece!)));
            else NamePieces(value);
        }
    }

    private OrderedDictionary<string, string?> Pictures(JsonNode grid)
    {
        var rows = (int)Take(grid, "rowSpan")!;
        var cols = (int)Take(grid, "colSpan")!;
        var cells = Take(grid, "cells")!.AsArray().Chunk(cols).ToArray();
        // The row and the column are taken before the rest is cloned, so the mark holds only what
        // its place doesn't show. A clone is needed, as a node can have only one parent.
        foreach (var hidden in Take(grid, "collections")!.AsArray())
            cells[(int)Take(hidden!, "row")!][(int)Take(hidden!, "col")!]?["collection"] = hidden!.DeepClone();
        foreach (var (first, line) in Take(grid, "borders")?.AsObject() ?? [])
        {
            foreach (var (second, wall) in line!.AsObject())
            {
                // A wall is drawn on the cell below it or on its left, unless there is none.
                var row = int.Parse(first);
                var col = int.Parse(second);
                var before = cells.ElementAtOrDefault(row >> 1)?.ElementAtOrDefault(col >> 1);
                // Borders count in half steps. Row 3, column 4 lies between cells [1][2] and
                // [2][2]: the lower one gets "wall^", or if it is missing the upper one gets
                // "wallv". With row 4, column 3 it is "wall>" on [2][1] or "wall<" on [2][2]. At
                // -1 the shift gives -1, where there is no cell, so the wall goes to the cell at
                // the edge.
                var side = (row & 1) == 1 ? "^v" : "><";
                (before ?? cells[(row + 1) >> 1][(col + 1) >> 1])?["wall" + side[before == null ? 1 : 0]] = wall!.DeepClone();
            }
        }

        var tops = Enumerable.Range(0, cols).Select(col => cells.Select(row => row[col]).LastOrDefault(cell => cell != null))
            .ToList();
        var all = cells.SelectMany(row => row).OfType<JsonObject>().ToList();
        // The usual feed is generator 1 in the highest cell of each column and 0 elsewhere. If one
        // cell differs, the ids of all cells stay in the source.
        var isFedAsUsual = all.TrueForAll(cell => Int(cell, "generatorId") == (tops.Contains(cell) ? 1 : 0));
        foreach (var cell in all)
        {
            // Reads the generator's id, so it must come before that is taken.
            if (Int(cell, "generatorId") > 0 && Int(cell, "direction") == (int)Direction.Down) Take(cell, "direction");
            if (isFedAsUsual) Take(cell, "generatorId");
            if (cell["enable"]?.GetValue<bool>() == true) Take(cell, "enable");
        }

        // Looked at after the removals, so a layer whose members were all left out gets no
        // picture. The board is drawn in any case.
        var layers = all.SelectMany(cell => cell.Select(member => LayerOf(member.Key))).Prepend("board").Distinct();
        return new(layers.Select(layer => KeyValuePair.Create(layer, (string?)Picture(
            [.. cells.Take(rows).Select(row => row.Select(cell => MarkOf(cell, layer)).ToArray())]))));
    }

    private string MarkOf(JsonNode? cell, string layer)
    {
        var marks = (cell?.AsObject() ?? []).Where(member => LayerOf(member.Key) == layer)
            .Select(member => _marks.Of(member.Key, member.Value!));
        if (string.Join('/', marks) is not "" and var joined) return joined;
        // On the board "_" is a cell with nothing to show and "." is no cell; in other layers "."
        // only says that nothing is there.
        return cell != null && layer == "board" ? "_" : ".";
    }
}
