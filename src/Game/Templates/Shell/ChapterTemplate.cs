/*
 * Registers the builder of the chapter window under PopUp_ShowLevel.NAME. Build nests an inset, a
 * masked viewport and a strip of content, and puts a scroll view on the inset that moves the strip
 * sideways only. AddCard makes a single card inside the strip, which the window receives as
 * levelItem together with the scroll view and the back button.
 */
namespace orvel.game;

/// <summary>The list of chapters: a row of cards that can be pushed sideways.</summary>
public sealed class ChapterTemplate : TemplateBook
{
    private const float CardWidth = 290;
    private const float CardHeight = 400;

    public override void Register(TemplateSet templates) => templates.Register(PopUp_ShowLevel.NAME, Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddPopUp(1300, 700, "shell.chapters");
        var inset = panel.Object.AddInset("scrollView", 0, -12, 1160, 480);
        var view = inset.Object.AddBox("Viewport");
        view.GetUiRect().Stretch(14, 10, 14, 10);
        // Cuts off what sticks out of the viewport, so cards disappear at its edge as they are
        // pushed along.
        view.AddComponent<Mask>();
        var content = view.AddBox("Content");
        // The strip is tied to the left edge over the full height, with its pivot on the left, so
        // it grows to the right. The width of 100 is only a start, as the SizeFitter below sets
        // it.
        var rect = content.GetUiRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, new(0, 1), new(0, 0.5f));
        (rect.OffsetMin, rect.OffsetMax) = (Vector2.Zero, new(100, 0));
        content.AddComponent(new HorizontalLayout { Spacing = 24, Padding = new(20, 0, 20, 0), Alignment = Alignment.MiddleLeft });
        // The width follows the cards: three need 3 * 290 + 2 * 24 = 918 plus padding, and four
        // need 1232, more than the inset's 1160, so there is something to scroll.
        content.AddComponent(new SizeFitter { Horizontal = SizeFitter.Fit.Preferred });
        root.AddComponent(new PopUp_ShowLevel
        {
            scrollView = (ScrollView)inset.Object.AddComponent(new ScrollView { Content = rect, IsHorizontal = true, IsVertical = false }),
            levelItem = AddCard(content),
            BTN_Back = panel.AddCloseButton("BTN_Back"),
        });
    }

    private static levelItemSAComponent AddCard(SceneObject content)
    {
        var button = content.AddButton("levelItem", HouseStyle.Art("panel"), 0, 0, CardWidth, CardHeight);
        var card = button.Object;
        var sky = card.AddImage("imgSky", AssetStore.Current.Sprite("title/sky"), 0, 14, 222, 204);
        // A child of the sky, 44 high and 80 below its middle, so its lower edge meets the sky's
        // at -102.
        var grass = sky.Object.AddImage("Grass", null, 0, -80, 222, 44);
        grass.Tint = Color.Hex("#74bd45");
        // Both let the pointer through to the card's button beneath.
        sky.CatchesPointer = grass.CatchesPointer = false;
        var picture = card.AddImage("imgBg", AssetStore.Current.Sprite("levelSelect/gate"), 0, 10, 190, 190);
        // This tick, the marker and the lock are all built on the one card; none is hidden here.
        var done = card.AddImage("imgDone", HouseStyle.Art("button_round_green"), 96, -76, 70, 70);
        done.Object.AddImage("Check", HouseStyle.Art("glyph_check"), 0, 2, 44, 44);
        var here = card.AddImage("imgHere", AssetStore.Current.Sprite("levelSelect/marker"), 0, 66).Object;
        here.LocalScale = new(0.72f, 0.72f, 1);
        var title = card.AddText("txtStage", "", 0, 138, 210, 60, 42);
        title.Weight = 14;
        // The caption and the lock are made inside the initializer, so they become the last
        // children of the card, after the picture.
        return (levelItemSAComponent)card.AddComponent(new levelItemSAComponent
        {
            btnBg = button,
            txtStage = title,
            txtLevel = card.AddCaption("txtLevel", "", 0, -128, 210, 66, 56),
            imgBg = picture,
            imgSky = sky,
            imgDone = done.Object,
            imgHere = here,
            imgLock = card.AddImage("imgLock", HouseStyle.Art("icon_lock"), 0, 14, 120, 120),
        });
    }
}
