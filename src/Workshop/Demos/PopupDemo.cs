/*
 * Builds a box on a canvas out of HouseStyle art, with a shade stretched behind it. Build lays out
 * the panel and its texts and buttons, while AddSwitch and AddSlider each put together a control
 * from images and then link these to the Toggle or Slider. Places are offsets within the box, and
 * what is added later is meant to lie on top.
 */
namespace orvel.game;

/// <summary>A box over the board with a title, a text, switches, a slider and buttons that can all be used.</summary>
public sealed class PopupDemo : Demo
{
    public override void Build()
    {
        var canvas = new SceneObject("UI");
        canvas.AddComponent<Canvas>();
        var shade = canvas.AddImage("shade", null);
        shade.Tint = HouseStyle.Shade;
        shade.Rect.Stretch();

        var panel = canvas.AddPanel("box", 980, 760, 0, -20);
        var box = panel.Object;
        box.AddInset("inset", 0, 45, 820, 430);
        var title = panel.AddTitle("title", "Almost there!", 860);
        box.AddText("text", "Only <color=#b3122a><b>2 jars</b></color> of jam are left on the shelf. Go on with five more moves?",
            0, 155, 720, 170, 44);
        AddSwitch(box, "music", "Music", -220);
        AddSwitch(box, "sounds", "Sounds", 190);
        AddSlider(box);

        box.AddTextButton("buttonGiveUp", ButtonLook.Blue, "Give up", -215, -265);
        box.AddTextButton("buttonPlay", ButtonLook.Green, "Play on", 215, -265);
        // Closing changes only the title, so the box stays and the click can still be seen to
        // work.
        panel.AddCloseButton().Clicked += () => title.Text = "Goodbye!";
    }

    private static void AddSwitch(SceneObject box, string name, string text, float x)
    {
        // The button and its label lie on either side of x: for -220 they are placed at -310 and
        // -150.
        var area = box.AddImage(name, HouseStyle.Art("button_round_green"), x - 90, 8, 84, 84);
        var toggle = area.Object.AddComponent<Toggle>();
        toggle.Mark = area.Object.AddImage("mark", HouseStyle.Art("glyph_check"), 0, 3, 50, 50);
        // The mark covers the middle of the button, so it must let the pointer through to the
        // toggle below.
        toggle.Mark.CatchesPointer = false;
        toggle.IsOn = name == "music";
        box.AddText(name + "Text", text, x + 70, 8, 220, 60, 46).Alignment = Alignment.MiddleLeft;
    }

    private static void AddSlider(SceneObject box)
    {
        var back = box.AddImage("volume", HouseStyle.Art("bar_back"), 0, -95, 700, 52).Object;
        var track = back.AddBox("track");
        // The margins of 8 leave a track of 684 by 36 in the bar of 700 by 52, and the fill and
        // handle move within it.
        track.GetUiRect().Stretch(8, 8, 8, 8);
        var fill = track.AddImage("fill", HouseStyle.Art("bar_fill_green")).Rect.Stretch();
        var handle = track.AddImage("handle", HouseStyle.Art("button_round"), 0, 0, 76, 76).Rect;
        var slider = back.AddComponent<Slider>();
        slider.PressedScale = 1;
        slider.Fill = fill;
        slider.Handle = handle;
        // The value is set after Fill and Handle, so that both are there to show it.
        slider.Value = 0.7f;
    }
}
