namespace orvel.game;

/// <summary>The help: a list of questions, and a page for their answers.</summary>
public sealed class HelpTemplate : TemplateBook
{
    private const float Width = 960, Height = 880;

    public override void Register(TemplateSet templates) => templates.Register("Popup/HelpBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(Width, Height, "settings.help", 680);
        var list = panel.Object.AddBox("Questions", 0, -30, 840, 700);
        list.AddComponent(new VerticalLayout { Alignment = Alignment.MiddleCenter, Spacing = 18 });
        var article = panel.Object.AddBox("Article", 0, 0, Width, Height);
        var page = article.AddInset("Page", 0, 44, 840, 600).Object;
        var question = page.AddText("Question", "", 0, 222, 770, 110, 54);
        question.Color = Color.Hex("#7a2fc0");
        var back = article.AddRoundButton("buttonBack", "back", -352, -338, 128);
        var note = article.AddTextButton("buttonNote", ButtonLook.Blue, "", 72, -338, 640, 120).Says("help.write");
        var box = root.AddComponent(new HelpBox
        {
            mainContent = panel.Object,
            list = list,
            article = article,
            question = question,
            answer = page.AddText("Answer", "", 0, -56, 770, 420, 46),
            noteButton = note.Object,
            uid = panel.Object.AddText("uid", "", 0, -410, 780, 50, 24).Object.AddComponent<UIDText>(),
        });
        foreach (var known in HelpArticle.All)
        {
            list.AddTextButton(known.Key, known.Section == "levels" ? ButtonLook.Blue : ButtonLook.Green, "", 0, 0, 820, 116)
                .Says("help." + known.Key);
        }

        back.Clicked += box.ShowList;
        note.Clicked += box.OnWrite;
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
