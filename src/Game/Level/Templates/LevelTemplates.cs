/*
 * Registers builders for the effects that appear over the board, each under the path by which it
 * is asked for. Register only hands over lambdas and methods; sprites, skeletons and particles are
 * created when a builder runs on its root object. Fixed effects are described in place, while the
 * flying number and the combo have methods of their own.
 */
namespace orvel.game;

/// <summary>
/// What appears over the level now and then: announcements, arrows of falling directions, and arrivals at the counters.
/// </summary>
public sealed class LevelTemplates : TemplateBook
{
    /// <summary>The word is drawn in canvas units, the board counts cells.</summary>
    private const float WordScale = 0.01f;

    /// <summary>
    /// Shared by the arrow and both parts of the combo, so that they lie on one sorting layer and
    /// only Order decides between cloud and word.
    /// </summary>
    private const string Above = GridDisplayData.AboveGrid_SortingLayer;

    /// <summary>
    /// These arrivals share one particle effect and differ in colour alone, so another counter
    /// needs only another row.
    /// </summary>
    private static readonly (string Path, string Color)[] Arrivals =
    [
        ("Effects/Particle/number/arrived_number", "#9fdcff"), ("Effects/Particle/Gold/Gold_arrived", "#ffd23e"),
        ("Effects/Particle/progressUI/progress_hua", "#ff7cc0"),
    ];

    public override void Register(TemplateSet templates)
    {
        templates.Register("Level/Grid/SpineCombo", BuildCombo);
        templates.Register("Level/Grid/arrow_down", root => root.AddComponent(
            new SpriteRenderer(AssetStore.Current.Sprite("level/arrow_down")) { SortingLayer = Above }));
        foreach (var (path, color) in Arrivals) templates.Register(path, root => AddParticles(root, "effects/arrive", color));
        templates.Register("Effects/Particle/target/arrived_target", root => AddParticles(root, "level/landed", "#ffffff"));
        templates.Register(
            "Effects/Particle/item_highlight/item_highlight", root => AddParticles(root, "level/highlight", "#ffffff"));
        // Both paths get the same builder, so a change to it shows in both.
        templates.Register("Effects/Particle/number/fly_number", BuildFlyingNumber);
        templates.Register("Effects/Particle/number/+5", BuildFlyingNumber);
        templates.Register("Effects/Spine/number", static root =>
            root.AddComponent(new SkeletonRenderer { Skeleton = "level/digits", FirstAnimation = "5", FirstLoops = false }));
        // Each value of the enum gets a template, and its name serves as both the end of the path
        // and the skin. A new value therefore needs a skin of exactly that name in level/progress.
        foreach (var kind in Enum.GetValues<LevelProgressIconType>())
        {
            templates.Register("LevelProgress/" + kind, root => root.AddComponent(
                new SkeletonRenderer { Skeleton = "level/progress", Skin = kind.ToString(), FirstAnimation = "still" }));
        }
    }

    private static void AddParticles(SceneObject root, string effect, string color) =>
        root.AddComponent(new ParticleSystem { Effect = effect, StartColor = Color.Hex(color) });

    /// <summary>The moves that fly to their counter. The text is set when they start.</summary>
    private static void BuildFlyingNumber(SceneObject root)
    {
        AddParticles(root, "board/glimmer", "#fff3a0");
        root.AddHeadline("number", "+5", 0, 0, 240, 130, 120).Object.LocalScale = new(WordScale, WordScale, 1);
    }

    /// <summary>
    /// The cloud is animated and the rider follows its bone "word" in place and size. The text
    /// hangs under the rider with its own scale, so the bone's size multiplies WordScale instead of
    /// replacing it: a box 500 wide becomes 5 cells at bone size 1.
    /// </summary>
    private static void BuildCombo(SceneObject root)
    {
        var cloud = new SceneObject("cloud", root).AddComponent(
            new SkeletonRenderer { Skeleton = "level/combo", SortingLayer = Above, Order = 200 });
        var rider = new SceneObject("rider", root);
        rider.AddComponent(new BoneFollower { Skeleton = cloud, Bone = "word", FollowsSize = true });
        var word = rider.AddHeadline("word", "", 0, 0, 500, 130, 104);
        word.Object.LocalScale = new(WordScale, WordScale, 1);
        word.SortingLayer = Above;
        // One above the cloud's 200, or the word could vanish behind it.
        word.Order = 201;
        root.AddComponent(new ComboAnim { wordSpine = cloud, wordText = word });
    }
}
