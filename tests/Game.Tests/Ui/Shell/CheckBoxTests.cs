/*
 * Covers two kinds of check boxes and their groups: UI_CheckBox, which also has looks for its
 * states, and the plain CheckBox. Add puts a box on the shared canvas, lets the world take a step
 * and only then listens, so the list of heard changes holds what the test itself causes. Input
 * goes through the world's pointer and keys, or straight to the properties.
 */
namespace Game.Tests.Ui.Shell;

public sealed class CheckBoxTests : BoxTestBase
{
    private readonly List<string> _heard = [];
    private readonly SceneObject _canvas;

    public CheckBoxTests() => _canvas = new SceneObject("canvas").AddComponent<Canvas>().Object;

    private WorldDriver Player => new(World);

    /// <summary>
    /// Box a is on from the start, b is off. Without allowSwitchOff a goes off before b reports
    /// itself on; with it both stay on.
    /// </summary>
    [Theory]
    [InlineData(false, "a False, b True")]
    [InlineData(true, "b True")]
    public void A_click_switches_the_others_off_first_unless_the_group_allows_more(bool allowSwitchOff, string heard)
    {
        var group = _canvas.AddComponent(new UI_CheckBoxGroup { allowSwitchOff = allowSwitchOff });
        Add("a", -200, new UI_CheckBox { group = group });
        var b = Add("b", 200, new UI_CheckBox { isChecked = false, group = group });
        Player.Tap("b");
        // Adds nothing to the list in either case: a click does not switch a checked box off.
        Player.Tap("b");
        Assert.Equal(heard, string.Join(", ", _heard));

        // The keyboard may do what a click may not.
        World.Pointers.Focus(b.Object);
        World.Input.PressKey(Key.Enter);
        World.Step(Frame);
        Assert.False(b.isChecked);
    }

    [Fact]
    public void A_box_leaves_its_group_while_it_is_away_and_when_it_joins_another()
    {
        var first = _canvas.AddComponent<UI_CheckBoxGroup>();
        var second = new SceneObject("other").AddComponent<UI_CheckBoxGroup>();
        var a = Add("a", -200, new UI_CheckBox { group = first });
        var b = Add("b", 200, new UI_CheckBox { group = second });
        a.Object.SetActive(false);
        Assert.False(first.AnyTogglesOn());
        a.Object.SetActive(true);
        Assert.Equal([a], first.ActiveToggles());
        // Box a is on when it joins, so b, which was on in that group, has to give way.
        a.group = second;
        Assert.Equal((false, false), (first.IsCheckBoxRegisted(a), b.isChecked));
    }

    [Fact]
    public void The_plain_kind_keeps_its_last_box_on()
    {
        var group = _canvas.AddComponent<CheckBoxGroup>();
        var a = Add("a", 0, new CheckBox { group = group });
        Player.Tap("a");
        Assert.True(a.isOn);
        // The group itself may empty what a click may not. A box that is not in the group cannot
        // be announced to it.
        group.SetAllTogglesOff();
        Assert.False(a.isOn);
        Assert.Throws<ArgumentException>(() => group.NotifyToggleOn(Add("stranger", 200, new CheckBox())));
    }

    [Fact]
    public void Each_state_has_its_look_and_a_finger_presses_it_in()
    {
        var box = Add(
            "a", 0, new UI_CheckBox { useSpriteAdvanceOptions = true, unCheckSpriteOptions = new() { m_Color = Color.Clear } });
        World.Input.TouchDown(0, Player.Locate("a"));
        // The press is animated: down to 0.8 of the size, and back to 1 after the finger is
        // lifted, which also unchecks the box and shows its clear color.
        World.Run(0.35);
        Assert.Equal(0.8, box.Object.LocalScale.X, 0.001);
        World.Input.TouchUp(0, Player.Locate("a"));
        World.Run(0.35);
        Assert.Equal((Color.Clear, 1), (box.GetComponent<Image>()!.Tint, box.Object.LocalScale.X));

        box.checkBoxShowType = UI_CheckBox.CheckBoxShowType.eSpine;
        box.skeletonDataAsset = "shell/coin";
        box.spineCheckedAnimationName = "fly";
        box.useSpineAdvanceOptions = true;
        box.checkedSpineOptions = new() { m_Freeze = true };
        // Builds the skeleton from the fields set above, so it comes after them and before the
        // object is read.
        box.GenerateByShowType();
        box.isChecked = true;
        var skeleton = box.prototypeObjectTransform!.GetComponent<SkeletonRenderer>()!;
        Assert.Equal(("fly", 0), (skeleton.CurrentAnimation, skeleton.Speed));
    }

    private T Add<T>(string name, float x, T box) where T : CheckBoxBase
    {
        _canvas.AddImage(name, null, x, 0, 100, 100).Object.AddComponent(box);
        // The step comes before the listener, so changes while the box starts up are not recorded.
        World.Step(Frame);
        box.onValueChanged += isOn => _heard.Add($"{name} {isOn}");
        return box;
    }
}
