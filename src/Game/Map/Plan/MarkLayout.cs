namespace orvel.game;

/// <summary>Finds each mark of the edit mode a place on its own thing at which it covers no other mark.</summary>
public sealed class MarkLayout
{
    /// <summary>World units between two marks: they just don't touch at the farthest zoom.</summary>
    public const float Room = 1.5f;

    private const int Steps = 8;

    /// <summary>From the tip of a mark to its middle.</summary>
    private static readonly Vector2 Bubble = new(0, 0.7f);

    private readonly Dictionary<PlanThing, Vector3> _places = [];

    public MarkLayout()
    {
        foreach (var map in HomePlan.Current.Areas.GroupBy(area => area.Map))
        {
            var things = map.SelectMany(area => area.Things.Select(thing => (Area: area, Thing: thing))).ToList();
            var upright =
                things.Where(each => each.Thing is { Floor: null, Walls.Count: 0 })
                    .Select(each => ThingShapes.SeenAt(each.Area, each.Thing)).ToList();
            var taken = new List<Vector2>();

            // Floors and walls have the most room to give way, and so choose last.
            foreach (var (area, thing) in things.Where(each => each.Thing.Prices.Count > 0).OrderBy(each => IsLarge(each.Thing)))
            {
                var middle = ThingShapes.Middle(area, thing);
                var best = Candidates(area, thing).Select(place => new Vector2(place.X, place.Y)).MinBy(place =>
                    (100 * taken.Sum(other => Math.Max(0, Room - Vector2.Distance(place, other))))
                    + (IsLarge(thing) && upright.Exists(picture => picture.Contains(place) || picture.Contains(place + Bubble))
                        ? 10
                        : 0)
                    + Vector2.Distance(place, new(middle.X, middle.Y)));
                taken.Add(best);
                _places[thing] = new(best, middle.Z);
            }
        }
    }

    public static MarkLayout Current => World.Current.Single<MarkLayout>();

    public Vector3 PlaceOf(PlanThing thing) => _places[thing];

    private static bool IsLarge(PlanThing thing) => thing.Floor != null || thing.Walls.Count > 0;

    private static IEnumerable<Vector3> Candidates(AreaPlan area, PlanThing thing)
    {
        var middle = ThingShapes.Middle(area, thing);
        if (thing.Floor is { } floor) return Within(floor).Select(HomePlan.ToWorld);
        if (thing.Walls.Count == 0)
        {
            return Within(ThingShapes.PictureOf(area, thing))
                .Select(place => HomePlan.ToWorld(thing.Origin) + new Vector3(place, 0));
        }

        var height = middle - HomePlan.ToWorld(thing.Walls[0].Center);
        return thing.Walls.SelectMany(Within).Select(place => HomePlan.ToWorld(place) + height);
    }

    /// <summary>A grid of points that keeps clear of the edges, with one in the very middle.</summary>
    private static IEnumerable<Vector2> Within(Rect rect) =>
        from column in Enumerable.Range(1, Steps - 1)
        from row in Enumerable.Range(1, Steps - 1)
        select new Vector2(rect.X + (rect.Width * column / Steps), rect.Y + (rect.Height * row / Steps));
}
