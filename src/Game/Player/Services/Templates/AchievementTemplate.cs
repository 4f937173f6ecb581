namespace orvel.game;

/// <summary>The cabinet of achievements: a medal for each, grey until it is earned.</summary>
public sealed class AchievementTemplate : TemplateBook
{
    private const int Columns = 5;
    private const int Rows = 3;

    private static readonly Vector2 Place = new(268, 256);

    public override void Register(TemplateSet templates) => templates.Register("Popup/AchievementBox", Build);

    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var panel = root.AddFit(1480).AddPanel("Content", 1420, 920, 0, -24);
        panel.Upright(900, 1440);
        var shelf = panel.Object.AddBox("Shelf", 0, -32, Columns * Place.X, Rows * Place.Y);
        shelf.Upright(0, -32, Rows * Place.X, Columns * Place.Y);
        shelf.AddComponent(new GridLayout { Alignment = Alignment.MiddleCenter, CellSize = Place });
        var item = shelf.AddBox("Item", 0, 0, Place.X, Place.Y);
        item.AddInset("Field", 0, 0, Place.X - 12, Place.Y - 12);
        var medal = item.AddImage("Medal", HouseStyle.Art("medallion"), 0, 56, 120, 120).Object;
        medal.AddImage("Picture", null, 0, 2).KeepsAspect = true;
        medal.AddImage("Tick", HouseStyle.Art("icon_done"), 46, -36, 52, 52);
        item.AddText("Text", "", 0, -60, Place.X - 22, 104, 30);
        var box = root.AddComponent(new AchievementBox
        {
            mainContent = panel.Object, title = panel.AddTitle("Title", "", 820), item = item,
        });
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
