/*
 * Gives each curve name a cell on a DemoSheet; the cell's callback makes a sweet, sends it along
 * that curve and traces it.
 */
namespace orvel.game;

/// <summary>All shared flights of the board at once.</summary>
public sealed class SharedFlightsDemo : Demo
{
    private const float Seconds = 1.4f;
    private static readonly Vector2 Way = new(190, 120);
    private static readonly string[] Colors = ["red", "blue", "green", "yellow", "purple", "brown", "pink"];

    public override void Build()
    {
        var manager = new SceneObject("curves").AddComponent<AnimCurveManager>();
        var sheet = new DemoSheet(6, AnimCurveManager.CurveNames.Count, Seconds + 0.8f);
        foreach (var (i, name) in AnimCurveManager.CurveNames.Index())
        {
            sheet.Add(name, stage =>
            {
                // Starting half the way back centres the flight on the stage: from (-95, -60) by
                // (190, 120) to (95, 60).
                var sweet = DemoSheet.Sweet(stage, "pieces/" + Colors[i % Colors.Length], -Way / 2, 44);
                manager.CurveFlyTo(new AnimCurveInfo(sweet, Way.X, Way.Y, 1, 1, Seconds), name);
                DemoSheet.Trace(sweet, Seconds);
            });
        }
    }
}
