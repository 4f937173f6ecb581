/*
 * Checks how a UIElementEffect leads an element through showing, breathing and hiding, and how
 * presses, cuts and missing flights break into that course. A test hangs its actions on Target as
 * components, hands them to the effect, adds the effect last and then drives it by calls such as
 * ShowAnim or OnDown. World.Step and World.Run move time on, so the state is read at known
 * moments. The inherited Calls list gathers what the callbacks report, in order.
 */
namespace Game.Tests.Animation;

public sealed class ElementEffectTests : ActionTestBase
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no action or state is carried
    /// over.
    /// </summary>
    private readonly UIElementEffect _effect = new();

    [Fact]
    public void An_element_shows_breathes_hides_itself_and_is_blocked_meanwhile()
    {
        var content = new SceneObject("Content", Target);
        Target.AddComponent<Button>();
        _effect.activeChange = true;
        _effect.autoHideTimeLength = 0.25f;
        _effect.showAction = Add(new UIElementEffectPendantJellyPopAction { delayTime = 0.1f });
        _effect.hideAction = Add(new UIElementEffectFadeOutAction());
        // Nine seconds outlast the test, so the breathing can end only by being cut, hence
        // "breathe True" in the list below.
        _effect.breatheAction = Add(new UIElementEffectStableAction { delayTime = 9 });
        _effect.actionFinishCallback = cut =>
        {
            // The flags must still name the action that has just ended when this runs, or the list
            // would show the next one.
            var action = _effect switch { { IsShowAction: true } => "show", { IsHideAction: true } => "hide", _ => "breathe" };
            Calls.Add($"{action} {cut}");
        };
        Target.AddComponent(_effect);
        World.Step(0);
        Assert.Same(content, _effect.effectView);
        Assert.False(content.ActiveSelf);

        // ShowAnim answers with the length of the way in. Hiding is due at 0.7586 + 0.25, about
        // 1.01 s, between the checks at 0.8 s and 1.1 s.
        Assert.Equal(0.7586f, _effect.ShowAnim(), 0.0001f);
        Assert.True(content.ActiveSelf && _effect.IsShowAction && !_effect.IsSelectable());
        Near(Vector3.Zero, content.LocalScale);
        World.Run(0.8);
        Assert.True(_effect.IsBreatheAction && _effect.IsSelectable());
        Near(Vector3.One, content.LocalScale);
        World.Run(0.3);
        Assert.True(_effect.IsHideAction);
        World.Run(0.2);
        Assert.False(content.ActiveSelf);
        Assert.Equal(["show False", "breathe True", "hide False"], Calls);

        // Who is sent away at once isn't seen on the way out either.
        _effect.ShowAnim();
        // The way in has only just begun, so the fade out is skipped: the answer is 0 and the view
        // is off within the call.
        Assert.Equal(0, _effect.HideAnim());
        Assert.False(content.ActiveSelf);
    }

    [Fact]
    public void Something_to_press_gives_way_and_springs_back()
    {
        Target.LocalScale = new(2, 2, 1);
        Target.AddComponent<Button>();
        Target.AddComponent(_effect);
        _effect.OnDown(Target);
        World.Run(0.2);
        // Pressing takes 0.85 of the object's own scale, 2 * 0.85 = 1.7, and not a fixed size.
        Near(new(1.7f, 1.7f, 0.85f), Target.LocalScale);
        _effect.OnUp(Target);
        // Letting go must not jump; the way back starts from the pressed size.
        Near(new(1.7f, 1.7f, 0.85f), Target.LocalScale);
        World.Run(0.15);
        Near(new(2, 2, 1), Target.LocalScale);
        Assert.Equal(1, _effect.HideAnim());
    }

    [Fact]
    public void A_cut_effect_restores_the_pose_and_a_cut_fade_in_the_opacity()
    {
        Target.LocalPosition = new(3, 0, 0);
        var group = Target.AddComponent<CanvasGroup>();
        _effect.showAction = Add(new UIElementEffectFadeInAction { delayTime = 1 });
        _effect.downAction = Add(new UIElementEffectPendantSwayShowAction());
        Target.AddComponent(_effect);
        _effect.ShowAnim();
        Assert.Equal(0, group.Alpha);
        _effect.TriggerAction(_effect.downAction);
        World.Run(0.1);
        // Moves the object away by hand, so that only a restored pose can explain x = 3 below.
        Target.LocalPosition = Vector3.One;
        _effect.StopEffect();
        Assert.Equal(1, group.Alpha);
        Near(new(3, 0, 0), Target.LocalPosition);
        Assert.Equal(Quaternion.Identity, Target.LocalRotation);
    }

    [Fact]
    public void A_missing_or_lost_flight_ends_the_effect_so_that_nothing_stays_blocked()
    {
        World.Templates.Register("CurveTemplate/there", root => root.AddComponent<CurveTemplate>().animX = Curve.From(0, 1));
        Target.AddComponent<Button>();
        _effect.showAction = Add(new UIElementEffectCurveTemplateAction { name = "nowhere" });
        _effect.breatheAction = Add(new UIElementEffectCurveTemplateAction { name = "there", info = new() { distanceX = 2 } });
        Target.AddComponent(_effect);
        // No template is registered as "nowhere", so the way in has length 0 and breathing starts
        // within the call.
        Assert.Equal(0, _effect.ShowAnim());
        Assert.True(_effect.IsSelectable() && _effect.IsBreatheAction);
        World.Run(0.5);
        Assert.InRange(Target.LocalPosition.X, 0.9f, 1.1f);
        // Stopping the flight from outside stands for losing it; the effect must notice and leave
        // its breathing state.
        World.Scenes.FindComponent<CurveTemplate>()!.isExecute = false;
        Assert.False(_effect.IsBreatheAction);
    }

    [Fact]
    public void An_element_that_needs_no_way_in_is_there_at_once()
    {
        Target.AddComponent<Button>();
        _effect.showAction = Add(new UIElementEffectNoneAction());
        _effect.breatheAction = Add(new UIElementEffectStableAction { delayTime = 9 });
        Target.AddComponent(_effect);
        Assert.Equal(0, _effect.ShowAnim());
        Assert.True(_effect.IsSelectable() && _effect.IsBreatheAction);
    }

    private T Add<T>(T action) where T : UIElementEffectBaseAction => Target.AddComponent(action);
}
