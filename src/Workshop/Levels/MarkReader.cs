/*
 * Parses marks with the tables of MarkLegend and a few patterns, and builds the JSON members that
 * a cell's record would hold. AddTo splits a picture's mark at slashes and merges the members of
 * each part, while Piece and Target read a single mark. All three go through Known, which tries
 * the level's own marks first, then bombs, jellies, fixed words and finally the patterned forms.
 * Each of these parsers returns null for a mark that is not its own, which passes the mark on to
 * the next.
 */
using System.Text.RegularExpressions;

namespace orvel.game;

/// <summary>Turns a mark of a picture, such as W2 or r/i1, into members of a cell's record.</summary>
internal sealed partial class MarkReader(IReadOnlyDictionary<string, CustomJSONObject> ownMarks)
{
    /// <summary>
    /// Adds what the mark says. Walls are added as "wall" and the arrow of their side. False for an unknown mark.
    /// </summary>
    public bool AddTo(CustomJSONObject cell, string mark) =>
        mark.Split('/').All(part => Known(part) is { } members && Merge(cell, members));

    /// <summary>The record of a piece; null where the mark names none.</summary>
    public CustomJSONObject? Piece(string mark) => Known(mark)?["element"];

    /// <summary>What the mark stands for as a target; null where nothing can be asked for.</summary>
    public TargetConfig? Target(string mark, int number)
    {
        // The members are tried in a fixed order, so an own mark that holds both an element and an
        // addition counts as the element.
        if (Known(mark) is not { } members) return null;
        if (members.TryGet("element", out var piece)) return PieceTarget(new ElementConfig(piece), number);
        if (members.TryGet("addition", out var item)) return new(ItemType.Addition, item["type"]!.i, number, ElementColor.None);
        if (members.TryGet("obstacle", out item)) return new(ItemType.Obstacle, item["type"]!.i, number, ElementColor.None);
        if (members.TryGet("collection", out item)) return new(ItemType.Collection, item["type"]!.i, number, ElementColor.None);
        // Jam has no kinds, so its sub type is 0.
        return members.TryGet("Jam", out _) ? new(ItemType.Jam, 0, number, ElementColor.None) : null;
    }

    // Targets name the kind of a music note by their colour.
    private static TargetConfig PieceTarget(ElementConfig piece, int number) => new(
        ItemType.Element, (int)piece.type, number, piece.type == ElementType.MusicNote
            ? (ElementColor)piece.subType
            : piece.color);

    /// <summary>
    /// Fails on a key the cell already has, as in r/b, where both parts give an element. Members
    /// merged before the clash stay in the cell, so a caller should drop the cell after false.
    /// </summary>
    private static bool Merge(CustomJSONObject cell, CustomJSONObject members)
    {
        foreach (var (key, value) in members.dict!)
        {
            if (cell.TryGet(key, out _)) return false;
            cell.Add(key, value);
        }

        return true;
    }

    /// <summary>
    /// Values may themselves be records, which is how nested members such as a curtain's isOpen are
    /// built.
    /// </summary>
    private static CustomJSONObject Record(params (string Key, object Value)[] members)
    {
        var json = CustomJSONObject.CreateDict();
        foreach (var (key, value) in members) json.Add(key, value);
        return json;
    }

