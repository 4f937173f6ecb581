namespace orvel.game;

/// <summary>Whoever lives in a visited home: he stands in its first room, and greets the player.</summary>
public sealed partial class VisitHost : Component
{
    public const string Path = "Other/Addon/environment/VisitHost";

    /// <summary>The grown-ups among those who queue at the ice-cream truck and two more, and how each of them hums.</summary>
    private static readonly (string Skin, string Voice)[] _looks =
        [("4", "Voice_SunHat"), ("7", "Voice_Beard"), ("5", "Voice_Curls"), ("8", "Voice_BobbleHat"), ("3", "Voice_Bun")];

    /// <summary>In the world, with the tip of a mark at its lower edge.</summary>
    private static readonly Vector2 _body = new(0.9f, 2.7f), _mark = new(1.5f, 1.6f);

    /// <summary>Of his greeting, in two lines: its size, and its middle seen from his feet while he faces left.</summary>
    private static readonly Vector2 _bubble = new(6.2f, 2), _bubbleMiddle = new(2.4f, 4.4f);

    /// <summary>Higher up in the picture, as a share of its half, a bubble moves aside.</summary>
    private const float Ceiling = 0.72f;

    private MapManager _map = null!;
    private AreaPlan _room = null!;

    public required Figure figure { get; init; }

    /// <summary>Bubbles hang here.</summary>
    public required SceneObject headRoot { get; init; }

    /// <summary>Puts him into the first room, near its middle. None where no place is free.</summary>
    public static VisitHost? MoveIn(MapManager map)
    {
        if (HomePlan.Current.EntranceOf(map.MapKey) is not { } room) return null;
        var place = FindPlace(map, room);
        if (place == null || AssetUtility.InstantiatePrefab(Path) is not { } made) return null;
        made.SetParent(map.Object, false);
        var host = made.GetComponent<VisitHost>()!;
        (host._map, host._room) = (map, room);
        host.Arrive(place.Value);
        return host;
    }

    /// <summary>
    /// Furniture, or the mark of a style that can be found here, should hide as little of him as possible, and his greeting no
    /// mark. It should fit between his head and the upper edge.
    /// </summary>
    private static Vector2? FindPlace(MapManager map, AreaPlan room)
    {
        var furniture = room.Things
            .Where(thing => thing.Footprint != null && map.GetMapEnviromentObject(thing.Id) is { IsSeen: true })
            .Select(thing => (Foot: thing.Footprint!.Value, Seen: ThingShapes.SeenAt(room, thing))).ToList();
        var finds = map.Indicators.Values.Where(mark => map.User.IsNoticeSkin(mark.id)).ToList();
        var marks = finds.Select(mark => StandingAt(mark.Object.Position, _mark)).ToList();
        var view = map.visitMapCameraViewPoint;
        var edge = new Rect(view.TargetView.X - 50, view.TargetView.Y + (Ceiling * view.cameraOrthographicSize), 100, 50);
        return PlacesIn(room.Plot).Where(map.Ways.IsFree).OrderBy(Hidden)
            .ThenBy(place => Vector2.Distance(place, room.Plot.Center)).Cast<Vector2?>().FirstOrDefault();

        float Hidden(Vector2 place)
        {
            var feet = HomePlan.ToWorld(place);
            var body = StandingAt(feet, _body);
            var behind = FacingTowards(NearestTo(feet, finds), feet) == ToTheLeft ? 1 : -1;
            var greeting = Rect.Around(new(feet.X + (behind * _bubbleMiddle.X), feet.Y + _bubbleMiddle.Y), _bubble);
            var before = furniture.Where(thing => AreaPlan.IsBehind(new(place.X, place.Y, 0, 0), thing.Foot));
            return before.Select(thing => thing.Seen).Concat(marks).Select(cover => cover.Cut(body))
                .Concat(marks.Append(edge).Select(cover => cover.Cut(greeting))).Sum(common => common.Width * common.Height);
        }
    }

    private static MapIndicatorObject? NearestTo(Vector3 place, IEnumerable<MapIndicatorObject> marks) =>
        marks.MinBy(mark => Vector3.Distance(mark.Object.Position, place));

    /// <summary>To the right also where there is nothing to face.</summary>
    private static float FacingTowards(Component? thing, Vector3 place) =>
        thing?.Object.Position.X < place.X ? ToTheLeft : ToTheRight;

    private static IEnumerable<Vector2> PlacesIn(Rect plot) =>
        from column in Enumerable.Range(0, (int)(plot.Width / WalkGrid.Cell))
        from row in Enumerable.Range(0, (int)(plot.Height / WalkGrid.Cell))
        select new Vector2(plot.X + (column * WalkGrid.Cell), plot.Y + (row * WalkGrid.Cell));

    private static Rect StandingAt(Vector3 ground, Vector2 size) => new(ground.X - (size.X / 2), ground.Y, size.X, size.Y);

    private void Arrive(Vector2 place)
    {
        var (skin, voice) = _looks[_map.User.avataId % _looks.Length];
        _voice = voice;
        figure.Walker.Place = place;
        figure.Walker.Facing = ToTheRight;
        figure.Skeleton.Skin = skin;
        figure.Skeleton.Enabled = false;
        MapArt.BringSoon(this, ArtDelivery.TexturesIn("events/truck/queue"), () => figure.Skeleton.Enabled = true);
        _next = After(GreetsAfter, Talk);
    }
}
