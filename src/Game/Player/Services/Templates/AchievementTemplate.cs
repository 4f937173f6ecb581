namespace orvel.game;

/// <summary>The list of achievements.</summary>
public sealed class AchievementTemplate : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register("Popup/AchievementBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(980, 900);
        var list = panel.Object.AddBox("List", 0, -26, 880, 760);
        list.AddComponent(new VerticalLayout { Alignment = Alignment.MiddleCenter, Spacing = 10 });
        var row = list.AddInset("Row", 0, 0, 860, 98).Object;
        row.AddText("Text", "", -50, 2, 690, 84, 44).Alignment = Alignment.MiddleLeft;
        row.AddImage("Tick", HouseStyle.Art("button_round_green"), 370, 0, 76, 76)
            .Object.AddImage("Sign", HouseStyle.Art("glyph_check"), 0, 2, 50, 50);
        var box = root.AddComponent(new AchievementBox
        {
            mainContent = panel.Object, title = panel.AddTitle("Title", "", 820), row = row,
        });
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
