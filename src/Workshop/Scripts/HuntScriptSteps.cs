/*
 * Finds hidden ducks and eggs by clicking them, and can start an egg hunt to have some. Hidden
 * gathers the colliders of both kinds afresh on each call, FindOne takes the first, moves the
 * camera there and taps it, and Find repeats that. A thing counts as found when its object is no
 * longer active.
 */
namespace orvel.game;

/// <summary>What scripts may do with things that hide on the map.</summary>
public sealed class HuntScriptSteps : ScriptStepBook
{
    protected override string Help => """
          find N                   look for so many hidden ducks or eggs, and click them
          set egg-hunt HOURS       begin an egg hunt that lasts so long, on any day
        """;

    /// <summary>Where something hides that can be clicked.</summary>
    public static List<Collider> Hidden() =>
    [
        .. (FindDucksActivityMapDucksManager.instance?.EggPoints ?? [])
            .Select(point => point.Object).Concat(MapEggManager.instance?.EggPoints ?? [])
            .Where(point => point.IsActive).SelectMany(point => point.GetComponentsInChildren<Collider>()),
    ];

    /// <summary>Brings the first of them before the camera, and clicks it.</summary>
    public static IEnumerator<Wait?> FindOne()
    {
        // There must be a current map, so the home has to be open before this step.
        var camera = MapManager.Current!.mapCamera;
        var thing = Hidden().FirstOrDefault() ?? throw new ArgumentException("Nothing hides on the map.");
        camera.MoveToLocalPosition(Middle().AsVector2(), -1);
        yield return Wait.Seconds(0.3);
        // Middle is worked out anew here, and the pixel is taken only after the camera has moved
        // and had 0.3 s to arrive; an earlier pixel would miss.
        for (var tap = new WorldDriver(World.Current).Tapping(camera.camera.WorldToScreen(Middle())); tap.MoveNext();)
        {
            yield return tap.Current;
        }

        yield return null;
        // One frame after the tap the thing must have been switched off, or the click is taken as
        // failed.
        if (thing.Object.IsActive) throw new ArgumentException($"A click does not find {thing.Object.Path}.");

        Vector3 Middle() => thing.Object.Position + new Vector3(thing.Offset, 0);
    }

    /// <summary>A hunt that was begun before the program's start goes on.</summary>
    public static void BeginEggHunt(double hours)
    {
        var events = ActivityManager.Instance;
        var now = TimeUtil.GetUTCTimestamp(true);
        events.Admit(ActivityType.EasterDay);
        // A definition that is already known wins over the new one, and then the hours have no
        // effect.
        var known = events.GetActivityConfigDataModel().Definitions.FirstOrDefault(
            each => ActivityConfig.TypeOf(each) == ActivityType.EasterDay);
        // Times are in seconds: 1.5 hours put the end 5400 after the start. The cast drops any
        // fraction of a second.
        var fresh = $$"""{"type":"EasterDay","activityID":1,"startAt":{{now}},"endAt":{{now + (long)(hours * 3600)}}}""";
        events.UpdateActivitiesInfo([known ?? CustomJSON.Deserialize(fresh, false)], 0);
    }

    protected override void AddTo(ScriptSteps steps)
    {
        steps.Add("find", static words => Find(int.Parse(words[0], System.Globalization.CultureInfo.InvariantCulture)));
        steps.AddSwitch(
            "egg-hunt", static value => BeginEggHunt(double.Parse(value, System.Globalization.CultureInfo.InvariantCulture)));
    }

    private static IEnumerator<Wait?> Find(int count)
    {
        // Each round searches again, so things found before are no longer in the list. Asking for
        // more than are hidden fails in the round that finds none; 0 does nothing.
        for (var i = 0; i < count; i++)
        {
            for (var steps = FindOne(); steps.MoveNext();) yield return steps.Current;
        }
    }
}
