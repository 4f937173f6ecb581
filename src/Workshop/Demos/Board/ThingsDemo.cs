using System.Text.RegularExpressions;

namespace orvel.game;

/// <summary>
/// Boards of everything that is no sweet, such as "things/layers"; each second and a half all of it is hit. A mark is a kind with
/// its hit points, ":" and its sub type, "#" and its colour, and the way it faces: "Lawnmower9#3>". Layers of one cell are
/// joined: "r/IceLayer2".
/// </summary>
internal sealed partial class ThingsDemo(string name) : Demo
{
    private const string Sweets = "?rbgypnk";
    private const string Ways = " ^v<>";

    public static IEnumerable<string> Names => Boards.Keys.Select(name => "things/" + name);

    public override void Build()
    {
        new SceneObject("player").AddComponent(new DemoPlayer
        {
            Begin = player =>
            {
                var board = name["things/".Length..];
                player.StartRoutine(HitAll(DemoBoard.OpenCells(Cells(Boards[board]), GridMembers.GetValueOrDefault(board, ""))));
            },
        });
    }

    /// <summary>The cells of a drawing as level records have them.</summary>
    internal static string[][] Cells(string drawing) =>
        [.. drawing.Split('\n').Select((row, i) => row.Split(' ').Select(marks => Cell(marks, i == 0)).ToArray())];

    private static IEnumerator<Wait?> HitAll(Engine engine)
    {
        while (true)
        {
            yield return Wait.Seconds(1.5);
            if (!engine.isRoundRunning) engine.Run();
            var things = engine.grid.AllCells().Where(cell => cell is
                { element.type: not (ElementType.Jelly or ElementType.TrainCarriage) }
                or { addition: not null } or { obstacle: not null });
            foreach (var cell in things.DistinctBy(cell => (object?)cell.element ?? cell).ToList()) Hit(engine, cell);
            LiveOn(engine);
        }
    }

    /// <summary>What happens between moves.</summary>
    private static void LiveOn(Engine engine)
    {
        engine.grid.NextTelephone();
        engine.grid.trainModel.ticketCount++;
        foreach (var cell in engine.grid.AllCells())
        {
            if (cell.element is { type: ElementType.Lawnmower } mower) mower.AddTarget();
            if (cell.Curtain is { } curtain && curtain.position == cell.pos) curtain.SwitchState();
        }
    }

    private static void Hit(Engine engine, CellModel cell)
    {
        var wanted = cell.element is { isUmbrella: true, umbrellaColorsToGet: { Count: > 0 } colors }
            ? colors.First()
            : cell.element?.color ?? ElementColor.None;
        if (cell.element is { type: ElementType.Umbrella or ElementType.Lock })
            engine.EliminateCell(cell, ElimSource.Side, sideElimData: new SideElimData(wanted, cell.pos));
        else engine.EliminateCell(cell, ElimSource.None);
    }

    private static string Cell(string marks, bool isTop)
    {
        if (marks == ".") return "null";
        var members = new List<string> { isTop ? "\"generatorId\":0" : "\"enable\":true" };
        foreach (var mark in marks.Split('/'))
        {
            if (mark == "_") continue;
            if (mark.Length == 1) members.Add($$"""
                "element":{"type":1,"color":{{Sweets.IndexOf(mark[0])}}}
                """);
            else members.Add(mark == "Jam" ? "\"Jam\":true" : Thing(Mark().Match(mark).Groups));
        }

        return "{" + string.Join(',', members) + "}";
    }

    private static string Thing(GroupCollection parts)
    {
        var (kind, hp, sub, color) = (parts[1].Value, parts[2].Value, parts[3].Value, parts[4].Value);
        var direction = parts[5].Length > 0 ? Ways.IndexOf(parts[5].Value[0]) : 0;
        if (Feature(kind, hp, sub) is { } feature) return feature;
        var (member, type) = Enum.TryParse<AdditionType>(kind, out var layer) ? ("addition", (int)layer)
            : Enum.TryParse<ObstacleType>(kind, out var cover) ? ("obstacle", (int)cover)
            : ("element", (int)Enum.Parse<ElementType>(kind));
        return $$"""
            "{{member}}":{"type":{{type}},"hp":{{(hp.Length > 0 ? hp : "1")}},"subType":{{(sub.Length > 0 ? sub : "0")}},
            "color":{{(color.Length > 0 ? color : "0")}},"direction":{{direction}}}
            """;
    }

    /// <summary>What belongs to the cell itself.</summary>
    private static string? Feature(string kind, string hp, string sub) => kind switch
    {
        "Belt" => $$"""
            "conveyor":{"inDirection":{{hp}},"outDirection":{{sub}}}
            """,
        "Track" => $$"""
            "roadNode":{"entrySide":{{hp}},"exitSide":{{sub}}}
            """,
        "Portal" => $"\"teleId\":{hp}",
        "Exit" => "\"isExit\":true,\"direction\":2",
        "Rug" => $"\"dyeRug\":{hp}",
        "Curtain" => $$"""
            "curtain":{"isOpen":{{(hp == "1" ? "true" : "false")}}}
            """,
        "Nozzle" => $$"""
            "nozzle":{"position":0,"direction":{{hp}}}
            """,
        _ => null,
    };

    [GeneratedRegex(@"^([A-Za-z]+)(\d*)(?::(\d+))?(?:#(\d))?([<>^v])?$")]
    private static partial Regex Mark();
}
