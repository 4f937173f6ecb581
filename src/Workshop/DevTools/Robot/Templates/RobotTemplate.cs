/*
 * Registers a template that builds the robot's control panel: a canvas over the screen with a
 * level label, a play button, two toggles and a speed slider. Build makes the controls first, then
 * hands them to a LevelRobot on the root. The canvas is a child of that root and is passed as
 * rootObj, so the component does not sit on the object that it is given.
 */
namespace orvel.game;

/// <summary>The robot that plays levels, with its panel in the corner of the screen. Developers read English.</summary>
public sealed class RobotTemplate : TemplateBook
{
    public const string Path = "DevTools/LevelRobot";

    private const float Width = 380;
    private const float TrackWidth = 300;

    public override void Register(TemplateSet templates) => templates.Register(Path, Build);

    private static void Build(SceneObject root)
    {
        var canvas = new SceneObject("Canvas", root);
        canvas.AddComponent(new Canvas { IsOverScreen = true, Order = UIOrder.Notices });
        var panel = canvas.AddPanel("Panel", Width, 430);
        // Half the width plus a margin of 10 gives x = -200 from the right edge, so a panel placed
        // by its middle stays clear of that edge.
        panel.Rect.AnchorAt(1, 0).Place((-Width / 2) - 10, 235, Width, 430);
        var box = panel.Object;
        var level = box.AddText("levelIdText", "", 0, 160, 300, 60, 46);
        var button = box.AddTextButton("playOrStopButton", ButtonLook.Green, "", 0, 84, 300, 90);
        var next = AddToggle(box, "autoNextLevel", "Next level", 10);
        var win = AddToggle(box, "alwayWin", "Always win", -62);

        var track = box.AddImage("sliderTimeScale", HouseStyle.Art("bar_back"), 0, -144, TrackWidth, 40);
        var handle = track.Object.AddImage("Handle", HouseStyle.Art("button_round"), 0, 0, 64, 64);
        var speed = track.Object.AddComponent<Slider>();
        speed.Handle = handle.Rect;

        // The level label and the button start with empty text. The button's own label is looked
        // up among its children, as AddTextButton returns only the button.
        root.AddComponent(new LevelRobot
        {
            rootObj = canvas,
            levelIdText = level,
            playOrStopButton = button,
            stopOrPlayText = button.Object.GetComponentInChildren<Label>(),
            autoNextLevel = next,
            alwayWin = win,
            sliderTimeScale = speed,
        });
    }

    private static Toggle AddToggle(SceneObject box, string name, string text, float y)
    {
        // Socket and caption share y to form one row. The rows at 10 and -62 are 72 apart, which
        // leaves 12 between sockets 60 high.
        var socket = box.AddImage(name, HouseStyle.Art("panel_inset"), -120, y, 60, 60);
        box.AddText(name + "Text", text, 36, y, 230, 56, 38);
        var toggle = socket.Object.AddComponent<Toggle>();
        toggle.Mark = socket.Object.AddImage("Mark", HouseStyle.Art("glyph_check"), 0, 0, 46, 46);
        toggle.Mark.Tint = Color.Hex("#4fc23a");
        return toggle;
    }
}