    /// <summary>
    /// Gives the members a single mark stands for, or null when nothing recognises it.
    /// </summary>
    private CustomJSONObject? Known(string mark)
    {
        // Looked up first, so a level's own mark wins over a built-in one of the same name.
        if (ownMarks.TryGetValue(mark, out var own)) return own;
        if (MarkLegend.Bombs.TryGetValue(mark, out var bomb))
        {
            return Record(("element", new ElementConfig(ElementType.Bomb, ElementColor.None, 1, (int)bomb).GetJsonData()));
        }

        // The first character is the colour and an apostrophe makes the jelly a marked one: r' is
        // a red MarkedJelly. The lookup in Colors cannot miss as long as the pattern lists just
        // letters of that table.
        if (Plain().Match(mark) is { Success: true } plain)
        {
            var type = plain.Groups["marked"].Success ? ElementType.MarkedJelly : ElementType.Jelly;
            return Record(("element", new ElementConfig(type, MarkLegend.Colors[mark[0]], 1, 0).GetJsonData()));
        }

        return mark switch
        {
            "_" => Record(("enable", true)),
            "X" => Record(("isExit", true)),
            "Sh" => Record(("isShaft", true)),
            "~" => Record(("isFill", true)),
            "j" => Record(("Jam", true)),
            "Cc" => Record(("curtain", Record(("isOpen", false)))),
            "Co" => Record(("curtain", Record(("isOpen", true)))),
            _ => Collection(mark) ?? Belt(mark) ?? Road(mark) ?? Wall(mark) ?? Named(mark),
        };
    }

    /// <summary>
    /// Un2x3&gt;! is a unicorn over 2 rows and 3 columns that faces right and is Inevitable. Plain
    /// Un means 1 by 1, facing up and Possible.
    /// </summary>
    private static CustomJSONObject? Collection(string mark)
    {
        if (HiddenThing().Match(mark) is not { Success: true } match) return null;
        if (!MarkLegend.Collections.TryGetValue(match.Groups["code"].Value, out var type)) return null;
        var facing = match.Groups["way"] is { Success: true } way ? MarkLegend.Arrows[way.Value[0]] : Direction.Up;
        return Record(("collection", Record(
            ("type", (int)type),
            ("direction", (int)facing),
            ("rowSpan", Number(match.Groups["rows"], 1)),
            ("colSpan", Number(match.Groups["cols"], 1)),
            ("occurrence", (int)(match.Groups["sure"].Success ? OccurrenceType.Inevitable : OccurrenceType.Possible)))));
    }

    /// <summary>
    /// The first arrow is the way in and the last the way out, so a single arrow serves as both.
    /// &lt;^(3)4 has inDirection left, outDirection up, teleInId 3 and teleOutId 4; a missing id
    /// becomes 0.
    /// </summary>
    private static CustomJSONObject? Belt(string mark)
    {
        if (BeltSegment().Match(mark) is not { Success: true } match) return null;
        var ways = match.Groups["ways"].Value;
        return Record(("conveyor", Record(
            ("outDirection", (int)MarkLegend.Arrows[ways[^1]]),
            ("inDirection", (int)MarkLegend.Arrows[ways[0]]),
            ("teleInId", Number(match.Groups["into"], 0)),
            ("teleOutId", Number(match.Groups["from"], 0)))));
    }

    /// <summary>
    /// Arrows show the direction of travel, but the record holds sides of the cell, so the first
    /// arrow is reversed: =&gt;^ enters from the left side and exits at the top.
    /// </summary>
    private static CustomJSONObject? Road(string mark)
    {
        if (RoadCell().Match(mark) is not { Success: true } match) return null;
        var ways = match.Groups["ways"].Value;
        return Record(("roadNode", new RoadNodeConfig(
            RoadNodeModel.GetReverseDirection(RoadSide(ways[0])), RoadSide(ways[^1])).GetJsonData()));
    }

    /// <summary>
    /// The last case stands for '&gt;', as the RoadCell pattern lets no other character through.
    /// </summary>
    private static NextRoadNodeDirection RoadSide(char arrow) => arrow switch
    {
        '^' => NextRoadNodeDirection.Up,
        'v' => NextRoadNodeDirection.Down,
        '<' => NextRoadNodeDirection.Left,
        _ => NextRoadNodeDirection.Right,
    };

    /// <summary>
    /// The arrow becomes part of the key: w^2 gives "wall^" with hp 2. Without a number, or with 0,
    /// hp is 0 and the wall is steady.
    /// </summary>
    private static CustomJSONObject? Wall(string mark)
    {
        if (WallSide().Match(mark) is not { Success: true } match) return null;
        var hp = Number(match.Groups["hp"], 0);
        return Record(("wall" + match.Groups["way"].Value, Record(("isSteady", hp == 0), ("hp", hp))));
    }

