/*
 * Builds the lasting parts of the interface in code. Register ties four paths to their builders;
 * except for the manager, which is a lone component, a builder lays out the root, adds images or
 * text, and last adds the component that holds references to them. Lasting lists the same four
 * paths and that of the top bar, so a path changed in one place must be changed in the other.
 */
namespace orvel.game;

/// <summary>What is always there: the dim overlay, the manager of the boxes, the short notice and the cover while the game waits.</summary>
public sealed class UIRootTemplates : TemplateBook
{
    /// <summary>Made once, when the interface begins.</summary>
    public static readonly IReadOnlyList<string> Lasting = ["UI/BoxOverlay", "UI/BoxManager", "UI/PromptInfo", "UI/ConnectingServer", TopBarTemplate.Path];

    public override void Register(TemplateSet templates)
    {
        templates.Register("UI/BoxOverlay", BuildOverlay);
        templates.Register("UI/BoxManager", root => root.AddComponent<PopupPanelManager>());
        templates.Register("UI/PromptInfo", BuildPrompt);
        templates.Register("UI/ConnectingServer", BuildConnecting);
    }

    /// <summary>
    /// The shade begins fully clear, and the fade's own value begins at the same 0, so picture and
    /// fade agree from the start.
    /// </summary>
    private static void BuildOverlay(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var image = root.AddComponent<Image>();
        image.Tint = HouseStyle.Shade.WithAlpha(0);
        var fade = (ImageFade)root.AddComponent(new ImageFade { image = image, AlpValue = 0 });
        root.AddComponent(new UIBoxOverlay { imageFade = fade });
    }

    private static void BuildPrompt(SceneObject root)
    {
        root.GetUiRect().AnchorAt(0.5f, 0.5f).Place(0, 150, 1000, 120);
        var band = root.AddImage("Content", HouseStyle.Art("counter"), 0, 0, 1000, 120);
        // Neither the band nor its text takes the pointer, so a notice in the middle of the screen
        // does not keep the player from what lies under it.
        band.CatchesPointer = false;
        var text = band.Object.AddCaption("proText", "", 0, 4, 880, 96, 46);
        text.CatchesPointer = false;
        var effect = root.AddComponent<UIElementEffect>();
        effect.showAction = root.AddComponent<UIElementEffectFadeInAction>();
        // Comes last because it is handed the text and the effect made above.
        root.AddComponent(new PromptInfo { proText = text, effect = effect });
    }

    private static void BuildConnecting(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var cover = root.AddImage("Cover", null);
        cover.Tint = HouseStyle.Shade;
        cover.Rect.Stretch();
        root.AddComponent<CanvasGroup>();
        // The fade is added while this line is still being put together, so it is on the root
        // before the ConnectingServerCanvas that holds it.
        root.AddComponent(new ConnectingServerCanvas { fade = root.AddComponent<CanvasGroupFade>() });
    }
}
