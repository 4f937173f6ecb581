/*
 * Builds the scene tree of the help popup and hands its parts to a HelpBox. Register files Build
 * under the path that HelpBox names in its Box attribute. The list of questions and the article
 * page share one panel, and HelpBox shows one of them at a time. AddLine and AddWhole make empty
 * places, whose pictures and texts HelpBox.Open fills in later.
 */
namespace orvel.game;

/// <summary>The help: a list of questions, and a page for their answers.</summary>
public sealed class HelpTemplate : TemplateBook
{
    /// <summary>
    /// The longest answer, "pieces", has five lines; HelpBox.Open would drop what goes beyond the
    /// rows made here.
    /// </summary>
    private const int MostLines = 5;
    private const float Width = 960, Height = 940;

    public override void Register(TemplateSet templates) => templates.Register("Popup/HelpBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(Width, Height, "settings.help", 680);
        var list = panel.Object.AddBox("Questions", 0, -30, 840, 700);
        // Five buttons of 124 with four gaps of 18 take 692 of the 700 in height.
        list.AddComponent(new VerticalLayout { Alignment = Alignment.MiddleCenter, Spacing = 18 });
        var article = panel.Object.AddBox("Article", 0, 0, Width, Height);
        var page = article.AddInset("Page", 0, 44, 840, 660).Object;
        var question = page.AddText("Question", "", 0, 256, 770, 96, 54);
        question.Color = Color.Hex("#7a2fc0");
        var back = article.AddRoundButton("buttonBack", "back", -352, -368, 128);
        var note = article.AddTextButton("buttonNote", ButtonLook.Blue, "", 72, -368, 640, 120).Says("help.write");
        var lines = page.AddBox("Lines", 0, -62, 800, 510);
        lines.AddComponent(new VerticalLayout { Alignment = Alignment.MiddleCenter, Spacing = 4 });
        var box = root.AddComponent(new HelpBox
        {
            mainContent = panel.Object,
            list = list,
            article = article,
            question = question,
            lines = [.. Enumerable.Range(0, MostLines).Select(_ => AddLine(lines))],
            whole = AddWhole(page),
            noteButton = note.Object,
            uid = panel.Object.AddText("uid", "", 0, -440, 780, 50, 24).Object.AddComponent<UIDText>(),
        });
        foreach (var known in HelpArticle.All)
        {
            // Named after the key, since HelpBox looks up its buttons with list.Find(known.Key) to
            // wire and filter them.
            var button = list.AddTextButton(known.Key, ButtonLook.Blue, "", 0, 0, 840, 124).Says("help." + known.Key).Object;
            var text = button.Find("Text")!.GetComponent<Label>()!;
            text.Rect.Place(52, 6, 650, 84);
            text.Size = 46;
            var picture = button.AddImage("Picture", AssetStore.Current.Sprite(known.Picture), -342, 5, 92, 92);
            picture.KeepsAspect = true;
            picture.CatchesPointer = false;
            button.AddComponent<ReadingRow>();
        }

        back.Clicked += box.ShowList;
        note.Clicked += box.OnWrite;
        panel.AddCloseButton().Clicked += box.OnClose;
    }

    private static SceneObject AddLine(SceneObject lines)
    {
        var line = lines.AddBox("Line", 0, 0, 800, 98);
        // No sprite yet: HelpBox.Fill finds "Picture" and "Text" by these names and sets both.
        line.AddImage("Picture", null, -342, 0, 92, 92).KeepsAspect = true;
        line.AddText("Text", "", 52, 0, 670, 92, 40).Alignment = Alignment.MiddleLeft;
        line.AddComponent<ReadingRow>();
        return line;
    }

    private static SceneObject AddWhole(SceneObject page)
    {
        // Takes the same place as "Lines"; Open shows this box for an answer of one line, and the
        // rows for a longer one.
        var whole = page.AddBox("Whole", 0, -62, 800, 510);
        whole.AddShowcase("Scene", ShowcaseLook.Blue, 0, 112, 700, 270)
            .AddImage("Picture", null, 0, 2, 220, 220).KeepsAspect = true;
        whole.AddText("Text", "", 0, -138, 750, 200, 46);
        return whole;
    }
}
