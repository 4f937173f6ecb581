/*
 * Registers two templates under their paths: the panel shown during a visit, and the figure of the
 * neighbour, which VisitHost.MoveIn instantiates by VisitHost.Path. BuildHost makes an object for
 * the world, with collider, walker and skeleton, while Build makes the interface and connects its
 * buttons to MapUIVisit. AddTip prepares the hidden card that MapUIVisit receives as unlockItem.
 */
namespace orvel.game;

/// <summary>The neighbour at home, and the panel over it.</summary>
public sealed class VisitTemplates : TemplateBook
{
    public const string Path = "MapUI/MapUIVisit";

    public override void Register(TemplateSet templates)
    {
        templates.Register(Path, Build);
        templates.Register(VisitHost.Path, BuildHost);
    }

    private static void BuildHost(SceneObject root)
    {
        // Equals the height in VisitHost._body, by which FindPlace judges how much of him is
        // covered, so change both together. Collider and head use it too.
        const float height = 2.7f;
        root.AddComponent<SortingGroup>();
        root.AddComponent<SetSortingOrder>();
        // Moved up by half its height, the collider reaches from his feet at 0 to 2.7. It takes
        // the pointer because VisitHost listens for clicks on this object.
        root.AddComponent(new BoxCollider { Offset = new(0, height / 2), Size = new(0.9f, height), TakesPointer = true });
        var walker = root.AddComponent<Walker>();
        var body = new SceneObject("Figure", root).AddComponent(new SkeletonRenderer { Skeleton = "events/truck/customer" });
        root.AddComponent(new VisitHost
        {
            figure = root.AddComponent(new Figure { Skeleton = body, Walker = walker }),
            headRoot = new("Head", root) { LocalPosition = new(0, height, 0) },
        });
    }

    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content");
        content.GetUiRect().Stretch();
        var host = content.AddCorner("Host", 0, 1, 100, -100);
        var name = host.AddImage("Plate", HouseStyle.Art("counter"), 210, 0, 440, 92).Object.AddCaption(
            "userName", "", 10, 2, 310, 76, 54);
        name.HasTags = false;
        var add = host.AddRoundButton("addFriendButton", "plus", 430, 0, 100, "button_round_green");
        var back = content.AddRoundButton("BackButton", "home", 0, 0, 190, "button_round_blue");
        back.Object.GetUiRect().AnchorAt(0, 0).Place(140, 136, 190, 190);
        var panel = root.AddComponent(new MapUIVisit
        {
            userName = name,
            userIcon = FriendTemplates.AddHeadIcon(host, 0, 0, 150),
            addFriendButton = add.Object,
            unlockItem = AddTip(content.AddCorner("Tips", 0.5f, 1, 0, -290)),
        });
        add.Clicked += panel.OnAddClick;
        back.Clicked += panel.OnBackClick;
    }

    private static MapVisitUnlockSkinItem AddTip(SceneObject place)
    {
        var tip = place.AddBox("unlockItem");
        // Lets clicks through to whatever lies under the card.
        tip.AddComponent(new CanvasGroup { CatchesPointer = false });
        var card = tip.AddPanel("Card", 800, 290).Object;
        var icon = card.AddShowcase("Showcase", ShowcaseLook.Violet, -250, 4, 230, 220)
            .AddImage("unlockIcon", null, 0, 0, 190, 180);
        icon.KeepsAspect = true;
        // Comes before the card's UIElementEffect is fetched as showAnimator, as the card must
        // have that effect by then.
        card.PopsIn(0);
        var item = tip.AddComponent(new MapVisitUnlockSkinItem
        {
            showAnimator = card.GetComponent<UIElementEffect>()!,
            unlockIcon = icon,
            unlockFurnitureType =
                Language(card.AddAmount("unlockFurnitureType", 120, 62, 460, 80, 60), "furnitureType.name.", "other"),
            unlockDes = Language(card.AddText("unlockDes", "", 120, -38, 460, 120, 40), "visit.found", ""),
        });
        // The box starts out inactive, yet its component is returned, so the panel holds it from
        // the beginning.
        tip.SetActive(false);
        return item;

        // The tail completes the key: "furnitureType.name." with "other" stands until Show puts in
        // the type of the style found. The text of the find keeps its key and gets the style's
        // name as argument.
        static UITextLanguage Language(Label label, string key, string tail) =>
            label.Object.AddComponent(new UITextLanguage { text = label, langKey = key, langKeyTail = tail });
    }
}
