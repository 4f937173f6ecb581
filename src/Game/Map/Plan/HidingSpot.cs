namespace orvel.game;

/// <summary>A place on a map where an event may hide something: in the open, or behind a plant that is always there.</summary>
public readonly record struct HidingSpot(string Map, Vector2 Place, bool IsEasy)
{
    private static readonly string[] Covers = ["tussock", "burdock"];
    private static readonly Vector2 ToCover = new(-0.1f, -0.1f);

    public Vector3 Position => HomePlan.ToWorld(Place);

    /// <summary>Its place in the drawing order.</summary>
    public int Order => HomePlan.Current.OrderAt(Map, Place);

    /// <summary>The ducklings' spots in a map's file, the easy ones first.</summary>
    public static List<HidingSpot> On(string map) => Read(map, "hiding");

    /// <summary>The same for eggs; where a map has none of its own, they lie where the ducklings hide.</summary>
    public static List<HidingSpot> ForEggsOn(string map) => Read(map, "eggs") is { Count: > 0 } spots ? spots : On(map);

    public static void PlantCovers(SceneObject scenery, string map)
    {
        foreach (var (i, spot) in On(map).Where(spot => !spot.IsEasy).Index())
        {
            var cover = Covers[i % Covers.Length];
            new SceneObject(cover, scenery) { LocalPosition = HomePlan.ToWorld(spot.Place + ToCover) }
                .AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("home/outside/" + cover)) { Order = spot.Order });
        }
    }

    private static List<HidingSpot> Read(string map, string key)
    {
        var spots = HomePlan.Current.Maps.GetValueOrDefault(map)?[key]?.Only("easy", "hard");
        return [.. Read("easy", true), .. Read("hard", false)];

        IEnumerable<HidingSpot> Read(string ease, bool isEasy) =>
            (spots?[ease]?.Items ?? []).Select(place => place.Items is [var x, var z]
                ? new HidingSpot(map, new(x.Number, z.Number), isEasy)
                : throw place.Error("Write a hiding spot as [x, z]."));
    }
}
