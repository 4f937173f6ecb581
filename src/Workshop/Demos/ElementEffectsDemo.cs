/*
 * Fills a demo sheet with small animations. Build gives every factory in Effects a cell, where a
 * box receives a fresh action and a UIElementEffect to trigger it. Four more cells, added by hand,
 * show components that get no such trigger.
 */
namespace orvel.game;

/// <summary>The moments of interface elements, and the small components that move by themselves.</summary>
public sealed class ElementEffectsDemo : Demo
{
    /// <summary>
    /// Factories rather than instances: Build calls each once for the cell's name and again when
    /// the cell's stage is set up, so stages share no action.
    /// </summary>
    private static readonly Func<UIElementEffectBaseAction>[] Effects =
    [
        () => new UIElementEffectClickDownAction(),
        () => new UIElementEffectClickUpAction(),
        () => new UIElementEffectFadeInAction { delayTime = 0.1f },
        () => new UIElementEffectFadeOutAction { delayTime = 0.1f },
        () => new UIElementEffectPendantJellyPopAction { delayTime = 0.1f },
        () => new UIElementEffectPendantSwayShowAction { delayTime = 0.1f },
        () => new UIElementEffectPendantSwayHideAction { act1Time = 0.2f },
        () => new UIElementEffectTagAction { delayTime = 0.1f },
        () => new UIElementEffectCurveTemplateAction { name = "button_Breathe" },
    ];

    public override void Build()
    {
        // Nine effects and the four cells added by hand make 13, so another cell by hand needs a
        // larger number here.
        var sheet = new DemoSheet(5, Effects.Length + 4, 2);
        foreach (var make in Effects)
        {
            // The range cuts off the shared start and end of the type name:
            // UIElementEffectFadeInAction becomes FadeIn.
            sheet.Add(make().GetType().Name["UIElementEffect".Length..^"Action".Length], stage =>
            {
                var box = DemoSheet.Box(stage);
                box.AddComponent<UIElementEffect>().TriggerAction(box.AddComponent(make()));
            });
        }

        sheet.Add(nameof(ImageFade), stage => DemoSheet.Sweet(stage, "pieces/blue", size: 120).AddComponent<ImageFade>());
        sheet.Add(nameof(CanvasGroupFade), stage =>
        {
            var fade = DemoSheet.Box(stage).AddComponent<CanvasGroupFade>();
            // The fade-out hangs on the callback of the fade-in, one delay later.
            fade.FadeInAnim(() => fade.RunActions(new KDelayTime(1), new VaxoCallFunc(() => fade.FadeOutAnim(null))));
        });
        sheet.Add(nameof(Rotate), stage => DemoSheet.Sweet(stage, "ui/icon_coin", size: 120).AddComponent<Rotate>());
        sheet.Add(nameof(TextAddStringCycleEffect), stage =>
            stage.AddComponent(new TextAddStringCycleEffect { text = stage.AddText("text", "Baking", 0, 0, 300, 70, 52) }));
    }
}
