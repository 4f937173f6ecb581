/*
 * Builds a whole dialog in one pass and leaves its parts to run themselves. Build sets up the
 * canvas, the shade and the box, then AddSwitch, AddSlider and AddButton each hang one control on
 * that box at the given place. The switches and the slider get their behaviour from the Toggle and
 * Slider components, and only the close button is given a handler here.
 */
namespace orvel.game;

/// <summary>A box over the board with a title, a text, switches, a slider and buttons that can all be used.</summary>
public sealed class PopupDemo : Demo
{
    private static readonly TextShadow SoftShadow = new(Color.Hex("#3a1046").WithAlpha(0.45f), new(0, -5));

    public override void Build()
    {
        var canvas = new SceneObject("UI");
        canvas.AddComponent<Canvas>();
        // No sprite is given, so the look comes from the tint alone, stretched over the canvas.
        var shade = canvas.AddImage("shade", null);
        shade.Tint = Color.Hex("#0b1f2c").WithAlpha(0.55f);
        shade.Rect.Stretch();

        var art = AssetStore.Current;
        var box = canvas.AddImage("box", art.Sprite("ui/panel"), 0, -20, 980, 760).Object;
        box.AddImage("inset", art.Sprite("ui/panel_inset"), 0, 45, 820, 430);
        // SetNativeSize takes both measures from the sprite, which is why the height may be passed
        // as 0. The width has to be set after it, or it would be overwritten.
        box.AddImage("ribbon", art.Sprite("ui/ribbon"), 0, 350, 860, 0).SetNativeSize().Rect.Width = 860;
        var title = box.AddLabel("title", "Almost there!", 0, 358, 620, 120, 78);
        title.Fits = true;
        title.Weight = 15;
        title.Color = Color.Hex("#fff6df");
        title.Outline = new(Color.Hex("#431175"));
        title.Shadow = new(Color.Hex("#2b0a50"), new(0, -5));

        var text = box.AddLabel("text", "Only <color=#b3122a><b>2 jars</b></color> of jam are left on the shelf. Go on with five more moves?", 0, 155, 720, 170, 44);
        text.Weight = 12;

        AddSwitch(box, "music", "Music", -220);
        AddSwitch(box, "sounds", "Sounds", 190);
        AddSlider(box);

        AddButton(box, "buttonGiveUp", "ui/button_blue", "Give up", "#0b3577", -215, -265, 380);
        AddButton(box, "buttonPlay", "ui/button_green", "Play on", "#0f5a1e", 215, -265, 380);
        var close = box.AddButton("buttonClose", art.Sprite("ui/button_close"), 445, 330);
        // Only the title changes; the box stays where it is.
        close.Clicked += () => title.Text = "Goodbye!";
    }

    /// <summary>
    /// Sets just the width, so the height stays as the button got it from AddButton. The label is
    /// 70 narrower than the button: 380 leaves 310 for the text.
    /// </summary>
    private static void AddButton(SceneObject box, string name, string sprite, string text, string rim, float x, float y, float width)
    {
        var button = box.AddButton(name, AssetStore.Current.Sprite(sprite), x, y);
        button.Object.GetUiRect().Width = width;
        var label = button.Object.AddLabel("label", text, 0, 6, width - 70, 90, 62);
        label.Fits = true;
        label.Weight = 14;
        label.Color = Color.White;
        label.Outline = new(Color.Hex(rim), 5);
        label.Shadow = SoftShadow;
    }

    /// <summary>
    /// The x is a point between box and text, not the middle of either: -220 puts the box at -310
    /// and the text at -150.
    /// </summary>
    private static void AddSwitch(SceneObject box, string name, string text, float x)
    {
        var art = AssetStore.Current;
        var area = box.AddImage(name, art.Sprite("ui/button_round_green"), x - 90, 8, 84, 84);
        var toggle = area.Object.AddComponent<Toggle>();
        toggle.Mark = area.Object.AddImage("mark", art.Sprite("ui/glyph_check"), 0, 3, 50, 50);
        // The mark lies on top of the area that carries the Toggle, so it has to let the pointer
        // through.
        toggle.Mark.CatchesPointer = false;
        // The name decides the starting state: renaming "music" would make both switches start
        // off.
        toggle.IsOn = name == "music";
        box.AddLabel(name + "Text", text, x + 70, 8, 220, 60, 46).Alignment = Alignment.MiddleLeft;
    }

    /// <summary>
    /// The fill and the handle are children of a track 8 units inside the bar, so they are laid out
    /// against the track and not the full bar. The value is set last, when the slider already knows
    /// both parts.
    /// </summary>
    private static void AddSlider(SceneObject box)
    {
        var art = AssetStore.Current;
        var back = box.AddImage("volume", art.Sprite("ui/bar_back"), 0, -95, 700, 52).Object;
        var track = back.AddBox("track");
        track.GetUiRect().Stretch(8, 8, 8, 8);
        var fill = track.AddImage("fill", art.Sprite("ui/bar_fill_green")).Rect.Stretch();
        var handle = track.AddImage("handle", art.Sprite("ui/button_round"), 0, 0, 76, 76).Rect;
        var slider = back.AddComponent<Slider>();
        slider.PressedScale = 1;
        slider.Fill = fill;
        slider.Handle = handle;
        slider.Value = 0.7f;
    }
}
