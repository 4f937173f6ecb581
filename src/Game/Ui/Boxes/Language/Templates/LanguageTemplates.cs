namespace orvel.game;

/// <summary>The boxes in which the player chooses a language.</summary>
public sealed class LanguageTemplates : TemplateBook
{
    private const int Columns = 3;

    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/LanguageSettingBox", BuildList);
        templates.Register("Popup/LanguageSettingComfirmBox", BuildQuestion);
    }

    private static void BuildList(SceneObject root)
    {
        var panel = root.AddBoxPanel(1010, 880, "settings.language", 740);
        var box = (LanguageSettingBox)root.AddComponent(new LanguageSettingBox { mainContent = panel.Object });
        box.allItems = [.. LangConfig.ActiveLang.Select((code, i) => AddLanguage(panel.Object, code, PlaceOf(i), box))];
        panel.AddCloseButton().Clicked += box.OnClose;
    }

    /// <summary>Rows of equal length; what is left over stands in the middle of the last one.</summary>
    private static Vector2 PlaceOf(int i)
    {
        var row = i / Columns;
        var inRow = Math.Min(Columns, LangConfig.ActiveLang.Count - (row * Columns));
        return new(((i % Columns) - ((inRow - 1) / 2f)) * 314, 264 - (row * 142));
    }

    private static LanguageSettingBoxItem AddLanguage(SceneObject panel, string code, Vector2 place, LanguageSettingBox box)
    {
        var button = panel.AddTextButton("language_" + code, ButtonLook.Blue, "", place.X, place.Y, 298, 124)
            .Says("langName." + code);
        button.GreysOut = false;
        var name = button.Object.Find("Text")!.GetComponent<Label>()!;
        name.Rect.Size = new(238, 80);
        name.Size = 50;
        var tick = button.Object.AddImage("checkMark", HouseStyle.Art("button_round_green"), 124, 40, 68, 68);
        tick.Object.AddImage("Sign", HouseStyle.Art("glyph_check"), 0, 2, 46, 46);
        var item = (LanguageSettingBoxItem)button.Object.AddComponent(new LanguageSettingBoxItem
        {
            containerBox = box,
            langKeyCode = code,
            button = button,
            checkMarkObj = tick.Object,
        });
        button.Clicked += item.OnClick;
        return item;
    }

    private static void BuildQuestion(SceneObject root)
    {
        var panel = MessageTemplates.AddMessage(root, 500, "still");
        var name = panel.Object.AddAmount("languageName", 0, 128, 700, 110, 86).Says("langName.en");
        panel.Object.AddText("Text", "", 0, 22, 740, 90, 50).Says("settings.changeLanguage");
        var box = (LanguageSettingComfirmBox)root.AddComponent(new LanguageSettingComfirmBox
        {
            mainContent = panel.Object,
            languageName = name.Object.GetComponent<UITextLanguage>()!,
        });
        MessageTemplates.AddPair(panel, "common.no", box.OnClose, "common.yes", box.OnSure);
    }
}
