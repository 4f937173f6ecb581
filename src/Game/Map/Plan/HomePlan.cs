namespace orvel.game;

/// <summary>
/// The files of content/home: one for each map, with its surroundings, and one for each area. The game makes templates, the
/// drawing order and the ways to walk from them; the content build makes the rows of the tables.
/// </summary>
public sealed class HomePlan
{
    public const string Folder = "home";

    private readonly List<AreaPlan> _areas = [];

    public HomePlan(IEnumerable<(string Name, DataNode Root)> files)
    {
        var animals = files.ToLookup(file => file.Name.StartsWith(AnimalPlan.Folder, StringComparison.Ordinal));
        foreach (var (name, root) in animals[false])
        {
            if (Enum.TryParse<MapType>(name, out _))
            {
                Maps[name] = root.Only("ground", "view", "zoom", "behind", "before", "places", "hiding", "eggs");
            }
            else
            {
                _areas.Add(new(name, root));
            }
        }

        Vector2? CornerOf(string place) => Maps.ContainsKey(place) ? Vector2.Zero : _areas.Find(area => area.Id == place)?.Corner;
        Animals = [.. animals[true].Select(file => new AnimalPlan(file.Name[AnimalPlan.Folder.Length..], file.Root, CornerOf))];

        var ids = new HashSet<string>();
        foreach (var thing in _areas.SelectMany(area => area.Things).Where(thing => !ids.Add(thing.Id)))
            throw thing.Node.Error($"Two things are called {thing.Id}. Give one another name.");

        foreach (var areas in _areas.GroupBy(area => area.Map).Select(map => map.ToList()))
        {
            foreach (var area in areas)
            {
                if (!Maps.ContainsKey(area.Map))
                    throw area.Root.Error($"There is no map \"{area.Map}\". Known are: {string.Join(", ", Maps.Keys)}.");
                if (areas.Find(other => other != area && AreaPlan.Overlap(area.Plot, other.Plot)) is { } crowded)
                    throw area.Root.Error($"The plot overlaps that of {crowded.Id}. Move one of them.");
            }

            foreach (var (area, rank) in areas.Zip(AreaPlan.Rank([.. areas.Select(area => area.Plot)]))) area.Arrange(rank);
        }
    }

    public static HomePlan Current => World.Current.Single<Loaded>().Plan;

    public Dictionary<string, DataNode> Maps { get; } = [];

    public IReadOnlyList<AreaPlan> Areas => _areas;

    public IReadOnlyList<AnimalPlan> Animals { get; }

    /// <summary>The picture of a thing at a stage or in a style.</summary>
    public static string LookOf(AreaPlan area, PlanThing thing, int index) => $"{Folder}/{area.Id}/{thing.Id}_{index}";

    /// <summary>
    /// Whose picture it is, and its stage or style, whatever the thing beside it wears. None where it shows no thing.
    /// </summary>
    public static (string Thing, int Index)? OwnerOf(Sprite look)
    {
        var parts = look.Name[(look.Name.LastIndexOf('/') + 1)..].Split('_');
        return parts.Length > 1 && int.TryParse(parts[1], out var index) ? (parts[0], index) : null;
    }

    /// <summary>The place in the world of a point of the plan.</summary>
    public static Vector3 ToWorld(Vector2 place) => Ground.At(place.X, place.Y);

    public static Vector2 FromWorld(Vector3 position)
    {
        var onGround = Ground.FromWorld(position) / Ground.Metre;
        return new(onGround.X, onGround.Z);
    }

    /// <summary>The area of a map that opens first.</summary>
    public AreaPlan? EntranceOf(string map) => _areas.Where(area => area.Map == map).MinBy(area => area.Root["order"]?.Number);

    /// <summary>The stages and styles that a thing can show.</summary>
    public IEnumerable<int> IndexesOf(PlanThing thing)
    {
        var styles =
            _areas.SelectMany(area => area.Things)
                .FirstOrDefault(owner => owner.Id == (thing.Wears.Length > 0 ? thing.Wears : thing.SkinId))?.Prices.Count ?? 0;
        if (thing.Ribbons.Count > 0) styles = thing.Ribbons.Count;
        var stages = thing.Tasks("built").Count;
        return [.. Enumerable.Range(-stages, stages), .. styles > 0 ? Enumerable.Range(1, styles) : [0]];
    }

    /// <summary>Where somebody who stands at a place is drawn.</summary>
    public int OrderAt(string map, Vector2 place)
    {
        var order = 0;
        foreach (var area in _areas)
        {
            if (area.Map != map) continue;
            if (area.Plot.Contains(place)) return area.OrderAt(place);
            if (AreaPlan.IsBehind(area.Plot, new(place.X, place.Y, 0, 0)))
            {
                order = Math.Max(order, area.Order + AreaPlan.OrdersOfAPlot - 2);
            }
        }

        return order;
    }

    private sealed class Loaded
    {
        public HomePlan Plan { get; } =
            new(AssetStore.Current.ReadBundle(Folder).Select(file => (file.Name, DataNode.Parse(file.Bytes, file.Name))));
    }
}
