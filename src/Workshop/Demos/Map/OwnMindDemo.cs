/*
 * Builds a figure with its walker, AI and user input on one root, and three points where it has
 * something to do. Each point has a short Timeline whose one item, Does, plays an animation on the
 * figure, and a flower that takes clicks. BuildFigure returns root and points for callers that
 * need them; Build lets them go.
 */
namespace orvel.game;

/// <summary>A figure that belongs to no map goes from point to point by itself. Click a flower to send it there.</summary>
public sealed class OwnMindDemo : Demo
{
    public override float ViewSize => 4;

    public override Color Background => Color.Hex("#86c84c");

    public static (SceneObject Figure, CutscenePoint[] Points) BuildFigure()
    {
        var root = new SceneObject("Barnaby");
        var walker = root.AddComponent(new Walker { Speed = 1.7f });
        var body = new SceneObject("Figure", root)
            .AddComponent(new SkeletonRenderer { Skeleton = "people/c3" });
        var figure = root.AddComponent(new Figure { Skeleton = body, Walker = walker });
        root.AddComponent(new CharacterMovement { figure = figure });
        root.AddComponent<BehaviourManager>();
        root.AddComponent<CharacterAI>();
        var input = root.AddComponent<CharacterUserInput>();
        // The points come last, as AddPoint uses the body, the figure and the input made above.
        return (root, [AddPoint(-3, 1, "Water"), AddPoint(1, -3, "Dig"), AddPoint(0.5f, 0.5f, "Read")]);

        CutscenePoint AddPoint(float x, float z, string does)
        {
            var spot = new SceneObject(does) { Position = Ground.At(x, z) };
            // The scene lasts as long as its animation, so the word in does must name one that
            // people/c3 has; it also names the spot.
            var scene = new SceneObject("Scene", spot).AddComponent(new Timeline { Duration = body.Duration(does) });
            new SceneObject("Item", scene.Object).AddComponent(new Does(figure, does));
            var flower = new SceneObject("Flower", spot) { LocalPosition = Ground.At(0, -0.9f) };
            flower.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("home/outside/tulips")));
            flower.AddComponent(new CircleCollider { Radius = 0.8f, TakesPointer = true });
            // The collider is on the flower, but the click reports the spot, which is the object
            // that holds the CutscenePoint.
            EventTriggerListener.Get(flower).onClick += _ => input.OnInteractableClick(spot);
            return spot.AddComponent(new CutscenePoint { Cutscenes = [scene], Facing = 180 });
        }
    }

    public override void Build() => BuildFigure();

    private sealed class Does(Figure figure, string animation) : TimelineItem
    {
        public override void Trigger() => figure.Play(animation);
    }
}
