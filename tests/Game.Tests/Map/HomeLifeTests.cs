/*
 * Lets people live on one map for about an hour of game time and notes what goes wrong. The first
 * half finishes the map's tasks one after another, the second runs undisturbed, and the count of
 * scene objects must be the same before and after it. Live steps the world and calls Watch once a
 * second for each person; Watch turns conditions that last too long into texts in _faults. The
 * faults are asserted only at the end, so one run reports all of them.
 */
using System.Numerics;

namespace Game.Tests.Map;

/// <summary>An hour in whatever areas a map has. In its first half all tasks are finished under people's feet.</summary>
public sealed class HomeLifeTests : IDisposable
{
    private const double Frame = 0.1;

    private readonly HomeGame _game = new();
    /// <summary>
    /// Holds, by fault text, the clock time since which that fault has held without a break.
    /// </summary>
    private readonly Dictionary<string, double> _since = [];
    private readonly Dictionary<string, MapPoint?> _lastPoints = [];
    /// <summary>
    /// A set, so a fault that goes on for minutes is reported once for each place.
    /// </summary>
    private readonly SortedSet<string> _faults = [];

    private static MapManager Map => HomeGame.Map;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(MapType.House)]
    [InlineData(MapType.Island)]
    public void Nobody_is_stuck_or_stands_in_anything_and_nothing_piles_up(MapType map)
    {
        if (map == MapType.Island) Cross();
        _game.World.Log.Written += (_, text) => _faults.UnionWith(text.Contains("finds no way") ? [text] : []);
        // Only tasks in areas of the current map count, so the crossing must come before this.
        var tasks = TaskConfig.Current.items.Where(task => AreaConfig.Current.GetItem(task.Value.areaId)?.MapType == Map.MapKey)
            .Select(task => task.Key).ToList();
        while (tasks.Find(task => HomeGame.User.GetTaskInfo(task).Status == TaskStatus.Active) is { } task)
        {
            HomeGame.User.GetTaskInfo(task).SetStatus(TaskStatus.Finish, false);
            Map.UpdateViews();
            Map.LoadUnlockCharactors();
            // The half hour is shared out: 30 tasks would get 60 seconds each.
            Live(1800.0 / tasks.Count);
        }

        var before = CountObjects();
        Live(1800);
        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
        Assert.Empty(_game.Complaints);
        Assert.False(Map.IsPause());
        Assert.Equal(before, CountObjects());
    }

    private void Cross()
    {
        HomeGame.User.GetTaskInfo("T_AtticSailToIsland").SetStatus(TaskStatus.Finish, false);
        HomeGame.Home.ChangeMap(nameof(MapType.Island), null);
        Assert.True(_game.Driver.Until(() => !HomeGame.Home.IsChangingMap));
        OrderActionManager.ClearActions();
    }

    /// <summary>
    /// Without what each may have at one time: a curve for whatever flies, and two bubbles and a scene for a person.
    /// </summary>
    private int CountObjects()
    {
        // A thing with one of these parts counts as 0 together with everything below it, since
        // such things come and go. The two range checks below bound their number instead.
        static int Count(SceneObject thing) =>
            thing.Components.Any(part => part is CurveTemplate or Bubble or Cutscene or FloatingEmoji)
                ? 0
                : 1 + thing.Children.Sum(Count);
        var roots = _game.World.Scenes.All.SelectMany(scene => scene.Roots).ToList();
        int All<T>() where T : class => roots.Sum(root => root.GetComponentsInChildren<T>(true).Count);
        Assert.InRange(Map.Object.GetComponentsInChildren<CurveTemplate>(true).Count, 0, All<MapFlyingAnimal>());
        Assert.InRange(All<Bubble>() + All<Cutscene>() + All<FloatingEmoji>(), 0, 3 * All<MapCharactorObject>());
        return roots.Sum(Count);
    }

    private void Live(double seconds)
    {
        // Both lists are taken once per call, so people and furniture that a finished task brings
        // are watched from the next call on.
        var people = Map.MapObjects.Values.OfType<MapCharactorObject>().ToList();
        var things =
            HomePlan.Current.Areas.SelectMany(area => area.Things)
                .Where(thing => thing.Footprint != null && Map.GetMapEnviromentObject(thing.Id)?.IsSeen == true).ToList();
        for (var second = 0; second < seconds; second++)
        {
            // Ten steps of 0.1 make one second between two looks.
            for (var i = 0; i < 1 / Frame; i++) _game.World.Step(Frame);
            foreach (var person in people) Watch(person, people, things);
        }
    }

    private void Watch(MapCharactorObject person, List<MapCharactorObject> people, List<PlanThing> things)
    {
        var id = person.id;
        var place = person.Stance.Place;
        var walks = person.IsMovingStatus();
        // Staying at one point is a fault only for somebody who has another active point to go to
        // and whose last point is not a boss point.
        var hasChoice = Map.GetIdelPoints(id).Count(point => point.IsActive()) > 1 && person.LastMapPoint?.IsBoss() != true;
        Allow(240, $"{id} is stuck", hasChoice && _lastPoints.GetValueOrDefault(id) == person.LastMapPoint);
        // Stored after the comparison above, which needs the point of the second before.
        _lastPoints[id] = person.LastMapPoint;
        Allow(3, $"{id} stands in somebody else",
            !walks && people.Exists(
                other => other != person && !other.IsMovingStatus() && Vector2.Distance(other.Stance.Place, place) < 0.35f));
        Allow(20, $"{id} stays in furniture",
            !person.figure.Is(Figure.Sit) && things.Exists(thing => thing.Footprint!.Value.Contains(place)));

        // Tracks one condition by its text. The first time it holds only the clock is noted; one
        // second without it forgets that. With a limit of 3, a fault that begins at 10 is recorded
        // once the clock is past 13.
        void Allow(double seconds, string fault, bool holds)
        {
            if (!holds) _since.Remove(fault);
            else if (!_since.TryAdd(fault, _game.World.Clock.Now) && _game.World.Clock.Now - _since[fault] > seconds)
            {
                _faults.Add($"{fault} at {person.CurrMapPoint?.id}");
            }
        }
    }
}
