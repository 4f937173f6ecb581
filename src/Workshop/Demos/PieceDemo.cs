/*
 * Puts seven sweets in a row, each with a skeleton, a particle burst in its own colour and an
 * endless routine. Live takes the sweet through its animations with fixed waits and moves it by
 * hand during the fall. The burst is not started by Live: it plays whenever the skeleton reports
 * an event through Happened.
 */
namespace orvel.game;

/// <summary>The seven sweets: they appear, breathe, get squashed, fall, land and burst in their colour.</summary>
public sealed class PieceDemo : Demo
{
    private static readonly (string Skin, string Color)[] Sweets =
    [
        ("red", "#ff5b50"), ("blue", "#4aa6ff"), ("green", "#6fd84f"), ("yellow", "#ffd23e"),
        ("purple", "#bd74ff"), ("brown", "#cf8a50"), ("pink", "#ff94cf"),
    ];

    public override float ViewSize => 2.4f;

    public override void Build()
    {
        for (var i = 0; i < Sweets.Length; i++)
        {
            var (skin, color) = Sweets[i];
            // The fourth sweet is in the middle, and the row runs from -3.42 to 3.42.
            var place = Place(skin, (i - 3) * 1.14f, 0);
            place.LocalScale = new(0.61f, 0.61f, 1);
            var skeleton = place.AddComponent(new SkeletonRenderer { Skeleton = "pieces/sweets", Skin = skin });
            var burst = new SceneObject("burst", place).AddComponent(
                new ParticleSystem { Effect = "pieces/burst", StartColor = Color.Hex(color), PlaysAtOnce = false, Order = 1 });
            skeleton.Happened += (_, _) => burst.Play();
            // Each sweet starts a tenth of a second after its left neighbour, so the row moves as
            // a wave.
            skeleton.StartRoutine(Live(skeleton, i * 0.1));
        }
    }

    private static IEnumerator<Wait?> Live(SkeletonRenderer sweet, double delay)
    {
        // Keeps the sweet unseen during its delay; the loop then turns it white in each round.
        sweet.Tint = Color.Clear;
        yield return Wait.Seconds(delay);
        while (true)
        {
            sweet.Tint = Color.White;
            sweet.Play("appear");
            sweet.Queue("squash", pause: 0.2f);
            yield return Wait.Seconds(1.5);

            sweet.Play("fall");
            // A small hop: with a speed of 4.5 and a pull of 20 it rises to about 0.5 and is back
            // after some 0.45 seconds. The clock's delta keeps this nearly the same at any frame
            // rate.
            for (var (height, speed) = (0f, 4.5f); height >= 0; speed -= 20 * sweet.World.Clock.Delta)
            {
                height += speed * sweet.World.Clock.Delta;
                // The last step can end below the floor, so the height is cut off at 0 and the
                // sweet lands just where it started.
                sweet.Object.LocalPosition = sweet.Object.LocalPosition with { Y = Math.Max(0, height) };
                yield return null;
            }

            sweet.Play("land");
            yield return Wait.Seconds(0.8);
            sweet.Play("burst");
            yield return Wait.Seconds(1.2);
        }
    }
}
