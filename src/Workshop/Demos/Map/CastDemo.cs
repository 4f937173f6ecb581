/*
 * Lays out one column for each id in CharactorTemplates.Ids, with a portrait and three full
 * figures in it. Build's local Add makes a holder placed by its UI rect, hangs a scaled child with
 * the renderer in it, and starts the animation. The portrait alone gets a routine, ChangeMoods,
 * which has no end of its own.
 */
namespace orvel.game;

/// <summary>
/// The whole cast side by side: from the front, from behind, and dressed for the beach. Above them their portraits go through the
/// moods.
/// </summary>
public sealed class CastDemo : Demo
{
    private static readonly string[] Moods = ["normal", "happy", "surprised", "sad", "angry"];

    public override void Build()
    {
        var canvas = new SceneObject("UI").AddComponent<Canvas>().Object;
        foreach (var (i, id) in CharactorTemplates.Ids.Index())
        {
            SkeletonRenderer Add(string folder, float y, float size, string animation)
            {
                var holder = new SceneObject(id, canvas);
                // Index 5 sits at x 0, so the first column lies at -840 and the next at -672.
                holder.GetUiRect().Place((i - 5) * 168, y, 0, 0);
                var skeleton = new SkeletonRenderer { Skeleton = folder + id.ToLowerInvariant() };
                new SceneObject("skeleton", holder) { LocalScale = new(size, size, 1) }.AddComponent(skeleton);
                skeleton.Play(animation, true);
                return skeleton;
            }

            var portrait = Add("portraits/", 310, 0.29f, "still");
            portrait.StartRoutine(ChangeMoods(portrait, id));
            Add("people/", 30, 0.95f, "Stand");
            Add("people/", -240, 0.95f, "Walk_back");
            var bather = Add("people/", -510, 0.95f, "Walk");
            // Not every skeleton need have this skin, so it is looked up first; without it the
            // bather keeps the skin he has.
            if (bather.Skins.Any(skin => skin.Name == "beach")) bather.Skin = "beach";
        }
    }

    private static IEnumerator<Wait?> ChangeMoods(SkeletonRenderer portrait, string id)
    {
        for (var i = 0; ; i++)
        {
            portrait.Skin = $"{id}_{Moods[i % Moods.Length]}";
            yield return Wait.Seconds(1);
        }
    }
}
