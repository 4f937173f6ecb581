/*
 * Checks actions that change how things look or whether they exist: fades, tints, blinking,
 * hiding, call backs, removal and interface values. Each test starts with a sprite on Target and
 * another on a child, which shows whether an action reaches down the tree. Time passes through
 * Steps, where the first step of a run only sets its starting value and the later ones are
 * counted.
 */
namespace Game.Tests.Animation;

public sealed class AppearanceActionTests : ActionTestBase
{
    private readonly SpriteRenderer _sprite;
    private readonly SpriteRenderer _below;

    public AppearanceActionTests()
    {
        _sprite = Target.AddComponent<SpriteRenderer>();
        _below = new SceneObject("below", Target).AddComponent<SpriteRenderer>();
    }

    [Theory]
    [InlineData("in", 0, 0.5f, 1)]
    [InlineData("out", 1, 0.5f, 0)]
    [InlineData("to", 0.2f, 0.6f, 1)]
    [InlineData("tree in", 0, 0.5f, 1)]
    [InlineData("tree out", 1, 0.5f, 0)]
    public void Fades_change_a_whole_tree_of_sprites(string kind, float first, float middle, float last)
    {
        // Only the upper sprite is made faint. "to" starts from this 0.2 and gives it to the child
        // too, while the in and out fades start from 0 or 1 regardless.
        _sprite.Tint = Color.White.WithAlpha(0.2f);
        Target.RunAction(kind switch
        {
            "in" => new KKFadeIn(1),
            "out" => new KKFadeIn(1).Reverse(),
            "to" => new KKFadeTo(1, 1),
            "tree in" => new KKSpineFadeIn(1),
            _ => new KKSpineFadeIn(1).Reverse(),
        });
        Steps(0.1);
        Assert.Equal((first, first), (_sprite.Tint.A, _below.Tint.A));
        Steps(0.25, 0.25);
        Assert.Equal(middle, _below.Tint.A, 0.0001f);
        Steps(0.25, 0.25);
        Assert.Equal((last, last), (_sprite.Tint.A, _below.Tint.A));
    }

    [Fact]
    public void A_canvas_group_fades_in_place_of_its_children()
    {
        var group = Target.AddComponent<CanvasGroup>();
        Target.RunAction(new KKFadeOut(0.2f));
        Steps(0.1, 0.1);
        // Halfway the group is at 0.5 and both sprites keep their full alpha. Fading both would
        // darken the children twice.
        Assert.Equal((0.5f, 0.5f, 1, 1), (group.Alpha, Target.getOpacity(), _sprite.Tint.A, _below.Tint.A));
    }

    [Fact]
    public void Tints_make_opaque()
    {
        _sprite.Tint = new(1, 1, 1, 0.5f);
        Target.RunAction(new KKTintTo(1, 1, 0, 0));
        Steps(0.1);
        // The first step already raises alpha from 0.5 to 1, before any colour has changed.
        Assert.Equal(new(1, 1, 1), _sprite.Tint);
        Steps(0.25, 0.25, 0.25, 0.25);
        Assert.Equal(new(1, 0, 0), _sprite.Tint);
        Target.RunAction(new KKTintBy(0.1f, -0.5f, 0.5f, 0));
        Steps(0.1, 0.1);
        // The change is added to the red that the first tint left: 1 - 0.5, 0 + 0.5 and 0.
        Assert.Equal(new(0.5f, 0.5f, 0), _sprite.Tint);
    }

    [Fact]
    public void A_blinking_thing_ends_as_visible_as_it_was()
    {
        var seen = "";
        Target.RunAction(new CCBlink(1, 2));
        Steps(0.1);
        for (var i = 0; i < 8; i++)
        {
            // Eight steps of an eighth cover the second, in which each of the two blinks takes 0.5
            // s. A blink hides the sprite up to and including its middle, so it shows at 0.375 and
            // 0.875. At 1 the state from before the run comes back.
            Steps(0.125);
            seen += _sprite.Enabled ? '#' : '.';
        }

        Assert.Equal("..#...##", seen);
        // Starts hidden this time, so ending visible would be wrong.
        _sprite.Enabled = false;
        Target.RunAction(new CCBlink(0.2f, 1));
        Steps(0.1, 0.15, 0.1);
        Assert.False(_sprite.Enabled);
    }

    [Fact]
    public void Hidden_things_stay_transparent_when_they_are_shown()
    {
        Target.RunActions(new KKHide(), new KKToggleVisibility(), new KKShow());
        Steps(0.1, 0.1);
        // Being shown and being opaque are separate: the sprite is enabled again, but its alpha
        // stays at 0.
        Assert.Equal((true, 0), (_sprite.Enabled, _sprite.Tint.A));
    }

    [Fact]
    public void Call_backs_get_what_they_ask_for()
    {
        var got = new List<object?>();
        // The three kinds pass on the object, the given value, or both in that order.
        Target.RunActions(new VaxoCallFuncN(got.Add), new VaxoCallFuncO(got.Add, 5),
            new VaxoCallFuncND((thing, data) => got.AddRange([thing, data]), "x"));
        Steps(0.1, 0.1);
        Assert.Equal([Target, 5, Target, "x"], got);
    }

    [Fact]
    public void Things_go_when_they_are_told_to()
    {
        Target.RunAction(new KDestroy(0.15f));
        // The first step does not count, so only 0.1 s of the 0.15 s has passed and the object
        // still exists. The next step reaches 0.2 s.
        Steps(0.1, 0.1);
        Assert.True(Target.Exists());
        Steps(0.1);
        Assert.False(Target.Exists());

        var other = new SceneObject("other");
        other.RunAction(new KKRemoveSelf());
        Steps(0.1);
        Assert.False(other.Exists());
    }

    [Fact]
    public void Rectangles_cameras_and_texts_change_too()
    {
        var rect = new SceneObject("panel", new SceneObject("canvas")).AddComponent<UiRect>();
        var text = rect.Object.AddComponent<Label>();
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Size = 4;
        rect.RunAction(
            new KKSpawn(
                new KKUIAnchorPositionChangeTo(1, new(100, 50)), new KKUISizeChangeTo(1, new(300, 100)), new KKFontFadeTo(1, 0)));
        // The run belongs to the panel but changes a camera on another object, which it is given
        // directly.
        rect.RunAction(new VaxoCameraSizeChangeTo(1, 8, camera));
        Steps(0.1, 0.25, 0.25);
        // All are halfway: the width goes from 100 to 300, the text's alpha from 1 to 0 and the
        // camera's size from 4 to 8.
        Assert.Equal((new(50, 25), new(200, 100), 0.5f, 6), (rect.AnchoredPosition, rect.SizeDelta, text.Tint.A, camera.Size));
    }
}
