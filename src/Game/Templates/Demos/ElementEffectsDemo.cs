/*
 * Fills a grid with panels that replay their effect for ever. The first loop gives each panel an
 * interface element effect, the second a named action from GameActions; both take their places
 * from one running count. Repeat keeps the time for both, and only the delegate it plays differs.
 */
namespace orvel.game;

/// <summary>The moments of interface elements, and the named ways in and out of windows.</summary>
public sealed class ElementEffectsDemo : Demo
{
    private const int Columns = 7;

    /// <summary>
    /// Each entry is called twice in Build, once just for the type's name and once for the
    /// component that is kept.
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
    ];

    public override void Build()
    {
        var canvas = new SceneObject("canvas");
        canvas.AddComponent<Canvas>();
        var shown = 0;
        foreach (var make in Effects)
        {
            var panel = AddPanel(canvas, shown++, make().GetType().Name["UIElementEffect".Length..]);
            var effect = new UIElementEffect { showAction = (UIElementEffectBaseAction)panel.AddComponent(make()) };
            panel.AddComponent(effect);
            effect.StartRoutine(Repeat(() => effect.ShowAnim()));
        }

        foreach (var action in GameActions.getData().m_Actions.Where(action => !action.m_Name.Contains("Close")))
        {
            var panel = AddPanel(canvas, shown++, action.m_Description);
            var runner = panel.GetComponent<CanvasGroup>()!;
            // Remembered before the first run, since the actions may leave the panel moved, scaled
            // or faded.
            var (place, size) = (panel.LocalPosition, panel.LocalScale);
            TweenSequenceState? running = null;
            runner.StartRoutine(Repeat(() =>
            {
                // The last run has to be stopped before the panel is set back, or it could go on
                // changing what has just been reset.
                running?.Kill();
                (panel.LocalPosition, panel.LocalScale, runner.Alpha) = (place, size, 1);
                running = action.m_Action.Run(panel);
            }));
        }
    }

    private static SceneObject AddPanel(SceneObject canvas, int index, string name)
    {
        // Seven to a row, counted from 0. Panel 8, the first named action, stands in column 1 of
        // row 1: x = -780 + 260 = -520 and y = 400 - 215 = 185.
        var panel = canvas.AddImage(name, AssetStore.Current.Sprite("ui/button_green"), -780 + (index % Columns * 260), 400 - (index / Columns * 215), 210, 120).Object;
        panel.AddComponent<CanvasGroup>();
        panel.AddLabel("caption", name, 0, 0, 190, 100, 22).Color = Color.White;
        return panel;
    }

    /// <summary>
    /// One round lasts 1.8 seconds. A longer effect would still be running when it is played again.
    /// </summary>
    private static IEnumerator<Wait?> Repeat(Action play)
    {
        while (true)
        {
            yield return Wait.Seconds(0.2);
            play();
            yield return Wait.Seconds(1.6);
        }
    }
}
