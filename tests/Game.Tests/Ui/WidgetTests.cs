/*
 * Tests small interface parts in scenes built by hand: drawing order, canvas design, button looks,
 * the loading cover, effect scaling, error box, notices, news and progress bar. A test builds only
 * the few objects it needs, steps the world by one frame where a component reacts on its next
 * update, or runs it longer where something moves over time, and then reads the component's state.
 */
namespace Game.Tests.Ui;

public sealed class WidgetTests : BoxTestBase
{
    [Fact]
    public void Later_siblings_lie_in_front_with_everything_in_them()
    {
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        for (var i = 0; i < 2; i++) canvas.AddBox("before" + i);
        var window = canvas.AddBox("window");
        var group = window.AddComponent<UISortingOrderGroup>();
        var badge = window.AddBox("holder").AddImage("badge", null);
        badge.Object.AddComponent(new UISortingOrder { Order = 5 });
        // Root canvases lie 3276 apart and the children of a canvas 327 apart, both counted from
        // 1. With the canvas at index 0 and the window third, the group gets 3276 + 981 = 4257 and
        // the badge, 5 above it, 4262.
        var rootPlace = 3276 * (canvas.SiblingIndex + 1);
        World.Step(Frame);
        Assert.Equal(rootPlace + (3 * 327), group.Order);
        Assert.Equal(group.Order + 5, badge.Order);

        // Only the window moves, to first place. The badge sits two levels deeper and must still
        // follow, to 3276 + 327 + 5 = 3608 for a canvas at index 0.
        window.SiblingIndex = 0;
        World.Step(Frame);
        Assert.Equal(rootPlace + 327 + 5, badge.Order);
    }

    [Fact]
    public void Designs_for_both_ways_turn_with_the_window()
    {
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        canvas.Object.AddComponent<CanvasScalarAdapter>();
        World.Screen.Resize(700, 900);
        World.Step(Frame);
        // 700 by 900 is higher than wide and takes the upright design. Swapping the two sides must
        // swap the design on the next frame, without a new adapter.
        Assert.Equal(new(1080, 1920), canvas.Design);
        World.Screen.Resize(900, 700);
        World.Step(Frame);
        Assert.Equal(new(1920, 1080), canvas.Design);
    }

    /// <summary>
    /// While loading, the button object is hidden but stays interactable, and only then is the
    /// wheel active.
    /// </summary>
    [Theory]
    [InlineData(UIButtonStatus.enable, true, true, false)]
    [InlineData(UIButtonStatus.disenable, true, false, false)]
    [InlineData(UIButtonStatus.loading, false, true, true)]
    public void A_button_shows_what_it_waits_for(UIButtonStatus status, bool isSeen, bool canBeUsed, bool turns)
    {
        var root = new SceneObject("UI").AddComponent<Canvas>().Object;
        var button = root.AddButton("button", null);
        var wheel = root.AddBox("wheel");
        var handle = root.AddComponent(
            new UIButtonStatusHandle { enableView = button.Object, loadingView = wheel });
        handle.SetStatus(status);
        World.Run(0.25);
        Assert.Equal((isSeen, canBeUsed, turns), (button.Object.ActiveSelf, button.IsInteractable, wheel.ActiveSelf));
        // The wheel must have turned by more than 45 degrees within the quarter second, and must
        // not have turned at all that far in the other states.
        Assert.Equal(turns, Math.Abs(wheel.LocalEuler.Z) > 45);
    }

    [Fact]
    public void A_short_press_dims_as_long_as_it_lit()
    {
        var button = new SceneObject("UI").AddComponent<Canvas>().Object.AddButton("button", null, 0, 0, 200, 200);
        var light = button.Object.AddComponent(new HighLightButton { transitionTime = 1 });
        // The button is centred in the window, so a touch at half the window's size hits it.
        World.Input.TouchDown(0, World.Screen.Size / 2);
        World.Run(0.5);
        var lit = light.targetImg!.Highlight;
        World.Input.TouchUp(0, Vector2.Zero);
        World.Run(0.25);
        // Light fades at the pace at which it grew: lit for 0.5 seconds, it is at half after 0.25
        // and at 0 after 0.55. If fading always took the full transitionTime, the light would
        // still be on at the end.
        Assert.Equal(lit / 2, light.targetImg.Highlight, 0.015);
        World.Run(0.3);
        Assert.Equal((HighLightButton.State.Normal, 0), (light.state, light.targetImg.Highlight));
    }

    [Fact]
    public void A_button_that_begins_switched_off_is_grey_at_once_and_gets_its_colour_gently()
    {
        var button = new SceneObject("UI").AddComponent<Canvas>().Object.AddButton("button", null, 0, 0, 200, 200);
        var image = button.GetComponent<Image>()!;
        // The button has to be switched off before the component is added, as the starting state
        // is taken over then: grey is 1 without any step. Later changes fade, so after three
        // frames grey lies in between.
        button.IsInteractable = false;
        var look = button.Object.AddComponent<HighLightButtonBak>();
        Assert.Equal(1, image.Grey);
        button.IsInteractable = true;
        World.Run(3 * Frame);
        Assert.InRange(image.Grey, 0.3, 0.7);
        World.Run(0.1);
        Assert.Equal((HighLightButtonBak.State.Normal, 0), (look.state, image.Grey));
    }

