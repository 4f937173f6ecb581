namespace orvel.game;

/// <summary>The cabinet of achievements: a medal for each, grey until it is earned.</summary>
public sealed class AchievementTemplate : TemplateBook
{
    private static readonly Vector2 Place = new(268, 262);

    public override void Register(TemplateSet templates) => templates.Register("Popup/AchievementBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(1430, 940);
        var shelf = panel.Object.AddBox("Shelf", 0, -36, 5 * Place.X, 3 * Place.Y);
        shelf.AddComponent(new GridLayout { Alignment = Alignment.MiddleCenter, CellSize = Place });
        var item = shelf.AddBox("Item", 0, 0, Place.X, Place.Y);
        var medal = item.AddImage("Medal", HouseStyle.Art("medallion"), 0, 42, 168, 168).Object;
        medal.AddImage("Picture", null, 0, 2).KeepsAspect = true;
        medal.AddImage("Tick", HouseStyle.Art("icon_done"), 62, -50, 62, 62);
        item.AddText("Text", "", 0, -84, Place.X - 16, 80, 34);
        var box = root.AddComponent(new AchievementBox
        {
            mainContent = panel.Object, title = panel.AddTitle("Title", "", 820), item = item,
        });
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
