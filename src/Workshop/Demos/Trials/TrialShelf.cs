/*
 * Maps each trial's name to an action that builds its scene, and hands that action to a ToolDemo
 * when the name is asked for. The objects are made when the action runs, so every run gets its
 * own. Short scenes stand in the table and longer ones in the Show methods. Both put their pieces
 * together with small helpers, which return the object so that calls can be chained.
 */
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
        ["trials/curves"] = ShowCurves,
        ["trials/flights"] = ShowFlights,
        ["trials/click"] =
            () => Mark("icon_heart", 0)
                .AddComponent(new CircleCollider { TakesPointer = true }).Object.AddComponent<TestMouseEvent>(),
        ["trials/timers"] = () => Hint("Read the log.").AddComponent<TestSerializable>(),
        ["trials/button"] = ShowButton,
        ["trials/arabic"] =
            () => Enlarged(NewCanvas().AddBox("Menu", 0, 0, 340, 110), 4)
                .AddComponent(new oldGUI { textFieldString = "صباح الخير" }),
        ["trials/lift"] =
            () => Mark("icon_star", 0)
                .AddComponent(new AnimationTest { aniCurve = Curve.From(-1, 1, 4, Ease.OutBack), distance = 3 }),
        ["trials/skeletonInInterface"] =
            () => Figure("obstacles/waffle", "", NewCanvas().AddBox("Holder", 650, 0)).AddComponent<SkeletonAnimationTest>(),
        ["trials/skins"] =
            () => Figure("pieces/special", "brick0_heng", Hint("Q and W change the skin.").Parent)
                .AddComponent<NewBehaviourScript>(),
        ["trials/shapes"] = () => Figure("pieces/special", "bomb_cross").AddComponent<Test>(),
        ["trials/umbrella"] =
            () => Figure("obstacles/umbrella", "umbrella_4").AddComponent(new UmbrellaTest { slots = ["knob"] }),
        ["trials/panel"] = ShowPanel,
    };

    public override IEnumerable<string> Names => Trials.Keys;

    /// <summary>
    /// An unknown name throws here, before there is a demo.
    /// </summary>
    public override Demo Create(string name) => new ToolDemo(Trials[name]);

    /// <summary>
    /// Hangs three flights side by side under one holder, each with a star as its child, and starts
    /// them together.
    /// </summary>
    private static void ShowCurves()
    {
        var holder = new SceneObject("Flights").AddComponent<CurveTemplateTest>();
        foreach (var (i, name) in ((string[])["PropFly1", "PropFly2", "Heart_flying"]).Index())
        {
            var flight = AssetUtility.CreateCurveTemplate(name)!;
            flight.Object.SetParent(holder.Object, false);
            // The three stand at x = -6, -2 and 2, which is 4 apart, like the distanceX given
            // below.
            flight.Object.LocalPosition = new((i * 4) - 6, -3, 0);
            flight.info.distanceX = 4;
            flight.info.distanceY = 5;
            flight.info.duration = 2;
            Mark("icon_star", 0).SetParent(flight.Object, false);
        }

        // The acts are read only when the half second is over, and not while the flights are still
        // being put together.
        holder.After(0.5, () => holder.acts.ToList().ForEach(flight => flight.isExecute = true));
    }

    /// <summary>
    /// Plays once at the start and again at each click, with the same trial object.
    /// </summary>
    private static void ShowFlights()
    {
        var trial = new CurveTaget { perfabs = Mark("icon_star", 0), holder = new("holder"), tar = Mark("icon_heart", 5) };
        // The heart goes from (5, 0) to (5, 3), as Mark sets only x.
        trial.tar.LocalPosition += new Vector3(0, 3, 0);
        NewCanvas().AddComponent(trial).Object.AddToolButton("Play", "Play", 0, -440, 240).Clicked += trial.Play;
        trial.Play();
    }

    /// <summary>
    /// Joins the button to the trial by hand: the trial sits on the button's object, whose name it
    /// logs, and looks for the skeleton from obj when it is clicked.
    /// </summary>
    private static void ShowButton()
    {
        var trial = new TestUIButton { obj = Figure("obstacles/umbrella", "umbrella_4"), animation = "click" };
        var button = NewCanvas().AddToolButton("Play", "Play", 0, -440, 240);
        button.Object.AddComponent(trial);
        button.Clicked += trial.OnClick;
    }

    private static void ShowPanel()
    {
        var root = NewCanvas().AddPanel("Panel", 600, 400).Object;
        var tell = root.AddToolButton("Button", "Log", -120, -80, 200);
        var forget = root.AddToolButton("Button1", "Forget", 120, -80, 200);
        var panel = new PanelTest1SAComponent
        {
            Image = root.GetUiRect(), Button = tell.GetComponent<Image>(), Button1 = forget.Object.GetUiRect(),
            Text = root.AddText("Text", "A panel", 0, 60, 400, 60, 44), ChildPanel = root.AddBox("ChildPanel"),
        };
        root.AddComponent(panel);
        // The text is looked up at each click. Forget drops the panel's references but leaves the
        // objects, so after it the log says "forgotten".
        tell.Clicked += () => PanelTest1SAComponent.ShowLog(panel.Text?.Text ?? "forgotten");
        forget.Clicked += panel.ClearUIComponents;
    }

    /// <summary>
    /// The scale of 2 is set on the figure's own object, so it multiplies with that of a parent.
    /// </summary>
    private static SceneObject Figure(string skeleton, string skin, SceneObject? parent = null) =>
        Enlarged(
            new SceneObject("figure", parent).AddComponent(new SkeletonRenderer { Skeleton = skeleton, Skin = skin }).Object, 2);

    private static SceneObject Enlarged(SceneObject thing, float scale)
    {
        thing.LocalScale = new(scale, scale, 1);
        return thing;
    }

    private static SceneObject NewCanvas() => new SceneObject("Canvas").AddComponent<Canvas>().Object;

    /// <summary>
    /// Size makes each picture one unit square whatever its own measures, so the marks stay alike
    /// and x alone sets them apart.
    /// </summary>
    private static SceneObject Mark(string art, float x) =>
        new SceneObject(art)
        {
            LocalPosition = new(x, 0, 0),
        }.AddComponent(new SpriteRenderer(HouseStyle.Art(art)) { Size = Vector2.One }).Object;

    /// <summary>
    /// Each call makes a new canvas. It returns the caption's object, which then carries the
    /// trial's component; the skins trial climbs to its parent to hang a figure there.
    /// </summary>
    private static SceneObject Hint(string text) => NewCanvas().AddCaption("Hint", text, 0, 470, 1600, 70).Object;
}
