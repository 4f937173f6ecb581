/*
 * Places a counter and three stars, and gives each star a ribbon, glitter and an endless Fly
 * routine. The routine waits, moves the star along the curves of "toBar", hides it at the goal,
 * plays the arrival and squashes the counter, then puts the star back. The counter and its arrival
 * effect are shared by all three routines.
 */
namespace orvel.game;

/// <summary>Stars fly to a counter with a ribbon and glitter behind them, and are received with a flash and a squash.</summary>
public sealed class TrailDemo : Demo
{
    private static readonly Vector2 Goal = new(5.4f, 3.6f);

    public override void Build()
    {
        var counter = Place("counter", Goal.X, Goal.Y);
        counter.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("ui/icon_star")));
        var arrival = new SceneObject("arrival", counter).AddComponent(
            new ParticleSystem { Effect = "effects/arrive", PlaysAtOnce = false, Order = 2 });
        for (var i = 0; i < 3; i++)
        {
            var star = Place("star", -5 + (i * 2), -3);
            star.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("ui/icon_star")) { Order = 1 });
            star.AddComponent(new TrailRenderer
            {
                Sprite = "effects/ribbon",
                Life = 0.35f,
                Width = 0.8f,
                ColorOverLength = new((0, Color.Hex("#fff0a0e0")), (0.3f, Color.Hex("#ffc04dc0")), (1, Color.Hex("#ff7a3d00"))),
            });
            // As a child of the star the glitter travels with it. It also runs the star's routine.
            var glitter = new SceneObject("glitter", star).AddComponent(
                new ParticleSystem { Effect = "effects/glitter", Emits = false });
            // The delays are 0.3, 0.48 and 0.66 seconds, so the stars leave one after the other.
            glitter.StartRoutine(Fly(star, glitter, arrival, 0.3 + (i * 0.18)));
        }
    }

    private static IEnumerator<Wait?> Fly(SceneObject star, ParticleSystem glitter, ParticleSystem arrival, double delay)
    {
        var way = AssetStore.Current.Curves("toBar");
        var start = new Vector2(star.LocalPosition.X, star.LocalPosition.Y);
        var trail = star.GetComponent<TrailRenderer>()!;
        while (true)
        {
            yield return Wait.Seconds(delay);
            glitter.Emits = trail.Emits = true;
            // Time is a share of the flight, not seconds: dividing by 0.8 makes it reach 1 after
            // 0.8 seconds.
            for (var time = 0f; time < 1; time += star.World.Clock.Delta / 0.8f)
            {
                // The vectors are multiplied part by part, so x and y each follow a curve of their
                // own and the path can bend.
                var place = start + ((Goal - start) * new Vector2(way["x"].At(time), way["y"].At(time)));
                star.LocalPosition = new(place, 0);
                star.LocalScale = new(way["scaleX"].At(time), way["scaleY"].At(time), 1);
                yield return null;
            }

            glitter.Emits = trail.Emits = false;
            // Hides the star by its size alone; it stays active, and so does the glitter that runs
            // this routine.
            star.LocalScale = Vector3.Zero;
            arrival.Play();
            arrival.Object.Parent!.LocalScale = new(1.25f, 0.8f, 1);
            yield return Wait.Seconds(0.07);
            arrival.Object.Parent!.LocalScale = new(0.94f, 1.1f, 1);
            yield return Wait.Seconds(0.07);
            arrival.Object.Parent!.LocalScale = Vector3.One;
            // Takes off the delay that opens the next round, so the rounds of all stars have the
            // same pauses and their spacing is kept.
            yield return Wait.Seconds(1.6 - delay);
            star.LocalPosition = new(start, 0);
            star.LocalScale = Vector3.One;
            // Drops what is left of the ribbon, so that none of it joins the goal to the start.
            trail.Clear();
        }
    }
}