    /// <summary>A code with a number and, behind a colon, a colour, a sub type and the way it faces.</summary>
    private static CustomJSONObject? Named(string mark)
    {
        // Fi2:r12> is read as code Fi, number 2, colour red, sub type 12 and facing right.
        if (CodeAndDetails().Match(mark) is not { Success: true } match) return null;
        var code = match.Groups["code"].Value;
        var color = ElementColor.None;
        var subType = 0;
        var facing = Direction.None;
        foreach (var detail in match.Groups["details"].Value)
        {
            // Digits add up to one decimal number, 1 and then 2 giving 12. A character that is
            // neither digit, colour nor arrow makes the whole mark unknown.
            if (char.IsDigit(detail)) subType = (subType * 10) + detail - '0';
            else if (MarkLegend.Colors.TryGetValue(detail, out var known)) color = known;
            else if (!MarkLegend.Arrows.TryGetValue(detail, out facing)) return null;
        }

        // A missing number means 1, which is why MarkWriter leaves out an hp of 1.
        var number = Number(match.Groups["number"], 1);
        if (MarkLegend.Pieces.TryGetValue(code, out var type))
        {
            return Record(("element", new ElementConfig(type, color, number, subType) { direction = (int)facing }.GetJsonData()));
        }

        if (MarkLegend.Additions.TryGetValue(code, out var addition))
        {
            return Record(("addition", Record(("type", (int)addition), ("hp", number))));
        }

        if (MarkLegend.Obstacles.TryGetValue(code, out var obstacle))
            return Record(("obstacle", new ObstacleConfig(obstacle, number) { color = color }.GetJsonData()));
        // Both ends of a teleporter share a number but need different ids: In3 gives 5 and Out3
        // gives 6, so odd ids are entrances and even ones exits.
        return code switch
        {
            "G" => Record(("generatorId", number)),
            "In" => Record(("teleId", (2 * number) - 1)),
            "Out" => Record(("teleId", 2 * number)),
            "Ru" => Record(("dyeRug", (int)color)),
            "@" => Record(("cameraTarget", number), ("cameraTargetOffset", (int)facing)),
            _ => null,
        };
    }

    /// <summary>
    /// Each group passed here is limited to three digits by its pattern, so the value cannot
    /// overflow an int.
    /// </summary>
    private static int Number(Group group, int missing) => group.Success ? int.Parse(group.ValueSpan) : missing;

    [GeneratedRegex("^[orbgypnkm](?<marked>')?$")]
    private static partial Regex Plain();

    [GeneratedRegex("^(?<code>[A-Z][a-z])((?<rows>\\d{1,3})x(?<cols>\\d{1,3}))?(?<way>[\\^v<>])?(?<sure>!)?$")]
    private static partial Regex HiddenThing();

    /// <summary>
    /// The brackets are separators that need no partner: "(" introduces the into id and ")" the
    /// from id, and either may stand alone, as in &gt;)4.
    /// </summary>
    [GeneratedRegex("^(?<ways>[\\^v<>]{1,2})(\\((?<into>\\d{1,3}))?(\\)(?<from>\\d{1,3}))?$")]
    private static partial Regex BeltSegment();

    /// <summary>
    /// The leading "=" tells a road from a belt, which is otherwise written with the same arrows.
    /// </summary>
    [GeneratedRegex("^=(?<ways>[\\^v<>]{1,2})$")]
    private static partial Regex RoadCell();

    [GeneratedRegex("^w(?<way>[\\^v<>])(?<hp>\\d{1,3})?$")]
    private static partial Regex WallSide();

    /// <summary>
    /// A colon must be followed by at least one detail, so W: is refused.
    /// </summary>
    [GeneratedRegex("^(?<code>[A-Za-z]+|@)(?<number>\\d{1,3})?(:(?<details>.+))?$")]
    private static partial Regex CodeAndDetails();
}
