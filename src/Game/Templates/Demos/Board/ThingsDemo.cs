/*
 * Turns boards written as text into playable ones and hits them again and again. Build looks up
 * the board by the demo's name, Cell and Thing translate each mark into the JSON of a cell, and
 * DemoBoard.OpenCells makes an engine of the result. HitAll then runs as a routine on the player
 * and sends each thing found through Hit. The place of a letter in Sweets and Ways is the number
 * written into the JSON, so their order is part of the format.
 */
using System.Text.RegularExpressions;

namespace orvel.game;

/// <summary>
/// Boards of everything that is no sweet, such as "things/layers"; each second and a half all of it is hit. A mark is a kind with
/// its hit points, ":" and its sub type, "#" and its colour, and the way it faces: "Lawnmower9#3>". Layers of one cell are joined: "r/IceLayer2".
/// </summary>
internal sealed partial class ThingsDemo(string name) : Demo
{
    /// <summary>
    /// A letter's place is its colour number: r is 1, b 2, g 3, y 4, p 5, n 6 and k 7.
    /// </summary>
    private const string Sweets = "?rbgypnk";
    /// <summary>
    /// The place is the number of the direction: ^ is 1, v 2, &lt; 3 and &gt; 4. The blank holds
    /// place 0, which Thing uses when no way is given.
    /// </summary>
    private const string Ways = " ^v<>";

    /// <summary>
    /// A line is a row and a single blank parts two cells. Two blanks in a row would make an empty
    /// mark, which Thing cannot turn into a kind and which ends in an exception.
    /// </summary>
    private static readonly Dictionary<string, string> Boards = new()
    {
        ["layers"] = """
            r/IceLayer2 b/IceLayer2 y/IceLayer2 g/IceLayer1 p/IceLayer1 k/IceLayer1 r/Honey1 b/Honey1 g/Honey1
            r/Tiles3 b/Tiles3 y/Tiles3 g/Tiles2 p/Tiles2 k/Tiles2 r/Tiles1 b/Tiles1 n/Tiles1
            r/Jam b/Jam y/Jam g/Jam p/Jam k/Jam n/Jam b g
            r/Pretzel2 b/Pretzel2 y/Pretzel2 g/Pretzel1 p/Pretzel1 k/Pretzel1 r/Bubble1 b/Bubble1 y/Bubble1
            r/IceBlock2 b/IceBlock2 y/IceBlock2 g/IceBlock1 p/IceBlock1 k/IceBlock1 n/IceBlock1 b g
            r/Container3 b/Container3 y/Container3 g/Container2 p/Container2 k/Container2 r/Container1 b/Container1 n/Container1
            Lock#1 r/Chain1#1 b/Chain1#1 g/Chain1#1 Lock#2 r/Chain1#2 b/Chain1#2 Lock#4 r/Chain1#4
            """,
        ["machines"] = """
            HoneyJar1:1 HoneyJar1:2 JamJar PopcornBucket BubbleNozzle EndlessWell Alternater:0 Alternater:1 ColorCopier
            Clock1:9#1 Clock1:8#2 Clock1:12#3 Clock1:20#4 Clock1:3#5 CuckooClock2 CuckooClock1 Telephone1:1 Telephone1:2
            Lawnmower9#1< Lawnmower9#2> Lawnmower9#3^ Lawnmower9#4v PowerSupply Lampe Book#2 RedCarpetRolls CottonCandyCreator
            AddStep:1 AddStep:2 AddStep:3 AddStep:5 _ _ _ TrainTicket TrainStation
            _ _ _ _ _ _ _ TrainCarriage:1 TrainCarriage:2
            Table8 _ Table5 _ Treasure5 _ _ _ r
            """,
        ["creatures"] = """
            Climber#1 Climber#2 Climber#3 Climber#4 Climber#5 Climber#6 Climber#7 Mushroom:1 Mushroom
            Gift#1 Gift#2 Gift#3 Gift#4 Gift#5 Gift#6 Gift#7 WaterPot#1 WaterPot#2
            Fish#1 Fish#2 Fish#3 Fish#4 Fish#5 Fish#6 Fish#7 Fairy FairyDestination
            FlyMob2#1 FlyMob2#2 FlyMob2#3 FlyMob2#4 FlyMob1#5 FlyMob1#6 FlyMob1#7 Lollipop WaterPot#4
            MarkedJelly#1 MarkedJelly#2 MarkedJelly#3 MarkedJelly#4 MarkedJelly#5 MarkedJelly#6 MarkedJelly#7 Statue3 Statue2
            AntiqueBox5 AntiqueBox4 AntiqueBox3 AntiqueBox2 AntiqueBox1 MiceBox4 MiceBox3 MiceBox2 MiceBox1
            """,
        ["pieces"] = """
            Waffle6 Waffle5 Waffle4 Waffle3 Waffle2 Waffle1 Stone2 Stone1 CupCake
            Button4:1 Button4:1 Button3:2 Button2:3 Button1:4 Lock#1 Lock#2 Lock#3 Lock#4
            r b MusicNote:1 MusicNote:2 MusicNote:3 Lock#5 Lock#6 Lock#7 CupCake
            Lamp2 Lamp2 Lamp2 FireWork3 FireWork2 FireWork1 Key#1 Key#2 Key#3
            Key#4 Key#5 Key#6 Key#7 r b y g p k
            _ _ _ _ _ _ _ _ r
            Umbrella _ Umbrella:2 _ Umbrella:4 _ Door5 _ b
            """,
    };

