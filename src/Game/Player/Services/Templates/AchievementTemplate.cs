namespace orvel.game;

/// <summary>The cabinet of achievements: a medal for each, grey until it is earned.</summary>
public sealed class AchievementTemplate : TemplateBook
{
    private static readonly Vector2 Place = new(244, 216);

    public override void Register(TemplateSet templates) => templates.Register("Popup/AchievementBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(1040, 980);
        var shelf = panel.Object.AddBox("Shelf", 0, -32, 4 * Place.X, 4 * Place.Y);
        shelf.AddComponent(new GridLayout { Alignment = Alignment.MiddleCenter, CellSize = Place });
        var item = shelf.AddBox("Item", 0, 0, Place.X, Place.Y);
        var medal = item.AddImage("Medal", HouseStyle.Art("medallion"), 0, 44, 124, 124).Object;
        medal.AddImage("Picture", null, 0, 2).KeepsAspect = true;
        medal.AddImage("Tick", HouseStyle.Art("icon_done"), 46, -36, 52, 52);
        item.AddText("Text", "", 0, -64, Place.X + 4, 94, 30);
        var box = root.AddComponent(new AchievementBox
        {
            mainContent = panel.Object, title = panel.AddTitle("Title", "", 820), item = item,
        });
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
