/*
 * Checks the components that change something by themselves as time passes: fades of images and
 * groups, the cover of the first scene, the dots after a text and a steady turn. The fade tests
 * start a new fade while another runs and read from Calls which callbacks came and in what order.
 */
namespace Game.Tests.Animation;

public sealed class FadeTests : ActionTestBase
{
    [Fact]
    public void An_image_fades_to_its_drawn_alpha_and_out()
    {
        var image = Target.AddComponent(new Image { Tint = Color.White.WithAlpha(0.8f) });
        var fade = Target.AddComponent<ImageFade>();
        // Adding the fade keeps the drawn alpha of 0.8 as its goal and clears the image at once.
        // Half of it, 0.4, is back after 0.15 s.
        Assert.Equal(0, image.Tint.A);
        World.Run(0.15);
        Assert.Equal(0.4f, image.Tint.A, 0.03f);
        World.Run(0.2);
        Assert.Equal(0.8f, image.Tint.A);

        fade.FadeInAnim(() => Calls.Add("at once"), false);
        Assert.True(fade.FadeOutAnim(() => Calls.Add("out")));
        // A fade out is already running, so this one is refused and its callback dropped.
        Assert.False(fade.FadeOutAnim(() => Calls.Add("never")));
        World.Run(0.15);
        Assert.Equal(0, image.Tint.A);
        Assert.Equal(["at once", "out"], Calls);

        fade.ActionAnim(0.2f, () => Calls.Add("dim"));
        // Cuts the fade started just before, whose callback still comes, ahead of "full".
        fade.FadeInAnim(() => Calls.Add("full"), false);
        World.Run(0.4);
        Assert.Equal(0.8f, image.Tint.A);
        Assert.Equal(["at once", "out", "dim", "full"], Calls);
    }

    [Fact]
    public void A_new_fade_of_a_group_ends_the_one_before()
    {
        var fade = Target.AddComponent<CanvasGroupFade>();
        var group = fade.canvasGroup!;
        fade.FadeInAnim(() => Calls.Add("in"));
        World.Run(0.1);
        // The same fade is under way, so this call changes nothing and its callback is lost; the
        // fade out after it ends the first and calls "in".
        fade.FadeInAnim(() => Calls.Add("never"));
        fade.FadeOutAnim(() => Calls.Add("out"));
        Assert.Equal(["in"], Calls);
        fade.StopActionAnim();
        // The second stop finds nothing to end, so "out" is not called twice.
        fade.StopActionAnim();
        Assert.Equal(["in", "out"], Calls);
        // Stopping leaves the opacity where it stood; only ResetAlpha makes the group full again.
        Assert.InRange(group.Alpha, 0.2f, 0.5f);
        fade.ResetAlpha();
        Assert.Equal(1, group.Alpha);
    }

    [Fact]
    public void The_first_scene_is_uncovered_once()
    {
        var image = Target.AddComponent<Image>();
        Target.AddComponent<FullScreenFadeIn>();
        World.Run(0.4);
        Assert.Equal(0.5f, image.Tint.A, 0.05f);
        World.Run(0.5);
        Assert.False(Target.Exists());
    }

    [Fact]
    public void Dots_follow_a_text_and_begin_again()
    {
        var text = Target.AddComponent(new Label { Text = "Loading" });
        Target.AddComponent(new TextAddStringCycleEffect { text = text });
        var seen = new List<string>();
        for (var i = 0; i < 5; i++)
        {
            // Each step brings one change, and the fourth goes back to the bare text.
            World.Step(0.301);
            seen.Add(text.Text);
        }

        Assert.Equal(["Loading.", "Loading..", "Loading...", "Loading", "Loading."], seen);
    }

    [Fact]
    public void A_turning_thing_makes_100_degrees_a_second()
    {
        Target.LocalEuler = new(10, 0, 0);
        var rotate = Target.AddComponent<Rotate>();
        World.Run(1);
        Near(new(10, 100, 0), rotate.angle, 0.01f);
    }
}
