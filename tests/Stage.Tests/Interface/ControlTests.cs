/*
 * Works toggles, a slider and an input field through a TestCanvas, as a finger and a keyboard
 * would. Taps and drags go through the canvas helpers, while Type and Press hand text and keys to
 * the world's input and then step one frame so that the focused field gets them.
 */
namespace Stage.Tests.Interface;

public sealed class ControlTests : IDisposable
{
    private readonly TestCanvas _ui = new();

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        var group = _ui.Root.AddComponent<ToggleGroup>();
        var told = new List<string>();
        var toggles = new List<Toggle>();
        for (var i = 0; i < 3; i++)
        {
            var name = $"{i}";
            var toggle = _ui.Root.AddImage(name, null, i * 100, 0, 80, 80).Object.AddComponent<Toggle>();
            toggle.Group = group;
            toggle.Changed += on => told.Add($"{name} {on}");
            toggles.Add(toggle);
        }

        _ui.Tap(0, 0);
        // A second tap on the chosen toggle tells nothing and leaves it on.
        _ui.Tap(0, 0);
        _ui.Tap(200, 0);
        Assert.Equal(["0 True", "0 False", "2 True"], told);
        Assert.Same(toggles[2], group.Chosen);
    }

    [Fact]
    public void A_slider_follows_the_finger_in_steps()
    {
        var back = _ui.Root.AddImage("slider", null, 0, 0, 400, 40).Object;
        var slider = back.AddComponent<Slider>();
        slider.Handle = back.AddImage("handle", null, 0, 0, 40, 40).Rect;
        slider.Max = 10;
        slider.IsWhole = true;
        _ui.Press(-90, 0);
        // The slider reaches from -200 to 200, so -90 is 110 of 400, or 2.75, and rounds to 3. In
        // the same way 92 gives 7.3 and 7, which puts the handle at -200 + 280 = 80.
        Assert.Equal(3, slider.Value);
        _ui.Move(92, 300);
        Assert.Equal((7, 80), (slider.Value, MathF.Round(slider.Handle.Object.LocalPosition.X)));
        _ui.Lift(900, 0);
        Assert.Equal(10, slider.Value);
    }

    [Fact]
    public void An_input_field_takes_what_fits_it()
    {
        // Parent leads back to the field's object each time, so box and label become its children.
        var field = _ui.Root.AddImage("field", null, 0, 0, 400, 60).Object.AddBox("inner").Parent!.AddLabel(
            "text", "", 0, 0, 380, 60).Object.Parent!.AddComponent<InputField>();
        var ended = "";
        field.Ended += text => ended = text;
        field.Limit = 8;
        _ui.Tap(0, 0);
        Type("Ab<b>c");
        // The caret goes from 6 to 4, and Backspace takes the b before it.
        Press(Key.Left, Key.Left, Key.Backspace);
        Type("ö");
        Assert.Equal("Ab<ö>c", field.Text);
        Type("12345");
        // Six characters and a limit of eight leave room for two of the five.
        Assert.Equal("Ab<ö12>c", field.Text);
        field.Select(0, 4);
        Type("é");
        Assert.Equal(("é12>c", 1), (field.Text, field.Caret));

        field.Accepts = InputField.Content.Number;
        Press(Key.SelectAll);
        // The x and the second point are refused, the rest is kept.
        Type("-1x2.5.7");
        Press(Key.Enter);
        Assert.Equal(("-12.57", false), (ended, field.IsFocused));
        Type("9");
        Assert.Equal("-12.57", field.Text);
    }

    private void Type(string text)
    {
        _ui.World.Input.Type(text);
        _ui.World.Step(0.1);
    }

    private void Press(params Key[] keys)
    {
        foreach (var key in keys) _ui.World.Input.PressKey(key);
        _ui.World.Step(0.1);
    }
}
