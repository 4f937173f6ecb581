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
        infoView.CatchesPointer = false;
        var info = infoView.Object.AddToolLine("info", 0, 0, 352, 334, 18);
        info.Color = Color.White;

        report.AddToolButton("buttonCheat", "Cheats", 64, -84, 120, 48).Clicked += Cheat.OnButtonCheatClick;
        report.AddToolButton("buttonLevelEditor", "Editor", 190, -84, 120, 48).Clicked += Cheat.OnButtonLevelEditorClick;
        report.AddToolButton("buttonReplay", "Replay", 316, -84, 120, 48).Clicked += static () => ReplayScene.Open();
        var next = report.AddToolButton("buttonNextBubble", "", 106, -138, 204, 48);
        next.Clicked += (next.Object.AddComponent(
            new TestSpeechBubble { text = next.Object.GetComponentInChildren<Label>()! })).TestBubbles;
        var slowFrames = report.AddToolButton("buttonSlowFrames", "Slow frames", 106, -192, 204, 48);
        slowFrames.Clicked += static () => SlowFrames.Current.Toggle();
        var stop = report.AddToolButton("robotSwitch", "Stop robot", 295, -138, 162, 48);
        var overlay =
            root.AddComponent(new Cheat { report = report, infoView = infoView.Object, info = info, robotSwitch = stop.Object });
        stop.Clicked += overlay.OnRobotSwitchClick;
    }

    private static void BuildCoordinates(SceneObject root)
    {
        root.AddComponent(new Canvas { IsInWorld = true });
        var rect = root.GetUiRect().Place(0, 0, 0, 0);
        root.LocalScale = new(0.01f, 0.01f, 1);
        var label = root.AddCaption("prototype", "", 0, 0, 96, 70, 26);
        label.CatchesPointer = false;
        root.AddComponent(new CheatItemCoord { root = rect, prototype = label });
    }
}
