using System.Numerics;
using ContentBuilder.Names;
using orvel.game;

namespace ContentBuilder.Home;

/// <summary>What people in scenes would walk into, in the house as it is by then.</summary>
internal sealed class Furniture(HomePlan plan, KnownNames names, TaskOrder order)
{
    /// <summary>Metres by which people may stand on its edge: there they sit, lean and reach.</summary>
    private const float Edge = 0.1f;

    /// <param name="map">Where the scene plays.</param>
    /// <param name="task">The task that the scene belongs to, or none.</param>
    /// <param name="place">Where somebody goes.</param>
    public PlanThing? At(string map, string task, Vector2 place) =>
        plan.Areas.Where(area => area.Map == map)
            .SelectMany(area => area.Things.Where(thing => Covers(thing, place) && IsThere(area, thing, task))).FirstOrDefault();

    private static bool Covers(PlanThing thing, Vector2 place) => thing is { Footprint: { } foot, IsDoor: false }
        && Math.Abs(place.X - foot.Center.X) < (foot.Width / 2) - Edge
        && Math.Abs(place.Y - foot.Center.Y) < (foot.Height / 2) - Edge;

    /// <summary>False also where it may or may not be.</summary>
    private bool IsThere(AreaPlan area, PlanThing thing, string task)
    {
        var before = order.Before(task);
        if (thing.Tasks("hide").Any(hide => task.Length == 0 || hide == task || before.Contains(hide))) return false;
        return thing.Tasks("show").All(before.Contains)
            && (names.Has("picture", HomePlan.LookOf(area, thing, -1)) || thing.Tasks("built").All(before.Contains));
    }
}
