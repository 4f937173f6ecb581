/*
 * Gives the demos their common marks. Add draws the two ends and the name, Sweet makes the piece
 * that flies, and Trail runs LeaveCopies as a routine of the owner. The orders belong together:
 * the sweet is drawn at 2 and its copies at 1, so the trail stays beneath it.
 */
namespace orvel.game;

/// <summary>What the demos of flights draw round them: start, end, name, and a trail of pale copies.</summary>
internal static class FlightMarks
{
    private const int Copies = 20;

    /// <summary>
    /// The way is counted from the place itself. The start is drawn half clear and the end in full,
    /// so the direction can be seen.
    /// </summary>
    public static void Add(SceneObject place, string name, Vector2 way)
    {
        Dot(place, Vector2.Zero, 0.5f);
        Dot(place, way, 1);
        var caption = new SceneObject("caption", place) { LocalPosition = new(0.9f, -0.42f, 0), LocalScale = new(0.01f, 0.01f, 1) };
        caption.AddComponent(new Label { Text = name, Size = 22, Color = Color.White, Wraps = false });
    }

    public static SceneObject Sweet(SceneObject place, string sprite)
    {
        var sweet = new SceneObject("sweet", place) { LocalScale = new(0.3f, 0.3f, 1) };
        sweet.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(sprite)) { Order = 2 });
        return sweet;
    }

    /// <summary>Leaves copies behind for so many seconds and clears them away afterwards.</summary>
    public static Routine Trail(Component owner, SceneObject sweet, float seconds) => owner.StartRoutine(LeaveCopies(sweet, seconds));

    private static IEnumerator<Wait?> LeaveCopies(SceneObject sweet, float seconds)
    {
        var left = new List<SceneObject>();
        for (var i = 0; i < Copies; i++)
        {
            // The sweet may be gone before the time is up. The loop then adds no copies but keeps
            // waiting, so the trail is cleared at the same moment either way.
            if (sweet.Exists())
            {
                var copy = sweet.Copy(sweet.Parent);
                var renderer = copy.GetComponent<SpriteRenderer>()!;
                renderer.Tint = Color.White.WithAlpha(0.35f);
                renderer.Order = 1;
                left.Add(copy);
            }

            // Spreads the 20 copies evenly: over 1.2 seconds one is left every 0.06 seconds.
            yield return Wait.Seconds(seconds / Copies);
        }

        yield return Wait.Seconds(0.5);
        foreach (var copy in left) copy.Destroy();
    }

    private static void Dot(SceneObject place, Vector2 at, float alpha)
    {
        var dot = new SceneObject("mark", place) { LocalPosition = new(at.X, at.Y, 0), LocalScale = new(0.35f, 0.35f, 1) };
        dot.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("effects/ring")) { Tint = Color.White.WithAlpha(alpha) });
    }
}
