/*
 * Turns records and live cells back into marks, the reverse of MarkReader. Of and OfTarget let
 * Guess build a likely mark, then have a MarkReader read it and accept it if the result equals
 * what was asked for. Guess may therefore ignore members it has no sign for, because the
 * comparison catches the loss. When it fails, Of stores the members in Own under a new name, while
 * OfTarget returns null. Draw describes a running cell and makes no such check.
 */
using System.Text.Json.Nodes;

namespace orvel.game;

/// <summary>
/// Finds the mark for a member of a cell's record. What no known mark says exactly gets one of the level's own.
/// </summary>
internal sealed class MarkWriter
{
    /// <summary>
    /// It has no own marks, so a guess is judged by the built-in meanings alone.
    /// </summary>
    private readonly MarkReader _known = new(new Dictionary<string, CustomJSONObject>());

    /// <summary>The marks that had to be made up.</summary>
    public JsonObject Own { get; } = [];

    public static JsonNode NodeOf(CustomJSONObject json) => JsonNode.Parse(CustomJSON.Serialize(json, true))!;

    /// <summary>
    /// A null record or an absent key gives the fallback; a value that is not an int throws.
    /// </summary>
    public static int Int(JsonNode? record, string key, int missing = 0) => record?[key]?.GetValue<int>() ?? missing;

    /// <summary>
    /// Empty for a direction that has no arrow.
    /// </summary>
    public static string Arrow(int direction) => Code(MarkLegend.Arrows, direction);

    /// <summary>What a cell holds now, as a level would draw it.</summary>
    public static string Draw(CellModel? cell)
    {
        if (cell == null) return ".";
        if (cell.isShaft) return "Sh";
        // A cell covered by a big piece but not its anchor is drawn as "_", so the piece appears
        // once.
        List<string> marks = [cell.element is { } piece && !cell.HasBigElementCellAndNotAnchor ? Draw(piece) : "_"];
        if (cell.obstacle is { } cover) marks.Add(Code(MarkLegend.Obstacles, (int)cover.type) + Detailed(cover.hp, cover.color));
        if (cell.addition is { } layer) marks.Add(Code(MarkLegend.Additions, (int)layer.type) + Above(1, layer.hp));
        return string.Join('/', marks);
    }

    public string Of(string key, JsonNode value)
    {
        // Cloned because a JsonNode can have just one parent, and the value still belongs to the
        // caller's record.
        var members = new JsonObject { [key] = value.DeepClone() };
        if (Guess(key, value) is { } mark && Means(mark, members)) return mark;
        // Equal members share one made-up mark. With no match, the default pair has a null Key and
        // the search falls through.
        if (Own.FirstOrDefault(own => JsonNode.DeepEquals(own.Value, members)).Key is { } made) return made;
        // Names come from the count, the first being M1, so removing entries from Own could make a
        // later name collide.
        Own.Add($"M{Own.Count + 1}", members);
        return $"M{Own.Count}";
    }

    /// <summary>Nothing where no mark asks for exactly this.</summary>
    public string? OfTarget(TargetConfig target)
    {
        var kind = new JsonObject { ["type"] = target.subType };
        // MarkReader takes a music note's target colour from its sub type, so the colour is put
        // there before guessing.
        kind[target is { type: ItemType.Element, subType: (int)ElementType.MusicNote } ? "subType" : "color"] = (int)target.color;
        var mark = Guess(target.type == ItemType.Jam ? "Jam" : target.type.ToString().ToLowerInvariant(), kind)?.TrimEnd('!');
        return mark != null && _known.Target(mark, target.num)?.GetJsonData().ToString() == target.GetJsonData().ToString()
            ? mark
            : null;
    }

    /// <summary>
    /// Gives an empty text for a kind the table lacks, which then fails to read back instead of
    /// throwing here.
    /// </summary>
    private static string Code<TCode, TKind>(Dictionary<TCode, TKind> legend, int kind)
        where TCode : notnull
        where TKind : Enum =>
        string.Concat(legend.Where(entry => Convert.ToInt32(entry.Value) == kind).Select(entry => entry.Key));

    /// <summary>
    /// Leaves out a number the reader would assume anyway, along with its prefix: with least 0 and
    /// prefix ")", 4 gives ")4" and 0 gives nothing.
    /// </summary>
    private static string Above(int least, int number, string before = "") => number > least ? before + number : "";

    private static string Ways(string comes, string leaves) => comes == leaves ? comes : comes + leaves;

    /// <summary>
    /// An entry side is written as the direction of travel, so the left side becomes "&gt;",
    /// undoing the reversal in MarkReader.
    /// </summary>
    private static string Road(int side, bool isEntry) => (NextRoadNodeDirection)side switch
    {
        NextRoadNodeDirection.Up => isEntry ? "v" : "^",
        NextRoadNodeDirection.Down => isEntry ? "^" : "v",
        NextRoadNodeDirection.Left => isEntry ? ">" : "<",
        _ => isEntry ? "<" : ">",
    };

