/*
 * Binds two template paths to methods that build their scene objects in code. Register hands over
 * the builders, and each fills the root it is given and hangs a component on it: Cheat for the
 * overlay, CheatItemCoord for the cell numbers. Those components take their labels and boxes as
 * required members, so the widgets have to be made before them.
 */
namespace orvel.game;

/// <summary>The developers' overlay on the left edge, and the numbers on the cells of a board.</summary>
public sealed class OverlayTemplates : TemplateBook
{
    public const string Overlay = "DevTools/Cheat";
    public const string Coordinates = "Popup/CheatShowCoord";

    public override void Register(TemplateSet templates)
    {
        templates.Register(Overlay, BuildOverlay);
        templates.Register(Coordinates, BuildCoordinates);
    }

    private static void BuildOverlay(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var report = root.AddBox("report");
        report.GetUiRect().AnchorAt(0, 0.5f).Place(0, 0, 0, 0);
        var infoView = report.AddImage("infoView", Sprite.White, 190, 120, 372, 350);
        infoView.Tint = ToolParts.Night.WithAlpha(0.62f);
        // Lets presses through to what lies beneath the panel.
        infoView.CatchesPointer = false;
        var info = infoView.Object.AddToolLine("info", 0, 0, 352, 334, 18);
        info.Color = Color.White;

        var tools = root.AddBox("tools");
        tools.AddToolButton("buttonCheat", "Cheats", 0, 0, 120, 48).Clicked += Cheat.OnButtonCheatClick;
        tools.AddToolButton("buttonLevelEditor", "Editor", 0, 0, 120, 48).Clicked += Cheat.OnButtonLevelEditorClick;
        tools.AddToolButton("buttonReplay", "Replay", 0, 0, 120, 48).Clicked += static () => ReplayScene.Open();
        var next = tools.AddToolButton("buttonNextBubble", "", 0, 0, 204, 48);
        // The component writes its count into the button's own label, which is why the button is
        // made with an empty text.
        var bubbles = new TestSpeechBubble { text = next.Object.GetComponentInChildren<Label>()! };
        next.Clicked += next.Object.AddComponent(bubbles).TestBubbles;
        var stop = tools.AddToolButton("robotSwitch", "Stop robot", 0, 0, 162, 48);
        var slow = tools.AddToolButton("buttonSlowFrames", "Slow frames", 0, 0, 204, 48);
        var overlay = root.AddComponent(new Cheat
        {
            report = report,
            infoView = infoView.Object,
            info = info,
            tools = tools,
            robotSwitch = stop.Object,
        });
        // These two handlers belong to the Cheat instance, so they can be hooked up only after it
        // has been made.
        stop.Clicked += overlay.OnRobotSwitchClick;
        slow.Clicked += overlay.OnSlowFramesClick;
    }

    private static void BuildCoordinates(SceneObject root)
    {
        root.AddComponent(new Canvas { IsInWorld = true });
        var rect = root.GetUiRect().Place(0, 0, 0, 0);
        // At this scale 100 units of the canvas are one unit of the world, so the label of 96 by
        // 70 covers 0.96 by 0.7.
        root.LocalScale = new(0.01f, 0.01f, 1);
        // CheatItemCoord.Init copies this label for the cells and then hides it.
        var label = root.AddCaption("prototype", "", 0, 0, 96, 70, 26);
        label.CatchesPointer = false;
        root.AddComponent(new CheatItemCoord { root = rect, prototype = label });
    }
}
