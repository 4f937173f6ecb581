/*
 * Builds the window that PopUp_ShowLevel drives. Build nests a content row in a masked viewport
 * inside the scrolling inset, puts a single card in it, and hands these and the close button to
 * the component. That one card is the pattern: PopUp_ShowLevel.Init fills it and copies it for the
 * other chapters, so a change to AddCard reaches all of them.
 */
namespace orvel.game;

/// <summary>The list of chapters: a row of cards that can be pushed sideways.</summary>
public sealed class ChapterTemplate : TemplateBook
{
    private const float CardWidth = 330;
    private const float CardHeight = 480;

    public override void Register(TemplateSet templates) => templates.Register(PopUp_ShowLevel.NAME, Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddPopUp(1400, 760, "shell.chapters");
        panel.Upright(1000, 760);
        var inset = panel.Object.AddInset("scrollView", 0, -32, 1270, 570);
        inset.Object.Upright(0, -32, 870);
        var view = inset.Object.AddBox("Viewport");
        view.GetUiRect().Stretch(6, 10, 6, 10);
        view.AddComponent<Mask>();
        var content = view.AddBox("Content");
        var rect = content.GetUiRect();
        // Tied to the left edge over the full height, with the pivot at the left, so that the row
        // grows to the right. The width of 100 is only a start: the size fitter takes it from the
        // cards, 5 * 330 + 4 * 14 = 1706 for five of them, plus padding.
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = new(0, 1);
        rect.Pivot = new(0, 0.5f);
        rect.OffsetMin = Vector2.Zero;
        rect.OffsetMax = new(100, 0);
        content.AddComponent(
            new HorizontalLayout { Spacing = 14, Padding = new(20, 0, 20, 0), Alignment = Alignment.MiddleLeft });
        content.AddComponent(new SizeFitter { Horizontal = SizeFitter.Fit.Preferred });
        root.AddComponent(new PopUp_ShowLevel
        {
            scrollView = inset.Object.AddComponent(
                new ScrollView { Content = rect, IsHorizontal = true, IsVertical = false }),
            levelItem = AddCard(content),
            BTN_Back = panel.AddCloseButton("BTN_Back"),
        });
    }

    private static levelItemSAComponent AddCard(SceneObject content)
    {
        var button = content.AddButton("levelItem", HouseStyle.Art("panel"), 0, 0, CardWidth, CardHeight);
        var card = button.Object;
        var sky = card.AddImage("imgSky", AssetStore.Current.Sprite("title/sky"), 0, 4, 272, 256);
        // Grass and rails hang below the sky object, because initItem greys the images under it
        // for a locked chapter. The grass ends at -102 - 26 = -128, where the lower rail lies.
        var grass = sky.Object.AddImage("Grass", null, 0, -102, 272, 52);
        grass.Tint = Color.Hex("#74bd45");
        foreach (var y in (float[])[-128, 128]) sky.Object.AddImage("Rail", null, 0, y, 274, 5).Tint = Color.Hex("#8a4d22");
        var picture = card.AddImage("imgBg", AssetStore.Current.Sprite("levelSelect/gate"), 0, 0, 236, 236);
        // Done, here and lock share the middle of the card; initItem shows the one that fits the
        // player's next level.
        var done = card.AddImage("imgDone", HouseStyle.Art("button_round_green"), 0, -30, 112, 112);
        done.Object.AddImage("Check", HouseStyle.Art("glyph_check"), 0, 3, 72, 72);
        var here = card.AddImage("imgHere", AssetStore.Current.Sprite("levelSelect/marker"), 0, 26).Object;
        here.Moves("Breathe");
        var title = card.AddText("txtStage", "", 0, 172, 240, 60, 42);
        title.Weight = 14;
        return card.AddComponent(new levelItemSAComponent
        {
            btnBg = button,
            txtStage = title,
            txtLevel = card.AddAmount("txtLevel", 0, -164, 230, 66, 54),
            imgBg = picture,
            imgSky = sky,
            imgDone = done.Object,
            imgHere = here,
            imgLock = card.AddImage("imgLock", HouseStyle.Art("icon_lock"), 0, -20, 130, 130),
        });
    }
}
