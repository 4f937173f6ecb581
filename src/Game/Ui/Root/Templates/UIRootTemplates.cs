/*
 * Registers a builder for each path of the lasting interface objects, except the top bar. When
 * UIManager is created it goes through Lasting and makes each path that the template set knows,
 * first under itself. The overlay and the notice then register with it and are moved to their
 * holders. Each builder makes the parts first and hands them to the component that drives them.
 */
namespace orvel.game;

/// <summary>
/// What is always there: the dim overlay, the manager of the boxes, the short notice and the cover while the game waits.
/// </summary>
public sealed class UIRootTemplates : TemplateBook
{
    /// <summary>Made once, when the interface begins.</summary>
    public static readonly IReadOnlyList<string> Lasting =
        ["UI/BoxOverlay", "UI/BoxManager", "UI/PromptInfo", "UI/ConnectingServer", TopBarTemplate.Path];

    public override void Register(TemplateSet templates)
    {
        // A path here must match its entry in Lasting, as UIManager passes over a path that isn't
        // known.
        templates.Register("UI/BoxOverlay", BuildOverlay);
        templates.Register("UI/BoxManager", root => root.AddComponent<PopupPanelManager>());
        templates.Register("UI/PromptInfo", BuildPrompt);
        templates.Register("UI/ConnectingServer", BuildConnecting);
    }

    private static void BuildOverlay(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var image = root.AddComponent<Image>();
        // Starts clear, in step with AlpValue, so the first box fades it in from 0, by default to
        // 100/255.
        image.Tint = HouseStyle.Shade.WithAlpha(0);
        var fade = root.AddComponent(new ImageFade { image = image, AlpValue = 0 });
        root.AddComponent(new UIBoxOverlay { imageFade = fade });
    }

    private static void BuildPrompt(SceneObject root)
    {
        root.GetUiRect().Stretch();
        root.AddComponent<SquareFit>();
        // MakeRoom moves and scales this box, while the effect works on the band inside it.
        var place = root.AddBox("Place");
        var band = place.AddPanel("Content", 900, 190, 0, 170);
        band.CatchesPointer = false;
        band.Object.AddComponent<CanvasGroup>();
        // ShowPrompt hides this and Celebrate shows it, so Celebrate has to come second.
        var award = band.Object.AddBox("Award", 0, 176);
        var light = award.AddBox("Light");
        light.LocalScale = new(0.7f, 0.7f, 1);
        light.AddComponent(new SkeletonRenderer { Skeleton = "shell/shine", FirstAnimation = "turn" });
        award.AddBox("Confetti").AddComponent(new ParticleSystem { Effect = "rewards/confetti" });
        award.AddImage("Ribbon", HouseStyle.Art("ribbon"), 0, -40, 460, 110);
        // The variable holds the inner picture, not the medallion; it stays empty until Celebrate
        // fills it.
        var medal = award.AddImage("Medal", HouseStyle.Art("medallion"), 0, 0, 210, 210).Object.AddImage("Picture", null, 0, 4);
        medal.KeepsAspect = true;
        var text = band.Object.AddText("proText", "", 0, 2, 800, 130, 50);
        var effect = root.AddComponent(new UIElementEffect { effectView = band.Object });
        effect.showAction = root.AddComponent<UIElementEffectPendantJellyPopAction>();
        effect.hideAction = root.AddComponent<UIElementEffectFadeOutAction>();
        root.AddComponent(new PromptInfo { place = place, proText = text, effect = effect, award = award, medalPicture = medal });
    }

    private static void BuildConnecting(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var cover = root.AddImage("Cover", null);
        cover.Tint = HouseStyle.Shade;
        cover.Rect.Stretch();
        RewardWindowTemplates.AddSkeleton(root, "Falcon", "boxes/bird", "happy", true);
        root.AddCaption("Text", "", 0, -70, 900, 80, 56).Says("common.loading");
        // Sits on the root, so that cover, bird and text fade as one.
        root.AddComponent<CanvasGroup>();
        root.AddComponent(new ConnectingServerCanvas { fade = root.AddComponent<CanvasGroupFade>() });
    }
}
