/*
 * Registers the builders of the two language boxes: the scrolling list, and the question asked
 * before a change. Each builder lays out its panel first, then adds the box component to the root
 * with the parts it needs, and wires the buttons to that component last. The language names set
 * here only hold the place until a real language is put in.
 */
namespace orvel.game;

/// <summary>The boxes in which the player chooses a language.</summary>
public sealed class LanguageTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/LanguageSettingBox", BuildList);
        templates.Register("Popup/LanguageSettingComfirmBox", BuildQuestion);
    }

    private static void BuildList(SceneObject root)
    {
        var panel = root.AddBoxPanel(760, 960, "settings.language", 556);
        var window = panel.Object.AddInset("List", 0, -34, 640, 770).Object.AddImage("Viewport", null, 0, 0, 620, 752);
        window.Tint = Color.White.WithAlpha(0);
        window.Object.AddComponent<Mask>();
        var list = window.Object.AddBox("Items", 0, 0, 620, 752);
        // Anchor and pivot both sit at the top edge, so the list starts at the top of the viewport
        // and grows downwards as the fitter makes it taller.
        list.GetUiRect().AnchorAt(0.5f, 1).Pivot = new(0.5f, 1);
        list.GetUiRect().AnchoredPosition = default;
        list.AddComponent(new VerticalLayout { Alignment = Alignment.MiddleCenter, Spacing = 12, Padding = new(0, 18, 0, 18) });
        list.AddComponent(new SizeFitter { Vertical = SizeFitter.Fit.Preferred });
        window.Object.AddComponent(new ScrollView { Content = list.GetUiRect() });
        var box = root.AddComponent(new LanguageSettingBox { mainContent = panel.Object, firstItem = AddLanguage(list) });
        panel.AddCloseButton().Clicked += box.OnClose;
    }

    private static LanguageSettingBoxItem AddLanguage(SceneObject list)
    {
        var button = list.AddTextButton("firstItem", ButtonLook.Blue, "", 0, 0, 540, 120);
        // Mark turns off the button of the present language, and that row must not look greyed for
        // it.
        button.GreysOut = false;
        var name = button.Object.Find("Text")!;
        var tick = button.Object.AddImage("checkMark", HouseStyle.Art("button_round_green"), 210, 4, 76, 76);
        // The sign is a child of the tick, so switching checkMarkObj shows or hides both.
        tick.Object.AddImage("Sign", HouseStyle.Art("glyph_check"), 0, 2, 50, 50);
        var item = button.Object.AddComponent(new LanguageSettingBoxItem
        {
            name = name.AddComponent(
                new UITextLanguage { text = name.GetComponent<Label>()!, langKey = "langName.", langKeyTail = "en" }),
            _langNameImg = button.Object.AddImage("Picture", null, 0, 6),
            button = button,
            checkMarkObj = tick.Object,
        });
        button.Clicked += item.OnClick;
        return item;
    }

    private static void BuildQuestion(SceneObject root)
    {
        var panel = MessageTemplates.AddMessage(root, 500, "still");
        // Says comes before the box is added, because the box takes the UITextLanguage from this
        // object. OnShowEffectStart replaces the key with that of the chosen language.
        var name = panel.Object.AddAmount("languageName", 0, 128, 700, 110, 86).Says("langName.en");
        panel.Object.AddText("Text", "", 0, 22, 740, 90, 50).Says("settings.changeLanguage");
        var box = root.AddComponent(new LanguageSettingComfirmBox
        {
            mainContent = panel.Object,
            languageName = name.Object.GetComponent<UITextLanguage>()!,
        });
        MessageTemplates.AddPair(panel, "common.no", box.OnClose, "common.yes", box.OnSure);
    }
}