    /// <summary>
    /// The prefix added here is cut off again in Build, so the two must stay alike.
    /// </summary>
    public static IEnumerable<string> Names => Boards.Keys.Select(name => "things/" + name);

    public override void Build()
    {
        new SceneObject("player").AddComponent(new DemoPlayer
        {
            Begin = player =>
            {
                // Only the first row is marked as the top one, which changes what Cell writes for
                // it. A name without a board throws here.
                var cells = Boards[name["things/".Length..]].Split('\n').Select((row, i) => row.Split(' ').Select(marks => Cell(marks, i == 0)).ToArray()).ToArray();
                player.StartRoutine(HitAll(DemoBoard.OpenCells(cells)));
            },
        });
    }

    private static IEnumerator<Wait?> HitAll(Engine engine)
    {
        while (true)
        {
            yield return Wait.Seconds(1.5);
            // Hits should fall into a running round, so one is started if the last has ended.
            if (!engine.isRoundRunning) engine.Run();
            // Leaves out empty cells and those with nothing but a Jelly element. A Jelly element
            // with an addition or an obstacle on its cell still counts.
            var things = engine.grid.AllCells().Where(cell => cell is { element.type: not ElementType.Jelly } or { addition: not null } or { obstacle: not null });
            // An element that covers several cells is hit once, as its cells share one element;
            // cells without an element count by themselves. The list is finished before the first
            // hit, because the hits change the grid that the query reads.
            foreach (var cell in things.DistinctBy(cell => (object?)cell.element ?? cell).ToList()) Hit(engine, cell);
        }
    }

    private static void Hit(Engine engine, CellModel cell)
    {
        // An umbrella that still has colours to get is hit with the first of them. Anything else
        // gets its own colour, and a cell without an element gets None.
        var wanted = cell.element is { isUmbrella: true, umbrellaColorsToGet: { Count: > 0 } colors } ? colors.First() : cell.element?.color ?? ElementColor.None;
        // Umbrellas and locks are hit from the side, with the wanted colour and the cell's own
        // place sent along; the rest is hit without a source.
        if (cell.element is { type: ElementType.Umbrella or ElementType.Lock })
            engine.EliminateCell(cell, ElimSource.Side, sideElimData: new SideElimData(wanted, cell.pos));
        else engine.EliminateCell(cell, ElimSource.None);
    }

    /// <summary>
    /// Writes one cell as JSON. "." gives no cell at all, "_" a cell with nothing in it, and marks
    /// joined by "/" become members of the same cell: "r/IceLayer2" gives an element of colour 1
    /// and the layer with 2 hit points.
    /// </summary>
    private static string Cell(string marks, bool isTop)
    {
        if (marks == ".") return "null";
        var members = new List<string> { isTop ? "\"generatorId\":0" : "\"enable\":true" };
        foreach (var mark in marks.Split('/'))
        {
            if (mark == "_") continue;
            // One letter alone is a sweet, so the kinds of things need names of two letters or
            // more.
            if (mark.Length == 1) members.Add($$"""
                "element":{"type":1,"color":{{Sweets.IndexOf(mark[0])}}}
                """);
            else members.Add(mark == "Jam" ? "\"Jam\":true" : Thing(Mark().Match(mark).Groups));
        }

        return "{" + string.Join(',', members) + "}";
    }

    /// <summary>
    /// Fills in what a mark leaves out: 1 hit point, and 0 for sub type, colour and direction.
    /// "Lawnmower9#3&gt;" becomes hp 9, subType 0, color 3 and direction 4.
    /// </summary>
    private static string Thing(GroupCollection parts)
    {
        var (kind, hp, sub, color) = (parts[1].Value, parts[2].Value, parts[3].Value, parts[4].Value);
        var direction = parts[5].Length > 0 ? Ways.IndexOf(parts[5].Value[0]) : 0;
        // The first enum that knows the kind decides the member: additions, then obstacles, then
        // elements. The last one uses Parse, so an unknown kind or a mark that did not match
        // throws instead of leaving a hole in the board.
        var (member, type) = Enum.TryParse<AdditionType>(kind, out var layer) ? ("addition", (int)layer)
            : Enum.TryParse<ObstacleType>(kind, out var cover) ? ("obstacle", (int)cover)
            : ("element", (int)Enum.Parse<ElementType>(kind));
        return $$"""
            "{{member}}":{"type":{{type}},"hp":{{(hp.Length > 0 ? hp : "1")}},"subType":{{(sub.Length > 0 ? sub : "0")}},"color":{{(color.Length > 0 ? color : "0")}},"direction":{{direction}}}
            """;
    }

    /// <summary>
    /// Digits right after the letters are hit points, so a kind's name cannot hold digits itself.
    /// "Clock1:12#3" splits into Clock, 1, 12 and 3; the colour is a single digit.
    /// </summary>
    [GeneratedRegex(@"^([A-Za-z]+)(\d*)(?::(\d+))?(?:#(\d))?([<>^v])?$")]
    private static partial Regex Mark();
}
