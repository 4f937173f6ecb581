/*
 * Lays out looping skeleton animations of the two races side by side. Build places the track, the
 * balloon and two level pieces, and Show hangs a skeleton from "events/" under each and starts it.
 * The track carries several skeletons, kept apart by their order.
 */
namespace orvel.game;

/// <summary>The toy cars' track and the balloon, and what marks a counted piece in a level.</summary>
public sealed class RacesOnTheMapDemo : Demo
{
    public override Color Background => Color.Hex("#86c84c");

    public override void Build()
    {
        var track = Place("Track", -3.5f, 0);
        Show(track, "toyCar/ring", "still", 0);
        // Counts from 1 because the number is also the name of the car's skin. The growing advance
        // spreads the cars over the lap: car 1 starts 0.5 in, car 3 1.5.
        for (var car = 1; car <= ToyCarRacingActivityUserModel.Cars; car++)
        {
            Show(track, "toyCar/lap", "2_xunhuan", 1, $"{car}").Advance(car * 0.5f);
        }

        Show(track, "toyCar/podium", "still", 2);
        Show(Place("Balloon", 3.5f, -3), "balloon/balloon", "leisure", 0);
        Show(Place("Sweet", -5, -3.5f), "toyCar/pickUp", "strike", 0);
        Show(Place("Special", -2, -3.5f), "balloon/lift", "strike", 0);
    }

    private static SkeletonRenderer Show(SceneObject parent, string skeleton, string animation, int order, string skin = "")
    {
        var shown = new SceneObject(skeleton, parent)
            .AddComponent(new SkeletonRenderer { Skeleton = "events/" + skeleton, Order = order, Skin = skin });
        shown.Play(animation, true);
        return shown;
    }
}
