namespace orvel.game;

/// <summary>Small scenes for trying one mechanism by hand.</summary>
public sealed class TrialShelf : DemoShelf
{
    private static readonly Dictionary<string, Action> Trials = new()
    {
        ["trials/bezier"] = () => Hint("Click to fly there. S moves the start to the pointer.").AddComponent(new BesizePathTest
        {
            startTF = Mark("icon_heart", -5), endTF = Mark("icon_heart", 5), targetTF = Mark("icon_star", -5),
            middleTF = Mark("glyph_check", -2), middleTF2 = Mark("glyph_check", 2), twoController = true,
        }),
        ["trials/trail"] = () => Hint("Click to fly there.").AddComponent(new TrailTest
        {
            trail = Mark("icon_star", 0).AddComponent(new TrailRenderer { Sprite = "effects/ribbon" }).Object,
            controllerPoint = Mark("glyph_check", 3),
        }),
        ["trials/floor"] = () => Hint("A lays the floor, B paints it.").AddComponent(
            new testFloorAnim { FloorBlock = Mark("icon_star", -2).GetComponent<SpriteRenderer>()!, RowNum = 3, LineNum = 4 }),
        ["trials/skeleton"] = () => new SceneObject("piece") { LocalPosition = new(6.5f, 0, 0), LocalScale = new(2, 2, 1) }
            .AddComponent(new SkeletonRenderer { Skeleton = "obstacles/waffle" }).Object.AddComponent<SkeletonAnimationTest>(),
        ["trials/life"] = () => Mark("icon_heart", 0).AddComponent<LifeCycleTest>(),
        ["trials/turn"] = () => Mark("icon_star", 0).RunAction(new KKRotateToTest(3, 0, 0, 350)),
    };

    public override IEnumerable<string> Names => Trials.Keys;

    public override Demo Create(string name) => new ToolDemo(Trials[name]);

    private static SceneObject Mark(string art, float x) =>
        new SceneObject(art) { LocalPosition = new(x, 0, 0) }.AddComponent(new SpriteRenderer(HouseStyle.Art(art)) { Size = Vector2.One }).Object;

    private static SceneObject Hint(string text) =>
        new SceneObject("Canvas").AddComponent<Canvas>().Object.AddCaption("Hint", text, 0, 470, 1600, 70).Object;
}
