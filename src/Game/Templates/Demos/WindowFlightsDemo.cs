/*
 * Shows each flight named in FlightTemplates.SingleNames in its own place of a grid, replayed
 * without end. Every round of Repeat makes a new sprite and a new flight from the template, and
 * destroys the sprite once the trail is done.
 */
namespace orvel.game;

/// <summary>The single flights: rewards on their way, and how windows and their parts come and go.</summary>
public sealed class WindowFlightsDemo : Demo
{
    private const int Columns = 6;
    private const float Seconds = 1.2f;

    public override void Build()
    {
        // Serves here just as a component on which the coroutines can run.
        var runner = new SceneObject("runner").AddComponent<SortingGroup>();
        var i = 0;
        foreach (var name in FlightTemplates.SingleNames)
        {
            var place = Place(name, -8.6f + (i % Columns * 3), 2.4f - (i / Columns * 3));
            i++;
            FlightMarks.Add(place, name, new(1.8f, 1.5f));
            runner.StartRoutine(Repeat(runner, place, name));
        }
    }

    private static IEnumerator<Wait?> Repeat(Component runner, SceneObject place, string name)
    {
        yield return null;
        while (true)
        {
            var thing = FlightMarks.Sweet(place, name.StartsWith("PropFlyGold", StringComparison.Ordinal) ? "ui/icon_coin" : "ui/icon_heart");
            var flight = AssetUtility.CreateCurveTemplate(name)!;
            flight.target = thing;
            flight.info.distanceX = 1.8f;
            flight.info.distanceY = 1.5f;
            flight.info.duration = Seconds;
            // Switched on last, when the target, the distances and the duration are already filled
            // in.
            flight.isExecute = true;
            yield return FlightMarks.Trail(runner, thing, Seconds);
            thing.Destroy();
            yield return Wait.Seconds(0.4);
        }
    }
}
