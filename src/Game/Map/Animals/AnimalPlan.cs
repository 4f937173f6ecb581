namespace orvel.game;

/// <summary>One file of content/home/animals, as the README there describes it.</summary>
public sealed class AnimalPlan
{
    public const string Folder = "animals/";

    /// <summary>The animals that walk, each with its speed and its coats.</summary>
    public static readonly IReadOnlyDictionary<string, (float Speed, string[] Skins)> WalkerKinds =
        new Dictionary<string, (float, string[])>
        {
            ["hedgehog"] = (1, ["plain", "apple"]),
            ["rabbit"] = (1.9f, ["brown", "white", "grey"]),
        };

    private readonly Vector2 _corner;

    /// <param name="id">The name of the file.</param>
    /// <param name="root">What stands in it.</param>
    /// <param name="cornerOf">Where the places of an area or a map count from; none for a name that is neither.</param>
    public AnimalPlan(string id, DataNode root, Func<string, Vector2?> cornerOf)
    {
        Id = id;
        Root = root.Only("in", "task", "birds", "perches", "south", "butterflies",
            "bees", "flowers", "hedgehog", "rabbit", "crabs", "fish", "duck");
        In = root["in"]?.Text ?? "";
        _corner = cornerOf(In) ?? throw root.Error("Say where the animals live: \"in\" names an area or a map.");
        Perches = Spots(root["perches"]);
        Flowers = Spots(root["flowers"]);
        Fish = Spots(root["fish"]);
        Crabs = Lists("crabs", 1);
        DuckPaths = Lists("duck", 1);
        South = root["south"] is { } south ? new(south, _corner) : null;
        Walkers = [.. WalkerKinds.Keys.Where(kind => root[kind] != null).Select(kind => (kind, Lists(kind, 2)))];
        if (Math.Max(Count("butterflies"), Count("bees")) > Flowers.Length)
        {
            throw root.Error("There are more butterflies or bees than flowers. Add flowers, or take some away.");
        }

        if (Count("birds") > 0 && MapAnimalArea.defaultBirdTypes.Except(Perches.SelectMany(perch => perch.Kinds)).Any())
        {
            throw root.Error("The sparrows have no place to sit. Add one.");
        }
    }

    public string Id { get; }

    public DataNode Root { get; }

    /// <summary>The id of an area, or the name of a map.</summary>
    public string In { get; }

    public string Task => Root["task"]?.Text ?? "";

    public AnimalSpot[] Perches { get; }

    public AnimalSpot? South { get; }

    public AnimalSpot[] Flowers { get; }

    public AnimalSpot[] Fish { get; }

    /// <summary>For each crab its holes.</summary>
    public AnimalSpot[][] Crabs { get; }

    public AnimalSpot[][] DuckPaths { get; }

    public (string Kind, AnimalSpot[][] Paths)[] Walkers { get; }

    public int Count(string key) => (int)(Root[key]?.Number ?? 0);

    private AnimalSpot[] Spots(DataNode? list) => [.. (list?.Items ?? []).Select(spot => new AnimalSpot(spot, _corner))];

    private AnimalSpot[][] Lists(string key, int least)
    {
        if (Root[key] is not { } lists) return [];
        if (lists.Items.Count == 0 || lists.Items.Any(list => list.Items.Count < least))
            throw lists.Error($"\"{key}\" holds lists of at least {least} places.");
        return [.. lists.Items.Select(Spots)];
    }
}
