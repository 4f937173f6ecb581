namespace orvel.game;

/// <summary>Where the things of the plan are seen.</summary>
internal static class ThingShapes
{
    /// <summary>How far up the screen a wall of 2.4 metres reaches.</summary>
    public const float WallHeight = 3.6f;

    /// <summary>What of a thing can be clicked, from its origin: its ground plan, drawn up to the top of its picture.</summary>
    public static IEnumerable<Vector2[]> Outlines(AreaPlan area, PlanThing thing)
    {
        var picture = PictureOf(area, thing);
        if (thing.Floor is { } floor) return [Prism(floor, 0, thing.Origin)];
        if (thing.Walls.Count > 0) return thing.IsRim ? [] : thing.Walls.Select(wall => Prism(wall, WallHeight, thing.Origin));
        if (thing.Footprint is { } foot)
        {
            return [Prism(foot, Math.Max(0.1f, picture.Top - ((foot.Width + foot.Height) / 4)), thing.Origin)];
        }

        return [[new(picture.X, picture.Y), new(picture.Right, picture.Y),
            new(picture.Right, picture.Top), new(picture.X, picture.Top)]];
    }

    /// <summary>Where the eye finds a thing. The picture of walls has its middle in the air between them.</summary>
    public static Vector3 Middle(AreaPlan area, PlanThing thing)
    {
        if (thing.Walls is [var wall, ..])
            return HomePlan.ToWorld(wall.Center) + new Vector3(0, thing.IsRim ? 0.3f : WallHeight * 0.8f, 0);
        return HomePlan.ToWorld(thing.Origin) + new Vector3(PictureOf(area, thing).Center, 0);
    }

    /// <summary>The rectangle of the world round everything that changes its style with a thing, whichever it wears.</summary>
    public static Rect BodyOf(AreaPlan area, PlanThing thing)
    {
        var corners = area.Things.Where(part => part.SkinId == thing.Id).SelectMany(part => CornersOf(area, part)).ToList();
        var low = corners.Aggregate(Vector2.Min);
        return new(low.X, low.Y, corners.Max(corner => corner.X) - low.X, corners.Max(corner => corner.Y) - low.Y);
    }

    /// <summary>The painted part of the look that stands for all, from its origin.</summary>
    public static Rect PictureOf(AreaPlan area, PlanThing thing) =>
        AssetUtility.FindSprite(HomePlan.LookOf(area, thing, thing.SeenAs ?? HomePlan.Current.IndexesOf(thing).Last()))
            is { } sprite ? sprite.Inner(sprite.Bounds) : default;

    /// <summary>The same in the world.</summary>
    public static Rect SeenAt(AreaPlan area, PlanThing thing)
    {
        var picture = PictureOf(area, thing);
        var origin = HomePlan.ToWorld(thing.Origin);
        return picture with { X = picture.X + origin.X, Y = picture.Y + origin.Y };
    }

    private static IEnumerable<Vector2> CornersOf(AreaPlan area, PlanThing thing)
    {
        var ground = HomePlan.ToWorld(thing.Origin);
        var origin = new Vector2(ground.X, ground.Y);
        if (thing.Floor != null || thing.Walls.Count > 0)
            return Outlines(area, thing).SelectMany(outline => outline).Select(corner => corner + origin);
        return HomePlan.Current.IndexesOf(thing).Where(index => index > 0)
            .Select(index => AssetUtility.FindSprite(HomePlan.LookOf(area, thing, index)))
            .OfType<Sprite>()
            .Select(look => look.Inner(look.Bounds))
            .SelectMany(look => (Vector2[])[new(look.X, look.Y), new(look.Right, look.Top)])
            .Select(corner => corner + origin);
    }

    private static Vector2[] Prism(Rect plan, float height, Vector2 origin)
    {
        Vector2 Seen(float x, float z, float up) =>
            new(x - origin.X - (z - origin.Y), ((x - origin.X + (z - origin.Y)) / 2) + up);
        return
        [
            Seen(plan.X, plan.Y, 0), Seen(plan.Right, plan.Y, 0), Seen(plan.Right, plan.Y, height),
            Seen(plan.Right, plan.Top, height), Seen(plan.X, plan.Top, height), Seen(plan.X, plan.Top, 0),
        ];
    }
}
