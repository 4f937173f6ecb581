/*
 * Builds the album's tab and registers the template of the character card. BuildTab and BuildCard
 * lay out the objects and then pass them to MapUICharacterInfo and CharacterInfoPanel, which fill
 * them at run time. Both put their lists into AddScrolling. Heads and fact lines are made once as
 * patterns and copied by those components.
 */
namespace orvel.game;

/// <summary>The tab with the heads, and the card.</summary>
public sealed class AlbumTemplates : TemplateBook
{
    private static readonly Vector2 Cell = new(216, 284);

    public static MapUIBase BuildTab(SceneObject root)
    {
        var content = root.AddFit(1480, "Content");
        var panel = content.AddPanel("Panel", 1420, 730, 0, 30);
        panel.Upright(960, 1014);
        panel.AddTitle("Title", "", 720).Says("album.title");
        // The window shows 6 by 2 cells, 1296 by 568 units. The upright layout below shows 4 by 3,
        // 864 by 852, so twelve heads are in view either way.
        var heads = AddScrolling(panel.Object, 0, -28, Cell.X * 6, Cell.Y * 2);
        heads.AddComponent(new GridLayout { CellSize = Cell });
        heads.Parent!.Upright(0, -28, Cell.X * 4, Cell.Y * 3);
        // Only the width is given, as the height follows from the heads in the list.
        heads.Upright(0, 0, Cell.X * 4);
        // The pattern stays outside the list, because the tab takes the list's children for heads
        // by their position. It is inactive, so each copy has to be switched on.
        var pattern = AddHead(root);
        pattern.SetActive(false);
        return root.AddComponent(new MapUICharacterInfo
        {
            headTemplate = pattern,
            headParent = heads.GetUiRect(),
            card = root.AddComponent(new SlidingCard { content = content, OffScreen = 2000 }),
            fade = root.AddComponent<CanvasGroupFade>(),
        });
    }

    public override void Register(TemplateSet templates) => templates.Register("Popup/CharacterInfoBox", BuildCard);

    /// <summary>Returns what scrolls; it grows downward with what is laid out in it.</summary>
    internal static SceneObject AddScrolling(SceneObject parent, float x, float y, float width, float height)
    {
        var window = parent.AddImage("Window", null, x, y, width, height);
        window.Tint = new(0, 0, 0, 0);
        window.Object.AddComponent<Mask>();
        var list = window.Object.AddBox("List").GetUiRect().AnchorAt(0.5f, 1);
        // With anchor and pivot at the upper edge, a growing list keeps its top in place and
        // extends below the window.
        list.Pivot = new(0.5f, 1);
        list.Place(0, 0, width, height).Object.AddComponent(new SizeFitter { Vertical = SizeFitter.Fit.Preferred });
        window.Object.AddComponent(new ScrollView { Content = list });
        return list.Object;
    }

    private static SceneObject AddHead(SceneObject root)
    {
        var head = root.AddBox("headTemplate", 0, 0, Cell.X, Cell.Y);
        var name = head.AddText("name", "", 0, -112, 204, 52, 38);
        name.Weight = 14;
        name.HasTags = false;
        var icon = head.AddComponent(new CharacterInfoHeadIcon
        {
            head = head.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 22, 196, 214)
                .Find("Window")!.AddImage("head", null, 0, -4, 190, 190),
            name = name.Object.AddComponent(new UITextLanguage { langKey = "album.unknown" }),
            notiIcon = head.AddImage("notiIcon", HouseStyle.Art("icon_new"), 78, 108, 62, 62).Object,
        });
        head.AddComponent<Button>().Clicked += icon.OnClick;
        return head;
    }

    private static void BuildCard(SceneObject root)
    {
        var panel = root.AddBoxPanel(1040, 900);
        panel.Rect.AnchoredPosition = new(0, -20);
        var title = panel.AddTitle("fullName", "", 860);
        title.HasTags = false;
        var card = panel.Object;
        var relation = card.AddText("relation", "", 190, 280, 536, 70, 48);
        relation.Color = HouseStyle.Strong;
        relation.Weight = 14;
        var stand = card.AddShowcase("Showcase", ShowcaseLook.Rose, -290, 142, 350, 370)
            .Find("Window")!.AddBox("headIcon", 0, -174);
        // Whatever CharacterInfoPanel puts on this stand appears at half its size.
        stand.LocalScale = new(0.5f, 0.5f, 1);
        var facts = AddScrolling(card.AddInset("Facts", 0, -228, 930, 340).Object, 0, 0, 900, 312);
        // Stacks the lines, including the copies that CharacterInfoPanel adds beside the pattern.
        facts.AddComponent(new VerticalLayout());
        var line = facts.AddBox("funFact", 0, 0, 900, 104);
        line.AddImage("Bullet", HouseStyle.Art("icon_star"), -404, 0, 58, 58);
        // Has to stay the first label in the line, since CharacterInfoPanel writes the fact into
        // the first one it finds.
        line.AddText("Text", "", 36, 0, 790, 98, 38).Alignment = Alignment.MiddleLeft;
        line.AddComponent<ReadingRow>();
        var box = root.AddComponent(new CharacterInfoPanel
        {
            mainContent = card,
            fullName = title.Object.AddComponent(new UITextLanguage { langKey = "album.unknown" }),
            relation = relation,
            biography = card.AddText("biography", "", 190, 104, 540, 270, 42),
            headIcon = stand,
            funFact = line,
        });
        // Wired up last, because the handler belongs to the box created just above.
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
