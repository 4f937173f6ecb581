/*
 * Gives each single flight template a card and plays it there on a fresh target. Fly picks the
 * target by the template's curves, fills in the distances and the time, and only then sets it
 * going.
 */
namespace orvel.game;

/// <summary>The single flights: rewards on their way, and how windows and their parts come and go.</summary>
public sealed class WindowFlightsDemo : Demo
{
    private const float Seconds = 1.2f;
    private static readonly Vector2 Way = new(220, 100);

    public override void Build()
    {
        var names = FlightTemplates.SingleNames.ToList();
        var sheet = new DemoSheet(5, names.Count, Seconds + 0.8f);
        foreach (var name in names) sheet.Add(name, stage => Fly(stage, AssetUtility.CreateCurveTemplate(name)!));
    }

    private static void Fly(SceneObject stage, CurveTemplate flight)
    {
        var travels = flight.animY.HasKeys;
        // A flight with x keys starts at (-110, -50), half of Way before the middle; without them
        // x is 0.
        var start = new Vector2(flight.animX.HasKeys ? -Way.X / 2 : 0, -Way.Y / 2);
        flight.target = travels ? DemoSheet.Sweet(stage, "ui/icon_heart", start, 44) : DemoSheet.Box(stage);
        flight.info.distanceX = Way.X;
        flight.info.distanceY = Way.Y;
        flight.info.duration = Seconds;
        flight.isExecute = true;
        if (travels) DemoSheet.Trace(flight.target, Seconds);
    }
}
