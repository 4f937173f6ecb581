/*
 * Lays out a dot for each ease and lets all of them run the same way over and over. The list comes
 * from reflection, so a new subclass of CustomActionEase in that assembly appears by itself.
 * MakerOf turns each type into a delegate that wraps an action in the ease, and Mover calls it
 * once, in its first frame.
 */
namespace orvel.game;

/// <summary>All eases side by side: the same way in the same time.</summary>
public sealed class EasesDemo : Demo
{
    private const int Columns = 3;
    private const float Way = 3.6f;

    private static readonly (string Name, Func<KKFiniteTimeAction, KKFiniteTimeAction> Make)[] Eases =
    [
        .. typeof(CustomActionEase).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(CustomActionEase)) && !type.IsAbstract && type != typeof(KKEaseCustom))
            .OrderBy(type => type.Name).Select(type => (type.Name["KKEase".Length..], MakerOf(type))),
    ];

    public override void Build()
    {
        for (var i = 0; i < Eases.Length; i++)
        {
            var (name, make) = Eases[i];
            var place = Place(name, -6.6f + (i % Columns * 6), 4.7f - (i / Columns * 0.78f));
            var caption = new SceneObject("caption", place) { LocalPosition = new(-1.3f, 0, 0), LocalScale = new(0.01f, 0.01f, 1) };
            caption.AddComponent(new Label { Text = name, Size = 24, Color = Color.White, Wraps = false });
            var dot = new SceneObject("dot", place) { LocalScale = new(0.4f, 0.4f, 1) };
            dot.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("effects/dot")));
            dot.AddComponent<Mover>().Make = make;
        }
    }

    /// <summary>
    /// Expects the action as the first parameter of the first public constructor. Further ones get
    /// a float, 2.5 if called "rate" and 0.3 otherwise, so they must accept one.
    /// </summary>
    private static Func<KKFiniteTimeAction, KKFiniteTimeAction> MakerOf(Type type)
    {
        var constructor = type.GetConstructors()[0];
        return action => (KKFiniteTimeAction)constructor.Invoke(
            [action, .. constructor.GetParameters().Skip(1).Select(parameter => (object)(parameter.Name == "rate" ? 2.5f : 0.3f))]);
    }

    private sealed class Mover : Component
    {
        public Func<KKFiniteTimeAction, KKFiniteTimeAction>? Make { get; set; }

        /// <summary>
        /// The last move takes no time and sets the dot back to the start. Without it each round
        /// would begin where the last ended, 3.6 further on.
        /// </summary>
        protected override void OnFirstFrame() => Object.RepeatForever(
            new KDelayTime(0.3f), Make!(new KKMoveBy(1.2f, new(Way, 0, 0))), new KDelayTime(0.5f), new KKMoveTo(0, Vector3.Zero));
    }
}
