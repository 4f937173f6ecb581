/*
 * Maps the name of each tool to an action that sets up what the tool needs, and wraps the chosen
 * action in a ToolDemo, which runs it in the first frame. The overlay and the cheats launch the
 * whole game; the others build only a canvas, a scene or a component of their own.
 */
namespace orvel.game;

/// <summary>The developer tools, each by itself.</summary>
public sealed class ToolShelf : DemoShelf
{
    private static readonly Dictionary<string, Action> Tools = new()
    {
        ["tools/overlay"] = () => BecomeDeveloper(() => { }),
        ["tools/cheats"] = () => BecomeDeveloper(CheatPanel.Show),
        ["tools/level-list"] = OpenLevelList,
        ["tools/frame-rates"] = ShowFrameRates,
        ["tools/geometry"] = ShowGeometry,
        ["tools/tables"] = ShowTables,
    };

    public override IEnumerable<string> Names => Tools.Keys;

    /// <summary>
    /// Only names from Names work; the dictionary throws on an unknown one.
    /// </summary>
    public override Demo Create(string name) => new ToolDemo(Tools[name]);

    /// <summary>
    /// Launches the game with the cheats granted for this run, and calls the given action when the
    /// launch is complete.
    /// </summary>
    private static void BecomeDeveloper(Action then)
    {
        LevelGarden.Build(Camera.Main!.Object);
        // Added before Launch, so that the event can't be raised before anyone listens.
        GameManager.Instance.LaunchComplete += then;
        VaxoCheat.Instance.GrantThisRun(true);
        GameManager.Instance.Launch();
    }

    private static void OpenLevelList()
    {
        // The scenes have to be registered before one can be loaded by name.
        GameScene.RegisterAll(World.Current);
        UI_Manager.OnInitializeLoad();
        World.Current.Scenes.Load(nameof(SceneType.QX_LevelSelect));
        SingleObject.Get<QX_ScriptObject>()!.GoToSceneLevelSelect();
    }

    private static void ShowTables()
    {
        new SceneObject("Canvas").AddComponent<Canvas>();
        new SceneObject("Speaker").AddComponent<LoadConfigInEditMode>().Object.Bubble<SpeechBubble>()!
            .Speak(0, $"The game has not started, and I know of {TaskConfig.Current.items.Count} tasks.", false, true);
    }

    private static void ShowFrameRates()
    {
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>().Object;
        // The captions start empty; the components that receive them are to write the text.
        Label Line(string name, float y) => canvas.AddCaption(name, "", 0, y, 1200, 80);
        Line("counter", 180).Object.AddComponent<FPSCounter>();
        canvas.AddComponent(new FpsTool { disPlayLabel = Line("digits", 60) });
        canvas.AddComponent(new VaxoCheatBtn { fpsText = Line("fps", -60), memText = Line("memory", -180) });
    }

    /// <summary>A square of the home's floor, as it has to be drawn.</summary>
    private static void ShowGeometry()
    {
        // The camera gets both its size and the capture tool before the canvas is laid over it.
        Camera.Main!.Size = 9;
        Camera.Main.Object.AddComponent<CaptrueTool>();
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>().Object;
        // Makes four labels, one below the other at y = 460, 404, 348 and 292, and names them by
        // number, such as length0.
        Label[] Column(string name, float x) =>
            [.. Enumerable.Range(0, 4).Select(i => canvas.AddCaption(name + i, "", x, 460 - (i * 56), 440, 52, 36))];
        var tool = new EditorTransformImage
        {
            PrimitiveTransform = new("floor") { Rotation = Ground.Rotation * Angles.FromEuler(new(90, 0, 0)) },
            TargetTransform = new("picture"),
            planeSize = 30,
            LengthInfoArr = Column("length", -700),
            pointInfoArr = Column("angle", 700),
            WholeAngle = canvas.AddCaption("turn", "", 0, -470, 600, 52, 36),
        };
        canvas.AddComponent(tool);
        // Called by hand once the tool is on the canvas and has its transforms and labels.
        tool.test();
    }
}
