namespace orvel.game;

/// <summary>One area as its file in content/home describes it. Rectangles are x, z, width and depth in metres.</summary>
public sealed class AreaPlan
{
    /// <summary>Each plot has so many places in the drawing order.</summary>
    public const int OrdersOfAPlot = 200;

    private const int OrdersOfARank = 4;
    private const int HighestRank = 48;

    public AreaPlan(string id, DataNode root)
    {
        Id = id;
        Root = root.Only(
            "map", "order", "opens", "plot", "objects", "points", "markers", "stairs", "water", "sea", "greyUntil", "answers",
            "sandy");
        Map = root["map"]?.Text ?? throw root.Error("Say on which \"map\" the area lies.");
        Plot = RectOf(root["plot"] ?? throw root.Error("Say where the area lies: \"plot\": [x, z, width, depth]."), default);
        Things = [.. (root["objects"]?.Members ?? []).Select(thing => new PlanThing(thing.Key, thing.Value, Corner))];
        Stairs = [.. (root["stairs"]?.Items ?? []).Select(flight => flight.Items is [_, _, var width, var depth, var up]
            ? new Stairs(new(PlaceOf(flight).X, PlaceOf(flight).Y, width.Number, depth.Number), up.Number)
            : throw flight.Error("Write stairs as [x, z, width, depth, facing upwards]."))];
        Sea = [.. (root["sea"]?.Items ?? []).Select(water => RectOf(water, Corner))];
    }

    public string Id { get; }

    public DataNode Root { get; }

    public string Map { get; }

    public Rect Plot { get; }

    /// <summary>The plot's near corner, from which all else in the file counts.</summary>
    public Vector2 Corner => new(Plot.X, Plot.Y);

    public IReadOnlyList<PlanThing> Things { get; }

    public IReadOnlyList<Stairs> Stairs { get; }

    /// <summary>Water that is too deep to walk through.</summary>
    public IReadOnlyList<Rect> Sea { get; }

    /// <summary>The first of its places in the drawing order.</summary>
    public int Order { get; private set; }

    /// <summary>Whether the far corner of one lies beyond the near corner of the other both ways.</summary>
    public static bool IsBehind(Rect one, Rect other) => one.X + one.Width > other.X && one.Y + one.Height > other.Y;

    public static bool Overlap(Rect one, Rect other) => IsBehind(one, other) && IsBehind(other, one);

    /// <summary>For each rectangle one more than the highest rank of those behind it. None may overlap.</summary>
    public static int[] Rank(IReadOnlyList<Rect> places)
    {
        var ranks = new int[places.Count];
        int Of(int i) => ranks[i] > 0 ? ranks[i]
            : ranks[i] =
                1 + Enumerable.Range(0, places.Count).Where(j => j != i && IsBehind(places[j], places[i]))
                    .Select(Of).DefaultIfEmpty().Max();
        return [.. Enumerable.Range(0, places.Count).Select(Of)];
    }

    /// <summary>Whether people go to a point of this name here.</summary>
    public bool HasPoint(string id) => Root["points"]?[id] != null;

    /// <summary>A place in the file: x and z, and perhaps more behind them.</summary>
    public Vector2 PlaceOf(DataNode node) => node.Items is [var x, var z, ..]
        ? Corner + new Vector2(x.Number, z.Number)
        : throw node.Error("Write a place as [x, z].");

    /// <summary>Where somebody who stands at a place of this plot is drawn: just before the foremost thing behind him.</summary>
    public int OrderAt(Vector2 place)
    {
        var order = Order;
        for (var i = 0; i < Things.Count; i++)
        {
            if (Things[i].Footprint is { } foot && IsBehind(foot, new(place.X, place.Y, 0, 0)))
            {
                order = Math.Max(order, Things[i].Order);
            }
        }

        return order + 2;
    }

    internal static Rect RectOf(DataNode node, Vector2 corner) =>
        node.Items is [var x, var z, { Number: > 0 } width, { Number: > 0 } depth]
        ? new(corner.X + x.Number, corner.Y + z.Number, width.Number, depth.Number)
        : throw node.Error("Write a rectangle as [x, z, width, depth], the last two above 0.");

    /// <summary>Gives everything its place in the drawing order, and refuses what can have none.</summary>
    internal void Arrange(int plotRank)
    {
        Order = OrdersOfAPlot * plotRank;
        var standing = Things.Where(thing => thing is { Footprint: not null, Host: "" }).ToList();
        foreach (var thing in standing)
        {
            var foot = thing.Footprint!.Value;
            if (foot.X < Plot.X
                || foot.Y < Plot.Y
                || foot.X + foot.Width > Plot.X + Plot.Width
                || foot.Y + foot.Height > Plot.Y + Plot.Height)
                throw thing.Node.Error($"{thing.Id} stands outside the plot of {Id}. Its place counts from the near corner.");
            if (standing.Find(other => other != thing && Overlap(foot, other.Footprint!.Value)) is { } crowded)
                throw thing.Node.Error($"{thing.Id} overlaps {crowded.Id}. Move one, or put it \"on\" the other.");
        }

        foreach (var thing in Things) thing.Order = Order + (thing.IsRim ? OrdersOfAPlot - 3 : 0);
        foreach (var (thing, rank) in standing.Zip(Rank([.. standing.Select(thing => thing.Footprint!.Value)])))
        {
            if (rank > HighestRank)
                throw thing.Node.Error($"More than {HighestRank} things stand in a row behind {thing.Id}. Take some away.");
            thing.Order = Order + (OrdersOfARank * rank);
        }

        foreach (var thing in Things.Where(thing => thing.Host.Length > 0))
        {
            var host = Things.FirstOrDefault(host => host.Id == thing.Host)
                ?? throw thing.Node.Error($"{thing.Id} hangs \"on\" {thing.Host}, which is nothing in this area.");
            thing.Order = host.Order + 1;
        }
    }
}
