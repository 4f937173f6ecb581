namespace orvel.game;

/// <summary>One object of an area's file. Places are metres from the map's origin.</summary>
public sealed class PlanThing
{
    internal PlanThing(string id, DataNode node, Vector2 corner)
    {
        Id = id;
        Node = node;
        node.Only(
            "at", "floor", "wall", "rim", "on", "origin", "built", "styles", "skinId", "show", "hide", "kind", "ribbons",
            "clickAnim", "clickSound", "clickPoint", "skinAnim", "autoOff",
            "startsOn", "text", "prizes", "seenAs", "type", "mail", "wears");
        Footprint = node["at"] is { } at ? AreaPlan.RectOf(at, corner) : null;
        Floor = node["floor"] is { } floor ? AreaPlan.RectOf(floor, corner) : null;
        Walls = [.. ((node["wall"] ?? node["rim"])?.Items ?? []).Select(wall => AreaPlan.RectOf(wall, corner))];
        Origin = node["origin"] is { Items: [var x, var z] } ? corner + new Vector2(x.Number, z.Number)
            : (Footprint ?? Floor)?.Center ?? throw node.Error($"{id} needs \"at\", \"floor\" or \"origin\".");
        Prices = [.. (node["styles"]?.Items ?? []).Select(price => price.Whole)];
        SkinId = node["skinId"]?.Text ?? (Prices.Count > 0 ? id : "");
    }

    public string Id { get; }

    public DataNode Node { get; }

    /// <summary>For each stage of a wishing tree, where its ribbons hang.</summary>
    public IReadOnlyList<DataNode> Ribbons => Node["ribbons"]?.Items ?? [];

    /// <summary>Where it stands in the way; none for floors, walls and what hangs on them.</summary>
    public Rect? Footprint { get; }

    public Rect? Floor { get; }

    /// <summary>It has a place in the drawing order, but people walk through it.</summary>
    public bool IsDoor => Node["kind"]?.Text is "door" or "doors";

    /// <summary>The stretches of a wall: a high one behind the room, or the low rim before it.</summary>
    public IReadOnlyList<Rect> Walls { get; }

    public bool IsRim => Node["rim"] != null;

    /// <summary>Where the point 0, 0 of its drawings stands.</summary>
    public Vector2 Origin { get; }

    /// <summary>What it stands or hangs on; empty for the ground.</summary>
    public string Host => Node["on"]?.Text ?? "";

    /// <summary>The price of each style. The first three are offered; later ones are rewards.</summary>
    public IReadOnlyList<int> Prices { get; }

    /// <summary>
    /// The look by which cameras and clicks find it, where that is not the last: a new style must not move the scenes.
    /// </summary>
    public int? SeenAs => Node["seenAs"]?.Whole;

    /// <summary>The slot whose style it wears: its own, another thing's, or none.</summary>
    public string SkinId { get; }

    /// <summary>Another thing, perhaps of another map, whose style this one shows; empty for none.</summary>
    public string Wears => Node["wears"]?.Text ?? "";

    /// <summary>Its looks mean something else than styles, such as how far a tree has grown.</summary>
    public bool HasLooksOfItsOwn => Ribbons.Count > 0;

    /// <summary>Its place in the drawing order.</summary>
    public int Order { get; internal set; }

    /// <summary>The tasks under a key such as "built".</summary>
    public IReadOnlyList<string> Tasks(string key) => [.. (Node[key]?.Items ?? []).Select(task => task.Text)];
}
