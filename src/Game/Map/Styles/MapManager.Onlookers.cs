namespace orvel.game;

/// <content>Nobody stands before a piece whose style is being chosen, and what stands there is out of the way.</content>
public sealed partial class MapManager
{
    /// <summary>Metres between the rings on which somebody looks for a place, and their number.</summary>
    private const float OnlookerStep = 0.5f;

    private const int OnlookerRings = 14, Directions = 16;

    /// <summary>World units from the middle of somebody to his sides, and from his face to the top of a hat.</summary>
    private const float HalfWidth = 0.5f, HatHeight = 0.5f;

    /// <summary>A thing that hides more than this share of the piece goes. Half transparent it would look like a ghost.</summary>
    private const float MostHidden = 0.12f, VeilSeconds = 0.3f;

    /// <summary>So many points across a shape, and as many up, tell how much of it is hidden.</summary>
    private const int Samples = 12;

    private readonly List<(MapCharactorObject Person, Stance Before)> _onlookers = [];
    private readonly List<SceneObject> _veiled = [];
    private readonly List<(SortingGroup Thing, int Before)> _lifted = [];

    /// <summary>Clears the view of the things of one style, until <see cref="EndShow"/>.</summary>
    /// <param name="things">What stands on the ground lies under everybody's feet, and is left alone.</param>
    /// <param name="seen">What will be seen of the map. Whoever steps aside stays in the picture.</param>
    public void BeginShow(IEnumerable<MapEnviromentObject> things, Rect seen)
    {
        EndShow();
        List<MapEnviromentObject> shown =
            [.. things.Where(thing => thing.GetComponent<SortingGroup>() is { SortingLayer: not HomeTemplates.FloorLayer })];
        if (shown.Count == 0) return;
        var shapes = shown.SelectMany(thing => thing.Object.GetComponentsInChildren<PolygonCollider>()).ToList();
        var order = shown.Min(OrderOf);
        foreach (var person in _charactors.Values.Where(person => person.Object.IsActive && !person.figure.Is(Figure.Sit)))
        {
            if (OrderOf(person) >= order) SendAside(person, shapes, seen);
        }

        if (shown.Exists(thing => thing.IsWall)) return;
        var points = shapes.SelectMany(PointsOf).ToList();
        foreach (var thing in MapObjects.Values.OfType<MapEnviromentObject>().Except(shown))
        {
            // What stands on the piece belongs to it.
            if (OrderOf(thing) <= order + 1 || !thing.IsSeen) continue;
            if (thing.CurrSkin?.GetComponent<SpriteRenderer>() is not { } look) continue;
            if (points.Count(point => IsBehind(point, look)) <= points.Count * MostHidden) continue;
            _veiled.Add(look.Object);
            look.Object.RunAction(new KKFadeTo(VeilSeconds, 0));
        }

        LiftOverCovers(shown, points);
    }

    /// <summary>The picture of a shut area is of one piece, trees and all: what it hides comes before it.</summary>
    private void LiftOverCovers(List<MapEnviromentObject> shown, List<Vector2> points)
    {
        foreach (var area in mapArea.Values)
        {
            if (area.Cover?.GetComponent<SpriteRenderer>() is not { } cover) continue;
            if (!points.Exists(point => IsBehind(point, cover))) continue;
            foreach (var group in shown.Select(thing => thing.GetComponent<SortingGroup>()!))
            {
                if (group.Order > cover.Order) continue;
                _lifted.Add((group, group.Order));
                group.Order = cover.Order + 1;
            }
        }
    }

