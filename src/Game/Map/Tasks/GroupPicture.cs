namespace orvel.game;

/// <summary>
/// Where to cut a photograph out of the window: as wide a picture in every shape of window, and round the people in it.
/// </summary>
public static class GroupPicture
{
    /// <summary>What a photograph shows of the widest picture that fits the window, where nobody needs more.</summary>
    private const float Usual = 0.73f;

    /// <summary>Where nobody is higher than this share of the picture, it is of the house.</summary>
    private const float Tiny = 0.2f;

    /// <summary>How much of such a picture people may fill before it leaves the middle of the window for them.</summary>
    private const float Middle = 0.67f;

    /// <summary>World units round somebody's feet and the top of his head.</summary>
    private const float Side = 0.45f, Below = 0.15f, Above = 0.1f;

    /// <summary>A part of the window, in pixels.</summary>
    public static Rect Find(MapManager? map, float aspect)
    {
        var window = World.Current.Screen.Size;
        var largest = new Vector2(Math.Min(window.X, window.Y * aspect), Math.Min(window.Y, window.X / aspect));
        var group = Rect.Around(window / 2, default);
        var isEmpty = true;
        var tallest = 0f;
        foreach (var body in map == null ? [] : BodiesIn(map, new(0, 0, window.X, window.Y)))
        {
            var joined = isEmpty ? body : Join(group, body);
            if (joined.Width > largest.X || joined.Height > largest.Y) continue;
            group = joined;
            tallest = Math.Max(tallest, body.Height);
            isEmpty = false;
        }

        var isOfHouse = tallest < largest.Y * Tiny;
        var share = isOfHouse ? 1 : Math.Clamp(Math.Max(group.Width / largest.X, group.Height / largest.Y), Usual, 1);
        var size = largest * share;
        var play = isOfHouse ? Vector2.Max(default, (size * Middle) - group.Size) / 2 : default;
        var center = Vector2.Clamp(window / 2, group.Center - play, group.Center + play);
        return Rect.Around(Vector2.Clamp(center, size / 2, window - (size / 2)), size);
    }

    /// <summary>Where somebody is seen, in pixels.</summary>
    public static Rect BodyOf(MapCharactorObject person, Camera camera)
    {
        var feet = person.Object.Position;
        var low = camera.WorldToScreen(feet - new Vector3(Side, Below, 0));
        var high = camera.WorldToScreen(new(feet.X + Side, person.headRoot.Position.Y + Above, 0));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>Whoever is wholly in sight, from the heroine outwards.</summary>
    private static IEnumerable<Rect> BodiesIn(MapManager map, Rect window)
    {
        var camera = map.mapCamera.camera;
        var bodies = map.People.Values.Where(person => person.Object.IsActive)
            .Select(person => (person.id, Body: BodyOf(person, camera)))
            .Where(one => window.Contains(new(one.Body.X, one.Body.Y)) && window.Contains(new(one.Body.Right, one.Body.Top)))
            .ToList();
        var first = bodies.Find(one => one.id == MapCharactorObject.Heroine).Body;
        var middle = first == default ? window.Center : first.Center;
        return bodies.Select(one => one.Body).OrderBy(body => Vector2.Distance(body.Center, middle));
    }

    private static Rect Join(Rect one, Rect other)
    {
        var x = Math.Min(one.X, other.X);
        var y = Math.Min(one.Y, other.Y);
        return new(x, y, Math.Max(one.Right, other.Right) - x, Math.Max(one.Top, other.Top) - y);
    }
}
