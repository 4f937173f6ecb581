/*
 * Shows every curve named in AnimCurveManager.CurveNames in a grid, each replayed without end. One
 * manager runs all the coroutines, and each round of Repeat sends a new sweet along its curve,
 * then waits for the trail and a short pause.
 */
namespace orvel.game;

/// <summary>All shared flights of the board at once. Pale sweets stay behind every twentieth of the way, to show pace and bend.</summary>
public sealed class SharedFlightsDemo : Demo
{
    private const int Columns = 6;
    private const float Seconds = 1.4f;
    private static readonly string[] Skins = ["red", "blue", "green", "yellow", "purple", "brown", "pink"];

    public override void Build()
    {
        var manager = new SceneObject("curves").AddComponent<AnimCurveManager>();
        for (var i = 0; i < AnimCurveManager.CurveNames.Count; i++)
        {
            var name = AnimCurveManager.CurveNames[i];
            // Integer division gives the row: with 6 columns, i = 7 is column 1, row 1, so the
            // place is at (-5.6, 0.7).
            var place = Place(name, -8.6f + (i % Columns * 3), 3.1f - (i / Columns * 2.4f));
            FlightMarks.Add(place, name, new(1.8f, 1.5f));
            manager.StartRoutine(Repeat(manager, place, name, "pieces/" + Skins[i % Skins.Length]));
        }
    }

    private static IEnumerator<Wait?> Repeat(AnimCurveManager manager, SceneObject place, string name, string sprite)
    {
        yield return null;
        while (true)
        {
            var sweet = FlightMarks.Sweet(place, sprite);
            var info = new AnimCurveInfo(sweet, 1.8f, 1.5f, 0.3f, 0.3f, Seconds);
            // The sweet is destroyed when its flight ends, so each round has to make another.
            info.endCallBack = () => sweet.Destroy();
            manager.CurveFlyTo(info, name);
            yield return FlightMarks.Trail(manager, sweet, Seconds);
            yield return Wait.Seconds(0.6);
        }
    }
}