    [Fact]
    public void The_cover_for_loading_takes_every_finger_while_it_is_shown()
    {
        var root = UIManager.Instance.GetHolderByType(UIHolderType.HUD);
        UIManager.Instance.CreateUILoadingOverlay(root);
        // The button is added after the cover, yet the cover must keep touches from it, so the
        // order of creation may not decide.
        Holder.AddButton("button", null, 0, 0, 200, 200);
        World.Step(Frame);
        Assert.False(new WorldDriver(World).CanTap("button"));
        UIManager.Instance.HideUILoadingOverlay();
        World.Step(Frame);
        Assert.True(new WorldDriver(World).CanTap("button"));
    }

    [Theory]
    [InlineData(1920, 1080, 1)]
    [InlineData(540, 1920, 0.5)]
    public void Effects_and_their_trails_shrink_in_a_narrow_window(int width, int height, double size)
    {
        World.Screen.Resize(width, height);
        Camera.Main!.Object.AddComponent<CameraAdapter>();
        var effect = new SceneObject("effect");
        // The trail has a Width of its own beside the scale of its parent, so the adapter must
        // shrink both. The trail is attached before the adapter is added.
        var trail = new SceneObject("trail", effect).AddComponent(new TrailRenderer { Width = 1 });
        effect.AddComponent<ParticleScaleAdapter>();
        World.Step(Frame);
        Assert.Equal(size, effect.LocalScale.X, 0.001);
        Assert.Equal(size, trail.Width, 0.001);
    }

    [Fact]
    public void Developers_see_errors_and_players_do_not()
    {
        // Instance is read only for its effect: the hook has to exist before errors are logged.
        _ = ErrorLogHook.Instance;
        Log.Error("first");
        Assert.Null(ErrorBox.current);
        DevTools.Current.IsDeveloper = true;
        Log.Error("second");
        Log.Error("third");
        // The newest error stands first in the box, so "third" comes before "second".
        Assert.StartsWith("third\n", ErrorBox.current!.textError.Text, StringComparison.Ordinal);
        ErrorBox.current.Hide();
        World.Step(Frame);
        Assert.Null(ErrorBox.current);
    }

    [Fact]
    public void A_new_notice_takes_the_place_of_the_old_one_and_its_time()
    {
        var notice = PromptInfo.Current!;
        notice.ShowPrompt("first", 1);
        World.Run(0.8);
        // The first notice would end at 1.0 seconds. The second starts at 0.8 with its own full
        // second, so it still shows at 1.6 and is gone at 1.9.
        notice.ShowPrompt("second", 1);
        World.Run(0.8);
        Assert.Equal((true, "second"), (notice.prompting, notice.proText.Text));
        World.Run(0.3);
        Assert.False(notice.Object.IsActive);
    }

    [Fact]
    public void News_wait_for_a_calm_moment_and_come_one_after_the_other()
    {
        var news = World.Single<News>();
        news.Add("first", 3);
        news.Add("second", 3);
        Assert.Equal("", Pass(5, isCalm: false));
        Assert.Equal("first", Pass(2, isCalm: true));
        // A restless spell takes the notice away before its 3 seconds are over. It is not lost:
        // "first" comes again in the next calm, and "second" has to wait for it.
        Assert.Equal("", Pass(5, isCalm: false));
        Assert.Equal("first", Pass(2, isCalm: true));
        Assert.Equal("second", Pass(3, isCalm: true));
        Assert.Equal("", Pass(5, isCalm: true));

        // Feeds the same flag to both conditions of Update, frame by frame, and returns only what
        // is on show at the end of the span, or an empty text if nothing is.
        string Pass(double seconds, bool isCalm)
        {
            for (var time = 0.0; time < seconds; time += Frame)
            {
                news.Update(isCalm, isCalm, (float)Frame);
                World.Step(Frame);
            }

            return PromptInfo.Current is { prompting: true } notice ? notice.proText.Text : "";
        }
    }

    [Fact]
    public void A_bar_reports_every_time_it_gets_full()
    {
        var full = 0;
        var arrived = 0;
        var bar = new SceneObject("bar").AddComponent(
            new ProgressBar { progressType = ProgressBar.ProgressType.Step, finishedCallback = () => full++ });
        // The target of 2 lies beyond the end: the bar stops at 1 and reports full once, when it
        // arrives and not when the tween starts.
        bar.SetValueTween(2, () => arrived++);
        World.Run(19 * Frame);
        Assert.Equal((0, 0), (full, arrived));
        World.Run(5 * Frame);
        Assert.Equal((1, 1, 1), (full, arrived, bar.progress));
        // A tween to a lower value does not move the bar back, but its callback runs at once.
        // SetValueImmedia does lower it, so that reaching 1 again counts as full a second time.
        bar.SetValueTween(0.5f, () => arrived++);
        Assert.Equal((2, 1), (arrived, bar.progress));
        bar.SetValueImmedia(0.5f);
        bar.SetValueImmedia(1);
        Assert.Equal(2, full);
    }
}
