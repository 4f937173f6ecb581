namespace orvel.game;

/// <summary>The cabinet of achievements: a medal for each, grey until it is earned.</summary>
public sealed class AchievementTemplate : TemplateBook
{
    private static readonly Vector2 Place = new(240, 214);

    public override void Register(TemplateSet templates) => templates.Register("Popup/AchievementBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(1040, 980);
        var shelf = panel.Object.AddBox("Shelf", 0, -32, 4 * Place.X, 4 * Place.Y);
        shelf.AddComponent(new GridLayout { Alignment = Alignment.MiddleCenter, CellSize = Place });
        var item = shelf.AddBox("Item", 0, 0, Place.X, Place.Y);
        var medal = item.AddImage("Medal", HouseStyle.Art("medallion"), 0, 38, 134, 134).Object;
        medal.AddImage("Picture", null, 0, 2).KeepsAspect = true;
        medal.AddImage("Tick", HouseStyle.Art("icon_done"), 50, -40, 54, 54);
        item.AddText("Text", "", 0, -66, Place.X - 10, 72, 32);
        var box = root.AddComponent(new AchievementBox
        {
            mainContent = panel.Object, title = panel.AddTitle("Title", "", 820), item = item,
        });
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