    /// <summary>
    /// A coloured bomb falls through to its code in Pieces, since the short bomb signs cannot show
    /// a colour.
    /// </summary>
    private static string Draw(ElementModel piece) => piece.type switch
    {
        ElementType.Jelly => Code(MarkLegend.Colors, (int)piece.color),
        ElementType.MarkedJelly => Code(MarkLegend.Colors, (int)piece.color) + "'",
        ElementType.Bomb when piece.color == ElementColor.None && MarkLegend.Bombs.ContainsValue((BombType)piece.subType) =>
            Code(MarkLegend.Bombs, piece.subType),
        var type => Code(MarkLegend.Pieces, (int)type) + Detailed(piece.hp, piece.color, piece.subType, (int)piece.direction),
    };

    private static string Named(string code, JsonNode item) =>
        code + Detailed(Int(item, "hp"), (ElementColor)Int(item, "color"), Int(item, "subType"), Int(item, "direction"));

    /// <summary>
    /// hp 2, red, sub type 12 and right give 2:r12&gt;. With hp 1 and no details the result is
    /// empty, leaving the bare code.
    /// </summary>
    private static string Detailed(int hp, ElementColor color, int subType = 0, int direction = 0)
    {
        var details = color == ElementColor.None ? "" : Code(MarkLegend.Colors, (int)color);
        details += Above(0, subType) + Arrow(direction);
        return Above(1, hp) + (details == "" ? "" : ":" + details);
    }

    /// <summary>
    /// Jellies and bombs are guessed without hp, so a red jelly with hp 2 yields r, fails the check
    /// and gets an own mark.
    /// </summary>
    private static string GuessPiece(ElementType type, JsonNode value) => type switch
    {
        ElementType.Jelly => Code(MarkLegend.Colors, Int(value, "color")),
        ElementType.MarkedJelly => Code(MarkLegend.Colors, Int(value, "color")) + "'",
        ElementType.Bomb => Code(MarkLegend.Bombs, Int(value, "subType")),
        _ => Named(Code(MarkLegend.Pieces, (int)type), value),
    };

    /// <summary>
    /// Flags such as isExit are guessed without looking at the value; a false one does not read
    /// back and becomes an own mark. Ids are halved to undo In and Out: 5 gives In3 and 6 gives
    /// Out3.
    /// </summary>
    private static string? Guess(string key, JsonNode value) => key switch
    {
        "element" => GuessPiece((ElementType)Int(value, "type"), value),
        "addition" => Named(Code(MarkLegend.Additions, Int(value, "type")), value),
        "obstacle" => Named(Code(MarkLegend.Obstacles, Int(value, "type")), value),
        "collection" => Code(MarkLegend.Collections, Int(value, "type"))
            + (Int(value, "rowSpan") * Int(value, "colSpan") > 1 ? $"{value["rowSpan"]}x{value["colSpan"]}" : "")
            + Arrow(Int(value, "direction")).Replace("^", "") + (Int(value, "occurrence") > 0 ? "!" : ""),
        "conveyor" => Ways(Arrow(Int(value, "inDirection")), Arrow(Int(value, "outDirection")))
            + Above(0, Int(value, "teleInId"), "(") + Above(0, Int(value, "teleOutId"), ")"),
        "roadNode" => "=" + Ways(Road(Int(value, "entrySide"), true), Road(Int(value, "exitSide"), false)),
        "dyeRug" => "Ru:" + Code(MarkLegend.Colors, (int)value),
        "curtain" => (bool)value["isOpen"]! ? "Co" : "Cc",
        "teleId" => ((int)value % 2 == 1 ? "In" : "Out") + (((int)value + 1) / 2),
        "generatorId" => $"G{value}",
        "wall^" or "wallv" or "wall<" or "wall>" => $"w{key[^1]}{Above(0, Int(value, "hp"))}",
        "isShaft" => "Sh",
        "isFill" => "~",
        "isExit" => "X",
        "Jam" => "j",
        _ => null,
    };

    /// <summary>Records leave out what is usual, so both are compared as the game writes them.</summary>
    private static JsonNode Written(CustomJSONObject members) =>
        members.dict!.Keys.Single() is "element" or "addition" or "obstacle"
            ? NodeOf(new CellConfig(members).GetJsonData())
            : NodeOf(members);

    /// <summary>
    /// Reads the mark into an empty cell and compares the outcome with the wanted members.
    /// </summary>
    private bool Means(string mark, JsonObject members)
    {
        var cell = CustomJSONObject.CreateDict();
        // The count is checked before Written is called, because that throws unless there is
        // exactly one member.
        return _known.AddTo(cell, mark) && cell.count == 1
            && JsonNode.DeepEquals(Written(cell), Written(CustomJSON.Deserialize(members.ToJsonString(), false)!));
    }
}
