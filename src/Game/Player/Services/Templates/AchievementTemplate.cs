/*
 * Builds the object tree of the "Popup/AchievementBox" popup: a panel with a scrolling grid, one
 * item with its medal, and the AchievementBox component that receives them. The component is added
 * last because it needs the finished panel and item, and the close button needs the component.
 */
namespace orvel.game;

/// <summary>The cabinet of achievements: a medal for each, grey until it is earned.</summary>
public sealed class AchievementTemplate : TemplateBook
{
    private const int Columns = 4;
    private const int Rows = 4;

    private static readonly Vector2 Place = new(410, 192);

    public override void Register(TemplateSet templates) => templates.Register("Popup/AchievementBox", Build);

    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var panel = root.AddFit(1800).AddPanel("Content", 1720, 920, 0, -24);
        panel.Upright(900, 1680);
        // Four columns of 410 by four rows of 192 make 1640 by 768, which fits the panel of 1720
        // by 920.
        var shelf = AlbumTemplates.AddScrolling(panel.Object, 0, -32, Columns * Place.X, Rows * Place.Y);
        // Half the columns and twice the rows give 820 by 1536 within 900 by 1680. The division is
        // one of integers, so Columns has to stay even.
        shelf.Parent!.Upright(0, -32, Columns / 2 * Place.X, Rows * 2 * Place.Y);
        shelf.Upright(0, 0, Columns / 2 * Place.X);
        shelf.AddComponent(new GridLayout { CellSize = Place });
        var item = shelf.AddBox("Item", 0, 0, Place.X, Place.Y);
        item.AddInset("Field", 0, 0, Place.X - 12, Place.Y - 12);
        var medal = item.AddImage("Medal", HouseStyle.Art("medallion"), -132, 0, 120, 120).Object;
        medal.AddImage("Picture", null, 0, 2).KeepsAspect = true;
        medal.AddImage("Tick", HouseStyle.Art("icon_done"), 46, -36, 52, 52);
        item.AddText("Text", "", 60, 0, Place.X - 158, Place.Y - 34, 32);
        var box = root.AddComponent(new AchievementBox
        {
            mainContent = panel.Object, title = panel.AddTitle("Title", "", 680), item = item,
        });
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