    /// <summary>A part of the map with everybody who stands there, up to his hat.</summary>
    public Rect WithPeople(Rect part)
    {
        var low = new Vector2(part.X, part.Y);
        var high = new Vector2(part.Right, part.Top);
        foreach (var person in _charactors.Values.Where(person => person.Object.IsActive))
        {
            if (!part.Contains(new(person.Object.Position.X, person.Object.Position.Y))) continue;
            var body = BodyAt(person, person.Stance.Place);
            low = Vector2.Min(low, new(body.X, body.Y));
            high = Vector2.Max(high, new(body.Right, body.Top));
        }

        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>Everybody is where the scene left him.</summary>
    public void EndShow()
    {
        foreach (var (person, before) in _onlookers.Where(onlooker => onlooker.Person.Exists())) person.FadeOverTo(before);
        foreach (var look in _veiled.Where(look => look.Exists())) look.RunAction(new KKFadeTo(VeilSeconds, 1));
        for (var i = _lifted.Count - 1; i >= 0; i--) _lifted[i].Thing.Order = _lifted[i].Before;
        _onlookers.Clear();
        _veiled.Clear();
        _lifted.Clear();
    }

    private static int OrderOf(MapObject thing) => thing.GetComponent<SortingGroup>()?.Order ?? 0;

    private static IEnumerable<Vector2> PointsOf(PolygonCollider shape)
    {
        var low = shape.Corners.Aggregate(Vector2.Min);
        var size = shape.Corners.Aggregate(Vector2.Max) - low;
        var place = shape.Object.Position;
        return Within(new Rect(low.X + place.X, low.Y + place.Y, size.X, size.Y), Samples, Samples).Where(shape.Contains);
    }

    private static IEnumerable<Vector2> Within(Rect rect, int columns, int rows) =>
        from column in Enumerable.Range(0, columns)
        from row in Enumerable.Range(0, rows)
        select new Vector2(rect.X + (rect.Width * column / (columns - 1)), rect.Y + (rect.Height * row / (rows - 1)));

    private static bool IsBehind(Vector2 point, SpriteRenderer look)
    {
        if (look.Sprite is not { } sprite) return false;
        var place = sprite.Inner(sprite.Bounds);
        var corner = new Vector2(place.X + look.Object.Position.X, place.Y + look.Object.Position.Y);
        var (x, y) = ((point.X - corner.X) / place.Width, (point.Y - corner.Y) / place.Height);
        if (sprite.Outline is not { } strips) return x is > 0 and < 1 && y is > 0 and < 1;
        foreach (var strip in strips)
        {
            if (x < strip.Left || x >= strip.Right) continue;
            var share = (x - strip.Left) / (strip.Right - strip.Left);
            return y > float.Lerp(strip.LowLeft, strip.LowRight, share) && y < float.Lerp(strip.HighLeft, strip.HighRight, share);
        }

        return false;
    }

    private static Rect BodyAt(MapCharactorObject person, Vector2 place)
    {
        var feet = Ground.At(place.X, place.Y);
        return new(feet.X - HalfWidth, feet.Y, 2 * HalfWidth, HeightOf(person) + HatHeight);
    }

    private void SendAside(MapCharactorObject person, List<PolygonCollider> shapes, Rect seen)
    {
        var here = person.Stance;
        if (!Hides(here.Place)) return;

        // Out of doors he may be hidden by the house itself.
        var places = PlacesAround(here.Place).Where(IsClear).ToList();
        if (places.Count == 0) return;
        var place = places.Find(IsInAnArea) is var inside && inside != default ? inside : places[0];
        _onlookers.Add((person, here));
        person.FadeOverTo(here with { Place = place });

        bool IsClear(Vector2 place) =>
            Ways.IsFree(place)
                && !Hides(place)
                && IsInPicture(place)
                && !IsCrowded(place, person, null)
                && !_charactors.Values.Any(other => Covers(other, person, place));

        bool Hides(Vector2 place) =>
            Within(BodyAt(person, place), 3, 7).Any(point => shapes.Exists(shape => shape.Contains(point)));

        bool IsInPicture(Vector2 place) => Within(BodyAt(person, place), 2, 2).All(seen.Contains);
    }

    private static IEnumerable<Vector2> PlacesAround(Vector2 middle) =>
        from ring in Enumerable.Range(1, OnlookerRings)
        from direction in Enumerable.Range(0, Directions)
        select middle + (Ground.Towards(direction * 360f / Directions) * OnlookerStep * ring);

    private bool IsInAnArea(Vector2 place) =>
        HomePlan.Current.Areas.Any(area => area.Map == MapKey && area.Plot.Contains(place));
}
